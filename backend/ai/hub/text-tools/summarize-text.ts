import { readWords } from '../words/read-words.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { isGreeting, withoutCourtesy, withoutGreeting } from './courtesy.ts'
import { correctPersian } from './persian-corrections.ts'
import { neededFor } from './refers-back.ts'
import { sentencesOf } from './rewrite-text.ts'
import { chancesOfBeingMissed } from './sentence-worth.ts'
import { day, months } from './times-and-amounts.ts'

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
  '(?:شد|کرد|رفت|بود|گفت|داشت|گرفت|زد|[او]ومد|آمد|داد|دید|رسید|خرید|م[او]ند|خواست|خورد|فهمید|سوخت|ساخت|گذاشت|افتاد|آورد|ن?شست|پرسید|دوید|خندید)'
/** «مدیر می‌گوید نمی‌خواستیم …» tells what somebody else did. */
const myDeed = new RegExp(`^(?!.*(?:گفت|می[ ‌]?گوی)).*${past}ی?م(?!\\p{L})`, 'u')
const deed = new RegExp(`${past}(?:ه است|ند|ن)?[.!]?$`, 'u')
const mine =
  /(?<!\p{L})(?:(?:پدر|مادر)(?:بزرگ)?م|(?:پسر|دختر|همسر|شوهر|خانم|خواهر|برادر|دوست)م|بابام|مامانم|(?:مدرسه|خانه|روستای|محله|کوچه|کافه) ما)(?!\p{L})/u
const once =
  /^(?:\S+ )?(?:مردی|زنی|پیرمردی|پیرزنی|پسری|پسرکی|دخترکی|دختری|پادشاهی|شاهی|کشاورزی|تاجری|چوپانی|دهقانی|درویشی|ملانصرالدین|شیری|روباهی|گرگی|الاغی|خری|سگی|گربه‌ای|موشی|خرگوشی|کلاغی|گنجشکی|کبوتری|مورچه‌ای|لاک‌پشتی|مرغی) |(?<!\p{L})(?:روزی(?! (?:[\d۰-۹]|یک|دو|سه|چهار|پنج|شش|هفت|هشت|ده|چند|نیم))|روزگاری|یکی بود|ی[هک] (?:روز|شب)|(?:چند|فردای) (?:آن )?روز(?: بعد)?|ناگهان|پرسید|جواب داد|فریاد زد)(?!\p{L})/u
/** What somebody thinks of a thing is only fair as a whole. */
const verdict =
  /(?<!\p{L})(?:به نظرم|پیشنهاد می‌?کنم|راضی(?:‌?ا?م| (?:بود|هست)ی?م)|ن?می‌?ارز\S+|خوش(?:م|مان|مون) (?:آمد|[او]مد)|با (?:این|توجه به) قیمت\S*|سایزش|در کل)(?!\p{L})/u
/** «… را نریخت.», «… زندگی می‌کردند.» */
const isTold = (sentence: string) =>
  sentence
    .split(/[^\p{L}]+/u)
    .some((word) => isPastStem(word.replace(/ند$/, '')) || isPastStem(word.replace(/^ن|ند$/g, '')))
/** What somebody has lived through or tells of his own follows from what was before, sentence by sentence. */
function isStory(sentences: readonly string[]): boolean {
  const count = (sign: RegExp) => sentences.filter((sentence) => sign.test(sentence)).length / sentences.length
  // Who asks for advice tells all that it depends on.
  if (count(/به نظرت|چه ?کار کنم|چیکار کنم|نمی‌?د[او]نم|(?:ب\S+|کن)(?:م|یم) یا .*؟$|بد[او]نم می‌?ت/u) > 0) return true
  // «از دیروز تب داره …، بیارمش؟»
  if (count(/[؟?]$/u) > 0 && count(/استفراغ|ورم|(?:تب|درد) (?:دار[هم]|کرده|می‌?کن)/u) > 0) return true
  if (count(/لطفا|خواهش|درخواست|تقاضا|انتظار دار|[؟?]$/u) > 0) return false
  if (count(verdict) > 0 || /^(?:از )?این .*[^ا]ی?م[.!]?$/u.test(sentences[0]!)) return true
  const deeds = count(myDeed) + count(deed)
  const told = sentences.filter(isTold).length / sentences.length
  return (
    count(myDeed) > 1 / 4 ||
    (count(mine) + count(myDeed) > 0 && deeds > 0.55) ||
    (count(once) > 0 && told > 0.6 && count(/[\d۰-۹]/) < 0.3)
  )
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

/** A sentence without what only leads up to it or explains it: «همکاران گرامی، …», «به گزارش ایسنا، …», «… بیایید چون …». */
function briefly(sentence: string): string {
  const brief = (withoutCourtesy(sentence) || sentence)
    .replace(/^(?:\S+ ){1,3}(?:گرامی|محترم|عزیز|ارجمند)[،,:] */u, '')
    .replace(/^(?:به گزارش|به نقل از) [^،,.]{2,50}[،,] */u, '')
    .replace(/ \([^()\d۰-۹]+\)/g, '')
  const [, said, rest] = /^(.{15,}?)[،,]? (?:چون|زیرا|چرا که) (.+)$/u.exec(brief) ?? []
  return said && !/[؟?]/.test(rest!) && endsInVerb(said) && !/(?<!\p{L})نه(?!\p{L})/u.test(brief) ? `${said}.` : brief
}

const endsInVerb = (text: string) => isVerb(text.split(' ').at(-1)!)

const asks =
  /[؟?]$|(?<!\p{L})(?:لطفاً?|خواهش\S*|تقاضا|درخواست|خواهشمند|می‌?شه|باید|نباید|الزامی|ممنوع|یادت\S* نره|مهلت|می‌?خوا(?:م|هم|یم|هیم))(?!\p{L})|(?<!\p{L})(?:[بن](?!می|هتر|یشتر|زرگ|ازد|خست|ازنین)\p{L}+|ن?کن|ن?ده|ن?شو|ن?باش|ن?دار|برگرد|بردار|نمای|فرمای)ی[دن](?!\p{L})|(?<!\p{L})(?:(?<!شده )ن?باش[هد]|(?:ن?کن|[بن](?:ذار|فرست|بر|یار|زن|گو|گیر|رو|ده|خور|خر|نویس|بین|پرس|خون|پوش|یا|مون|شین))[هن]?|بردار|برگرد)(?!\p{L})/u
/** When something is, and what it is sold for: «تا شنبه», «ساعت ۵», «۷:۳۰» */
const when = new RegExp(
  `(?<!\\p{L})(?:${day}|امشب|(?:پایان|آخر) (?:هفته|ماه|سال|${months.join('|')})|(?<!(?:هر|دو|چند|نیم|یک|[\\d۰-۹]) )ساعت (?:[\\d۰-۹]|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده)|[\\d۰-۹]+ (?:صبح|ظهر|بعدازظهر|عصر|شب))(?!\\p{L})|^قیمت .*[\\d۰-۹]|[\\d۰-۹]:[\\d۰-۹]`,
  'u',
)
/** Nobody leaves these out. */
const death = /(?<!\p{L})(?:کشته شد\S*|جان (?:باخت\S*|خود را از دست)|پیکر|درگذشت|فوت (?:کرد|شد)\S*)(?!\p{L})/u
/** Concerns only some of its readers, or what may never be; an offer of money is none of these. */
const ofSome = /^(?!.*(?:توم|میلیون|درصد))(?:اگر|اگه|در صورت|چنانچه|کسانی که|کسایی که|افرادی که|در غیر این)(?!\p{L})/u
/** Only says who writes, or that somebody does: what is the matter comes behind it. */
const intro = /(?:هستم|هستیم|مزاحم\S* می‌?ش\S+|پیام می‌?د\S+|داشتم|می‌?فرستم|ببخش\S*.*)[.!]?$/u
const toSomebody =
  /(?<!\p{L})(?:لطفاً?|سلام|گرامی|محترم|عزیزم?|جان(?=[،,])|خواهش|تقاضا|\p{L}+(?:(?<!س|زی|کار|فو)تون|(?<!هور|پیرا|می|آز|مض|سال)مون)|اینجانب|به اطلاع|قابل توجه|آگهی|رزرو)(?!\p{L})|[\d۰-۹]{7,}|(?:^|[.!؟] )ثبت[ ‌]?نام|^(?:پیدا|گم) ?شده/u
/** Said to somebody who has something to do or to be somewhere: there each sentence may count. */
const isMessage = (sentences: readonly string[]) =>
  toSomebody.test(sentences.join(' ')) ||
  (sentences.some((one) => when.test(one)) &&
    sentences.some((one) => /(?:یم|م|(?<!آ)ید)[.!؟]?$/.test(one) && endsInVerb(one.replace(/[.!؟]$/, ''))))

/** Is read in a moment. */
const shortest = 120
/** So much of a text is still a summary of it; of a long one, nobody wants more than a few sentences. */
const share = 0.6
const messageShare = 0.8
const longShare = 0.5
const mostSentences = 12
/** Nobody misses what has so small a chance of it, even where there is room. */
const idle = 0.06
/** So likely something may be missing in a notice, all in all, or in a letter; where it is likelier there is no summary. */
const risk = 0.4
const letterRisk = 0.25

/** What a text is about and what its reader has to do, in its own sentences; nothing where that is nearly all of it. */
export function summaryOf(text: string, stays = (_: string) => false): string[] | undefined {
  const sentences = saidIn(text)
  if (sentences.length < 4 || text.length < shortest || isStory(sentences) || needsAll(sentences)) return undefined
  const isOurs = isMessage(sentencesOf(text))
  const isLong = sentences.length > 20
  const most = text.trim().length * (isLong ? longShare : isOurs ? messageShare : share)
  const brief = sentences.map(briefly)
  const isSummary = (some: readonly number[]) =>
    some.map((at) => brief[at]).join(' ').length <= most && (!isLong || some.length <= mostSentences)
  const meant = sentences.map(asMeant)
  // What a text says first it means to say: a lesson is best cut from its end.
  const chances = chancesOfBeingMissed(meant).map((chance, at) => {
    if (death.test(meant[at]!)) return 1
    if (chance < idle) return chance / 1000
    return isOurs ? chance / (ofSome.test(meant[at]!) ? 2 : 1) : chance * 0.85 ** at
  })
  const isNeeded = (one: string, at: number) =>
    at === 0 ||
    (isOurs &&
      !ofSome.test(one) &&
      (asks.test(one) || when.test(one) || /[\d۰-۹]{7}/.test(one) || (at === 1 && intro.test(meant[0]!))))
  const needed = meant.flatMap((one, at) => (isNeeded(one, at) ? at : []))
  const kept = chosenOf(meant, chances, needed, isSummary)
  const missed = chances.reduce((sum, chance, at) => sum + (kept.includes(at) ? 0 : chance), 0)
  if (
    !isSummary(kept) ||
    (isOurs && missed > (/(?<!\p{L})(?:سلام|من|جان|عزیزم)(?!\p{L})/u.test(text) ? letterRisk : risk))
  )
    return undefined
  return sentences.flatMap((sentence, at) => (kept.includes(at) || stays(sentence) ? brief[at]! : []))
}

/** A summary in still fewer sentences, two at least. */
export function shorterSummaryOf(summary: string): string[] | undefined {
  const sentences = sentencesOf(summary)
  const most = Math.max(2, Math.floor(sentences.length * 0.67))
  const kept = chosenOf(sentences, chancesOf(sentences), [0], (some) => some.length <= most)
  return kept.length < sentences.length ? kept.map((at) => sentences[at]!) : undefined
}

/** The needed sentences and, while there is room, those that are missed most, each with what it can't be understood without. */
function chosenOf(
  sentences: readonly string[],
  chances: readonly number[],
  needed: readonly number[],
  fits: (some: readonly number[]) => boolean,
): number[] {
  const whole = (some: readonly number[]) => {
    const all = new Set(some)
    // What is added on the way is looked at in its turn.
    for (const one of all) for (const other of neededFor(sentences, one)) all.add(other)
    return [...all].sort((one, other) => one - other)
  }
  let chosen = whole(needed)
  for (const one of leastMissed(chances).toReversed()) {
    if (chances[one]! < idle / 1000 && chosen.length > 1) break
    const more = whole([...chosen, one])
    if (fits(more)) chosen = more
  }
  return chosen
}
