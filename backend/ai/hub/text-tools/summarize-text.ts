import { readWords } from '../words/read-words.ts'
import { isGreeting, withoutCourtesy, withoutGreeting } from './courtesy.ts'
import { correctPersian } from './persian-corrections.ts'
import { neededFor } from './refers-back.ts'
import { sentencesOf } from './rewrite-text.ts'
import { chancesOfBeingMissed } from './sentence-worth.ts'

/** Who types «میخوام» means «می‌خوام», and reads it again as it was typed. */
const asMeant = (sentence: string) => correctPersian(sentence, ['spacing']).output

const chancesOf = (sentences: readonly string[]) => chancesOfBeingMissed(sentences.map(asMeant))
const leastMissed = (chances: readonly number[]) => [...chances.keys()].sort((a, b) => chances[a]! - chances[b]!)

/** The sentences that say most of what a text says, in its own order. */
export function keySentences(text: string, count: number): string[] {
  const sentences = sentencesOf(text)
  const key = leastMissed(chancesOf(sentences)).toReversed().slice(0, count)
  return sentences.filter((_, at) => key.includes(at))
}

const past =
  '(?:شد|کرد|رفت|بود|گفت|داشت|گرفت|زد|[او]ومد|آمد|داد|دید|رسید|خرید|م[او]ند|خواست|خورد|فهمید|سوخت|ساخت|گذاشت|افتاد)'
const myDeed = new RegExp(`${past}ی?م(?!\\p{L})`, 'u')
const deed = new RegExp(`${past}(?:ه است|ند|ن)?[.!]?$`, 'u')
const mine = /(?<!\p{L})(?:من|(?:پدر|مادر)(?:بزرگ)?م|بابام|مامانم|(?:مدرسه|خانه|روستای|محله|کوچه|کافه) ما)(?!\p{L})/u
/** What somebody has lived through or tells of his own follows from what was before, sentence by sentence. */
function isStory(sentences: readonly string[]): boolean {
  const count = (sign: RegExp) => sentences.filter((sentence) => sign.test(sentence)).length / sentences.length
  // Who asks for advice tells all that it depends on.
  if (count(/به نظرت|چه ?کار کنم|چیکار کنم|نمی‌?د[او]نم|(?:ب\S+|کن)(?:م|یم) یا .*؟$|بد[او]نم می‌?ت/u) > 0) return true
  // «از دیروز تب داره …، بیارمش؟»
  if (count(/[؟?]$/u) > 0 && count(/استفراغ|ورم|(?:تب|درد) (?:دار[هم]|کرده|می‌?کن)/u) > 0) return true
  if (count(/لطفا|خواهش|درخواست|تقاضا|انتظار دار|[؟?]$/u) > 0) return false
  return count(myDeed) > 1 / 4 || (count(mine) > 0 && count(myDeed) + count(deed) > 0.55)
}

const step =
  /(?<!\p{L})(?:قاشق|پیمانه|حرارت|قابلمه|تابه|در فر|خمیر|تفت|سرخ|آبکش|خرد|رنده|ورز|قاطی|بپزید|بجوشانید|بزنید|بریزید|دم کنید|سرو کنید|دکمه|گزینه|کلیک|وارد کنید|وصل کنید|پیچ را|انتخاب کنید|وارد \S+ (?:\S+ )*شوید|ابتدا|سپس)(?!\p{L})/u
const article = /^(?:ماده|بند) ?[\d۰-۹]|^(?:این )?قرارداد .*(?:بین|میان) /u
/** A recipe, instructions for a device, a contract: with a part left out they are wrong. */
const needsAll = (sentences: readonly string[]) =>
  sentences.filter((sentence) => step.test(sentence) && /ید(?!\p{L})/u.test(sentence)).length >
    Math.max(2, sentences.length / 4) || sentences.slice(0, 3).some((sentence) => article.test(sentence))

/** «مالکین گرامی برج آفتاب» */
const isAddress = (line: string) =>
  line.length < 50 &&
  /(?<!\p{L})(?:گرامی|محترم|عزیز|عزیزم|ارجمند|گل|مهربان|خوب)(?!\p{L})/u.test(line) &&
  !/[!؟\d]$/.test(line) &&
  !readWords(line).hasVerb()

/** What a text says, without greetings and thanks; all else stays as it was written. */
const saidIn = (text: string) =>
  sentencesOf(text).flatMap((sentence) =>
    isGreeting(sentence) || isAddress(sentence) || !withoutCourtesy(sentence) ? [] : withoutGreeting(sentence),
  )

/** So much of a text is still a summary of it; of a long one, nobody wants more than a few sentences. */
const share = 0.78
const longShare = 0.5
const mostSentences = 12
/** Nobody misses what has so small a chance of it, even where the text is short enough. */
const idle = 0.04
const doubtful = 0.3
/**
 * So likely something may be missing, all in all; where it is likelier there is no summary. Of a short text each sentence
 * counts, and it is read in a moment.
 */
const riskOf = (letters: number) => (letters < 350 ? 0.05 : 0.3)

/** A text without what its reader would hardly miss, in its own sentences; nothing where that isn't much. */
export function summaryOf(text: string): string[] | undefined {
  const sentences = saidIn(text)
  if (sentences.length < 5 || isStory(sentences) || needsAll(sentences)) return undefined
  const chances = chancesOf(sentences)
  const letters = text.trim().length
  const isLong = sentences.length > 20
  const isSummary = (some: readonly number[]) =>
    some.map((at) => sentences[at]).join(' ').length <= letters * (isLong ? longShare : share) &&
    (!isLong || some.length <= mostSentences)
  const kept = leftOf(sentences, chances, (left, going) => {
    const most = isSummary(left) ? idle : isLong ? 1 : doubtful
    return going.every((at) => chances[at]! < most)
  })
  const missed = chances.reduce((sum, chance, at) => sum + (kept.includes(at) ? 0 : chance), 0)
  return isSummary(kept) && (isLong || missed <= riskOf(letters)) ? kept.map((at) => sentences[at]!) : undefined
}

/** A summary in still fewer sentences, two at least. */
export function shorterSummaryOf(summary: string): string[] | undefined {
  const sentences = sentencesOf(summary)
  const most = Math.max(2, Math.floor(sentences.length * 0.67))
  const kept = leftOf(
    sentences,
    chancesOf(sentences),
    (left, going) => left.length > most && left.length - going.length >= 2,
  )
  return kept.length < sentences.length ? kept.map((at) => sentences[at]!) : undefined
}

/** What is left when the least missed sentences go first, each with those that can't be understood without it. */
function leftOf(
  sentences: readonly string[],
  chances: readonly number[],
  mayGo: (left: readonly number[], going: readonly number[]) => boolean,
): number[] {
  const meant = sentences.map(asMeant)
  const needs = meant.map((_, one) => neededFor(meant, one))
  let left = [...sentences.keys()]
  for (const one of leastMissed(chances)) {
    const going = new Set(left.includes(one) ? [one] : [])
    // What is added on the way is looked at in its turn.
    for (const gone of going) for (const other of left) if (needs[other]!.includes(gone)) going.add(other)
    if (mayGo(left, [...going])) left = left.filter((at) => !going.has(at))
  }
  return left
}
