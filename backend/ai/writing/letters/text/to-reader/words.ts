import { isName } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { readWords, type Word } from '#backend/ai/hub/words/read-words.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { isOneOfOthers, isRelative } from '../possessions.ts'

/** A word of a text as it is written, with the blanks or the mark before it. */
export interface Token extends Word {
  word: string
  gap: string
}

/** Nothing for a text whose words can't be told apart. */
export function tokensOf(text: string): Token[] {
  const { list } = readWords(text)
  const pieces = [...text.matchAll(/([^\p{L}\p{M}\p{N}‌]*)([\p{L}\p{M}\p{N}‌]+)/gu)]
  return pieces.length === list.length
    ? pieces.map(([, gap = '', word = ''], index) => ({ ...list[index]!, word, gap }))
    : []
}

export const hasMark = ({ gap }: Token): boolean => /\S/.test(gap)

export const isPreposition = (token: Token | undefined): boolean =>
  /^(?:به|از|با|برای|در|تا|بدون|بابت|روی|کنار|داخل|پیش|نزد|جلوی|پشت|زیر|بالای|دم|سر|مثل|بین|طبق|دنبال|درباره|قبل|بعد|حداکثر|حداقل)$/.test(
    token?.text ?? '',
  )

export const isObject = (next: Token | undefined): boolean => next?.text === 'را'

/** Names that are words of their own: «ماه رمضان», «پیام». */
const otherWords = wordSet(`
یلدا رمضان شعبان رجب بهمن اذر بهار سحر پیام امید دنیا دریا هدیه خاطره ستاره نسیم ارزو قدرت قربان کرم محترم کمال جلال باران پیمان شادی مهتاب خورشید غزل نگار سعید عزیز کریم فرهنگ بنفشه لاله نرگس اختر سایه ترانه روشن صبا امین حدیث
`)
export const isCalled = ({ word, text }: Token) => isName(word) && !otherWords.has(text)

const somebody =
  /^(?:کسی|طرف|هیچ\u200c?کس|هر\u200c?کس|همه|مردم|نفر|او|ان\u200c?ها|ایشان|خدا|اقای|خانم|دکتر|مهندس|(?:کارگر|همسایه|بچه|مشتری|همکار|همکلاسی|مهمان|دانش\u200c?اموز|شاگرد|مستاجر|پیک|پلیس|دزد|مامور|پزشک|پرستار|معلم|مدیر|راننده|استاد|رییس|اشپز)(?:\u200c?ها|ان)?.{0,3})$/
const office =
  /^(?:بانک|شرکت|اداره|دانشگاه|مدرسه|شهرداری|دولت|پلیس|بیمارستان|سازمان|فروشگاه|پشتیبانی|پست|دادگاه|کارخانه|کارگاه|رستوران|مغازه|هتل|داروخانه|باشگاه|اموزشگاه|کافه)(?:مان|م)?$/

export const isHuman = (token: Token): boolean =>
  isRelative(token) || isOneOfOthers(token) || isCalled(token) || somebody.test(token.text)

/** Whoever can do what only people do: «بانک وام نمی‌دهد». */
export const isPerson = (token: Token): boolean => isHuman(token) || office.test(token.text)
