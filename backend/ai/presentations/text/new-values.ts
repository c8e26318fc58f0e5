import { numberNames } from '#backend/ai/hub/guard/number-names.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { about, type LineEdit } from './line-changes.ts'
import { endsInVerb, isPersian } from './sentences.ts'

// «ساعت پخش شد ۵ و نیم», «سهم هر واحد یک میلیون شد»: a value takes the place of the only one of its kind, in the only
// line that says everything else.

const digits = '\\d+(?:[.,/]\\d+)*'
const numeral = `(?:${digits}|${[...numberNames.keys()].filter((word) => word > 'z').join('|')}|نیم|نصف|ربع)`
const scale = '(?:هزار|میلیون|ملیون|میلیارد)'
const day = '(?:(?:یک|دو|سه|چهار|پنج)[ ‌]?)?شنبه|جمعه'
const month = 'فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|آبان|آذر|دی|بهمن|اسفند'
const partOfDay = ' (?:صبح|ظهر|عصر|شب|بعد[ ‌]?از[ ‌]?ظهر)'
const endOfTime = new RegExp(`${partOfDay}$`)
const kinds = {
  date: `(?:(?:${day}) )?(?:\\d{1,2}|اول|نیمه|آخر) (?:${month})`,
  hours: '\\d{1,2}(?::\\d{2})? تا \\d{1,2}(?::\\d{2})?',
  year: '(?:1[234]|19|20)\\d{2}(?![\\d,/]| (?:هزار|میلیون|میلیارد|تومان|نفر|عدد|تا|جلد|کیلو))',
  pair: '\\d+ (?:روی|بر) \\d+',
  day,
  month,
  clock: `\\d{1,2}(?::\\d{2}| و (?:نیم|ربع))?${partOfDay}|\\d{1,2}:\\d{2}|(?<=ساعت )\\d{1,2}(?: و (?:نیم|ربع))?`,
  sum: `(?:${numeral} (?:و )?)*${scale}(?: و ${numeral}(?: ${scale})?)*`,
  share: `${digits}(?= ?(?:درصد|[٪%]))`,
  count: `${numeral}(?: و ${numeral})*`,
} as const
const values = new RegExp(
  `(?<![\\p{L}\\p{N}‌])(?:${Object.entries(kinds)
    .map(([name, words]) => `(?<${name}>${words})`)
    .join('|')})(?![\\p{L}\\p{N}‌])`,
  'gu',
)

const unitAndHalf = new RegExp(`${numeral} (?!${scale}|${numeral}(?!\\p{L}))\\p{L}+ و (?:نیم|ربع)(?!\\p{L})`, 'u')

/** «اول مهر آخر شهریور»: one of them should have taken the other's place. */
export const twoDates = new RegExp(`(?:${month}) (?:[\\d۰-۹]{1,2}|اول|نیمه|آخر) (?:${month})(?!\\p{L})`, 'u')

/** «جمعه ۲۵ آبان» */
const mostValues = 3

interface Value {
  kind: string
  text: string
  index: number
}
const valuesIn = (text: string): Value[] =>
  [...latinDigits(text).matchAll(values)].map(({ 0: found, index, groups = {} }) => ({
    kind: Object.keys(groups).find((name) => groups[name] !== undefined)!,
    text: found,
    index,
  }))

/** What only says that something is new. */
const saying =
  /(?<=نفر)ه(?!\p{L})|(?<![\p{L}‌])(?:(?:را|رو) |(?:شدن?|شده|کردن|بوده?|(?:می[ ‌]?)?افتاده?|ا?ست|هست|باش[هد]|بش(?:ه|ود)|شود|می[ ‌]?ش(?:ه|ود))(?= |$)|(?:جابجا|منتقل|تمدید) (?=شد)|(?:عوض|تمدید|درست|اصلاح|درستش|اصلاحش|عوضش) (?:ب?کن)(?:ید|ین)?|ب?کن(?:ید|ین)?(?= |$)|تغییر (?:بده|دهید|بدید|بدهید)|بنویس(?:ید|ین)?|بذار(?:ید)?|به|این (?:ماه|هفته)|از (?:برج|ماه|هفته) (?:بعد|دیگه)|توم[ا]?ن(?= |$)|امسال|الان|امروز|عقب|جلو|اینا|هستن|هستند|شدیم|بنداز|دیگه|اشتباهه|غلطه|تا(?= |$))/gu
/** What the whole slide is about stands in its title: «ساعت جلسه شد ۵ عصر». */
const occasion = /^(?:جلسه|مراسم|کلاس|جشن|همایش|کارگاه|برنامه|مسابقه|مهمانی|اردو|شروع)(?:ٔ| \S+)?$/
/** «سال صادرات» where the line gives the year alone. */
const ofKind = /(?<![\p{L}‌])(?:سال|ساعت|روز(?=ش)|تعداد|قیمت|مبلغ|عدد|رقم|تاریخ|درصدی?)(?:ش|ٔ|‌ی)?(?![\p{L}‌])/gu
const bare = (text: string) =>
  text
    .replace(/[،,.:؛٪%]/g, ' ')
    .replace(/\s+/g, ' ')
    .trim()

const areTwo = (wish: string, found: readonly Value[]) =>
  found.some(
    ({ kind, text, index }, at) =>
      found[at + 1]?.kind === kind &&
      [index + text.length + 1, index + text.length + 3].includes(found[at + 1]!.index) &&
      /^ (?:و )?/.test(wish.slice(index + text.length)),
  )

export function withNewValue(wish: string): LineEdit | undefined {
  const found = valuesIn(wish)
  const ways = found.map((value) => {
    const rest = bare(
      `${wish.slice(0, value.index)} ${wish.slice(value.index + value.text.length)}`.replace(saying, ' '),
    )
    const kind = value.kind === 'count' && /ساعت/.test(rest) ? 'clock' : value.kind
    const named = bare(rest.replace(ofKind, ' '))
    // «خانم نوروزی ۱۳۰ میلیون فروخته»
    const [, subject = named] = /^(.+) (\S+)$/.exec(named) ?? []
    const isOfAll = named === '' || (['clock', 'date', 'day'].includes(kind) && occasion.test(named))
    return { text: value.text, kind, isOfAll, words: [rest, named, ...(endsInVerb(named) ? [subject] : [])] }
  })
  // «یک ساعت و نیم» is no half an hour.
  if (unitAndHalf.test(wish)) return undefined
  // «آبان و آذر» is no other month, and «یک ربع» no other number.
  if (found.length === 0 || found.length > mostValues || areTwo(wish, found)) return undefined
  return (lines) => {
    for (const { text, kind, isOfAll, words } of ways) {
      const timed = lines.flatMap((line, index) => (valuesIn(line).some((value) => value.kind === kind) ? [index] : []))
      const only = isOfAll && timed.length === 1 ? timed[0] : undefined
      const at = words.map((one) => about(one, lines)).find((index) => index >= 0) ?? only ?? -1
      const line = lines[at] ?? ''
      const all = valuesIn(line)
      const isAlike = (value: Value) =>
        value.kind === kind || (line.includes('ساعت') && [kind, value.kind].sort().join() === 'clock,count')
      const alike = all.filter(isAlike)
      // «خرداد ۴۸ بوده», where the line says «۵۵ میلیون»
      const isScaled = alike.length === 0 && kind === 'count'
      const [found, another] = isScaled ? all.filter((value) => /^(?:sum|share)$/.test(value.kind)) : alike
      if (!found || another || found.text === text) continue
      // «ساعت ۵» leaves it in the evening.
      const old = endOfTime.test(text) ? found : { ...found, text: found.text.replace(endOfTime, '') }
      // «۱ میلیون و ۵۰۰» says no «هزار».
      const isShort = / و \d+$/.test(text) && /\d هزار$/.test(old.text)
      const said = isScaled || isShort ? `${text}${/ \D+$/.exec(old.text)?.[0] ?? ''}` : text
      const written = isPersian(line) && !/\d/.test(line) ? persianDigits(said) : said
      return lines.with(at, line.slice(0, old.index) + written + line.slice(old.index + old.text.length))
    }
    return undefined
  }
}
