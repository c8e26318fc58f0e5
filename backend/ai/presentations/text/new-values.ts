import { numberNames } from '#backend/ai/hub/guard/number-names.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { about, type LineEdit } from './line-changes.ts'
import { endsInVerb, isPersian } from './sentences.ts'

// «ساعت پخش شد ۵ و نیم», «سهم هر واحد یک میلیون شد»: a value takes the place of the only one of its kind, in the only
// line that says everything else.

const digits = '\\d+(?:[.,/]\\d+)*'
const numeral = `(?:${digits}|${[...numberNames.keys()].filter((word) => word > 'z').join('|')}|نیم|ربع)`
const scale = '(?:هزار|میلیون|ملیون|میلیارد)'
const kinds = {
  hours: '\\d{1,2}(?::\\d{2})? تا \\d{1,2}(?::\\d{2})?',
  year: '(?:1[234]|19|20)\\d{2}(?![\\d,/]| (?:هزار|میلیون|میلیارد|تومان|نفر|عدد|تا|جلد|کیلو))',
  pair: '\\d+ (?:روی|بر) \\d+',
  day: '(?:(?:یک|دو|سه|چهار|پنج)[ ‌]?)?شنبه|جمعه',
  month: 'فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|آبان|آذر|دی|بهمن|اسفند',
  clock: `\\d{1,2}:\\d{2}|(?<=ساعت )\\d{1,2}(?: و (?:نیم|ربع))?`,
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
  /(?<=نفر)ه(?!\p{L})|(?<![\p{L}‌])(?:(?:را|رو) |(?:شدن?|شده|کردن|بوده?|ا?ست|هست|باش[هد]|بش(?:ه|ود)|شود|می[ ‌]?ش(?:ه|ود))(?= |$)|(?:عوض|درست|اصلاح|درستش|اصلاحش|عوضش) (?:ب?کن)(?:ید|ین)?|ب?کن(?:ید|ین)?(?= |$)|تغییر (?:بده|دهید|بدید|بدهید)|بنویس(?:ید|ین)?|بذار(?:ید)?|به|الان|دیگه|اشتباهه|غلطه|تا(?= |$))/gu
/** «سال صادرات» where the line gives the year alone. */
const ofKind = /(?<![\p{L}‌])(?:سال|ساعت|تعداد|قیمت|مبلغ|عدد|رقم|تاریخ|درصدی?)(?:ش|ٔ|‌ی)?(?![\p{L}‌])/gu
const bare = (text: string) =>
  text
    .replace(/[،,.:؛٪%]/g, ' ')
    .replace(/\s+/g, ' ')
    .trim()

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
    return { text: value.text, kind, words: [rest, named, ...(endsInVerb(named) ? [subject] : [])] }
  })
  if (found.length === 0 || found.length > mostValues) return undefined
  return (lines) => {
    for (const { text, kind, words } of ways) {
      const at = words.map((one) => about(one, lines)).find((index) => index >= 0) ?? -1
      const line = lines[at] ?? ''
      const all = valuesIn(line)
      const isAlike = (value: Value) =>
        value.kind === kind || (kind === 'clock' && value.kind === 'count' && line.includes('ساعت'))
      const alike = all.filter(isAlike)
      // «خرداد ۴۸ بوده», where the line says «۵۵ میلیون»
      const isScaled = alike.length === 0 && kind === 'count'
      const [old, another] = isScaled ? all.filter((value) => value.kind === 'sum') : alike
      if (!old || another || old.text === text) continue
      const said = isScaled ? `${text}${/ \D+$/.exec(old.text)?.[0] ?? ''}` : text
      const written = isPersian(line) && !/\d/.test(line) ? persianDigits(said) : said
      return lines.with(at, line.slice(0, old.index) + written + line.slice(old.index + old.text.length))
    }
    return undefined
  }
}
