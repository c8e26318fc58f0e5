import { latinDigits } from '#backend/core/digits.ts'
import { numberWords } from '#backend/core/number-words.ts'
import type { Edit } from './brief.ts'

const figures = /\p{N}+(?:[.,٫٬:/]\p{N}+)*/gu
const links = /@?\b[a-z\d][\w-]*(?:[.@/][\w-]+)+|@\w+/gi

/** "۱٬۲۰۰" is 1200, wherever it stands. */
const digitsOf = (text: string) => latinDigits(text).replace(/(?<=\d)[^\d\p{L}]+(?=\d)/gu, '')

/** Names figures that nobody has told, however they were typed: «۴۲۰ هزار» is 420000, and «سی» is 30. */
export function madeUpIn(text: string, given: object): string[] {
  const told = JSON.stringify(given)
  const known = digitsOf(told)
  const isKnown = (digits: string) =>
    known.includes(digits) ||
    (digits.length > 3 ? known.includes(digits.replace(/0+$/, '')) : told.includes(numberWords(Number(digits))))
  // A single one is as often counted as told.
  return [...new Set(text.match(figures))].flatMap((figure) => {
    const digits = digitsOf(figure)
    return digits.length > 1 && !isKnown(digits) ? [`nobody has told ${figure}; leave it out`] : []
  })
}

/** Names figures, links and addresses that another wording of a text has lost. */
export function lostFrom(text: string, wording: string): string[] {
  const left = digitsOf(wording)
  const lost = [
    ...(text.match(links) ?? []).filter((link) => !wording.includes(link)),
    ...(text.replace(links, '').match(figures) ?? []).filter((figure) => !left.includes(digitsOf(figure))),
  ]
  return [...new Set(lost)].map((one) => `has lost ${one}`)
}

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
