import { inDigits } from './number-words.ts'
import { plainText } from './plain-text.ts'

/** Numbers are words of their own: "660uc", "50$", «۱۰دلاری». */
const wordsOf = (text: string) =>
  plainText(text)
    .split(/[\s\u200c،:$-]+|(?<=\d)(?=\p{L})|(?<=\p{L})(?=\d)/u)
    .filter(Boolean)

/**
 * Whether a text has what somebody looks for: each of its words, from the beginning of a word on, in any order. A name may
 * be written as one word or as several.
 */
export function holds(text: string, query: string, isSpelled = startsWith): boolean {
  const words = wordsOf(text)
  const starts = words.map((_, index) => words.slice(index).join(''))
  // «۱۰ دلاری» is worth «۱۰ دلار».
  const has = (wanted: string) =>
    starts.some((start) => isSpelled(start, wanted)) || words.some((word) => `${word}ی` === wanted)
  const wanted = wordsOf(query)
  /** Up to where all is found. */
  const ends = [0]
  for (let end = 1; end <= wanted.length; end++)
    if (ends.some((start) => has(wanted.slice(start, end).join('')))) ends.push(end)
  return ends.includes(wanted.length)
}

const startsWith = (letters: string, wanted: string) => letters.startsWith(wanted)

const withoutVowels = (letters: string) => letters.slice(0, 1) + letters.slice(1).replace(/[اویaeiouy]/g, '')

/** As «اسپاتیفای» does with «اسپوتیفای». Three letters without their vowels would fit too many words. */
function soundsLike(letters: string, wanted: string): boolean {
  const sound = withoutVowels(wanted)
  return letters.startsWith(wanted) || (sound.length > 3 && withoutVowels(letters).startsWith(sound))
}

/**
 * Things that somebody looks for: one of their texts holds it all. Only where none is written so, «ده» is 10 as well, and
 * then vowels don't count.
 */
export function search<Thing>(
  things: readonly Thing[],
  query: string,
  textsOf: (thing: Thing) => readonly string[],
): Thing[] {
  const find = (fits: (text: string) => boolean) => things.filter((thing) => textsOf(thing).some(fits))
  const asWritten = find((text) => holds(text, query))
  if (asWritten.length > 0) return asWritten
  const wanted = inDigits(plainText(query))
  const withNumbers = find((text) => holds(inDigits(plainText(text)), wanted))
  return withNumbers.length > 0 ? withNumbers : find((text) => holds(inDigits(plainText(text)), wanted, soundsLike))
}
