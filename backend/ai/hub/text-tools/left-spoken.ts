import { isNoun, isWritten } from '../words/dictionary.ts'
import { isVerb } from '../words/verbs.ts'
import { wordSet } from '../words/word-table.ts'
import { isName } from './spoken-words.ts'

/** They mean one thing or another, and where no neighbour told which, they stayed. */
const unsure = wordSet('بهش ازش باهاش یه یکم اون داداش آبجی فایلو اینو اونو بهم بهت چی کی تو هی بده')

/** «ویترینه», «کلاسو», «کامنتا», «منوتون» */
const ending = /(?:[هواسن]|[تمش]ون)$/

const looksSpoken = (word: string) =>
  word.length > 4 &&
  // «دوختشم», «فتوشاپو», «ریموتای»
  (/[تش]م$|..رو$|.{3}ای$/.test(word) || (ending.test(word) && isNoun(word.replace(ending, '').replace(/‌$/, '')))) &&
  !isWritten(word) &&
  !isVerb(word) &&
  !isName(word)

/** The words of a written text that are still as one speaks: «پشت ویترینه». */
export const spokenWordsIn = (text: string): string[] => [
  ...new Set((text.match(/[\p{L}\p{M}‌]+/gu) ?? []).filter((word) => unsure.has(word) || looksSpoken(word))),
]
