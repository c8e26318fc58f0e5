import { isAdjective, isNoun, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { everydayRank } from '#backend/ai/hub/words/everyday-words.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isBusiness } from './crafts.ts'
import { isDenied } from './own-sentences.ts'
import { areTraits } from './qualities.ts'
import { cityIn, roleIn } from './read-parts.ts'
import { mayHideVerb } from './spoken-being.ts'
import { findDegrees, findLanguages, workplaces } from './vocabulary.ts'
import { isPrivate } from './work-words.ts'

const place = new RegExp(
  `(?<!\\p{L})(?:${workplaces}|فاز|پروژه|شعبه|منطقه|خیابان|میدان|بازار)(?:‌?ها)?(?:ی|‌ی)?(?!\\p{L})`,
  'u',
)
const notOfWork =
  /(?:^| )(?:سال|ماه|روز|ساعت|شیفت|شب|صبح|قبل|بعد|اکنون|حالا|مدت|قیمت|حقوق|بیمه‌ام|هم|همه|خودم|من|ما|که|را|دنبال|مجوز|مدرک\S*|دیپلم|گواهی\S*|کارت|دوره|سواد|زبان|انگلیسی|آخرین|سمت|عضو|نفر|درجه|پایه|مهندسی|لیسانس|فارغ\S*|معدل|نمونه‌?کار\S*)(?: |$|،)|^(?:در|از|به|با|برای|پیش|تا) /

const isThing = (word: string): boolean =>
  isNoun(word) || isAdjective(word) || everydayRank(word) !== undefined || (word.endsWith('ی') && isWritten(word))
const isKnown = (word: string): boolean =>
  /^(?:و|با|در|برای|[A-Za-z][\w+#.-]*)$/.test(word) ||
  isThing(word) ||
  isBusiness(word) ||
  word.split('‌').every((part) => isThing(part) || /^(?:ها|های|ای|گیری|خوانی|نویسی|بندی|سازی|کاری)$/.test(part))

/**
 * «کباب و دیزی و خورشت», «نمونه‌گیری و هماتولوژی»: said right after one's job, and nothing but things of every day. A
 * name among them may be an employer.
 */
export function isListOfWork(said: string): boolean {
  const text = said.replace(/^بیشتر /, '')
  const items = text.split(/، | و /)
  const words = readWords(text)
  return (
    items.length > 1 &&
    items.every((item) => item !== '' && item.split(' ').length < 5) &&
    !/[\d۰-۹:()]/.test(text) &&
    !words.hasVerb() &&
    !isDenied(words) &&
    !isPrivate(words) &&
    !place.test(text) &&
    !notOfWork.test(text.replace('حقوق و دستمزد', '')) &&
    [roleIn, cityIn].every((find) => find(text) === undefined) &&
    findDegrees(text).length + findLanguages(text).length === 0 &&
    !items.some(mayHideVerb) &&
    !areTraits(text) &&
    text.split(/[، ]+/).every((word) => isKnown(word) && !givenNames.has(word))
  )
}
