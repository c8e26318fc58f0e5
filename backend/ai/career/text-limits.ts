import { refuse } from '#backend/core/answers.ts'

/** Longer than any text of a resume; the application's fields take no more. */
const maxLetters = 20_000

const lettersIn = (value: unknown): number => {
  if (typeof value === 'string') return value.length
  return typeof value === 'object' && value !== null ? Math.max(0, ...Object.values(value).map(lettersIn)) : 0
}

/** Tells the user which of their texts can't be stored; `labels` says what they read above each. */
export function refuseEndless(values: Readonly<Record<string, unknown>>, labels: Readonly<Record<string, string>>) {
  const field = Object.keys(values).find((name) => lettersIn(values[name]) > maxLetters)
  if (field) refuse(field, `«${labels[field] ?? 'این متن'}» بلندتر از 20,000 نویسه است؛ کوتاه‌ترش کنید تا ذخیره شود.`)
}
