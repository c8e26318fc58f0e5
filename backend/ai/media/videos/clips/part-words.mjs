const wordsOf = (text) => text.split(/\s+/).filter(Boolean)

/** «قایقی سفید در دریای آرام،» and «نور صبح» */
const phrasesOf = (text) =>
  wordsOf(text)
    .join(' ')
    .split(/(?<=[،؛؟,;.:!?]) /)

/** Puts pieces together again, as long as they have no more than so many letters. */
function joined(pieces, most) {
  const parts = []
  for (const piece of pieces) {
    const longer = `${parts.at(-1)} ${piece}`
    if (parts.length > 0 && longer.length <= most) parts[parts.length - 1] = longer
    else parts.push(piece)
  }
  return parts
}

const lengthsOf = (text) => Array.from({ length: text.length }, (_, index) => index + 1)

/** What is shown one after the other: whole phrases, in parts of about the same length. */
export function stepsOf(text, most) {
  const phrases = phrasesOf(text)
  const parted = lengthsOf(text).map((length) => joined(phrases, length))
  return parted.find((steps) => steps.length <= Math.max(1, most))
}

/** Lines that can stand as large as a picture of that shape allows; each phrase has its own where that costs little. */
export function linesOf(text, aspect) {
  // A letter is about a quarter as wide as its line is high.
  const sizeOf = (lines) => Math.min((aspect * 4) / Math.max(...lines.map(({ length }) => length)), 0.7 / lines.length)
  const largest = (ways) => ways.toSorted((a, b) => sizeOf(b) - sizeOf(a))[0]
  const together = largest(lengthsOf(text).map((length) => joined(wordsOf(text), length)))
  const apart = largest(
    lengthsOf(text).map((length) => phrasesOf(text).flatMap((phrase) => joined(wordsOf(phrase), length))),
  )
  return sizeOf(apart) > sizeOf(together) * 0.7 ? apart : together
}
