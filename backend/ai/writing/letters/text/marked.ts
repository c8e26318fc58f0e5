import { withCommas } from '#backend/ai/hub/text-tools/sentence-borders.ts'

/** Nothing where it isn't sure where one sentence ends and the next begins. */
export function marked(text: string): string | undefined {
  const found = withCommas(text)
  return found.isSure ? found.text : undefined
}
