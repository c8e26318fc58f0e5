import { formalWordings } from '#backend/ai/hub/text-tools/formal-wordings.ts'
import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { reworded } from '#backend/ai/hub/text-tools/reworded.ts'
import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { inFullPast } from './full-past.ts'
import { spokenPhrases } from './spoken-phrases.ts'
import type { Manner } from './wording.ts'

/** A formal text isn't written as one speaks. */
export const written = (text: string, manner: Manner) => {
  const { output } = correctPersian(text)
  if (manner !== 'formal') return output
  // «تو مصاحبه» is only said.
  const isSpoken = /(?<![\p{L}‌])تو (?!ر[وا] )/u.test(output) || undefined
  // «ثبت‌نامم رو»: "too" would stand behind «را».
  return reworded(inWrittenPersian(reworded(output, spokenPhrases), isSpoken), formalWordings).replace(
    /(?<=[\p{L}‌]{3})(?<!کنار|پشت|پیش|مثل) هم را(?!\p{L})/gu,
    'م را',
  )
}

/** A noun that stands in a sentence of ours is surely as one speaks: «چراغای کوچه». */
export const nounAsWritten = (text: string): string => written(inWrittenPersian(text, true), 'formal')

/** A line may be empty, announce the next one, or stand in a list. */
function ended(line: string): string {
  if (/[.!؟?]$/.test(line)) return line
  // «کی تحویل می‌دن؟ سه ماه شده»
  const [asked = '', last = line] = /^(.*[؟?]) (.+)$/su.exec(line)?.slice(1) ?? []
  if (asked) return `${asked} ${ended(last)}`
  if (asks.test(line) || (asksWithin.test(line) && !isIndirect.test(line))) return `${line}؟`
  return /[:،؛]$|^$|^[-•*]/.test(line) ? line : asSentence(line)
}

/** «بگویید کدام …», «هر کدام»: no questions of their own. */
const isIndirect =
  /(?:می‌?|ب)د[او]ن|خبر|اطلاع|بگوی|بگید|بفرما|بنویس|مشخص|معلوم|(?<!\p{L})(?:هر|هیچ|که|تا) ?‌?(?:کدام|کی|کجا|چه)/u
const asksWithin =
  /(?:^|[\s،])(?:کدام \S+(?: \S+){0,2}|چه \S+ (?:لازم|نیاز) (?:است|داری[مد]|دارم)|(?:چه زمانی|کی) (?:\S+ ){1,2}دارید|چه \S+ باید \S+|(?:کی|چه زمانی|چه کسی|کجا|چند|چطور|چگونه) (?:\S+ ){0,3}?(?:باید \S+|می‌توانی?م|کنی[مد]|\S+(?:شت|رفت|کرد|داد)(?:ی|ید)|ن?می‌\S*(?:ید|یم|شود))|چه کار کنی?م|اجازه می‌دهید|چه می‌خواهید .+|دارید،? یا [^،]+|(?<= هم )(?:دارید|می‌گذارید|می‌فروشید)|چرا|آخرش چند)$|(?:ساعت|روز) چند خوب است$|چه \S+ خوب است$| کیست$|(?<=[^\s،] )(?:بدهم|کنم|بگیرم|بخورم|بیاورم|بروم|بیایم|بزنم|بخرم) یا (?!اینکه)|(?:^|[\s،])(?:کجا|چه زمانی|چطور|چگونه|چقدر|چه کسی|چه [^\s،]+ی) (?:[^\s،]+ ){0,4}[^\s،]+$|(?:،| را)\s*می‌شود [^،]+(?:ید|یم|م)$/u

/** Questions are typed without their mark. */
const asks =
  /^\s*(?:(?:آیا|می‌شود|میشه|می‌شه|چرا|چطور|کجا) [^.!؟\n]+|(?!.*(?:بدان|بدون|بگوی|بفرمای))[^.!؟\n]+ (?:چند است|چنده|چیست|چیه|کجاست|یا نه))$/u

/** The user's own sentences, each with its end. */
export const sentences = (text: string, manner: Manner): string =>
  inFullPast(written(text, manner))
    .split('\n')
    .map((line) => ended(line.trim()))
    .join('\n')
