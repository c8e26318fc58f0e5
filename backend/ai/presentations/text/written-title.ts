import { announcedSubject, coursework, isOfMaker } from './announced.ts'
import { chanceOfAside } from './aside-chances.ts'
import { isAddressee, withoutGreeting } from './greetings.ts'
import { question } from './heading-names.ts'
import { isMarked, itemsIn, type Line, quote } from './lines.ts'
import { readPair } from './numbers.ts'
import { mayBeToUs } from './said-to-us.ts'
import { isSentence } from './sentences.ts'

// The first line of a text is what it is called, also where it is long or goes on with what is said to us.

const mostInTitle = 110
const fewestLetters = 9
const fewestBelow = 120
const mostDoubt = 0.1
const likely = 0.35

/** «متن سخنرانی فردا», «تحقیق پسرم»: what it is to them. */
const ofTheirs =
  /^(?:متن|مطالب|مطلب|ارا[ئی]ه|کنفرانس|سمینار|تحقیق|انشا|سخنرانی|موضوع|عنوان)(?!\p{L})|(?<!\p{L})(?:اسلاید\S*|پاور\S*|پرزنت\S*|این\S*|اونا?|لطفاً?|سلام|درود|من|ما|برام|برامون|واسم|\p{L}{3,}مونه?)(?!\p{L})/u

const isName = (text: string): boolean =>
  text.length >= fewestLetters &&
  text.length <= mostInTitle &&
  text.includes(' ') &&
  (!isSentence(text) || question.test(text)) &&
  !/[.!:؛،]$/.test(text) &&
  !ofTheirs.test(text) &&
  chanceOfAside(text) < mostDoubt

/** «آقای دکتر رضایی» */
const person = /^(?:آقای|خانم|جناب|سرکار|استاد|مهندس|دکتر) /

/** «طرز نگهداری آسانسور که شرکت فرستاده», «آیا مهاجرت راه حل است؟ (متن مناظره)» */
const goesOn = /^(.+?[؟?]?)(?:\s+(?:[-–—]|که)\s+|\s*\(|،\s*|(?<=[؟?])\s+)([^()]+)\)?$/

/** What stands in the first line as a name, without what is said to us behind it. */
export function writtenTitle([first, ...below]: readonly Line[]): string | undefined {
  const { text = '' } = first ?? {}
  const isText = below.length > 1 || (below[0]?.text.length ?? 0) > fewestBelow
  const isOther =
    isMarked(text) ||
    quote.test(text) ||
    isOfMaker(text) ||
    person.test(text) ||
    coursework.test(text) ||
    isAddressee(text) ||
    withoutGreeting(text) !== text ||
    announcedSubject(text) !== undefined ||
    readPair(text) !== undefined ||
    itemsIn(text) !== undefined
  if (!isText || isOther) return undefined
  const [, name = '', more = ''] = goesOn.exec(text) ?? []
  if (!name) return isName(text) ? text : undefined
  if (!isName(name)) return undefined
  // «(از یک سایت کپی کردم)»
  const isCopied = isSentence(more) && /م$/.test(more)
  const isToUs = ofTheirs.test(more) || isCopied || chanceOfAside(more) > likely || mayBeToUs(more, [])
  return isToUs || text.length > mostInTitle ? name : text
}
