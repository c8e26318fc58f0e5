import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import type { Language } from '../career-facts.ts'
import { workplaces } from './vocabulary.ts'

const solarMonths = [
  'فروردین',
  'اردیبهشت',
  'خرداد',
  'تیر',
  'مرداد',
  'شهریور',
  'مهر',
  'آبان',
  'آذر',
  'دی',
  'بهمن',
  'اسفند',
]
const gregorianMonths = [
  'ژانویه',
  'فوریه',
  'مارس',
  'آوریل',
  'مه',
  'ژوئن',
  'ژوئیه',
  'اوت',
  'سپتامبر',
  'اکتبر',
  'نوامبر',
  'دسامبر',
]
const englishMonths = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec']

export const monthNames = [...solarMonths, ...gregorianMonths, ...englishMonths]

const twoDigits = (value: number) => String(value).padStart(2, '0')

/**
 * A year or a month as people write it ("1401/03", «خرداد ۱۴۰۱», "Jun 2022"), as "2022" or "2022-06"; nothing for what is
 * neither. Of a solar month it is the one with its 15th: with the 1st, each way back would lose a month.
 */
export function readYearMonth(text: string): string | undefined {
  const plain = latinDigits(text).trim()
  const [, year, month] = plain.match(/^(\d{4})(?:[/\-.](\d{1,2})(?:[/\-.]\d{1,2})?)?$/) ?? []
  if (year) return yearMonth(Number(year), month === undefined ? undefined : Number(month))
  const [, monthFirst, last] = plain.match(/^(\d{1,2})[/.-](\d{4})$/) ?? []
  if (last) return yearMonth(Number(last), Number(monthFirst))
  const [, name, named] = plain.match(/^(\p{L}+)\.?,? (\d{4})$/u) ?? []
  if (!name) return undefined
  const solar = solarMonths.indexOf(name)
  if (solar >= 0) return yearMonth(Number(named), solar + 1)
  const gregorian = Math.max(
    gregorianMonths.indexOf(name),
    englishMonths.findIndex((known) => name.toLowerCase().startsWith(known.toLowerCase())),
  )
  return gregorian >= 0 ? `${named}-${twoDigits(gregorian + 1)}` : undefined
}

function yearMonth(year: number, month: number | undefined): string | undefined {
  if (month !== undefined && (month < 1 || month > 12)) return undefined
  const isSolar = year < 1700
  if (month === undefined) return String(isSolar ? year + 621 : year)
  if (!isSolar) return `${year}-${twoDigits(month)}`
  return month < 10 ? `${year + 621}-${twoDigits(month + 3)}` : `${year + 622}-${twoDigits(month - 9)}`
}

const shortYear = '[۵-۹5-9][\\d۰-۹]'
const longYear = '1[34]\\d\\d|۱[۳۴][۰-۹]{2}'
const until = ' ?(?:تا|الی|-|–) ?'
const counted = 'درصد|نفر|سال|کیلو|متر|تا|عدد|میلیون|هزار|توم|مشتری|سفارش|دقیقه|ثانیه|شاگرد|پرسنل|کارگر|تماس|کارمند'
const shortYears = [
  // «از ۹۷ تا ۱۴۰۱», «۹۸-۱۴۰۰»
  `(?=${until}(?:سال )?(?:${longYear}))`,
  // «۸۷ تا ۹۲», but not «۶۰ تا ۷۰ مشتری»
  `(?=${until}${shortYear}(?:$|[.،,)]| (?:در|توی?|با|به|بودم|کار|${workplaces})(?: |$)))`,
  `(?<=(?:از|بین|سال|سال‌های|سالهای) ..)(?=${until}${shortYear}(?! ?(?:[\\d۰-۹٪%]|${counted})))`,
  `(?=${until}(?:الان|حالا|اکنون|امروز|(?:تا)?کنون|به حال))`,
  `(?<=(?:13|۱۳)[\\d۰-۹]{2}${until}..)`,
  `(?<=(?:التحصیل|ورودی) ..)(?= )`,
  // «از ۹۳ مشغول …»
  `(?<=(?:^| )از ..)(?=$|[.،]| (?:مشغول|به بعد|در|توی?|کار)(?: |$))`,
  // «خرداد ۹۸», «سال ۹۵»
  `(?<=(?:^| )(?:سال|${solarMonths.join('|')}) ..)`,
  // «دانشگاه تهران، ۹۵»
  `(?<=(?:دانشگاه|دانشکده|علوم پزشکی) [^،\\d۰-۹]+،? ..)(?=$|[.،])`,
].map((around) => new RegExp(`(?<![\\d۰-۹/.])${shortYear}(?![\\d۰-۹])${around}`, 'gu'))

/** «از ۹۷ تا ۱۴۰۱»: with all four digits. */
export const withWholeYears = (text: string): string =>
  shortYears.reduce(
    (all, pattern) => all.replace(pattern, (year) => (/\d/.test(year) ? `13${year}` : `۱۳${year}`)),
    text,
  )

const digit = '[\\d۰-۹]'
const shortMonth = `[5-9۵-۹]${digit}/${digit}{1,2}(?![\\d۰-۹/])`
const dayFirst = new RegExp(`(?<!${digit})(${digit}{1,2})[/.](${digit}{1,2})[/.](${digit}{4})(?!${digit})`, 'g')
const dayLast = new RegExp(`(?<!${digit})(${digit}{4}[/.-]${digit}{1,2})[/.-]${digit}{1,2}(?!${digit})`, 'g')
const shortMonths = [
  `(?<![\\d۰-۹/])(?=${shortMonth}${until}(?:${shortMonth}|${digit}{4}|\\p{L}))`,
  `(?<=[\\d۰-۹/]${until})(?=${shortMonth})`,
].map((around) => new RegExp(around, 'gu'))

const acrossCentury = new RegExp(`(?<![\\d۰-۹/.-])([7-9۷-۹]${digit})(${until})([0۰][0-5۰-۵])(?![\\d۰-۹/.-])`, 'g')

const dayOfMonth = new RegExp(`(?<!${digit})${digit}{1,2} (?=(?:${monthNames.join('|')})[a-z]*,? ${digit}{4})`, 'g')

const season =
  /(?<!\p{L})(?:اوایل|اواسط|اواخر|بهار|تابستان|پاییز|زمستان|spring|summer|fall|autumn|winter),? (?=[\d۰-۹]{4}(?![\d۰-۹]))/giu
/** «۹۴ تا ۹۶ شاگرد …» */
const inFront = new RegExp(
  `^([^\\p{L}\\d۰-۹]*)(?=${shortYear}${until}(?:${shortYear}|\\p{L}+) (?!${counted.split('|شاگرد')[0]}))`,
  'u',
)
const afterFront = new RegExp(`(?<=^[^\\p{L}\\d۰-۹]*۱۳..${until})(?=${shortYear} )`, 'u')

/** «۲۹/۱۲/۱۳۹۷», «۹۴/۰۷ الی ۹۸/۰۶» and "Mar '19" as years and months. */
export const withPlainDates = (text: string): string =>
  shortMonths
    .reduce((all, place) => all.replace(place, '۱۳'), text)
    // «تابستان ۹۴»
    .replace(/(?<=(?:بهار|تابستان|پاییز|زمستان) )(?=[۵-۹5-9][\d۰-۹](?![\d۰-۹]))/g, '۱۳')
    // «۹۸-۰۳»
    .replace(acrossCentury, '۱۳$1$2۱۴$3')
    .replace(dayFirst, (_, first: string, second: string, year: string) => {
      const [day, month] = [first, second].map((part) => Number(latinDigits(part))) as [number, number]
      if (Number(latinDigits(year)) < 1500 || day > 12) return `${year}/${second}`
      return month > 12 ? `${year}/${first}` : year
    })
    .replace(/(?<=\d{4}) till (?=\w)/g, ' to ')
    .replace(dayLast, '$1')
    .replace(dayOfMonth, '')
    .replace(season, '')
    // Some PDFs have their Persian ranges the other way round.
    .replace(/(اکنون|تاکنون|الان) ?[-–] ?([\d۰-۹]{4}(?:\/[\d۰-۹]{1,2})?)(?!\d)/g, '$2 – $1')
    .replace(/(?<![\d۰-۹/])([\d۰-۹]{4}) ?\/ ?(?=[\d۰-۹]{4}(?!\d)|now|present)/g, '$1 – ')
    // "2013-18", "2018-"
    .replace(/(?<!\d)((?:19|20)(\d\d))([-–])(\d\d)(?![\d/.-])/g, (all, from, short, dash, end) =>
      Number(end) > Math.max(12, Number(short)) ? `${from}${dash}20${end}` : all,
    )
    .replace(/((?:19|20)\d\d) ?[-–] *(?=$|\t)/, '$1 – now')
    .replace(/(?<!(?:از|از سال) )([\d۰-۹]{4}) به بعد/, '$1 تا کنون')
    .replace(inFront, '$1۱۳')
    .replace(afterFront, '۱۳')
    .replace(/(?<=\b(?:Jan|Feb|Mar|Apr|May|Jun|Jul|Aug|Sep|Oct|Nov|Dec)[a-z]*\.?) ?['’](?=\d\d(?!\d))/g, ' 20')

export type Calendar = 'jalali' | 'gregorian'

/** "2022-06" as a resume shows it. */
export function monthText(value: string, language: Language, calendar: Calendar): string {
  const [year, month] = value.split('-').map(Number) as [number, number | undefined]
  if (language === 'en') return month ? `${englishMonths[month - 1]} ${year}` : String(year)
  if (calendar === 'gregorian') return persianDigits(month ? `${gregorianMonths[month - 1]} ${year}` : String(year))
  if (!month) return persianDigits(String(year - 621))
  return persianDigits(
    month > 3 ? `${solarMonths[month - 4]} ${year - 621}` : `${solarMonths[month + 8]} ${year - 622}`,
  )
}

export interface Period {
  start?: string | null
  end?: string | null
  is_current?: boolean
}

export function periodText({ start, end, is_current }: Period, language: Language, calendar: Calendar): string {
  const now = language === 'fa' ? 'اکنون' : 'Present'
  const last = is_current ? now : end ? monthText(end, language, calendar) : ''
  const first = start ? monthText(start, language, calendar) : ''
  return [...new Set([first, last])].filter(Boolean).join(' – ')
}

/** In months since year 0; a year without a month counts from its middle. */
export const monthsOf = (value: string): number => {
  const [year, month = 6] = value.split('-').map(Number) as [number, number | undefined]
  return year * 12 + month
}

const fewYears = '[1-9۱-۹]|1[0-4]|۱[۰-۴]|یک|یه|دو|سه|چهار|پنج|شش|شیش|هفت|هشت|نه|ده|یازده|دوازده'
const countOfYears = `(?:[\\d۰-۹]+|(?:(?:بیست|سی|چهل) و )?(?:${fewYears})|پانزده|پونزده|بیست|سی|چهل|چند)`
/** «هفت سال», «۳ ساله»; but «۳۴ ساله» is how old somebody is. */
export const duration = `(?:(?:نزدیک به|نزدیک|حدود|بیش از|بیشتر از|به مدت|با) )?(${countOfYears}) ?(سال|ماه)( و نیمه?| و (?:${fewYears}) ماه)?(?:(?: ?است| هست|ه(?:‌?ست)?) که|(?<=(?:^|(?<! و) )(?:${fewYears}) ?(?:سال|ماه))ه|(?=[ ،,]|$))(?= |[،,]|$)(?: (?:سابقه|تجربه)(?: کار)?(?= (?:در|توی?) ))?(?! (?:پیش|قبل|بعد|دیگه|دیگر|است|هست)(?: |$))`
