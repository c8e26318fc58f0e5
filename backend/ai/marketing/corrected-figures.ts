import type { Edit } from './brief.ts'

/** With the word behind it: «۲ میلیون», «۲۰ درصد». */
const figures = /(?<![\p{L}\p{N}])\p{N}+(?:[.,٫٬:/]\p{N}+)*(?:[ ‌]?\p{L}+)?/gu

/** A figure that its user has corrected in one text, such as a price, is wrong in the others too. */
export function correctionOf({ before, after }: Edit): (text: string) => string {
  const [old, now] = [before.match(figures) ?? [], after.match(figures) ?? []]
  if (old.length !== now.length) return (text) => text
  const corrected = new Map(old.map((figure, index) => [figure, now[index]!]))
  return (text) => text.replace(figures, (figure) => corrected.get(figure) ?? figure)
}
