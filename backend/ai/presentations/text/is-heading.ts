import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { byline, coursework, school } from './courtesies.ts'
import { bullet, isMarked, isRow, isShort, itemsIn, type Line, quote } from './lines.ts'
import { areAlike, readPair } from './numbers.ts'

/** «چای ۸۵», but not «عملکرد سال ۱۴۰۴» */
const priced = /^[^\d۰-۹]+\s(?!(?:1[34]|20|۱[۳۴]|۲۰)[\d۰-۹]{2}$)[\d۰-۹./٫]{2,}$/
/** «تاریخ ۱۲ دی ساعت ۱۹» */
const dated = /^(?:تاریخ|مورخ|ساعت|روز|شنبه|جمعه) .*[\d۰-۹]/

const shortestSentence = 35

/** Whether a line without any mark says what the lines below it are about. */
export function isHeading(lines: readonly Line[], index: number): boolean {
  const { text, isApart } = lines[index]!
  const next = lines[index + 1]
  const isLongTitle =
    index === 0 && /^#|^چکیده$|^abstract$/i.test(next?.text ?? '') && text.length <= 180 && !/[.!؟?:]$/.test(text)
  if (isLongTitle && !isMarked(text) && !readWords(text).hasVerb()) return true
  if (!next || !isShort(text) || isMarked(text) || readPair(text) || quote.test(text)) return false
  if (/^(?:@|https?:|www\.)/.test(text)) return false
  // «که در آفرینش ز یک گوهرند» goes on with the line above it.
  if (index > 0 && /^که\s|ممنون|متشکر|سپاس|تشکر/.test(text)) return false
  // Several questions, one below the other.
  if (/[؟?]$/.test(text) && /[؟?]$/.test(next.text)) return false
  if (priced.test(text) && lines.some((line) => line !== lines[index] && priced.test(line.text))) return false
  if (
    dated.test(text) ||
    byline.test(text) ||
    (index > 0 && coursework.test(text)) ||
    (school.test(text) && byline.test(lines[index - 1]?.text ?? '')) ||
    (itemsIn(text) && !/[:：]$/.test(text))
  )
    return false
  // One of several prices is no title of the others, nor is the last of them.
  if (areAlike(text, next.text) || areAlike(lines[index - 1]?.text ?? '', text)) return false
  if (/[:：]$/.test(text)) return true
  // Below a name of a section stands what is said of it.
  if (lines[index - 1]?.text.startsWith('###')) return false
  if (isRow(next.text) || quote.test(next.text)) return true
  if (index > 0 && !/[؟?]$| شده$/.test(text) && readWords(text).hasVerb()) return false
  if (bullet.test(next.text)) return true
  const isSaidBefore = readWords(lines[index - 1]?.text ?? '').hasVerb()
  if (isAmongItems(lines, index) && !(isSaidBefore && itemsIn(next.text))) return false
  if (itemsIn(next.text) && !readPair(next.text) && !/[،,]/.test(text)) return true
  const third = lines[index + 2]
  // «صورت‌جلسهٔ ۱۲ آبان», and below it «حاضران: …»
  const isAboveDetails = !text.includes(':') && /^[^:]{2,30}: ?\S/.test(next.text)
  const isAboveText =
    index === 0 &&
    !/[\d۰-۹]/.test(text) &&
    lines.some(
      (line) => line.text.startsWith('#') || (line.text.length > shortestSentence && readWords(line.text).hasVerb()),
    )
  const isTitle = index === 0 && (next.isApart || third?.isApart || isAboveDetails || isAboveText)
  const isList = readPair(next.text) && readPair(third?.text ?? '')
  if (isTitle || isList || (isApart && isHeading(lines, index + 1))) return true
  if (next.text.startsWith('#')) return false
  // The last line of a list, not what heads the paragraph after it.
  if (!isApart && next.isApart && !/[؟?]$/.test(text)) return false
  if (/[.!؟?]$/.test(next.text) || next.text.length > 90) return !readPair(next.text) && next.text.length > text.length
  // A list without signs: its first line stands apart, the others follow at once.
  return (
    isApart &&
    !/^#|[؟?]$/.test(lines[index - 1]?.text ?? '') &&
    !next.isApart &&
    third !== undefined &&
    !third.isApart &&
    isShort(third.text)
  )
}

const isPlainItem = ({ text }: Line) => isShort(text) && !isMarked(text) && !readPair(text) && !itemsIn(text)

/** Directly below another item: one more of them, whatever follows it. */
const isAmongItems = (lines: readonly Line[], index: number) =>
  index > 2 &&
  !lines[index]!.isApart &&
  !isUnlikeFigures(lines, index) &&
  isPlainItem(lines[index - 1]!) &&
  (isPlainItem(lines[index - 2]!) || lines[index - 2]!.text.startsWith('#'))

/** «اشتغال‌زایی» below several prices, and then a sentence. */
const isUnlikeFigures = (lines: readonly Line[], index: number) => {
  const [text, next] = [lines[index]!.text, lines[index + 1]?.text ?? '']
  const areFigures = [1, 2].every((up) => /[\d۰-۹]/.test(lines[index - up]?.text ?? ''))
  return areFigures && !/[\d۰-۹]/.test(text) && /[.!]$/.test(next) && readWords(next).hasVerb()
}
