import type { Edit } from './brief.ts'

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
