import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isDenial } from '#backend/ai/hub/words/verbs.ts'
import { maker } from './heading-names.ts'
import { isMarked, type Line, numbered } from './lines.ts'
import { readPair } from './numbers.ts'
import type { Passage } from './passage.ts'
import { isSentence } from './sentences.ts'

// What stands below a list and is no part of it: it goes on a slide of the whole text.

const warning = /^(?:• )?[⚠❌⛔🚫]/u

/** «هر کس بیاورد:», its list and a blank line, and then something else. */
export function isBelowList({ heading, parts }: Passage, [line, ...later]: readonly Line[]): boolean {
  const { text, isBelowBlank } = line!
  const last = parts.at(-1)
  if (!heading || last?.kind !== 'list') return false
  // «جلسه پایان یافت» below numbered points
  const areCounted = last.numbers.length > 1 && last.numbers.every(Boolean)
  if (!isBelowBlank) return areCounted && !numbered.test(text) && !isMarked(text) && !/^(?:مثال|یعنی|نمونه)/.test(text)
  if (isMarked(text)) return warning.test(text) && !last.lines.some((item) => warning.test(item))
  const isOther = readPair(text) !== undefined && !last.lines.some(readPair)
  return later.length === 0 || last.isMarked || isOther || readWords(text).hasVerb()
}

const topics = [
  '(?:شماره|تلفن|تماس)(?=.*[\\d۰-۹])|ثبت[ ‌]?نام|آدرس|نشانی|open |contact|phone|address',
  'مدت|زمان (?:تحویل|اجرا)|مهلت|تحویل(?=:| تا | [\\d۰-۹])|جلسهٔ? (?:بعد|آینده)|مسئول پیگیری|بین هر|لطفاً?|تکلیف|تمرین صفحه',
  'بودجه|budget|deadline|homework|هزینهٔ? کل|قیمت[ ‌]?ها به|ماندهٔ?|باقی[ ‌]?مانده|جمع(?: کل)?(?=:| [\\d۰-۹])|مجموع|سود (?:و زیان|خالص)|زیان خالص|تراز',
  '(?:برای|جهت) (?:مشاوره|اطلاعات|ثبت[ ‌]?نام|سفارش|رزرو|خرید|هماهنگی)',
]
/** «مهلت تا …», «تلفن: …»: said of the whole text. */
export const remark = new RegExp(`^(?:${topics.join('|')})(?!\\p{L})`, 'iu')

/** «هزینه: ۶۰ میلیون» below what is to be bought, «مثال: …» */
export const ofSection =
  /^(?:نکته|نکات|مثال|توجه|هشدار|نمونه|یعنی|note|example|(?:هزینه|قیمت|شهریه|ظرفیت)(?=:? ?[\d۰-۹]))/i

/** «با ۱۱۵ تماس بگیرید» */
export const isToBeDone = (text: string) => {
  const { list } = readWords(text)
  return (
    /(?:ید|ین|یم|^باشد)$/.test(list.at(-1)?.text ?? '') &&
    readWords(text).hasVerb() &&
    !list.some((word) => isDenial(word.text))
  )
}
const denies = /(?<!\p{L})(?:نباید|ممنوع|پرهیز|ن(?:کن|خور|ده|بر)(?:ید|یم|ند)?)(?!\p{L})/u

const toReach = /^(?:راه[ ‌]?(?:های)? )?(?:تماس|ارتباط|آدرس|نشانی|سفارش|contact)/i

/** «مهلت تا ۱۵ بهمن» at the end of a list of papers. */
export function isRemark(passages: readonly Passage[], left: readonly Line[]): boolean {
  const { heading, parts } = passages.at(-1)!
  const items = parts.at(-1)?.lines ?? []
  // What is to be done never stands below what must not be.
  if (denies.test(heading) && items.length > 0 && !items.some(isToBeDone) && left.every(({ text }) => isToBeDone(text)))
    return true
  // «اینستاگرام: …» below the telephone, and one more point with the same sign
  const isOne = toReach.test(heading) || (isMarked(left[0]!.text) && parts.at(-1)?.isMarked && !left[0]!.isBelowBlank)
  if (isOne) return false
  const isInSection = passages.length > 2 && heading !== '' && items.length > 0
  if (!isInSection || [heading, ...items].some((text) => remark.test(text))) return false
  const [line, another] = left
  // «درمان … است.» below names of kinds
  const tells = (text: string) => /[.!]$/.test(text) || isSentence(text)
  if (items.length > 1 && /[.!]$/.test(line!.text) && isSentence(line!.text) && !items.some(tells)) return true
  const isLast = !another && line!.isBelowBlank && haveLineEach(passages)
  // «کارگردان مجید مجیدی» below the message of a film
  const isOfAll = (text: string) => remark.test(text) || (maker.test(text) && !items.some((item) => maker.test(item)))
  return isLast || left.every(({ text }) => isOfAll(text))
}

/** Several headings with a single line each: another one after them is of all. */
function haveLineEach(passages: readonly Passage[]): boolean {
  const told = passages.filter(({ heading, parts }) => heading && parts.length > 0)
  return told.length > 2 && told.every(({ parts: [part, more] }) => !more && part!.lines.length === 1)
}
