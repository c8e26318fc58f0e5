import { latinDigits } from '#backend/core/digits.ts'

/** Numbers, links and addresses. A digit right behind a letter may be slang ("b4"), two are a code. */
const figures = /https?:\/\/[!-~]*[\w/]|[\w.-]*@[\w.-]*\w|(?:(?<!\p{L})\p{Nd}|\p{Nd}{2})(?:[.,٫٬]?\p{Nd})*/gu

/** However it is written: ۱٬۰۰۰ is 1000. */
const plain = (figure: string) =>
  latinDigits(figure)
    .replace(/[,٬](?=\d{3})/g, '')
    .replace('٫', '.')
    .replace(/^0+(?=\d)/, '')

/** What a text tells in figures and another one doesn't, as it stands there. */
export function figuresMissing(text: string, other: string): string[] {
  const there = new Set(other.match(figures)?.map(plain))
  return [...new Set(text.match(figures))].filter((figure) => !there.has(plain(figure)))
}
