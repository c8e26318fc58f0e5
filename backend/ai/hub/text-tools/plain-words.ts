import { reworded, type Wording } from './reworded.ts'
import { linesOf, wordingsFrom } from './wordings-from.ts'

const lines = linesOf('./plain-words.txt')
const wordings = wordingsFrom(lines)

/** «گواهی کار به کار», «قرارداد دو طرف دو طرف» */
const twice = /(?<![\p{L}\u200c])([\p{L}\u200c]{2,}(?: [\p{L}\u200c]+)?) \1(?![\p{L}\u200c])/u

/** Everyday wordings in place of official ones, but for those that would say a neighbour's word again. */
export const plainWords: Wording = [
  /.+/su,
  (text) =>
    wordings.reduce((said, { key, wording }) => {
      const plain = said.includes(key) ? reworded(said, [wording]) : said
      return plain !== said && twice.test(plain) && !twice.test(said) ? said : plain
    }, text),
]

const hardWords = new Set(lines.flatMap(([from, to]) => (to === undefined ? [from] : [])))

/** Words that people only meet in official letters. */
export const isHard = (word: string): boolean => hardWords.has(word)
