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
  // «می‌شود نگاه کنید، نیم نمره کم دارم»
  const [, question, more = ''] = /^((?:آیا|می‌شود) [^،]+ید|[^،]+ یا نه)، ([^،؟]+)$/u.exec(line) ?? []
  if (question && !isIndirect.test(question)) return `${question}؟ ${ended(more)}`
  if (asks.test(line) || asksLeave.test(line) || (asksWithin.test(line) && !isIndirect.test(line))) return `${line}؟`
  return /[:،؛]$|^$|^[-•*]/.test(line) ? line : asSentence(line)
}

/** «بگویید کدام …», «هر کدام»: no questions of their own. */
const isIndirect =
  /(?:ببین|می‌?|ب)د[او]ن|خبر|اطلاع|بگوی|بگید|بفرما|بنویس|مشخص|معلوم|(?<!\p{L})(?:هر|هیچ|که|تا) ?‌?(?:کدام|کی|کجا|چه)/u
/** «سرگیجه دارم، قرص را قطع کنم»: what one would do is a question, unless something before leads to it. */
const asksLeave =
  /(?:^|، )(?!.*(?:باید|گفت|قصد|پول |یادم|نمی‌رس|فراموش|رفت |می‌خواه|توان|می‌رو|قرب[او]ن|فدا|تا |که |برای|اگر|شاید|کاش|بگذار|اجازه|بیایید|مجبور|حاضر|لازم|قرار|(?:ن|م)ید ))(?:[^\s،]+ ){1,6}(?:کنم|ب(?:ده|گیر|خور|یاور|رو|یای|زن|خر|بر|فرست|نویس|ریز|کش|پوش|شوی|گذار|پز|مان|خوان)م)$/u
const asksWithin =
  /(?:^|[\s،])(?:کدام \S+(?: \S+){0,2}|چه \S+ (?:لازم|نیاز) (?:است|داری[مد]|دارم)|(?:چه زمانی|کی) (?:\S+ ){1,2}دارید|چه \S+ باید \S+|(?:کی|چه زمانی|چه کسی|کجا|چند|چطور|چگونه) (?:\S+ ){0,3}?(?:باید \S+|می‌توانی?م|کنی[مد]|\S+(?:شت|رفت|کرد|داد)(?:ی|ید)|ن?می‌\S*(?:ید|یم|شود))|(?:چه|چکار|چرا|کی|کجا) (?:[^\s،]+ ){0,4}(?:کن|ب[^\s،]+)ی?م(?:ش(?:ان)?)?|کی [^\s،]+ است|چه (?:می‌شود|شد)|(?<=^|، )چرا [^،]+|(?:کسی|جایی|چند) (?:را )?(?:[^\s،]+ )?(?:ن?می‌|برمی‌)[^\s،]+ید|(?:اجازه می‌دهید|قبول می‌کنید)(?:،? اگر .+)?|چه می‌خواهید .+|دارید،? یا [^،]+|(?<=^|، )(?:(?!را |نگه |لطفاً |بدهی |قسط |حق |نوبت |وقت )[^\s،]+ ){1,6}(?:دارید|می‌گذارید|می‌فروشید|(?:قرض|تحویل) می‌دهید)|چرا|آخرش چند)$|(?:ساعت|روز) چند خوب است$|چه \S+ خوب است$| کیست$|(?<=[^\s،] )(?:کنی?م|ب[\p{L}‌]{2,}م) یا (?!اینکه)|(?:^|[\s،])(?:کجا|چه زمانی|چطور|چگونه|چقدر|چه کسی|چه [^\s،]+ی) (?:[^\s،]+ ){0,4}[^\s،]+$|(?:،| را)\s*می‌شود [^،]+(?:ید|یم|م)$/u

/** Questions are typed without their mark. */
const asks =
  /^\s*(?:(?:آیا|می‌شود|میشه|می‌شه|چرا|چطور|کجا) [^.!؟\n]+|(?!.*(?:بدان|بدون|بگوی|بفرمای))[^.!؟\n]+ (?:چند (?:است|می‌شود)|کی (?:است|هست)|چنده|چیست|چیه|کجاست|یا نه))$/u

/** The user's own sentences, each with its end. */
export const sentences = (text: string, manner: Manner): string =>
  inFullPast(written(text, manner))
    .split('\n')
    .map((line) => ended(line.trim()))
    .join('\n')
