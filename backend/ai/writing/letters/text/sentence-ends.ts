import { places } from '#backend/ai/hub/text-tools/word-order.ts'
import { isEntry, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { predicatesIn } from '#backend/ai/hub/words/predicates.ts'
import { isPastStem, isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isLight } from './to-reader/who-does-it.ts'
import { hasMark, isObject, type Token } from './to-reader/words.ts'

/** Where people go without a «به» when they speak. */
export const toGo = new RegExp(`^(?:${places}|خونه|اینجا|اونجا|دکتر)(?:م|ش|مون|شون)?$`)

export const come = /^(?:[بن]یا(?:م|د|یم|ین|ید)|نیان)$/
const ofPast = (text: string) => /^(ن?)ی?(.+?)(?:ه|م|ی|یم|ید|ین|ن|ند)?$/.exec(text)?.[2] ?? ''
/** «بیاره», «نکنه»: what should be, and nothing that is. */
export const isWish = (text: string) =>
  come.test(text) ||
  (isVerb(text) &&
    /^(?:[بن](?!می|رمی|دار|یست|اید)\S+|کن(?:ه|ن|م|یم|ید|ین)|باش\S+)$/.test(text) &&
    !isPastStem(ofPast(text)) &&
    !isPastStem(text.replace(/(?:م|یم|ن|ند)$/, '')))

export const isObjectAsSaid = (word: Token | undefined) => word?.text === 'رو' || isObject(word)

/** Whether a sentence can end with this word. */
export function mayEnd(words: readonly Token[], from: number, at: number): boolean {
  const { text } = words[at]!
  const [previous, next] = [words[at - 1], words[at + 1]]
  const field = words.slice(from, at)
  if (/^(?:ایستاده|ن?باید|شاید)$/.test(text)) return false
  // «درد شدید داره»
  if (text === 'شدید' && next && !hasMark(next)) return false
  if (/^سوخت/.test(text) && previous?.text === 'کارت') return false
  // «بسته‌ام»
  if (/ه‌ام$/.test(text) && isNoun(text.slice(0, -3))) return false
  // «پرداخت کردیم», «تأمین کننده»
  if (
    (isLight(next) &&
      !/^(?:ده|گیر)$/.test(next!.text) &&
      !/^می/.test(words[at + 2]?.text ?? '') &&
      (isPastStem(text) || /ه$/.test(text))) ||
    ((/^(?![بن]).*..نده$/.test(text) || (/نده$/.test(text) && isNoun(text))) && !field.some(isObjectAsSaid))
  )
    return false
  // «دو هفته ست تعطیله»
  if (/^(?:ست?|اس)$/.test(text) && /^(?:روز|هفته|ماه|سال)ه?$/.test(previous?.text ?? '')) return false
  return (
    come.test(text) ||
    /^(?:وایس|بایست|نگران|منتظر)(?:ه|ن|ا|م|شم|تم|شه)$/.test(text) ||
    (text === 'نه' && previous?.text === 'یا') ||
    // «امشب شیفتم»
    /^(?:شیفت|ناشتا|مسافر|راضی|تعطیل)م$/.test(text) ||
    /(?:لا|جا|ها|فردا|امروز|امشب)ست$|^(?:صبح|ظهر|عصر|شب)ه$/.test(text) ||
    // «مدرکم رو ندادن», «کارگرا نیومدن»
    (/[دت]ن$/.test(text) &&
      [ofPast(text), text.slice(0, -1)].some(isPastStem) &&
      (text.startsWith('ن') || field.some((word) => isObjectAsSaid(word) || /(?:ها|نفر)$/.test(word.text))) &&
      !/^(?:قبل|بعد|از|به|برای|بدون|و)$/.test(previous?.text ?? '')) ||
    text === 'رسیده' ||
    (/..یه$/.test(text) && isEntry(text.slice(0, -1)) && !isEntry(text)) ||
    // «دستش شکسته»
    (/ه$/.test(text) && isPastStem(text.slice(0, -1)) && /..ش$/.test(previous?.text ?? '')) ||
    // «پارچه‌ها رسید»
    (text === 'رسید' && /(?:ها|ش|م|شون|مون)$/.test(previous?.text ?? '')) ||
    predicatesIn(words.slice(from, at + 1).map((word) => ({ ...word, clause: 0 }))).includes(at - from)
  )
}
