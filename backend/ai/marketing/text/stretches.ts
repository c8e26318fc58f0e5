import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { asksAnything, mayBeOrder, ordersIn, speaksOfText } from './order-words.ts'
import { labelsOf, type Word, wordsOf } from './request-marks.ts'

/** Texts and films, where they are to stand, and how they are to be. */
const works =
  'کپشن|متن(?!وع|اس|ظر)|تبلیغ|آگهی|ریلز?(?!\\p{L})|ویدیو|کلیپ|فیلم|تیزر|سناریو|پست(?!ه|چی|ون|و(?!\\p{L}))|استوری|خبر بد(?:م|یم)(?!\\p{L})|جمله|نوشته|پیام|اطلاعیه|بنر|تراکت|اس‌?[ ]?ام‌?[ ]?اس|معرفی|پیج|اینستا|تلگرام|واتساپ|ثانیه|(?:یک|یه) دقیقه|زیرنویس|نریشن|دوربین|ایموجی|طنز|بامزه|خنده‌?[ ]?دار|هیجانی|احساسی|ادعا|اغراق|(?:محترمانه|مؤدبانه|مودبانه|خودمونی|رسمی|کوتاه) باش'
const work = new RegExp(`(?<!\\p{L})(?:${works}|کانال|گروه)`, 'u')
const asking =
  /(?<!\p{L})(?:ن?می‌?خوا|بنویس|بساز|بده|بدید|بدین|بگ(?:و|م|ید)|لطفاً?|می‌?شه|کن(?:ید|ین)?(?!\p{L})|بذار|بفروش|نیاز|لازم|چی)/u

export const asksForText = (said: string) => work.test(said) || asking.test(said)

/** What else is said to the writer behind its subject. */
const aside =
  /(?<!\p{L})(?:برا|برای|واسه|که|ممنونم?|مرسی|تشکر|لحن|ن?باشه|ن?باشد|هستم|می‌گردم|دارم|ساده|کوتاه|رسمی|دوستانه|صمیمی|طنز|شاد|احساسی|عاشقانه|رو|را|زیر|تو|تو[یش]|من)(?!\p{L})/u

/** Who names no text and bids nobody write or say something speaks to readers from the first word on. */
const isAsked = new RegExp(
  `(?<!\\p{L})(?:${works}|توضیح|ننویس|نگو|بنویس|بگو|بگ[مید]|چی|موضوع|لحن|(?:برا|برای|تو|توی) (?:گروه|کانال)|می‌خوا(?:م|یم) (?:از|به|برای|درباره|تو|بفرست|بذار|نشون|توضیح|یاد|خبر))`,
  'u',
)

/** A word that may as well be for the writer as for readers is not worth a text. */
const sure = 0.65
/** How likely it has to be that something ends. */
const ending = 0.75

/** «اولین», «از» and «با هر خرید …» say nothing without what follows them. */
const isOpen = (text: string): boolean => {
  const piece = text
    .split(/[،,؛;:.!؟?\n\u2063]/u)
    .at(-1)!
    .trim()
  return (
    // «جمعه‌ها همه لبنیات ۱۰ درصد تخفیف»
    /^(?:\S*شنبه|جمعه|امروز|امشب|فردا)(?:‌?ها|‌?ا)?$/.test(piece) ||
    /(?:^| )(?:[\p{L}‌]*(?:ول|خر|وم|رم|جم|شم|تم|هم|تر)ین|هر|این|آن|اون|از|به|با|در|تو|توی|برای|تا|و|یا|حضور|ورود|ویژهٔ?|مخصوص|مناسب)$/u.test(
      piece,
    ) ||
    /^(?:با|برای|به) هر /.test(piece)
  )
}

const counted = /^(?:تا|پرس|عدد|نفر|جفت|شاخه|جلسه|بسته|جلد|مدل|رنگ|تکه|تیکه|دست)$/
/** «سایز ۴ سال تا ۱۲ سال», «۱۲۰ پرس غذا» */
const isRange = (text: string, next: string): boolean =>
  // «شریک با سرمایهٔ ۵۰۰ میلیون»
  (/^[\d۰-۹]/.test(next) && / (?:با|تا|حدود) \S+$/.test(text)) ||
  (next === 'تا' && /[\d۰-۹]+(?: \S+)?$/u.test(text)) ||
  (counted.test(next) && /[\d۰-۹]$/.test(text))

/** «تحویل سه روزه ۰۲۱…», but «تماس با ۰۲۱…» */
const isPhone = (text: string, next: string): boolean =>
  /^[\d۰-۹+][\d۰-۹-]{7,}$/.test(next) && !/(?:شماره|تلفن|تماس|زنگ بزن\S*|با|به|خانم|آقای?)$/.test(text)

/** What is said to the writer, or to readers, in one go. */
export interface Stretch {
  isTold: boolean
  text: string
  mark: string
}

type Reading = ReturnType<typeof labelsOf>

/** How a text is to be, for whom, or who wants it. */
const besideOrder =
  /(?<!\p{L})(?:برا|برای|واسه|ممنونم?|مرسی|تشکر|لحن|ن?باشه|ن?باشد|نشه|نده|می‌گردم|رسمی|دوستانه|صمیمی|شاد|عاشقانه|اجازه|نمی‌دونم|زیرش|بهتر)(?!\p{L})/u

const told = (isFirst: boolean): Reading[number] => ({ label: isFirst ? 'B' : 'I', chance: 1, row: [0, 0, 1] })

/** Told for sure, though it may begin something or go on with it. */
function toldAs({ row: [, begins = 0, goesOn = 0] }: Reading[number]): Reading[number] {
  const chance = (begins + 0.001) / (begins + goesOn + 0.002)
  return { label: chance > 0.5 ? 'B' : 'I', chance: Math.max(chance, 1 - chance), row: [0, chance, 1 - chance] }
}

/** Only a clause that speaks of a text, or of how it is to be, may be for the writer: all else stays, whatever it looks like. */
function withoutGuesses(words: readonly Word[], read: Reading): Reading {
  const next = [...read]
  for (let start = 0; start < words.length; ) {
    const mark = words.findIndex((word, index) => index >= start && word.mark !== '')
    const end = mark < 0 ? words.length : mark + 1
    const clause = words
      .slice(start, end)
      .map(({ text }) => text)
      .join(' ')
    const isOrder = asksForText(clause)
    const isWhole = isOrder && read.slice(start, end).every(({ row }) => row[0]! > 0.7)
    const orders = ordersIn(words.slice(start, end), {
      isFirst: next.slice(0, start).every(({ label }) => label === 'W'),
      isLast: end === words.length,
    })
    const rest = words.slice(start, end).filter((_, at) => !orders[at])
    const isRestTold = rest.length < orders.length && !speaksOfText(rest)
    for (let at = start; at < end; at++)
      if (isWhole || orders[at - start]) next[at] = { label: 'W', chance: 1, row: [1, 0, 0] }
      else if (isRestTold) next[at] = toldAs(read[at]!)
    const isBeside = isOrder || besideOrder.test(clause)
    const taken = words.slice(start, end).filter((_, at) => next[start + at]!.label === 'W')
    const isPart = taken.length < end - start
    const mayBeTaken = isBeside && mayBeOrder(words.slice(start, end)) && (!isPart || asksAnything(taken))
    if (!orders.includes(true) && !mayBeTaken)
      for (let at = start; at < end; at++) if (read[at]!.row[0]! > 0.2) next[at] = told(at === start)
    start = end
  }
  // «از شاگردم تشکر می‌کنم که بعد …»: a single word within what is told belongs to it.
  const isTold = (at: number) => next[at] !== undefined && next[at].label !== 'W'
  const isWithin = ({ text, mark }: Word, at: number) =>
    !isTold(at) && isTold(at - 1) && isTold(at + 1) && !words[at - 1]!.mark && !mark && !asksForText(text)
  return next.map((one, at) => (isWithin(words[at]!, at) ? told(false) : one))
}

/** Behind these begins what is to be told: «کپشن برای …», «می‌خوام بگم …». */
const leads =
  /^(?:برای?|واسه|درباره\S*|مورد|به|که|اینکه|از|با|سلام|من|ما|چرا|فرق|هستم|هستیم|دارم|داریم|می‌فروش(?:م|یم)|\S*ها|\S*(?:[بن]|ک)(?:گ|نویس|ن|ذار|ساز|د)(?:م|یم|ید))$|^می‌خوا/u

/** Up to the next mark. */
function textFrom(words: readonly Word[], at: number): string {
  const end = words.findIndex(({ mark }, index) => index >= at && mark !== '')
  return words
    .slice(at, end < 0 ? undefined : end + 1)
    .map(({ text }) => text)
    .join(' ')
}

/** Where a clause turns from one to the other without a word that does so, half of a sentence may be lost. */
const isTorn = (words: readonly Word[], read: Reading, at: number): boolean => {
  const before = words[at - 1]
  if (!before || before.mark || (read[at]!.label === 'W') === (read[at - 1]!.label === 'W')) return false
  // Both are sure.
  if (Math.abs(read[at]!.row[0]! - read[at - 1]!.row[0]!) === 1) return false
  const [last, next] = [before.text, words[at]!.text]
  // «رتبه‌ها رو تو پیج ببینید» is for readers.
  if (/^(?:رو|را)$/.test(next) && !/تبلیغ|معرفی|بفروش|بذار|می‌خوا|بنویس|کپشن/.test(textFrom(words, at))) return true
  // «پیام به کسایی که بیمه‌شون تموم شده»
  if (last === 'که' && /^(?:کسایی|کسانی|اونایی)$/.test(words[at - 2]?.text ?? '')) return true
  // «پیامک به مشتریا که خبردار شن» isn't told to them.
  if (
    last === 'که' &&
    /^(?:شن|[بن]\p{L}{1,5}ن)$/u.test(textFrom(words, at).split(' ').at(-1)!) &&
    !/بگ|بنویس|خبر/.test(words[at - 2]?.text ?? '')
  )
    return true
  return read[at]!.label === 'W'
    ? !asksForText(next) &&
        !aside.test(next) &&
        !/^(?:یه|یک|دو|سه|این\S*|رو|را|به|هم|چی|چیزی|هستم|هستیم|دارم|داریم|گذاشتم|گذاشتیم|می‌گردم)$/.test(next)
    : !asksForText(last) && !leads.test(last)
}

/** Around the least sure word, up to the marks beside it. */
function doubtIn(words: readonly Word[], read: Reading): string | undefined {
  const sureness = read.map(({ row }, at) => (isTorn(words, read, at) ? 0 : Math.max(row[0]!, 1 - row[0]!)))
  const least = Math.min(...sureness)
  if (least > sure) return undefined
  const at = sureness.indexOf(least)
  const start = words.slice(0, at).findLastIndex(({ mark }) => mark !== '') + 1
  const end = words.findIndex(({ mark }, index) => index >= at && mark !== '')
  return words
    .slice(Math.max(start, at - 5), Math.min(end < 0 ? words.length : end + 1, at + 6))
    .map(({ text }) => text)
    .join(' ')
}

/** A request in its order, with the words that may be said to either. */
export function stretchesIn(text: string): { stretches: Stretch[]; doubt?: string } {
  const words = wordsOf(text)
  let read = withoutGuesses(words, labelsOf(words, isAsked.test(text)))
  const said = words.filter((_, index) => read[index]!.label === 'W').map((one) => one.text)
  // «برای روز مادر چی بخریم؟» bids nobody write, «می‌خوام از این شهر برم» neither; «می‌خوام از همه تشکر کنم» does.
  const isWish =
    /^می‌خوا(?:م|یم)$/.test(said.join(' ')) && !/(?:تشکر|قدردانی|عذرخواهی|خداحافظی|معذرت|معرفی کن|تبلیغ کن)/.test(text)
  const isSure = read.some(({ row }) => row[0] === 1)
  if (isWish || !(isSure || asksForText(said.join(' ')))) read = labelsOf(words, false)
  const isMarked = words.some(({ mark }, index) => mark && read[index]!.label !== 'W' && index < words.length - 1)
  const stretches: Stretch[] = []
  for (const [index, { text: word, start, mark }] of words.entries()) {
    const isTold = read[index]!.label !== 'W'
    const last = stretches.at(-1)
    if (last?.isTold !== isTold) stretches.push({ isTold, text: word, mark })
    else {
      const before = words[index - 1]!
      const isBorder =
        !before.mark &&
        (read[index]!.row[1]! > ending || isPhone(last.text, word)) &&
        !isOpen(last.text) &&
        !isRange(last.text, word)
      last.text += `${isTold && isBorder ? border : text.slice(before.start + before.text.length, start)}${word}`
      last.mark = mark
    }
  }
  return {
    stretches: stretches.map((one) => ({ ...one, text: parted(one.text, isMarked) })),
    doubt: doubtIn(words, read),
  }
}

const border = ' \u2063'
/** Whoever sets marks has set those that matter, but for «شومیز نخی در رنگ مشکی، سفید». */
const isListed = (piece: string, isMarked: boolean): boolean =>
  piece.split(' ').length > 10 ||
  /\u2063(?:(?:در|با) )?(?:رنگ(?! مو)|سایز|قیمت(?= [\d۰-۹])) /u.test(piece) ||
  (!isMarked && /[\d۰-۹]|\u2063(?:با )?ارسال/u.test(piece))

/** Only lists want commas: all else is told as it was typed. */
const parted = (text: string, isMarked: boolean): string =>
  text
    .split(/(?<=[،.؛:!؟?\n])/u)
    .map((piece) => {
      const whole = piece.replaceAll(border, ' ')
      return !readWords(whole).hasVerb() && isListed(piece, isMarked) ? piece.replaceAll(border, '، ') : whole
    })
    .join('')

/** «دور پاچه ۲۰ سانت»: a length alone doesn't say what is that long. */
const isLength = /^[\d۰-۹./٫]+ (?:سانت|متر|میلی‌?متر|اینچ)/

/** Of a list that nobody has marked, with a comma at each border; as it was typed where one of them isn't sure. */
export function withBorders(list: string): string {
  const words = wordsOf(list)
  const read = labelsOf(words, false)
  if (read.some(({ row }, at) => at > 0 && row[1]! > 0.1 && row[1]! < 0.9)) return list
  return words.reduce((text, word, index) => {
    const isBorder = read[index]!.row[1]! > ending && !words[index - 1]?.mark && !isOpen(text)
    const isPart = isBorder && !isLength.test(list.slice(word.start))
    return `${text}${index === 0 ? '' : isPart ? '، ' : ' '}${word.text}${word.mark}`
  }, '')
}
