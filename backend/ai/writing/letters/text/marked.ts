import { withCommas } from '#backend/ai/hub/text-tools/sentence-borders.ts'

/** Nothing where it isn't sure where one sentence ends and the next begins. */
export function marked(text: string): string | undefined {
  const found = withCommas(text)
  return found.isSure ? found.text : undefined
}

/** Whether a sentence that is ready, typed without its commas, would get others: «می‌آورد بیاورمش». */
export function isReadOtherwise(said: string): boolean {
  const text = said.replace(/[.؟!]+$/u, '')
  const again = /لطفاً|[.؟!:\n]/u.test(text) ? undefined : withCommas(text.replaceAll('،', ''))
  return again !== undefined && !again.isSure && again.text !== text
}
