import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { wordList } from '#backend/ai/hub/words/word-table.ts'
import { isPersian } from '#backend/core/plain-text.ts'
import { remembered } from '#backend/core/remembered.ts'
import { matterOf } from './facts.ts'
import { type Told, withoutWordsToWriter } from './words-to-writer.ts'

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

/** The writer sets emojis itself, where the brand wants any. Many end their sentences with one. */
export const withoutEmojis = (text: string) =>
  text
    .replace(/(?<=[\p{L}\p{N}]) ?(?:\p{Extended_Pictographic}|\ufe0f|\u200d)+ ?(?=[\p{L}\p{N}])/gu, '. ')
    .replace(/(?:\p{Extended_Pictographic}|\ufe0f|\u200d)+/gu, ' ')
    .replace(/ {2,}/g, ' ')

/** What a request wants told, without what is meant for the writer. */
export const toldIn = remembered(
  (request: string): Told => withoutWordsToWriter(withHalfSpaces(withoutEmojis(request).trim())),
)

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
    // «قطر ۲۰، ۲۵ و ۳۰»
    const isMeasured =
      /(?:قطر|سایز|عرض|طول|ارتفاع|شماره|ابعاد|وزن)\S* [\d۰-۹]+$/u.test(last) &&
      /^[\d۰-۹]+(?: و [\d۰-۹]+)?$/u.test(piece)
    if (isMeasured) joined[joined.length - 1] = `${last}، ${piece}`
    else if (!isFigure && ((isItem && isList) || (/: \S/.test(last) && !piece.includes(':'))))
      joined[joined.length - 1] = `${last}، ${piece}`
    else joined.push(piece)
  }
  return joined
}

/** «سفارش تا ۱۲ ظهر»: on this condition holds what is promised next. */
const condition = /^(?:برای )?(?:خرید|سفارش)\S* (?:\S+ )*(?:بالای|تا|بیشتر|قبل|حداقل)(?!\p{L})/u
function withConditions(pieces: readonly string[]): string[] {
  const joined: string[] = []
  for (const piece of pieces) {
    const last = joined.at(-1) ?? ''
    const isPromised = condition.test(last) && !last.includes('، ') && ['delivery', 'offer'].includes(matterOf(piece))
    if (isPromised) joined[joined.length - 1] = `${last}، ${piece}`
    else joined.push(piece)
  }
  return joined
}

const hidden = '\u0000'

/** The single things that are named side by side; what stands in brackets belongs to what is before them. */
export function piecesOf(told: string): string[] {
  const whole = told.replace(/\([^()]*\)/g, (inside) => inside.replace(/[،,]/g, hidden))
  const pieces = whole
    .split('\n')
    .flatMap((line) =>
      joinLists(
        line
          .split(cuts)
          .filter((piece) => /[\p{L}\p{N}]/u.test(piece))
          .map((piece) => piece.trim()),
      ),
    )
    .map((piece) =>
      piece
        .replaceAll(hidden, '،')
        .replace(/^[\s•▪*✅-]+/u, '')
        .trim(),
    )
  return withConditions(pieces)
}

/** Sentences as they were written. A comma ends one only between two that have a verb each. */
export function sentencesIn(told: string): string[] {
  const sentences = told
    .split(/\n+|(?<=[.!؟?])\s+|؛\s*/u)
    .map((sentence) => sentence.trim())
    .filter((sentence) => /[\p{L}\p{N}]/u.test(sentence))
  const [first = '', ...others] = sentences
  const [comma] = [...first.matchAll(/[،,] /gu)].filter(
    ({ index }) => hasVerb(first.slice(0, index)) && hasVerb(first.slice(index)),
  )
  return comma ? [first.slice(0, comma.index), first.slice(comma.index + 2), ...others] : sentences
}
