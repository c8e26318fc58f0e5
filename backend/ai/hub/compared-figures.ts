import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { newFigures } from './figures.ts'

const address = /https?:\/\/[!-~]*[\w/]|[\w.-]*@[\w.-]*\w|\b[a-z][\w-]*(?:\.[a-z][\w-]*)+(?:\/[\w-]+)*/gi

/** Figures, links and addresses that another text lacks, as a model is told them. */
export const figuresNotIn = (other: string, text: string): string[] => [
  ...new Set([
    ...(text.match(address) ?? []).filter((one) => !other.includes(one)),
    ...newFigures(text.replace(address, ' '), other).map((figure) =>
      /[۰-۹]/.test(text) ? persianDigits(figure.text) : figure.text,
    ),
  ]),
]

/** Names sums that have lost their thousands, as a model is told them: «۱۸ تومن» is never «۱۸ تومان». */
export function shrunkSums(text: string, given: string): string[] {
  const sums = (whole: string, coin: string): string[] =>
    latinDigits(whole).match(
      new RegExp(`(?<![\\d.,٫٬/]|هزار\\s+و\\s+)\\d{1,3}(?:[.٫/]\\d+)?(?=[\\s\\u200c]*${coin})`, 'g'),
    ) ?? []
  const [short, exact] = [sums(given, 'تومن'), sums(given, 'تومان')]
  return [...new Set(sums(text, 'تومان'))]
    .filter((sum) => short.includes(sum) && !exact.includes(sum))
    .map((sum) => `"${persianDigits(sum)} تومان" is wrong for "${persianDigits(sum)} تومن"`)
}

/** What another wording of a text has lost. */
export const lostFrom = (text: string, wording: string): string[] =>
  figuresNotIn(wording, text).map((one) => `has lost ${one}`)

/** What stands in nothing that was given. Where a single digit is as often counted as told, `least` is 2. */
export const madeUpIn = (text: string, given: object | string, least = 1): string[] => {
  const told = typeof given === 'string' ? given : JSON.stringify(given)
  return [
    ...figuresNotIn(told, text).flatMap((one) => (one.length < least ? [] : `nobody has told ${one}; leave it out`)),
    ...shrunkSums(text, told),
  ]
}
