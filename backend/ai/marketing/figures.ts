import { figuresNotIn, shrunkSums } from '#backend/ai/hub/figures.ts'
import type { Edit } from './brief.ts'

/** Names figures that nobody has told. A single digit is as often counted as told. */
export const madeUpIn = (text: string, given: object): string[] => [
  ...figuresNotIn(JSON.stringify(given), text).flatMap((one) =>
    one.length > 1 ? [`nobody has told ${one}; leave it out`] : [],
  ),
  ...shrunkSums(text, JSON.stringify(given)),
]

/** Names figures, links and addresses that another wording of a text has lost. */
export const lostFrom = (text: string, wording: string): string[] =>
  figuresNotIn(wording, text).map((one) => `has lost ${one}`)

const figures = /\p{N}+(?:[.,٫٬:/]\p{N}+)*/gu

/** With the word behind it: «۲ میلیون», «۲۰ درصد». */
const amounts = /(?<![\p{L}\p{N}])\p{N}+(?:[.,٫٬:/]\p{N}+)*(?:[ ‌]?\p{L}+)?/gu

/** A figure that its user has corrected in one text, such as a price, is wrong in the others too. */
export function correctionOf({ before, after }: Edit): (text: string) => string {
  // Whoever has changed more than figures has written something else.
  if (before.replace(figures, '0') !== after.replace(figures, '0')) return (text) => text
  const now = after.match(amounts) ?? []
  const corrected = new Map(before.match(amounts)?.map((amount, index) => [amount, now[index]!]))
  return (text) => text.replace(amounts, (amount) => corrected.get(amount) ?? amount)
}
