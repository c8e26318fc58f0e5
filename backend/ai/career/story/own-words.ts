import { isAdjective, isNoun, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isChatter } from '../text/chatter.ts'
import { isLeftSpoken, isReordered, isSaidSo } from '../text/says-the-same.ts'
import { isSpoken, styles } from '../text/styles.ts'
import { isPrivate } from '../text/work-words.ts'
import { kindOf, squeezed } from './lexicon.ts'
import { happened } from './names.ts'
import type { Piece } from './piece.ts'
import { isTime } from './sure-clauses.ts'
import { endings, is } from './told.ts'
import { spaced, stemOf, written } from './words.ts'

const isVerbal = (piece: Piece): boolean => is(piece, ...endings) || piece.isBeing === true
export const hasVerb = (run: readonly Piece[]): boolean => run.some(isVerbal)

/** They lean on what was said before, or on somebody who listens. */
const leaning =
  /^(?:ولی|اما|که|یعنی|چون|تا|یا|اگر|وقتی|این|آن|همان|همین|آخری|هم|هر|حالا هر|خانم|آقا)(?:‌|[\s،]|$)|^\S+[شم] را | (?:ولی|اما|رو) |[\d۰-۹]{5}/
const denied = /(?<![\p{L}‌])(?:نه|نیست\S*|ندار\S*|نداشت\S*|نکرد\S*|نمی‌\S+|نشد\S*|نبود\S*|بدون)(?![\p{L}‌])/u
/** Plans, notices and orders to whoever writes: «برای ویزا لازم دارم», «هتل در قطر آگهی زده», «اینو ننویس». */
export const isSaidToUs = (text: string): boolean =>
  /(?<![\p{L}‌])(?:رزومه|ویزا|اپلای|مهاجرت(?!\p{L})|ایمیگریشن|آگهی|سفارت|ن?(?:نویس|بنویس)(?=ید|ین|ش|$| )|بفرستم|^(?:کار )?(?:برای|برا|واسه) \S+(?: \S+)?$|لازم دارم|نیاز دارم|اقدام کردم|مایل|علاقه‌? ?دارم)/u.test(
    text,
  )

/** «دانشگاه نرفتم» */
const tellsNo = (text: string) =>
  (text.match(/[\p{L}‌]+/gu) ?? []).some((word) => /^ن.+م$/.test(word) && !isNoun(word) && isVerb(word.slice(1)))

/** What would be taken for another word: a menu, God willing, «سه سالش …». */
const misread =
  /[()]|وای(?:ساد|ست|میس|می‌س|سم)|^(?:حدود )?[\d۰-۹]+ \S+$|^ترم |^بیشتر (?!از )|دیپلم ردی| بودن$| می ?‌?تو(?:ن|ان)م$|^(?:خودم |من )?(?:بودن|هستن|بود|شد) |^والا|هر کاری|(?:پیش|باها|به|از|تو|برا)ش(?![\p{L}‌])|(?:این|اون) چیز| که همه|و اینا|تعطیل|خشکسالی|(?:مغازه|زمین|خانه|خونه)\S* (?:رو |را )?فروخت| یکم$|سالش|سال پیش |منو|ش[اآ]ا?ء? ?الله|شالله|(?:راضی|خوشحال) بودن(?: |$)/u

/** «شکایت‌ها را حل می‌کردم», «پرونده وام را بررسی می‌کردم» */
const ofCustomers = /را (?:حل|بررسی|پیگیری|ثبت|محاسبه) (?:می‌)?کرده?‌?(?:ا)?م$/

/** «مانتو دوختم» */
const isMade = / (?:دوختم|بستم|ساختم|فروختم|نوشتم|پختم|بافتم)$|‌گذاری کردم$/

/** What somebody says of their work as it may stand in a resume; nothing where that isn't sure. */
export function inOwnWords(run: readonly Piece[], said: string): string | undefined {
  const isTold = hasVerb(run)
  // One sentence has one verb, or joins them.
  const verbs = run.filter((piece, at) => isVerbal(piece) && piece.kind !== 'word' && !is(run[at + 1], 'and'))
  if (verbs.length > 1 || misread.test(said) || isSaidToUs(said)) return undefined
  // «بعد عمل زانو کار می‌کنم»: after it, or then?
  if (run[0]!.text === 'بعد' && (is(run[1], 'word') || run[1]?.text === 'از')) return undefined
  // «فست‌فودم کار کردم», «دستم رفت زیر اره»: what is mine, or «هم»?
  const isTorn = run.some(
    (piece, at) =>
      piece.kind === 'word' &&
      piece.isBeing &&
      !/^(?:سال|ماه|هفته|مدت)م$/.test(piece.text) &&
      !isNoun(piece.text) &&
      !isAdjective(piece.text) &&
      !/^(?:به|با|از|برای|پیش|تو|در)$/.test(run[at - 1]?.text ?? '') &&
      run[at + 1]?.mark === '' &&
      !/^(?:را|رو|و|که|به|با|از)$/.test(run[at + 1]!.text),
  )
  if (isTorn || (!isTold && is(run[0], 'self'))) return undefined
  // «سه سال هم شرکت خدماتی»: years without a verb are a job that nobody has read.
  if (
    !isTold &&
    run.some((piece) => isTime(piece) && piece.kind !== 'year') &&
    !run.some(({ kind }) => kind === 'experience')
  )
    return undefined
  // A list is no sentence that could be said in other words: «هماتو بیوشیمی».
  const inOrder = isTold ? withVerbLast(run, said) : said
  const text = isTold ? styles.professional([inOrder])[0]! : listed(said)
  // «دسته دو بازی کردم تا ۲۵ سالگی»: what had to be moved further may stand wrongly.
  if (isTold && isReordered(inOrder, text)) return undefined
  // «از ۱۴۰۰ تا عید»
  if (/[\d۰-۹]{4} تا /.test(said) && !/[\d۰-۹]{4} تا /.test(text)) return undefined
  if (
    leaning.test(text) ||
    denied.test(text) ||
    tellsNo(text) ||
    isChatter(text) ||
    (isPrivate(readWords(text)) && !ofCustomers.test(text)) ||
    isSpoken(text) ||
    isLeftSpoken(text)
  )
    return undefined
  // «نوبت می‌دادم», but «رها کردم» says nothing.
  const isWhole =
    text.split(' ').length > 2 ||
    isMade.test(text) ||
    (/ می‌\S+م$/.test(text) && !/^\S+ می‌(?:کنم|کردم)$/.test(text)) ||
    run.some(({ kind }) => kind === 'role')
  const isOwn = /م$|^(?:کارم|شغلم) .+ است$/.test(text)
  if (losesName(run, text)) return undefined
  return (isTold ? isOwn && isWhole : isList(run, text)) ? text : undefined
}

/** «وسترن بلات»: what no dictionary has was taken for another word. */
const losesName = (run: readonly Piece[], text: string): boolean =>
  run.some(({ kind, text: word }) => {
    const isKnown = kind !== 'word' || isWritten(word) || isSaidSo(word) || /[هاون]$|ون/.test(word)
    return !isKnown && word.length > 3 && ![word, stemOf(word)].some((form) => text.includes(form))
  })

/** «نظافت انجام می‌دم ۵ ساله»: people add behind the verb what one writes before it. */
function withVerbLast(run: readonly Piece[], said: string): string {
  const [before, last] = run.slice(-2)
  const begin = run.find(({ kind }) => !/^(?:next|before|self)$/.test(kind))!.from - run[0]!.from
  const rest = said.slice(begin)
  // «قبل کرونا … کار می‌کردم دو سال»
  const isLong = before && is(last, 'long') && is(before, ...endings) && !/^(?:قبل|بعد|پیش|پس) /.test(rest)
  // «درس دادم تو اسلامشهر», «کارگر بودم قرچک»
  const verb = run.at(is(before, 'in') ? -3 : -2)
  const isThere = is(last, 'city') && verb !== undefined && is(verb, 'was', 'worked')
  // «بعد شدم مسئول خرید»
  const isNext = run.length < 4 && is(before, 'became') && is(last, 'role')
  const text = isLong
    ? `${last!.told} ${said.slice(begin, before.to - run[0]!.from)}`
    : isThere
      ? `در ${last!.text} ${said.slice(begin, verb.to - run[0]!.from)}`
      : isNext
        ? `${last!.text} شدم`
        : rest
  // «لیفتراک هم می‌روندم», «ضایعات رو از ۷ درصد آوردم به ۳ درصد»
  return (
    text
      .replace(/(?<=می ?‌?)روند(?=م)/, 'راند')
      // «میتراشیدم»
      .replace(/(?<![\p{L}‌])(ن?می)(?=\p{L}{3,}م(?!\p{L}))(\p{L}+)/gu, (word, may: string, rest: string) =>
        isWritten(word) || isNoun(word) ? word : `${may}‌${rest}`,
      )
      .replace(/نقشه ?‌?خونی/, 'نقشه‌خوانی')
      .replace('بلیط', 'بلیت')
      .replace(/(?<!\p{L})(?:یه|یک) مدتم(?= )/u, 'مدتی هم')
      .replace(/(?<!\p{L})عموم(?!\p{L})/u, 'عمویم')
      .replace(/ (رسوندم|رساندم|آوردم|بردم) (به [\d۰-۹]+ \S+)$/, ' $2 $1')
  )
}

const spokenWords = new Map([
  ['تو', 'در'],
  ['توی', 'در'],
  ['یه', 'یک'],
  ['یکم', 'کمی'],
])
const listed = (said: string): string =>
  spaced(
    said
      .replace(/^(?:بعدش?م?|قبلش?م?|(?:قبل|پیش) از (?:اون|آن)|الان) /, '')
      .split(' ')
      // «سوند» is no «ساند».
      .map((word) => spokenWords.get(word) ?? (word.length > 4 || word.startsWith('خون') ? written(word) : word))
      .join(' '),
  )

/** «سیم‌کشی و نصب دوربین», but no name, town or year alone */
function isList(run: readonly Piece[], text: string): boolean {
  const words = text.match(/[\p{L}\p{M}‌]+/gu) ?? []
  const known = words.filter((word) => isWritten(word) || kindOf(squeezed(word)) === 'skill')
  return (
    !/^(?:از|به|با|تا|برای|روی|پیش)\s|^\S+ (?:خوب|عالی|رسمی)$/.test(text) &&
    // «روزی ۵۰ تا»
    !/^در | تا$/.test(text) &&
    // «صاحبش رفت کانادا»
    !words.some((word) => happened.test(word)) &&
    !run.some(({ kind }) => kind === 'person' || kind === 'age' || kind === 'school') &&
    run.some(({ kind }) => /^(?:word|skill|unit|place|role)$/.test(kind)) &&
    !run.some((piece) => piece.kind === 'word' && givenNames.has(piece.text)) &&
    known.length * 3 > words.length * 2 &&
    (words.length > 1 || run.every(({ kind }) => kind === 'skill'))
  )
}
