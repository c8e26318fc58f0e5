import { plainText } from '#backend/core/plain-text.ts'
import { isUsual } from '../words/everyday-words.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { aroundTerms, termsIn } from './hard-terms.ts'
import { reworded, type Wording } from './reworded.ts'
import { isName } from './spoken-words.ts'
import { linesOf, wordingsFrom } from './wordings-from.ts'
import { soundsSpoken } from './written-persian.ts'

const lines = linesOf('./plain-words.txt')
const wordings = wordingsFrom(lines)

/** «گواهی کار به کار», «قرارداد دو طرف دو طرف» */
const twice = /(?<![\p{L}\u200c])([\p{L}\u200c]{2,}(?: [\p{L}\u200c]+)?) \1(?![\p{L}\u200c])/u

/** Everyday wordings in place of official ones, but for those that would say a neighbour's word again. */
export const plainWords: Wording = [
  /.+/su,
  (text) =>
    aroundTerms(text, (open) =>
      wordings.reduce((said, { key, wording }) => {
        const plain = said.includes(key) ? reworded(said, [wording]) : said
        return plain !== said && twice.test(plain) && !twice.test(said) ? said : plain
      }, open),
    ),
]

const hardWords = new Set(lines.flatMap(([from, to]) => (to === undefined ? [from] : [])))

/** «غیرحضوری», «تمدیدشده», «متقاضیان» */
const parts = [/^غیر(?=.{3})/, /(?<=.{3})شده$/, /(?:ات|ان|ین|ی|انه|اند)$/, /ٔ$/]
const isPlain = (word: string): boolean =>
  word.length < 4 ||
  isVerb(plainText(word)) ||
  isName(word) ||
  /^[بن].{3,}(?:م|د|یم|ید|ند)$/.test(word) ||
  [word, ...parts.map((part) => word.replace(part, ''))].some(isUsual) ||
  [word.slice(0, -1), word.slice(1, -1)].some(isPastStem)

/** What hardly anybody says and no term explains; who types as he speaks has words of his own. */
export function officialWordsIn(text: string): string[] {
  const { rest } = termsIn(text)
  const words = rest.match(/[\p{L}\p{M}\u200c]+/gu)?.filter((word) => /[آ-ی]/.test(word)) ?? []
  return [
    ...(rest.match(/(?<!\p{L})نسبت به [^.،؛\n]+ اقدام(?!\p{L})/gu) ?? []),
    ...words.filter(
      (word) =>
        hardWords.has(word) ||
        /^ن?(?:می‌)?(?:گرد|(?:فرما|نما)ی)(?:م|د|یم|ید|ند)$/.test(word) ||
        (!soundsSpoken(text) && !isPlain(word) && !word.split('\u200c').every(isPlain)),
    ),
  ]
}
