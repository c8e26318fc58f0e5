import { readWords } from '../words/read-words.ts'
import { isGreeting, withoutCourtesy } from './courtesy.ts'
import { correctPersian } from './persian-corrections.ts'
import { joining, neededFor } from './refers-back.ts'
import { sentencesOf } from './rewrite-text.ts'
import { isBinding, worthsOf } from './sentence-worth.ts'
import { inFewerWords } from './shorter-wordings.ts'

const byWorth = (worths: readonly number[]) => [...worths.keys()].sort((a, b) => worths[b]! - worths[a]!)

/** The sentences that say most of what a text says, in its own order. */
export function keySentences(text: string, count: number): string[] {
  const sentences = sentencesOf(text)
  const first = byWorth(worthsOf(sentences)).slice(0, count)
  return sentences.filter((_, at) => first.includes(at))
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
  if (count(/به نظرت|چه ?کار کنم|چیکار کنم|نمی‌?د[او]نم/u) > 0) return true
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

/** «همکاران گرامی، …», «به اطلاع ساکنان می‌رساند …» */
const address =
  /^(?:احتراماً،? )?(?:[^،.:!؟]{0,40}(?<!\p{L})(?:گرامی|محترم|عزیز|عزیزم|گلم|جان|جون)(?: [^،.:!؟]{1,30})?، |به اطلاع [^،.!؟]{2,40} می‌?رسان(?:د|م|یم)(?: که)?،? )/u
/** Why, what for, for example, and what stands in brackets. */
const asides = /(?<! و)[،,]? (?:چون|زیرا|چرا که|مثلاً?|(?:که|تا) بت[او]+ن\S*) [^.!؟]*(?=[.!]?$)|\s*\([^()\d۰-۹]*\)/gu

/** How a summary says a sentence: to nobody, without reasons behind what it says, and in few words. */
export const briefly = (sentence: string): string => {
  const rest = withoutCourtesy(sentence).replace(address, '')
  const said = rest.replace(asides, (aside, at: number) =>
    readWords(rest.slice(0, at)).hasVerb() && !isBinding(aside) ? '' : aside,
  )
  return inFewerWords(said)
}

/** «با تشکر، مدیریت دبستان», «راستی دخترتون بهتر شد؟», «داداش خوبی؟» */
const beside =
  /^(?:با )?(?:تشکر|سپاس|احترام|آرزوی)[^.!؟\d۰-۹]{0,50}\.?$|^راستی.*؟$|^[^،.؟!]{2,25} (?:(?:وقت|روز|صبح|عصر|شب)\S* به?‌?خیر|خوب(?:ی|ید|ین|ه)|چطور(?:ی|ید|ین|ه))[.؟!]?$/u

const briefSentencesOf = (text: string) =>
  sentencesOf(text)
    .map(briefly)
    .filter((sentence) => sentence && !isGreeting(sentence) && !beside.test(sentence))

const lengthOf = (sentences: readonly string[]) => sentences.join(' ').length

/** So much of a text is still a summary of it. */
const share = 2 / 3
/** Nobody misses what is worth less. */
const spare = -2.2
/** What a reader may miss, all in all; where more would be left out there is no summary. */
const missed = 0.85

const example = /^(?:مثلاً?|برای (?:مثال|نمونه)|به (?:عنوان|طور) (?:مثال|نمونه))(?!\p{L})/u

/** A text without what its reader would hardly miss, in its own sentences; nothing where that isn't much. */
export function summaryOf(text: string): string[] | undefined {
  const sentences = briefSentencesOf(text)
  if (sentences.length < 5 || isStory(sentences) || needsAll(sentences)) return undefined
  const worths = worthsOf(sentences.map(asMeant))
  const isLong = sentences.length > 20
  const room = text.trim().length * (isLong ? 0.5 : share)
  const kept = worthiest(
    sentences,
    worths.map((worth, at) =>
      worth < spare || example.test(sentences[at]!) ? 0 : Math.exp(worth) / (worth < 0 ? sentences[at]!.length : 1),
    ),
    (chosen) => lengthOf(chosen) <= room && (!isLong || chosen.length <= 12),
  )
  const left = worths.reduce((sum, worth, at) => sum + (kept.has(at) ? 0 : Math.exp(worth)), 0)
  return isLong || left <= missed ? those(sentences, kept) : undefined
}

/** A summary in still fewer sentences, two at least. */
export function shorterSummaryOf(summary: string): string[] | undefined {
  const sentences = sentencesOf(summary)
  const most = Math.max(2, Math.floor(sentences.length * 0.67))
  if (sentences.length <= most) return undefined
  return those(
    sentences,
    worthiest(sentences, worthsOf(sentences.map(asMeant)), ({ length }) => length <= most),
  )
}

/** Who types «میخوام» means «می‌خوام», and reads it again as it was typed. */
const asMeant = (sentence: string) => correctPersian(sentence, ['spacing']).output

function those(sentences: readonly string[], kept: ReadonlySet<number>): string[] | undefined {
  if (kept.size === 0) return undefined
  return sentences.flatMap((sentence, at) =>
    !kept.has(at) ? [] : at === 0 || kept.has(at - 1) ? sentence : sentence.replace(joining, ''),
  )
}

/** The worthiest sentences for which there is room, each with those without which it can't be understood. */
function worthiest(
  sentences: readonly string[],
  worths: readonly number[],
  hasRoom: (chosen: readonly string[]) => boolean,
): ReadonlySet<number> {
  const meant = sentences.map(asMeant)
  const needs = meant.map((_, one) => neededFor(meant, one))
  let kept: ReadonlySet<number> = new Set()
  for (const at of byWorth(worths)) {
    if (worths[at] === 0) break
    const more = new Set([...kept, at])
    // What is added on the way is looked at in its turn.
    for (const one of more) for (const other of needs[one]!) more.add(other)
    if (hasRoom(sentences.filter((_, one) => more.has(one)))) kept = more
  }
  return kept
}
