import { isEntry, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { verbFormOf } from './translator/grammar/persian-verbs.ts'

const whole = (pattern: string) => new RegExp(`(?<![\\p{L}\\p{M}\\u200c])(?:${pattern})(?![\\p{L}\\p{M}\\u200c])`, 'gu')
const pronoun = whole('تو')
const beforeYou = /(?<!\p{L})(?:به|از|با|برای|مثل|بدون|پیش|دربارهٔ) $/u
const anyWord = whole('[\\p{L}\\p{M}\\u200c]+')

/** «فروشی» and «ده» are forms of verbs only as parts of others. */
const isWhole = /^(?:ن?می|ب|ن)|(?:[تد]|ه\u200cا)ی$|^(?:کنی?|شوی|باشی?|داری|هستی|خواهی)$/
const otherWords = /^(?:بری|بینی|بایستی|بافتی|برگشتی|پرداختی|دریافتی|دزدی|بندی|نی|ندی|بدهی|بخار|بخشی|نچسب|ببری)$/

const isToOne = (word: string) => verbFormOf(word)?.person === 1 && isWhole.test(word) && !otherWords.test(word)

/** «بیا» becomes «بیایید», «بگو» «بگویید», «بزن» «بزنید». */
const toSeveral = (verb: string) =>
  verb.endsWith('ی') ? `${verb.slice(0, -1)}ید` : `${verb.replace(/(?<=[اآ]|گو)$/, 'ی')}ید`

/** Behind these «ت» is whom it is about, though the whole may be another word: «حالت خوب است», «وصلت می‌کنیم». */
const yours = whole('(برای|خود|وصل(?=ت ن?می)|حال(?=ت (?:خوب|چطور|بهتر|بد)))ت')

/** «خیلی وقت است ندیدمت» */
const isSeen = (word: string) => /مت$/.test(word) && verbFormOf(word.slice(0, -1))?.person === 0

const isYours = (word: string) => {
  const thing = word.replace(/(?:\u200cا)?ت$/, '').replace(/\u200c?های$/, '')
  return thing.length > 2 && thing !== word && isNoun(thing) && !isEntry(word) && !/^(?:سانت|تیکت|فرمت)$/.test(word)
}

/** «ببرش», but «بخش» */
const isAskedFor = (word: string) => /^[بن].{2,}ش$/.test(word) && !isNoun(word) && isToOne(word.slice(0, -1))

/** Whether a text speaks to several, or to one as to several. */
export const isToStrangers = (text: string): boolean =>
  (text.match(anyWord) ?? []).some((word) => word === 'شما' || /.تان$/.test(word) || verbFormOf(word)?.person === 4)

/** «پیامت را بگذار» as one says it to strangers: «پیامتان را بگذارید». */
export function asToStrangers(text: string, isWritten = false): string {
  // In what was written as one speaks, «تو» may still be "in".
  const isCalled = isWritten || (text.match(anyWord) ?? []).some(isToOne)
  return (
    text
      .replace(pronoun, (_, at: number) => (isCalled || beforeYou.test(text.slice(0, at)) ? 'شما' : 'در'))
      .replace(whole('(به|از)ت'), '$1 شما')
      .replace(whole('باهات'), 'با شما')
      .replace(yours, '$1تان')
      .replace(anyWord, (word, at: number, all: string) =>
        // «برس را بشویید»
        isToOne(word) && !all.startsWith(' را ', at + word.length)
          ? toSeveral(word)
          : isAskedFor(word)
            ? `${toSeveral(word.slice(0, -1))}ش`
            : isSeen(word)
              ? `${word.slice(0, -1)}تان`
              : isYours(word)
                ? word.replace(/(?:\u200cا)?ت$/, (end) => `${end === 'ت' ? '' : '\u200c'}تان`)
                : word,
      )
      // «بوی بدی» gives nothing to anybody.
      .replace(whole('(بوی|مزهٔ|حال|خبر|وضع|روز) بدید'), '$1 بدی')
      // «چیز بدی خوردم»
      .replace(/(?<=\p{L} )بدید(?= ([\p{L}\u200c]+))/gu, (same, next) => (verbFormOf(next) ? 'بدی' : same))
      .replace(whole('خوبی(?=؟)'), 'خوبید')
      .replace(whole('(من|ما)یی'), '$1 هستید')
  )
}
