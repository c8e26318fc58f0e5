import { isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank, withoutEnding } from '../words/everyday-words.ts'
import { isParticiple } from '../words/predicates.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { wordSet } from '../words/word-table.ts'
import { isName } from './spoken-words.ts'

/** They mean one thing or another, and where no neighbour told which, they stayed. */
const unsure = wordSet('بهش ازش باهاش یه یکم اون داداش آبجی فایلو اینو اونو بهم بهت چی کی تو هی بده')

/** «ویترینه», «کلاسو», «کامنتا», «منوتون» */
const ending = /(?:[هواسن]|[تمش]ون)$/

/** «میخاره», «بسپرین», «افشو» */
const verbEnding = /^ن?می‌?\p{L}{2,}(?:ه|[^ا]ن)$|^[بن]\p{L}{3,}ین$|^\p{L}{2,}[متش]و$/u

const looksSpoken = (word: string) =>
  (word.length > 4 || verbEnding.test(word)) &&
  // «دوختشم», «فتوشاپو», «ریموتای»
  (verbEnding.test(word) ||
    /[تش]م$|..رو$|.{3}(?<!ه‌)ای$/.test(word) ||
    (ending.test(word) && isNoun(word.replace(ending, '').replace(/‌$/, '')))) &&
  !isWritten(word) &&
  // «نیمه‌وقتم»
  !isWritten(word.replace(/^.+‌(?=.{4})/, '')) &&
  everydayRank(withoutEnding(word)[0]) === undefined &&
  (!isVerb(word) || verbEnding.test(word)) &&
  !isName(word)

/** «همه وسایله.»: at the end of a clause «ه» mostly is «است». */
const stillIs = /(?<![\p{L}\p{M}‌])(\p{L}{2,})ه(?=[.،؛!؟\n]|$)/gu
const isThingThatIs = (word: string, thing: string) =>
  everydayRank(word) === undefined &&
  everydayRank(thing) !== undefined &&
  isNoun(thing) &&
  !isParticiple(word) &&
  !isPastStem(thing) &&
  !isName(word)

/** The words of a written text that are still as one speaks: «پشت ویترینه». */
export const spokenWordsIn = (text: string): string[] => [
  ...new Set([
    ...(text.match(/[\p{L}\p{M}‌]+/gu) ?? []).filter((word) => unsure.has(word) || looksSpoken(word)),
    ...[...text.matchAll(stillIs)].flatMap(([word, thing = '']) => (isThingThatIs(word, thing) ? [word] : [])),
  ]),
]
