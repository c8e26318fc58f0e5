import { numberNames } from '#backend/ai/hub/guard/number-names.ts'
import { isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { wordPattern } from './vocabulary.ts'
import { type Change, speaksOf } from './wish-removals.ts'

const names = [...numberNames.keys()].filter((name) => !/[a-z]/.test(name)).join('|')
const digits = '[\\d۰-۹](?:[\\d۰-۹.,/٫٬]*[\\d۰-۹])?'
const number = `(?<![\\p{L}\\d۰-۹])(?!سی[ ‌]تی)(?:${digits}(?: تا ${digits})?|(?:${names})(?: و (?:${names}))*(?![\\p{L}‌]))`
const parted = new RegExp(`^(.*?)(${number})(.*)$`, 'u')

/** In digits or in words. */
export const hasDigit = (text: string): boolean => new RegExp(number, 'u').test(text)

const amountOf = (said: string) =>
  said.split(' و ').reduce((sum, part) => sum + (numberNames.get(part) ?? Number(latinDigits(part))), 0)

const around =
  /^(?:نه|را|رو|به|جای|بجای|تا|عدد|رقم|تعداد|که|هم|من|ما|الان|دیگه|دیگر|فقط|یعنی|باید|کم|زیاد|کمه|زیاده|اشتباه|غلط|درست|کن|بکن|بنویس|بگذار|نفره|بوده|نبوده|شده|م|ام|اش|ش|ه)$/
const isAround = (word: string) =>
  around.test(word) || isVerb(word) || /^(?:اشتباه|غلط|درست|نیست|نبود|بود|ست|است|شد)/.test(word)
const alike = (a: string, b: string) => {
  const [one, two] = [a, b].map((word) => word.replace(/[‌ٔ]|(?<=.{3})(?:های?|ا|م|ام|ه)$/g, ''))
  return one === two || (one!.length > 2 && two!.startsWith(one!)) || (two!.length > 2 && one!.startsWith(two!))
}

/**
 * «۹۵ نفره نه ۸۵ نفر», «برج ۱۴ طبقه بود», «تماس‌ها ۱۵۰ تا بود»: however it is said, the one number that stands in the text
 * beside these words gives way to the one that doesn't.
 */
export function readNumber(instruction: string): Change | undefined {
  // «ده نفر نه هشت نفر»: that is no nine.
  const wish = instruction.replace(/(?<=\S) نه(?:،|(?= |$))/g, '،')
  const said = [...wish.matchAll(new RegExp(number, 'gu'))].map(([text]) => text)
  const isAsked =
    said.length === 2 ||
    /^(?!از |به |تا )\S+(?: \S+){2,3}$/.test(wish) ||
    /(?:بود|شد|است|هست|کن|بنویس|بگذار|م|ه)[\p{L}]*(?: |$)/u.test(wish)
  if (said.length === 0 || said.length > 2 || !isAsked || notNumbers.test(wish)) return undefined
  const words = wish
    .replace(new RegExp(number, 'gu'), ' ')
    .split(/[\s،.]+/)
    .filter((word) => word && !isAround(word))
  const unitOf = (text: string) => new RegExp(`${text}(?: تا)? ([^\\s،.]+)`, 'u').exec(wish)?.[1] ?? ''
  return (lines) => {
    const numbers = lines.flatMap((line, at) =>
      [...line.matchAll(new RegExp(number, 'gu'))].map((found) => ({ at, text: found[0], index: found.index })),
    )
    // «۹۶» is 1396.
    const isYear = (text: string, short: string) =>
      /^[5-9]\d$/.test(latinDigits(short)) && amountOf(text) === 1300 + amountOf(short)
    const same = (text: string) =>
      numbers.filter((each) => amountOf(each.text) === amountOf(text) || isYear(each.text, text))
    const known = said.filter((text) => same(text).length > 0)
    const others = said.filter((text) => same(text).length === 0)
    if (others.length !== 1 || known.length !== said.length - 1) return lines
    const unit = unitOf(others[0]!)
    const fitting = (known[0] ? same(known[0]) : numbers).filter(({ at, text, index }) => {
      const line = lines[at]!
      const [next = '', then = ''] = line
        .slice(index + text.length)
        .trim()
        .split(' ')
      const near = [line.slice(0, index).trim().split(' ').at(-1)!, next, then]
      const isNear = words.length === 0 || words.some((word) => near.some((each) => alike(each, word)))
      // «دو سال و نیم» becomes no «سه سال و نیم».
      const isUnit = !unit || isAround(unit) || alike(next, unit) || known.length > 0
      return (
        isUnit &&
        isNear &&
        then !== 'و' &&
        words.every((word) => line.split(/[\s،.]+/).some((each) => alike(each, word)))
      )
    })
    // «از ۳ هزار به ۴۰ هزار رساندم»: «الان شده ۵۲ هزار»
    const [from, to] = fitting
    const isReached =
      fitting.length === 2 &&
      from!.at === to!.at &&
      /الان|شده|رسید/.test(wish) &&
      / به $/.test(lines[to!.at]!.slice(0, to!.index))
    const found = isReached ? to : from
    if ((fitting.length !== 1 && !isReached) || !found) return lines
    const line = lines[found.at]!
    const isInDigits = /[\d۰-۹]/.test(found.text)
    const isLongYear = known[0] !== undefined && isYear(found.text, known[0])
    const by =
      isLongYear || (isInDigits && !/[\d۰-۹]/.test(others[0]!))
        ? `${amountOf(others[0]!) + (isLongYear ? 1300 : 0)}`
        : others[0]!
    return lines.with(
      found.at,
      line.slice(0, found.index) + (isInDigits ? persianDigits(by) : by) + line.slice(found.index + found.text.length),
    )
  }
}
const notNumbers =
  /حذف|پاک|بردار|ننویس|اضافه|یکی|ادغام|جدا|عوض|(?:به|با) (?:عدد|رقم)|عدد(?:ی)? بنویس|(?:خط|سطر|جمله|مورد|بند|اول|آخر)(?: |$)|کوتاه|خلاصه|(?:بعد|قبل|پس|بیش|کمتر) از|بالای|حدود|تقریب|نزدیک/

/** «دوازده سال را به عدد بنویس» */
export function inDigits(target: string): Change {
  const said = parted.exec(target)?.[2]
  return said
    ? once(new RegExp(`(?<![\\p{L}‌])${said}(?![\\p{L}‌])`, 'u'), () => persianDigits(`${amountOf(said)}`))
    : (lines) => lines
}

/** «۱۰ نفر نه ۸ نفر», «فیلم نه کلیپ»: what stands in the text gives way to the other. */
export const eitherInstead =
  (one: string, other: string): Change =>
  (lines) => {
    // «زنانه و مردانه نه فقط زنانه»
    const less = other.replace(/^فقط /, '')
    if (one.split(' و ').includes(less)) return instead(one, less)(lines)
    // «گزارش‌ها هفتگی بود نه روزانه»
    const words = one.replace(/ (?:بود(?:ه)?|است|بودن?د?)$/, '').split(' ')
    const last = words.slice(-other.split(' ').length)
    const isSaid = words.slice(0, -last.length).every((word) => lines.some(speaksOf(word)))
    const short = isSaid ? last.join(' ') : one
    const [first, second] = [instead(short, other)(lines), instead(other, short)(lines)]
    const isDone = [first, second].map((changed) => changed.join() !== lines.join())
    return isDone[0] === isDone[1] ? lines : isDone[0] ? first : second
  }

const unquoted = (text: string) => text.replace(/^(?:کلمه|واژه|عبارت) (?=.)|^[«"“]|[»"”]$/g, '')

/** «به جای اکسل بنویس گوگل شیت», «۳۰ تا تلفن نه ۴۰ تا»: all that the new words don't name stays. */
export function instead(target: string, other: string): Change {
  const told = unquoted(target)
  // «بچه‌های ۳ تا ۵ سال را بکن ۲ تا ۶ سال» leaves the children there.
  const isWhole = !/^[\d۰-۹]/.test(other) || /^(?:بیش|بالا|کمتر|حدود|تقریب|نزدیک)/.test(told)
  const old = isWhole ? told : told.replace(/^[^\d۰-۹]+(?=[\d۰-۹])/, '')
  const said = unquoted(other.replace(/^(?:و )?(?:بنویس|بگذار) | (?:بود(?:ه)?|است|درسته?|باشد)$/, ''))
  // «۵ کارگر نیست، ۷ کارگره»
  const last = said.split(' ').at(-1)!
  // «سیب نیست گیلاسه»
  const isBeing =
    last.endsWith('ه') &&
    (old.split(' ').includes(last.slice(0, -1)) || (!isWritten(last) && isWritten(last.slice(0, -1))))
  const by = isBeing ? said.slice(0, -1) : said
  // «به جای خودرو بنویس صنعتی چون میخوام برم نفت»: no part of a resume is said like that.
  // «مسلط نه، در حد مکالمه» stands elsewhere in its sentence.
  if (/^(?:اسم|نام)(?:ش|شو|م|مو)?(?: |$)/.test(by)) return (lines) => lines
  const isTalk =
    (/^(?:در حد|با|برای|به) /.test(by) && !/^(?:در حد|با|برای|به) /.test(old)) ||
    /[،؛]|(?:^| )(?:رو|را|من|تو|چون|آخه|که|یه)(?: |$)/.test(by) ||
    (readWords(by).hasVerb() && !readWords(old).hasVerb())
  if (isTalk && !old.includes('،')) return (lines) => lines
  // That is for `readNumber`.
  if (hasDigit(by) && !hasDigit(old) && !/^چند /.test(old)) return (lines) => lines
  // «پایه سوم» in «پایهٔ سوم»
  const pattern = new RegExp(
    wordPattern(old).source.replaceAll('[ ‌]?را[', '[ ‌]?ر[او][').replaceAll('[ ‌]?', '(?:ٔ|‌ی)?[ ‌]?'),
    'giu',
  )
  if (!by.startsWith(`${old} `) && /^(?:این|آن|متن|همه|جمله|خط|بخش|قسمت)(?: |$)/.test(old)) return (lines) => lines
  // Of two «۵» nobody knows which is meant, and a bare one is for `readNumber`.
  if (hasDigit(old)) return / |٪/.test(old) ? once(pattern, () => by) : (lines) => lines
  // «شرکت‌ها» in «شرکت‌های تولیدی»
  const isMany = /ها$/.test(old) && /ها$/.test(by)
  const there = isMany
    ? new RegExp(`${pattern.source.replace(/\(\?!\[\\p\{L\}[^)]*\)$/, '')}(?=ی?(?![\\p{L}‌]))`, 'giu')
    : pattern
  return (lines) =>
    lines.map((line) => {
      const other = line.replace(there, () => by)
      // «آشنایی با» becomes «تسلط بر».
      return other === line ? line : other.replace(/(?<!\p{L})(تسلط|مسلط) با /u, '$1 بر ')
    })
}

/** Where it stands once; of two «۵» nobody knows which is meant. */
const once =
  (pattern: RegExp, change: (...found: string[]) => string): Change =>
  (lines) =>
    lines.flatMap((line) => [...line.matchAll(new RegExp(pattern, 'gu'))]).length === 1
      ? lines.map((line) => line.replace(pattern, (...found) => change(...(found as string[]))))
      : lines
