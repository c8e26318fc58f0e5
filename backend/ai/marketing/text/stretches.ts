import { withCommas } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { labelsOf, wordsOf } from './request-marks.ts'

const work =
  /(?<!\p{L})(?:پیج|کانال|اینستا|معرفی|کپشن|متن|تبلیغ|آگهی|ریلز|ویدیو|کلیپ|فیلم|تیزر|سناریو|پست|استوری|جمله|نوشته|پیام|اطلاعیه)/u
const asking =
  /(?<!\p{L})(?:ن?می‌?خوا|بنویس|بنویسم|بساز|بده|بدید|بدین|بگو|بگید|لطفاً?|می‌?شه|کن(?:ید|ین)?(?!\p{L})|بذار|بفروش|نیاز|لازم|چی)/u

export const asksForText = (said: string) => work.test(said) || asking.test(said)

/** What else is said to the writer behind its subject. */
const aside =
  /(?<!\p{L})(?:برا|برای|واسه|که|ممنونم?|مرسی|تشکر|لحن|ن?باشه|ن?باشد|هستم|می‌گردم|دارم|ساده|کوتاه|رسمی|دوستانه|صمیمی|طنز|شاد|احساسی|عاشقانه|رو|را|زیر|تو|تو[یش]|من)(?!\p{L})/u

/** Who names no text and bids nobody write or say something speaks to readers from the first word on. */
const isAsked =
  /(?<!\p{L})(?:کپشن|متن|تبلیغ|آگهی|ریلز|ویدیو|کلیپ|فیلم|تیزر|سناریو|پست|استوری|جمله|نوشته|پیام|اطلاعیه|توضیح|معرفی|پیج|اینستا|بنویس|بگو|بگ[مید]|چی|موضوع|لحن|می‌خوا(?:م|یم) (?:از|به|برای|درباره))/u

/** A reading that holds in two of three cases is not worth a text. */
const sure = 0.55
/** How likely it has to be that something ends. */
const ending = 0.75

/** «اولین», «از» and «با هر خرید …» say nothing without what follows them. */
const isOpen = (text: string): boolean => {
  const piece = text
    .split(/[،,؛;:.!؟?\n\u2063]/u)
    .at(-1)!
    .trim()
  return (
    /(?:^| )(?:[\p{L}‌]*(?:ول|خر|وم|رم|جم|شم|تم|هم|تر)ین|هر|این|آن|اون|از|به|با|در|تو|توی|برای|تا|و|یا)$/u.test(piece) ||
    /^(?:با|برای|به) هر /.test(piece)
  )
}

/** What is said to the writer, or to readers, in one go. */
export interface Stretch {
  isTold: boolean
  text: string
  mark: string
}

/** A request in its order; it isn't sure where a word may be said to either. */
export function stretchesIn(text: string): { stretches: Stretch[]; isSure: boolean } {
  const words = wordsOf(text)
  let read = labelsOf(words, isAsked.test(text))
  const said = words.filter((_, index) => read[index]!.label === 'W').map((one) => one.text)
  // «برای روز مادر چی بخریم؟» bids nobody write, «می‌خوام از این شهر برم» neither; «می‌خوام از همه تشکر کنم» does.
  const isWish =
    /^می‌خوا(?:م|یم)$/.test(said.join(' ')) && !/(?:تشکر|قدردانی|عذرخواهی|خداحافظی|معذرت|معرفی کن|تبلیغ کن)/.test(text)
  if (isWish || !asksForText(said.join(' '))) read = labelsOf(words, false)
  const isMarked = words.some(({ mark }, index) => mark && read[index]!.label !== 'W' && index < words.length - 1)
  const stretches: Stretch[] = []
  for (const [index, { text: word, start, mark }] of words.entries()) {
    const isTold = read[index]!.label !== 'W'
    const last = stretches.at(-1)
    if (last?.isTold !== isTold) stretches.push({ isTold, text: word, mark })
    else {
      const before = words[index - 1]!
      const isBorder = !before.mark && read[index]!.row[1]! > ending && !isOpen(last.text)
      last.text += `${isTold && isBorder ? border : text.slice(before.start + before.text.length, start)}${word}`
      last.mark = mark
    }
  }
  const isSure =
    read.every(({ row }) => Math.max(row[0]!, 1 - row[0]!) > sure) &&
    stretches.every(({ isTold, text }, index) => isTold || index === 0 || asksForText(text) || aside.test(text))
  return { stretches: stretches.map((one) => ({ ...one, text: parted(one.text, isMarked) })), isSure }
}

const border = ' \u2063'
/** Whoever sets marks has set those that matter, but for «شومیز نخی در رنگ مشکی، سفید». */
const isListed = (piece: string, isMarked: boolean): boolean =>
  piece.split(' ').length > 7 ||
  /\u2063(?:(?:در|با) )?(?:رنگ|سایز|قیمت) /u.test(piece) ||
  (!isMarked && /[\d۰-۹]|\u2063(?:با )?ارسال/u.test(piece))

/** Only lists want commas, and sentences that surely end: all else is told as it was typed. */
const parted = (text: string, isMarked: boolean): string =>
  text
    .split(/(?<=[،.؛:!؟?\n])/u)
    .map((piece) => {
      const whole = piece.replaceAll(border, ' ')
      if (readWords(whole).hasVerb()) {
        const marked = whole.split(' ').length > 11 ? withCommas(whole) : undefined
        return marked?.isSure ? marked.text : whole
      }
      return isListed(piece, isMarked) ? piece.replaceAll(border, '، ') : whole
    })
    .join('')

/** «دور پاچه ۲۰ سانت»: a length alone doesn't say what is that long. */
const isLength = /^[\d۰-۹./٫]+ (?:سانت|متر|میلی‌?متر|اینچ)/

/** Of a list that nobody has marked, with a comma at each likely border. */
export function withBorders(list: string): string {
  const words = wordsOf(list)
  const read = labelsOf(words, false)
  return words.reduce((text, word, index) => {
    const isBorder = read[index]!.row[1]! > 0.4 && !words[index - 1]?.mark && !isOpen(text)
    const isPart = isBorder && !isLength.test(list.slice(word.start))
    return `${text}${index === 0 ? '' : isPart ? '، ' : ' '}${word.text}${word.mark}`
  }, '')
}
