import { readWords } from '../words/read-words.ts'
import { isVerb } from '../words/verbs.ts'
import { isGreeting, withoutCourtesy, withoutGreeting } from './courtesy.ts'
import { correctPersian } from './persian-corrections.ts'
import { countedIn, isLesson, neededFor, pairsIn, stepsIn } from './refers-back.ts'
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
/** Looks like one of those, but tells whom to ask, or what happens to whoever doesn't do what was asked. */
const aside =
  /^(?:اگر|اگه|در صورت|چنانچه).*(?:سوال|پرسش|مشکلی|عدم|اطلاعات بیشتر)|^(?:هر سوال|سوالات|پرسش|برای (?:اطلاع|آگاهی|کسب))|^(?:هر ?(?:کس|کی)|\S+ی که) .*(?<!\p{L})ن(?!می)\p{L}+ند .*(?:نمی‌|حذف|جریمه|انصراف)/u
/** Why something is done: in the news a part of it, in a message not. */
const reason = /^(?:\S+ )?(?:علت|دلیل|هدف)(?!\p{L})|^(?:این|آن) .*(?:به (?:مناسبت|خاطر|دلیل|علت|درخواست)|برای) /u
/** Goes along with what is told: how it came, what was once, an example, who was there, spoke of it, praised it or complained. */
const background = new RegExp(
  `^(?:مثلاً?|برای (?:مثال|نمونه))(?!\\p{L})|^به همین دلیل .*می‌نام|(?:سال|ماه|روز) (?:طول کشید|سابقه|عمر)|ساخت (?:آن|این)|${asWord(
    [
      'سابقه (?:تدریس|کار)|تاسیس\\S*|ساخته شده و|پارسال|(?<!(?:[\\d۰-۹]|\\p{L}[^رز]|های) )(?:سال|ماه|هفته|دفعه) (?:گذشته|پیش|قبل)|در گذشته|(?:آخرین|نخستین|اولین) بار',
      'شرکت (?:داشت|کرد)(?:ند|ه‌اند)?|بررسی شدند|سن داشتند|اعزام شد\\S*|رفته‌اند|منتقل شد(?:ند|ه‌اند)|چاپ شده|تماشاگر\\S*|آرامگاه|تقویم|در موزه|بعضی|برخی|معمولا|گاهی',
      'گفت|گفتند|گفته|افزود|قول داد|وعده داد\\S*|تاکید کرد|انتقاد|گلایه|قدردانی|استقبال|تعریف کرد\\S*|تشکر|راضی|ناراضی|نادرست خواند|نگران(?! نباش)',
      'شیک|زیبا|قشنگ|عالی|صمیمی|دوستانه|محبوب\\S*|چشم‌نواز|خوشحال\\S*|افتخار|آرزو\\S*|فراموش‌نشدنی|خوش\\S*|مهربان|لذت|امیدوار\\S*|منتظر (?:دیدار|حضور)\\S*|دلم|ببخشید|مزاحم',
    ].join('|'),
  )}`,
  'u',
)
/** «قطع خودسرانهٔ دارو خطرناک است», «این نتیجه ثابت نمی‌کند که …», «به ساختمان‌های ترک‌خورده برنگردند» */
const warning = new RegExp(
  asWord(
    'خطر\\S*|هشدار\\S*|هواشناسی|پیش‌بینی|مثل قبل|باید|بدون|ثابت|خودداری|پرهیز|توصیه\\S*|پیشنهاد|خواست\\S*|بهتر است|خراب|وخیم|نمی‌\\S+|نام دارد|^به (?:این|آن) .* می‌گویند|می‌توان\\S+|در نتیجه|بنابراین|(?:بر)?ن(?!ظر|شان|ام)\\p{L}+(?:ند|ید|ه است|ه‌اند)',
  ),
  'u',
)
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
const isNeeded = (one: string, isOurs: boolean) =>
  [warning, harm, bound, deadline, essence, commands].some((sign) => sign.test(one)) ||
  (isOurs ? asks.test(one) || when.test(one) : /(?<!\p{L})(?:علت|دلیل)(?!\p{L})/u.test(one))

/** Is read in a moment. */
const shortest = 120
/** So much of a text is still a summary of it; of a long one it should be less. */
const share = 0.92
const longShare = 0.4
/** Hardly anybody misses what has so small a chance of it. */
const idle = 0.1

/** What a text says without its background, in its own sentences; nothing where that is nearly all of it. */
export function summaryOf(text: string, stays = (_: string) => false): string[] | undefined {
  const sentences = saidIn(text)
  if (sentences.length < 4 || text.length < shortest || isStory(sentences) || needsAll(sentences)) return undefined
  const meant = sentences.map(asMeant)
  const isOurs = isMessage(sentencesOf(text).map(asMeant))
  const brief = sentences.map(briefly)
  const isWithin = (part: number) => (some: readonly number[]) =>
    some.map((at) => brief[at]).join(' ').length <= text.trim().length * part
  const chances = chancesOfBeingMissed(meant)
  const all = [...meant.keys()]
  const mayGo = all.filter((at) => at > 0 && (aside.test(meant[at]!) || !isNeeded(meant[at]!, isOurs)))
  const isSpare = (at: number) =>
    aside.test(meant[at]!) ||
    background.test(meant[at]!) ||
    (isOurs && (reason.test(meant[at]!) || (at > meant.length - 3 && chances[at]! < idle / 2)))
  const spare = mayGo.filter(isSpare)
  const told = without(meant, all, spare.toReversed())
  // The second sentence goes on with the first. News tell at their end what matters least, all others what it comes to.
  const together = [1, ...countedIn(meant)]
  if (isOurs || isLesson(meant)) together.push(all.findLast((at) => !spare.includes(at))!)
  if (!isOurs) together.push(...pairsIn(meant), ...stepsIn(meant))
  const others = leastMissed(chances).filter((at) => mayGo.includes(at) && !together.includes(at))
  const kept =
    sentences.length > 9
      ? without(meant, told, others, isWithin(longShare))
      : without(meant, told, others.filter((at) => chances[at]! < idle).slice(0, 1), isWithin(share))
  if (!isWithin(share)(kept)) return undefined
  return sentences.flatMap((sentence, at) => (kept.includes(at) || stays(sentence) ? brief[at]! : []))
}

/** A summary in still fewer sentences, two at least. */
export function shorterSummaryOf(summary: string): string[] | undefined {
  const sentences = sentencesOf(summary)
  const most = Math.max(2, Math.floor(sentences.length * 0.67))
  const order = leastMissed(chancesOf(sentences)).filter((at) => at > 0)
  const kept = without(sentences, [...sentences.keys()], order, (some) => some.length <= most)
  return kept.length < sentences.length ? kept.map((at) => sentences[at]!) : undefined
}

/** Some sentences without others, as long as nothing goes that one of the rest can't be understood without. */
function without(
  sentences: readonly string[],
  some: readonly number[],
  others: readonly number[],
  isEnough = (_: readonly number[]) => false,
): number[] {
  const needed = sentences.map((_, at) => neededFor(sentences, at))
  let kept = [...some]
  for (const one of others) {
    if (isEnough(kept)) break
    if (!kept.some((at) => at !== one && needed[at]!.includes(one))) kept = kept.filter((at) => at !== one)
  }
  return kept
}
