import { copyText } from '#core/theme/copy-text.ts'

/** What keeps a form from being sent, as the user reads it, with the code for the error card. */
export const problem = (text: string, n = 0, code = 'validation') => ({ text: copyText(text, { n }), code })

/**
 * Of a text with so many letters where at most `max` are taken; without a `max` any length is. `ownText` says it in the
 * form's own words.
 */
export function lengthProblem(count: number, max: number, isGuest: boolean, ownText?: string) {
  if (max <= 0 || count <= max) return undefined
  return isGuest
    ? problem(ownText ?? 'متن بیشتر از {n} نویسه است. برای متن بلندتر وارد شوید.', max, 'sign_in')
    : problem(ownText ?? 'متن بیشتر از {n} نویسه است.', max)
}
