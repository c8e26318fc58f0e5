import { readWords, type Words } from '#backend/ai/hub/words/read-words.ts'
import { isDenial, isVerb } from '#backend/ai/hub/words/verbs.ts'
import type { Fact } from '../career-facts.ts'
import { isBusiness, isCraftsman } from './crafts.ts'
import { duration } from './read-job.ts'
import { nameIn } from './read-name.ts'
import { roleIn } from './read-parts.ts'
import { isWorkplace } from './roles-and-places.ts'
import { hasWorkWord, isPrivate } from './work-words.ts'

/** Says that something isn't so; «نه سال» doesn't. */
export const isDenied = ({ list }: Words): boolean =>
  list.some(
    ({ text }, at) =>
      isDenial(text) &&
      !(/^(?:نه|بی)$/.test(text) && /^(?:سال|ماه|بی$)/.test(list[at + 1]?.text ?? '')) &&
      !(text === 'بی' && list[at - 1]?.text === 'بی'),
  )

/** What hands and heads do at work: «می‌سازم», «دوختم». Of the past only what was done again and again: «تصادف کردم» is none. */
const doing =
  /^می‌?(?:کن|کرد|ساز|ساخت|زن|زد|ده|داد|نویس|نوشت|دوز|دوخت|پز|پخت|فروش|فروخت|کش|کشید|بند|بست|چین|چید|ران|راند|باف|بافت|کار|کاشت|تراش|تراشید|رسان|رساند|شناس|بر)(?:م|یم)$|^(?:ساخت|نوشت|دوخت|پخت|بافت|رساند)(?:م|یم|ه‌?ام|ه‌?ایم)$/
/** «بروم», «باشم»: wished, not done. */
const isWished = (verb: string) => /^(?:کن|شو|باش|رو|ده|زن)م$|^ب(?!ود|ست|اف|رد|رید|خشید|لد|رگشت|ار)/.test(verb)
/** «رفتم», «آمدم»: why somebody left is their own business. */
const isMoving = (verb: string) => /^(?:می‌?)?(?:رفت|رو|آمد|امد|آی|ای|ماند|مان|برگشت|افتاد)(?:م|یم|ه‌?ام)$/.test(verb)
const isOwn = (verb: string) => (/(?:م|یم)$/.test(verb) && !isWished(verb) && !isMoving(verb)) || /^[a-z]+$/.test(verb)

/** «۱۲ سال سابقه کار» */
const years = new RegExp(`^(?:با )?${duration} (?:سابقه|تجربه)(?: کار)?(?: (?!بیمه)[^،]+)?$`, 'u')

/** «ده سال است که …» says only how long. */
const verbsIn = ({ list }: Words): string[] =>
  list
    .filter(({ text }, at) => isVerb(text) && !(text === 'است' && /^(?:سال|ماه)$/.test(list[at - 1]?.text ?? '')))
    .map(({ text }) => text)

/** Too little to stand alone: «انجام می‌دهم». */
const isFragment = (text: string) =>
  !text.includes(' ') ||
  isVerb(text.split(' ')[0]!) ||
  // «قبل از آن منشی», «فروشنده بعد شدم …»
  /^(?:قبل از آن|بعد|سپس|اکنون|حالا) (?!\S+ شدم$)(?:\S+ ?){1,3}$|^\S+ (?:بعد|سپس) |^(?:دانشگاه|دانشکده) /.test(text) ||
  // «از دانشگاه تبریز»
  (/^(?:از|به|برای) [^،,\d۰-۹]+$/.test(text) && !readWords(text).hasVerb()) ||
  /^\S+ش \S+$|^(?:انجام|کار|شروع|قبول|پیدا|یاد|فکر|تمام|رها|ول|ترک|صبر) \S+$/.test(text)

/** Speaks of its writer, and of nothing that is nobody's business. */
export function isForOthers(text: string): boolean {
  const words = readWords(text)
  return !isFragment(text) && !nameIn(text) && !isDenied(words) && !isPrivate(words) && verbsIn(words).every(isOwn)
}

/** A whole sentence about work: it may stand in a resume as it is. */
export function isOfWork(text: string, namesWork: boolean): boolean {
  if (!isForOthers(text)) return false
  const words = readWords(text)
  const verbs = verbsIn(words)
  // «از بیمارستان خسته شدم» only names where.
  const becomes = verbs.length === 1 && /^(?:شدم|دیدم|گرفتم)$/.test(verbs[0]!)
  if (years.test(text) || namesCraft(text) || (namesWorkplace(text) && !becomes)) return true
  if (verbs.length === 0) return words.has('سابقه', 'تجربه') || (namesWork && hasWorkWord(words))
  return hasWorkWord(words) || (namesWork && verbs.some((verb) => doing.test(verb)))
}

/** «سرآشپز», «گل‌فروشی» */
const namesCraft = (text: string): boolean =>
  roleIn(text) !== undefined ||
  text
    .split(/[\s،]+/)
    .some((word, at, all) => isCraftsman(word) || isBusiness(word) || isBusiness(`${all[at - 1] ?? ''}${word}`))

const namesWorkplace = (text: string): boolean => text.split(/[\s،]+/).some((word) => isWorkplace(`${word} ‌`))

export const namesTrade = (text: string): boolean => namesCraft(text) || namesWorkplace(text)

const ofItself = /(?:^| )(?:در|بعد|اکنون|حالا|قبلا|قبلاً|سابقه|تجربه|تخصص\S*)(?: |$)/
const past = /(?:کرد|ساخت|زد|داد|نوشت|دوخت|پخت|فروخت|کشید|بست|چید|راند|بافت|کاشت|تراشید|رساند)/

/** Tells what was done in a job, not of another one. */
export function belongsTo({ is_current }: Fact, sentence: string): boolean {
  const verbs = verbsIn(readWords(sentence))
  return (
    verbs.length > 0 &&
    !ofItself.test(sentence) &&
    verbs.every((verb) => doing.test(verb) && (is_current || past.test(verb)))
  )
}
