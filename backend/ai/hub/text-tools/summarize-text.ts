import { isNoun } from '../words/dictionary.ts'
import { readWords } from '../words/read-words.ts'
import { isGreeting, withoutCourtesy, withoutGreeting } from './courtesy.ts'
import { correctPersian } from './persian-corrections.ts'
import { neededFor } from './refers-back.ts'
import { asSentence, sentencesOf, shorterSentence } from './rewrite-text.ts'
import { chancesOfBeingMissed, isMessage } from './sentence-worth.ts'
import { isStory, isTold, needsAll } from './untold-texts.ts'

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

/** «مالکین گرامی برج آفتاب» */
const isAddress = (line: string) =>
  line.length < 50 &&
  /(?<!\p{L})(?:گرامی|محترم|عزیز|عزیزم|ارجمند|گل|مهربان|خوب)(?!\p{L})/u.test(line) &&
  !/[.!؟\d]$/.test(line) &&
  !readWords(line).hasVerb()

const calling = /^(?:\S+ ){1,3}(?:گرامی|محترم|عزیز|ارجمند)[،,:] */u

/** What a text says, without greetings and thanks; all else stays as it was written. */
const saidIn = (text: string) =>
  sentencesOf(text).flatMap((sentence) =>
    isGreeting(sentence) || isAddress(sentence) || !withoutCourtesy(sentence.replace(calling, ''))
      ? []
      : withoutGreeting(sentence),
  )

/** «صورتجلسه هیئت مدیره», «تاریخ: ۱۴۰۳/۹/۱۲», «دکتر حسینی»: names, and says nothing. */
const isHeading = (line: string) =>
  /^(?:تاریخ|حاضر[یا]ن|غایب[یا]ن|مسئول|محل|شماره|دبیر)[^:.]{0,15}:/.test(line) ||
  (!/[.!؟]$/.test(line) && !readWords(line).hasVerb())

/** «سد اسوان که در سال ۱۹۷۰ ساخته شد، …»; «خودروهایی که …» says which ones are meant. */
const aside = /(?<=([\p{L}‌]+)) که [^،.؛]{8,70}?(?:شد|شده|است|بود|دارد|داشت)،(?= )/gu

/** A sentence without what only leads up to it: «همکاران گرامی، …», «به گزارش ایسنا، …». */
const briefly = (sentence: string) =>
  (shorterSentence(sentence) || sentence)
    .replace(calling, '')
    .replace(/^(?:به گزارش|به نقل از|بر اساس(?: این گزارش| اعلام)) ?[^،,.]{0,50}[،,] */u, '')
    .replace(/^[\d۰-۹]{1,2}[.)-] */, '')
    .replace(/ \([^()\d۰-۹]+\)/g, '')
    .replace(aside, (all, head: string) =>
      isNoun(head) && !/ی$/.test(head) && !/[\d۰-۹]/.test(all.replace(/سال [\d۰-۹]{4}/, '')) ? '' : all,
    )

/** Is read in a moment. */
const shortest = 120
/** Hardly anybody misses what has so small a chance of it. Only where nothing else is left out is a summary sold. */
const idle = 0.18
/** So much of a text is its summary: of news and lessons less than of what somebody has to act on. */
const shareOfStory = 0.7
const shareOfMessage = 0.78
const most = 0.88
/** Nobody pays for what is hardly shorter than his text. */
const mostSold = 0.82

/** «پس قبول هستید.», «این ثابت نمی‌کند …», «تو می‌تونی؟»: what a text comes to, its limit, and what it asks. */
const outcome =
  /^(?:پس(?! از)|بنابراین|در نتیجه|خلاصه|نتیجه|سرانجام|در نهایت|بالاخره|مهم این است)(?!\p{L})|(?:ثابت نمی‌کند|به معن\S* .* نیست)|[؟?]$/u

/** «لطفاً تا شنبه …», «از اون ژله‌ها درست کن», «شنبه ساعت ۸»: what somebody has to do, and when. */
const toDo =
  /(?<!\p{L})(?:لطفا|لطفاً|ترجیح می‌د\S+|راحت‌ترم|پیشنهادم|الزامی|(?:شنبه|جمعه|فردا|امشب) بیا(?:ید|ین)?|یاد(?:ت|تون) نره|بیعانه|پیش[ ‌]?پرداخت)(?!\p{L})|(?<!\p{L})(?:ب(?:یار|گیر|خر|ده|بر|فرست|زن|یا|گو|ذار)|کن)(?:ید|ین)?(?=[.!؟]?$| (?:که|تا|چون) )|(?:ب\p{L}{2,}|کن|بد)ی[.!؟]?$|(?<!\p{L})ن(?:ده|کن|ذار|بر|یا|گو)[.!؟]?$/u
/** Whoever misses it comes too late, or doesn't pay. */
const appointment =
  /(?:شنبه|جمعه|فردا|امشب) [^.،]{0,20}ساعت [\d۰-۹]|(?<!\p{L})(?:نفری|سهم)[^.]* (?:توما?ن|میلیون|هزار)|به کارت|(?<!\p{L})(?:آدرس|نشانی)[^.]*پلاک/u
/** «دو نفر جان باختند.», «مصرف آن خطرناک است.», «پیشنهاد می‌شود …»: what news is about, warnings, and what is to be done. */
const weighty =
  /(?<!\p{L})(?:(?:مهم|بزرگ)‌ترین (?:کار|اثر|کتاب|دستاورد|خدمت|علت|عامل)\S*|پیام اصلی|پیشنهاد می‌(?:شود|کنم|کنیم)|درخواست می‌(?:شود|کنم|کنیم)|باید [^.،]*(?:تا (?:فردا|پایان|آخر|[\d۰-۹])|فور|هر ?چه زودتر)|جان (?:باخت|سپرد|خود را از دست)|(?:دست|پا|سر|مچ|لگن)\S* (?:\S+ )?شکست|تلفات|زخمی|خطرناک|ممنوع|سمی(?!\p{L})|اورژانس|نابود|ویران|کشته|سقوط|خشک شد|منقرض)/u
/** «اسکندر آن را آتش زد.»: the turns of a history. */
const turn =
  /(?<!\p{L})(?:آتش زد|شکست|پیروز|فتح|امضا|تسلیم|درگذشت|ترور|استقلال|تأسیس|اختراع|کشف|ساخته شد(?!ه)|آغاز شد|پایان یافت|برکنار|تبعید|انقلاب)/u
/** A lesson or a tale ends with what came of it, news don't. */
const news = /(?<!\p{L})(?:گفت|افزود|اعلام|خبر داد|گزارش|به گفته|دیروز|امروز(?!ی)|بامداد|سخنگو|استاندار|مدیرعامل)/u

interface Brief {
  sentences: string[]
  /** Only what hardly anybody misses is left out. */
  isWhole: boolean
}

/** How much each sentence matters, and what kind of text they make. */
function weigh(sentences: readonly string[], stays: (sentence: string) => boolean) {
  const isToSomebody = isMessage(sentences)
  const isLesson = !isToSomebody && !sentences.some((one) => news.test(one))
  const isHistory = isLesson && sentences.filter(isTold).length > sentences.length * 0.6
  const chances = chancesOfBeingMissed(sentences).map((chance, at) => {
    const sentence = sentences[at]!
    if (stays(sentence) || (chance > idle / 2 && outcome.test(sentence))) return 1
    if (isToSomebody) return appointment.test(sentence) ? 1 : toDo.test(sentence) ? Math.max(chance, 0.97) : chance
    const isTurn = isLesson && (turn.test(sentence) || (isHistory && at === sentences.length - 1))
    return isTurn || weighty.test(sentence) ? 1 : chance
  })
  return { chances, isToSomebody }
}

/** What matters most in a text, in its own sentences; nothing where nearly each of them is needed. */
export function inBrief(text: string, stays = (_: string) => false): Brief | undefined {
  const lines = saidIn(text)
  const told = lines.filter((line) => !isHeading(line))
  const sentences = told.length > lines.length / 2 ? told : lines
  if (sentences.length < 4 || text.length < shortest || isStory(sentences) || needsAll(sentences)) return undefined
  const meant = sentences.map(asMeant)
  const brief = meant.map((one) => asSentence(briefly(one)))
  const shareOf = (some: ReadonlySet<number>) =>
    brief.filter((_, at) => some.has(at)).join(' ').length / text.trim().length
  const { chances, isToSomebody } = weigh(meant, stays)
  const share = isToSomebody ? shareOfMessage : shareOfStory
  const order = leastMissed(chances)
    .toReversed()
    .filter((at) => chances[at]! > idle)
  let kept: ReadonlySet<number> = new Set()
  for (const at of [0, ...order]) {
    const more = withNeeded(meant, at, kept)
    const hasRoom = shareOf(kept) < share && shareOf(more) < share + 0.1
    if (kept.size === 0 || hasRoom || (chances[at] === 1 && shareOf(more) < share + 0.2)) kept = more
  }
  if (shareOf(kept) > most) return undefined
  const title = lines[0] !== sentences[0] && lines[0]!.length < 80 ? `${lines[0]!.replace(/:$/, '')}: ` : ''
  return {
    sentences: brief.filter((_, at) => kept.has(at)).map((one, at) => (at === 0 ? title + one : one)),
    isWhole: shareOf(kept) < mostSold && order.every((at) => kept.has(at)),
  }
}

/** Some sentences, one more, and what that can't be understood without. */
function withNeeded(sentences: readonly string[], one: number, some: ReadonlySet<number>): ReadonlySet<number> {
  if (some.has(one)) return some
  const more: ReadonlySet<number> = new Set([...some, one])
  return neededFor(sentences, one).reduce((all, other) => withNeeded(sentences, other, all), more)
}

/** A summary in still fewer sentences, two at least. */
export function shorterSummaryOf(summary: string): string[] | undefined {
  const sentences = sentencesOf(summary)
  const most = Math.max(2, Math.floor(sentences.length * 0.67))
  let kept: ReadonlySet<number> = new Set()
  for (const at of [0, ...leastMissed(chancesOf(sentences)).toReversed()]) {
    const more = withNeeded(sentences, at, kept)
    if (more.size <= most) kept = more
  }
  return kept.size > 1 && kept.size < sentences.length ? sentences.filter((_, at) => kept.has(at)) : undefined
}
