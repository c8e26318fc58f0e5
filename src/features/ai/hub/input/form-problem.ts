import { copyText } from '#core/theme/copy-text.ts'

/** What keeps a form from being sent, as the user reads it, with the code for the error card. */
export const problem = (text: string, n = 0, code = 'validation') => ({ text: copyText(text, { n }), code })

/**
 * Of a text with so many letters where at most `max` are taken; without a `max` any length is. `text` says it in the form's
 * own words. Guests read why they are offered to sign in.
 */
export function lengthProblem(count: number, max: number, isGuest: boolean, text = 'متن بیشتر از {n} نویسه است.') {
  if (max <= 0 || count <= max) return undefined
  const tooLong = problem(text, max)
  return isGuest ? { text: `${tooLong.text} ${copyText('برای متن بلندتر وارد شوید.')}`, code: 'sign_in' } : tooLong
}
