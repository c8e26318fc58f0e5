import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { number } from '#backend/ai/hub/text-tools/times-and-amounts.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { wordList } from '#backend/ai/hub/words/word-table.ts'
import { isPersian } from '#backend/core/plain-text.ts'
import { isDenied, matterOf, money } from './facts.ts'
import { isGoods, isService } from './things.ts'
import { type Told, withoutWordsToWriter } from './words-to-writer.ts'

/** Words that the next one completes. */
const open =
  'برای|واسه|یک|یه|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|چند|تک|نیم|بدون|به|از|با|هزینهٔ?|زیر|بالای|بالا|بیشتر|تا|روی|لیست|و|در|فقط|قیمت|رنج|نصف|هر|این|ما|حداقل|\\S+ترین|تغییر|افزایش|کاهش|ثبت|اساس|مورد|دربارهٔ?|درباره|خاطر|دلیل|جای|لکه|لک|خط|انتخاب|زمان|نحوهٔ?|شرایط|هزینه|شهریه|حقوق|رهن|اجاره|ویزیت|بیعانه|همه ?‌?چیز?|هر \\S+'
const bound = `${open}|[\\d۰-۹]+`

/** People often write without commas: each of these then begins a piece of its own. */
const days = '(?:صبح|ظهر|عصر|شب|جمعه|\\S*شنبه)‌?ها'
const phoneWithin = '(?<!(?:تماس|تلفن|شماره|رزرو|نوبت|با|به)) (?=(?:(?:تماس|تلفن|شماره|رزرو|نوبت) )?[0۰][\\d۰-۹]{10})'
const pieceWithin = new RegExp(
  [
    `(?<=\\S+ \\S+)(?<!(?<!\\S)(?:${bound})) (?=(?:با |تا )*${number} ?(?:درصد|٪|%) تخفیف|(?:در |به |با )?رنگ(?:‌های?)? (?!مو|کردن|زدن|شدن|آمیزی|[\\d۰-۹])|(?:با |و )?سایز(?!\\p{L}))`,
    `(?<=\\S+ \\S+)(?<!(?<!\\S)(?:${open})) (?=(?:(?:با )?(?:قیمت|ارسال|آدرس|نشانی|تلفن|شماره تماس|تحویل(?! (?:گرفت|داد|بگیر|بده))|شروع (?:از|[\\d۰-۹]+)|شهریه|سفارش از|(?:پیک|حمل|نصب) رایگان|(?:ضمانت|گارانتی) (?:\\S+ )?(?:ماه|سال|روز)ه|بیمه (?:تا|از)|(?:ظرفیت|حقوق|رهن|اجاره|(?<!کارت )ویزیت) [\\d۰-۹]+)|${days})(?!\\p{L}))`,
    phoneWithin,
  ].join('|'),
  'gu',
)
const each =
  '(?:کیلو|متر|دسته|جفت|نفر|ترم|ماه|بسته|شاخه|جلسه|دونه|دانه|عدد|شب|ساعت|پرس|مثقال|کاسه|قوطی|گونی|جعبه|شیشه)(?:یی?|[ ‌]?ای)'
const byTheUnit = `(?:${each}|(?:نیم|یک|دو|سه|[\\d۰-۹]+) (?:کیلو|متر|جفت|بسته|شیشه))`
const price = `(?:${money}|${number} میلیون(?: (?:و )?${number}(?: هزار)?)?(?= ))`
/** «کیلویی ۱۸۰ تومن» is one thing, «یک کیلویی» another. */
const priceWithin = new RegExp(
  `(?<=\\S+ \\S+) (?=فقط ${price})|(?<=\\S+ \\S+)(?<!(?<!\\S)(?:${bound})) (?=${byTheUnit} ${price}|${each} ${number}(?= |$))|(?<= تا [\\d۰-۹]+) (?=${byTheUnit} ${price})|(?<=\\S+ \\S+)(?<!(?<!\\S)(?:${bound})|${byTheUnit}) (?=${price})`,
  'u',
)
/** «متری ۷۵ تومن تحویل سه روزه»: a price ends where nothing more is said of it. */
const behindPrice = new RegExp(
  `(?<=[\\d۰-۹] ?(?:هزار )?(?:تومن|تومان)|(?<![\\d۰-۹] )${each} [\\d۰-۹]+|[\\d۰-۹] میلیون(?: (?:و )?[\\d۰-۹]+)?) (?![\\d۰-۹]{1,3} |(?:و|تا|به|با|برای|در|از|هر(?! روز| شب)|هزار|میلیون|تومن|تومان|زیر|خرید|یه|یک|تخفیف|هدیه|جایزه|بیعانه|ودیعه|رهن|اجاره|پیش|کم‌?تر|بیشتر|است|نقد|قسط|ماهی|سال|نفر|متر|روز|ماه|دقیقه)(?!\\p{L}))(?=\\S)`,
  'gu',
)

/** Not within figures such as "1,200" and names such as "shop.ir"; a question keeps its mark. */
const cuts = /\n+|[؛;!|]+|(?<=[؟?])\s*|(?<![\d۰-۹])[،,]|[،,](?![\d۰-۹])|\.(?=\s|$)| [-–—=] /u

/** For patterns: any of these words. */
export const oneOf = (words: string): string => `(?:${wordList(words).join('|')})`

export const wordCount = (text: string): number => text.split(/\s+/).filter(Boolean).length

/** Whether it is a sentence of its own. */
export const hasVerb = (text: string): boolean => readWords(text).hasVerb()

/** A name or two may be English in any text. */
export const isEnglish = (text: string): boolean => !isPersian(text) && wordCount(text) > 3

/** Those that many leave out. English keeps its own commas. */
export const withHalfSpaces = (text: string) =>
  isPersian(text)
    ? correctPersian(text)
        .output.replace(/لپتاپ/gu, 'لپ‌تاپ')
        .replace(/(?<=‌ای) (?=های?(?!\p{L}))|(?<=(?<!\p{L})پیاده) (?=روی(?!\p{L}))/gu, '‌')
        .replace(/(?<!\p{L})(?<!(?:یک|دو|سه|چند) )(دست|خوش|کم|پر) (ساز|دوز|بافت|بو|رنگ|طعم|مصرف)م?(?!\p{L})/gu, '$1‌$2')
    : text

/** A thing's name keeps its letters: «هودی دورس» is no slip. */
export function nameWithHalfSpaces(name: string): string {
  const next = withHalfSpaces(name)
  const lettersOf = (text: string) => text.replace(/[\s‌]/g, '')
  return lettersOf(next) === lettersOf(name) ? next : name
}

/** The writer sets emojis itself, where the brand wants any. */
const withoutEmojis = (text: string) =>
  text.replace(/(?:\p{Extended_Pictographic}|\ufe0f|\u200d)+/gu, ' ').replace(/ {2,}/g, ' ')

/** What a request wants told, without what is meant for the writer. */
export const toldIn = (request: string): Told => withoutWordsToWriter(withHalfSpaces(withoutEmojis(request).trim()))

const property =
  /^(?:در |به |با )?(?:(?:دو|سه|چهار|پنج|[\d۰-۹]+) )?(?:رنگ|سایز|طعم|مدل|طرح|ریجن|شامل|جنس|(?:تعویض|تعمیر) \S+(?:،|$))/

/** "رنگ مشکی، سفید، کرم" is one thing that is said, not three; so is all behind a colon. */
function joinLists(pieces: readonly string[]): string[] {
  const joined: string[] = []
  for (const piece of pieces) {
    const last = joined.at(-1) ?? ''
    const isItem =
      !piece.startsWith('ضد') && (wordCount(piece) === 1 || /^\S+ و \S+$/.test(piece)) && matterOf(piece) === 'other'
    const isList = property.test(last) || (wordCount(last) === 1 && wordCount(piece) === 1) || last.includes('، ')
    // «رنگ: طوسی، مشکی، ۱ و ۴۵۰»: the last one is the price.
    const isFigure = matterOf(piece) === 'price' && !/[\d۰-۹]/.test(last)
    if (!isFigure && ((isItem && isList) || (/: \S/.test(last) && !piece.includes(':'))))
      joined[joined.length - 1] = `${last}، ${piece}`
    else joined.push(piece)
  }
  return joined
}

/** Several prices each stay with what they are for. */
function cutWithin(piece: string, isAlone: boolean): string[] {
  // «خرما جعبه‌ای ۱۱۰ تومن ده تا بخری یکی هدیه»: the goods and their price are no part of the sentence.
  const [named = '', ...said] = isAlone ? piece.split(behindPrice) : []
  if (said.some(hasVerb) && !hasVerb(named) && (isGoods(named) || isService(named)))
    return [...cutWithin(named, true), said.join(' ')]
  // «بالای ۵ کیلو ارسال رایگان» is one offer.
  const isWhole =
    /^(?:سفارش|خرید|هر|برای|بالای|بیش از|هزینهٔ?|تخفیف) |: | (?:رسید|موجود شد)$/.test(piece) || hasVerb(piece)
  if (isWhole || isDenied(piece)) return [piece]
  const prices = piece.match(new RegExp(price, 'gu'))?.length ?? 0
  return piece
    .split(pieceWithin)
    .flatMap((part) => (isAlone && prices < 2 ? part.split(priceWithin) : [part]))
    .flatMap((part) => part.split(behindPrice))
}

const hidden = '\u0000'

/** The single things that are named side by side; what stands in brackets belongs to what is before them. */
export function piecesOf(told: string): string[] {
  const whole = told.replace(/\([^()]*\)/g, (inside) => inside.replace(/[،,]/g, hidden))
  const lines = whole.split('\n').map((line) => line.split(cuts).filter((piece) => /[\p{L}\p{N}]/u.test(piece)))
  const isAlone = lines.flat().length === 1
  return lines
    .flatMap((pieces, line) =>
      // Whoever sets commas has cut already: «رنگ و مش با ۳۰ درصد تخفیف» is one offer.
      joinLists(
        pieces.flatMap((piece, index) =>
          line + index === 0
            ? cutWithin(piece.trim(), isAlone)
            : hasVerb(piece)
              ? piece.trim()
              : piece.trim().split(behindPrice),
        ),
      ),
    )
    .map((piece) =>
      piece
        .replaceAll(hidden, '،')
        .replace(/^[\s•▪*✅-]+/u, '')
        .trim(),
    )
}

/** Sentences as they were written. A comma ends one only between two that have a verb each. */
export function sentencesIn(told: string): string[] {
  const sentences = told
    .split(new RegExp(`\\n+|(?<=[.!؟?])\\s+|؛\\s*|${phoneWithin}`, 'u'))
    .map((sentence) => sentence.trim())
    .filter((sentence) => /[\p{L}\p{N}]/u.test(sentence))
  const [first = '', ...others] = sentences
  const [comma] = [...first.matchAll(/[،,] /gu)].filter(
    ({ index }) => hasVerb(first.slice(0, index)) && hasVerb(first.slice(index)),
  )
  return comma ? [first.slice(0, comma.index), first.slice(comma.index + 2), ...others] : sentences
}
