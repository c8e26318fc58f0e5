import { readWords } from '../words/read-words.ts'
import { isVerb } from '../words/verbs.ts'
import { isGreeting, withoutCourtesy, withoutGreeting } from './courtesy.ts'
import { correctPersian } from './persian-corrections.ts'
import { countedIn, neededFor, pairsIn, stepsIn } from './refers-back.ts'
import { asWord } from './reworded.ts'
import { sentencesOf } from './rewrite-text.ts'
import { chancesOfBeingMissed, command } from './sentence-worth.ts'
import { day, months } from './times-and-amounts.ts'
import { isStory, needsAll } from './untold-texts.ts'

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
    .replace(/^(?:بدین ?‌?وسیله )?به (?:اطلاع|آگاهی) .{3,60}? می[ ‌]?رسان(?:د|م|یم)(?: که)?[،:]? /u, '')
    .replace(/^(?:به گزارش|به نقل از) [^،,.]{2,50}[،,] */u, '')
    .replace(/ \([^()\d۰-۹]+\)/g, '')
  const [, said, rest] = /^(.{15,}?)[،,]? (?:چون|زیرا|چرا که) (.+)$/u.exec(brief) ?? []
  return said && !/[؟?]/.test(rest!) && endsInVerb(said) && !/(?<!\p{L})نه(?!\p{L})/u.test(brief) ? `${said}.` : brief
}

const endsInVerb = (text: string) => isVerb(text.split(' ').at(-1)!)

/** «کلاس شنبه است», «تا ۵ دی», «۷:۳۰»: when to be somewhere or to be done. */
const when = new RegExp(
  `(?<!\\p{L})(?:${day}|امشب|(?:پایان|آخر) (?:هفته|ماه|سال)|(?:[\\d۰-۹]+|اول|پایان|آخر) (?:${months.join('|')})|(?<!(?:هر|دو|چند|نیم|یک|[\\d۰-۹]) )ساعت (?:[\\d۰-۹]|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده)|[\\d۰-۹]+ (?:صبح|ظهر|بعدازظهر|عصر|شب))(?!\\p{L})|[\\d۰-۹]:[\\d۰-۹]`,
  'u',
)
/** What its reader has to do, to pay or to know how to reach. */
const asks = new RegExp(
  `[؟?]$|${asWord(command)}|${asWord(
    'لطفاً?|خواهش\\S*|تقاضا|درخواست|خواهشمند|می‌?شه|لازم|الزامی|یادت\\S* نره|مهلت|می‌?خوا(?:م|هم|یم|هیم)|(?:تصویب|مقرر|قرار|رد|تعیین|انتخاب|مسئول .*) شد|(?:کم|نیاز) دار\\p{L}+|آدرس|نشانی|(?<!شده )ن?باش[هد]|(?:ن?کن|[بن](?:ذار|فرست|بر|یار|زن|گو|گیر|رو|ده|خور|خر|نویس|بین|پرس|خون|پوش|یا|مون|شین))[هن]?|بردار|برگرد',
  )}|^(?:قیمت|هزینه|شهریه|مبلغ|کرایه|ورودی) .*[\\d۰-۹]|^(?:\\S+، )?(?:میدان|خیابان|کوچه|بلوار|بازار|پاساژ) |[\\d۰-۹]{7}|[\\d۰-۹]+ (?:هزار )?(?:میلیو\\S+|میلیارد|توم[او]?ن)`,
  'u',
)
/** Whether anybody came to harm: in an accident the first question. */
const harm =
  /(?<!\p{L})(?:کشته|زخمی|مصدوم|مجروح|تلفات|مسمومیت|خسارت جانی|پیکر|مفقود|ناپدید|درگذشت|جان (?:باخت\S*|خود را از دست)|فوت (?:کرد|شد)\S*|سالم (?:است|هستند|بود\S*|ماند\S*)|حال (?:\S+ ){1,3}(?:خوب|مساعد|وخیم)|آسیب(?:ی)? ن\S+)(?!\p{L})/u
/** Says when, for whom or how long the others hold: «در صورت بارندگی …», «بیمارانی که …», «فقط برای …», «… تا شنبه ادامه دارد». */
const bound =
  /^(?:\S+ ){0,2}(?:اگر|اگه|در صورت(?:ی که)?|چنانچه|در غیر این)(?!\p{L})|^(?:هر ?(?:کس|کی|کسی|که)|\S+ی که|کسایی که)(?!\p{L})|(?<!\p{L})(?:فقط|به ?‌?جز|به جا(?:ی|ش|شون|یش)|مگر|مستثنا|معاف|مشمول|ممنوع|اجازه .*ندار\p{L}+|(?:پذیرفته|قبول) ن\S+|رایگان|پیشنهاد (?:ما|من)|همچنان|ن?باید|موکول|کنسل\S*|لغو|عقب می‌?افت\S+)(?!\p{L})|(?<!\p{L})شامل .*(?:نمی‌|نیست)|(?:بسته|تعطیل) است|(?<!\p{L})تا (?:\S+ ){1,5}(?:ادامه|اعتبار|معتبر|مهلت|فرصت|باز|تعطیل|بسته)(?!\p{L})/u
const deadline = new RegExp(asWord(`تا (?:[\\d۰-۹]+|پایان|آخر) (?:${months.join('|')})`), 'u')
/** Looks like one of those, but tells what was once, whom to ask, or what happens to whoever doesn't do what was asked. */
const aside =
  /^(?:اگر|اگه|در صورت|چنانچه).*(?:سوال|پرسش|مشکلی|عدم|اطلاعات بیشتر)|^(?:هر سوال|سوالات|پرسش|برای (?:اطلاع|آگاهی|کسب))|^(?!\S+ی که).*(?<!\p{L})(?:پارسال|(?:سال|ماه|هفته) (?:گذشته|پیش|قبل)|آخرین بار)(?!\p{L})|^(?:هر ?(?:کس|کی)|\S+ی که) .*(?<!\p{L})ن(?!می)\p{L}+ند .*(?:نمی‌|حذف|جریمه|انصراف)/u
const reason =
  /^(?:علت|دلیل|هدف)(?!\p{L})|(?<!\p{L})(?:علت|دلیل) .*(?:دانست\S*|می‌دان\S+|بود\S*|است|اعلام (?:کرد|شد)\S*)[.]?$|^(?:این|آن) .*(?:به (?:مناسبت|خاطر|دلیل|علت|درخواست)|برای) /u
/** What a lesson is told for: its law, how it ended, the signs of an illness. */
const essence =
  /(?<!\p{L})(?:هیچ[ ‌]?(?:وقت|گاه)|همیشه|هرگز|سرانجام|نشانه‌?\S*|علائم|مهم|راه ?‌?حل\S*|بزرگ ?‌?ترین (?:خطر|مشکل|علت))(?!\p{L})/u

const toSomebody =
  /(?<!\p{L})(?:لطفاً?|سلام|گرامی|محترم|عزیزم?|جان(?=[،,])|خواهش|تقاضا|\p{L}+(?:(?<!س|زی|کار|فو)تون|(?<!هور|پیرا|می|آز|مض|سال)مون)|اینجانب|به اطلاع|قابل توجه|آگهی|رزرو|سفارش|دایرکت|تخفیف)(?!\p{L})|[\d۰-۹]{7,}|(?:^|[.!؟] )ثبت[ ‌]?نام|^(?:پیدا|گم) ?شده|^(?:صورت ?‌?جلسه|(?:خلاصه |نتیجه |گزارش |جمع‌بندی )?(?:جلسه|نشست)|گزارش (?:بازدید|ماهانه|هفتگی))(?!\p{L})/u
const commands = new RegExp(`${asWord(command)}[.!]?$`, 'u')
/** Said to somebody who has something to do or to be somewhere: there each sentence may count. */
const isMessage = (sentences: readonly string[]) => {
  const count = (isOne: (sentence: string) => boolean) => sentences.filter(isOne).length
  return (
    toSomebody.test(sentences.join(' ')) ||
    count((one) => commands.test(one)) > 1 ||
    count((one) => asks.test(one) || when.test(one) || bound.test(one)) > sentences.length * 0.66 ||
    (count((one) => when.test(one)) > 0 &&
      count((one) => /(?:یم|م|(?<!آ)ید)[.!؟]?$/.test(one) && endsInVerb(one.replace(/[.!؟]$/, ''))) > 0)
  )
}

/** Without which the others mislead. */
function isNeeded(one: string, at: number, isOurs: boolean, isIdle: boolean): boolean {
  if (at === 0 || harm.test(one) || (isOurs && /[\d۰-۹]{7}/.test(one))) return true
  if (aside.test(one)) return false
  if (
    [bound, deadline, essence, commands].some((sign) => sign.test(one)) ||
    (isOurs && (asks.test(one) || when.test(one)))
  )
    return true
  // «مبلغ تاکسی هم …» goes on with what was asked.
  return !isIdle && ((at === 1 && !reason.test(one)) || (isOurs && / هم /.test(one)))
}

/** Is read in a moment. */
const shortest = 120
/** So much of a text is still a summary of it: what it is filled up to, and what may be needed at most. */
const share = 0.75
const mostShare = 0.87
const longShare = 0.4
/** Nobody misses what has so small a chance of it, even where there is room. */
const idle = 0.06
/** Of a message, whatever is likelier to be missed has to stay. */
const missed = 0.6

/** What a text is about and what its reader has to do, in its own sentences; nothing where that is nearly all of it. */
export function summaryOf(text: string, stays = (_: string) => false): string[] | undefined {
  const sentences = saidIn(text)
  if (sentences.length < 4 || text.length < shortest || isStory(sentences) || needsAll(sentences)) return undefined
  const meant = sentences.map(asMeant)
  const isOurs = isMessage(sentencesOf(text).map(asMeant))
  const isLong = sentences.length > 20
  const brief = sentences.map(briefly)
  const isWithin = (part: number) => (some: readonly number[]) =>
    some.map((at) => brief[at]).join(' ').length <= text.trim().length * part
  const chances = chancesOfBeingMissed(meant)
  const isIdle = (at: number) => isOurs && chances[at]! < idle
  const order = chances.map((chance, at) => {
    if (isIdle(at)) return 0
    const part = aside.test(meant[at]!) || reason.test(meant[at]!) ? 1 / 5 : 1
    // What is told to everybody begins with what matters.
    return part * (isOurs ? chance : 1 / (at + 1))
  })
  const together = [...countedIn(meant), ...(isOurs ? [] : [...pairsIn(meant), ...stepsIn(meant)])]
  const needed = [...meant.keys()].filter((at) => isNeeded(meant[at]!, at, isOurs, isIdle(at)) || together.includes(at))
  const kept = chosenOf(meant, order, needed, isWithin(isLong ? longShare : isOurs ? mostShare : share))
  const isMissed = isOurs && order.some((chance, at) => chance > missed && !kept.includes(at))
  if (!isWithin(mostShare)(kept) || isMissed) return undefined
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
    if (chances[one] === 0 && chosen.length > 1) break
    const more = whole([...chosen, one])
    if (fits(more)) chosen = more
  }
  return chosen
}
