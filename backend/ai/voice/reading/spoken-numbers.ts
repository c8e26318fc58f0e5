import { digitWords, numberWords } from '#backend/core/number-words.ts'

/** Digits to write down, two by two: "۴۵۲۳۱" is "four hundred and fifty-two, thirty-one". */
export const inGroups = (digits: string): string =>
  (digits.match(digits.length % 2 ? /^\d{3}|\d{2}|\d/g : /\d{2}/g) ?? []).map(digitWords).join('، ')

export function amountWords(written: string): string {
  const [whole = '', ...fractions] = written.replace(/[,٬]/g, '').split(/[./٫]/)
  if (whole.length > 15) return inGroups(whole)
  return [numberWords(Number(whole)), ...fractions.map(digitWords)].join(fractions.length > 1 ? ' نقطه ' : ' ممیز ')
}

/** "0912", "123", "45", "67": the way people say phone numbers. */
export function phoneWords(written: string): string {
  const [, , country, digits] = /^(00)?(98(?=9\d{9}$|\d{10}$))?(\d+)$/.exec(written.replace(/\(0\)|\D/g, ''))!
  const area = /^(?:0?9\d\d|0?\d\d)/.exec(digits!)![0]
  return [country && 'مثبت نود و هشت', digitWords(area), inGroups(digits!.slice(area.length))]
    .filter(Boolean)
    .join('، ')
}
