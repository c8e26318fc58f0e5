import { latinDigits } from '#backend/core/digits.ts'
import { newId } from '#backend/core/ids.ts'
import { type Fact, type FactValue, isUntitled, languageOf } from '../career-facts.ts'
import { monthNames, readYearMonth } from './dates.ts'
import { findCities, findLanguages, findRoles, findSkills, skills, workplaces } from './vocabulary.ts'

/** An entry that was read; `uncertain` names the fields that were guessed or stayed blank. */
export function readFact(fields: Record<string, FactValue | undefined>, uncertain: string[] = []): Fact {
  const fact: Fact = {
    id: newId('fact'),
    status: 'confirmed',
    ...(uncertain.length > 0 && { uncertain }),
    ...Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined && value !== '')),
  }
  const isGuessed = uncertain.some((field) => fact[field])
  return isGuessed || isUntitled(fact) ? { ...fact, status: 'needs_review' } : fact
}

/** Reads what stands below a heading; what fits no entry is added to `left`. */
export type Reader = (lines: string[], left: string[]) => Fact[]

/** Nothing that shows before its user has ticked it. */
export const waiting = (fact: Fact): Fact => ({ ...fact, status: 'needs_review' })

// «خبرگزاری مهر ۱۳۹۴ تا …» names no month.
const monthName = `(?<![\\p{L}‌]|(?:${workplaces}) )(?:${monthNames.join('|')})[a-z]*\\.?,? `
const month = `(?:(?:${monthName}|\\d{1,2}[/.])?(?:1[34]|19|20)\\d\\d(?:[/.-]\\d{1,2}(?!\\d))?)`
const now =
  'هم‌اکنون|اکنون|تاکنون|الان|حالا|امروز|به امروز|کنون|به حال|حال حاضر|حال|در حال کار|ادامه دارد|present|now|date|today|current|ongoing'
const rangePattern = new RegExp(
  // «هنرپرداز ۱۳۹۴ تا …» doesn't end with «از».
  `(?:(?<!\\p{L})(?:از|بین|from) )?(?:سال(?:‌?های)? )?(${month})\\s*(?:تا|الی|to|until|till|–|—|-)\\s*(?:سال |تا )?(?:(${month})|(${now})|(?=\\)))(?![\\p{L}\\d])`,
  'iu',
)
const sincePattern = new RegExp(
  `(?<!\\p{L})(?:از|since) (?:سال )?(${month})(?: (?:به بعد|تاکنون|ادامه دارد))?(?![\\p{L}\\d])`,
  'iu',
)
const singlePattern = new RegExp(
  `(?<!(?:کد|شماره|پلاک|مدل) )(?:در )?(?:سال |(?:بهار|تابستان|پاییز|زمستان) )?(?<!\\d)(${month})(?!\\d)`,
  'iu',
)

interface ReadPeriod {
  start?: string
  end?: string
  is_current?: boolean
  /** Where it stands in the text. */
  index: number
  length: number
}

/** «از ۱۳۹۶ تا ۱۳۹۸», "Jun 2022 – Present". */
export function readRange(text: string): ReadPeriod | undefined {
  const plain = latinDigits(text)
  const range = rangePattern.exec(plain)
  if (range) {
    const [all, start, end] = range
    // «(۱۴۰۱ –)» goes on.
    return { ...place(range, all), ...dates(start, end), ...(!end && { is_current: true }) }
  }
  const since = sincePattern.exec(plain)
  return since ? { ...place(since, since[0]), ...dates(since[1]), is_current: true } : undefined
}

/** A single date too: when something was finished or given. */
export function readPeriod(text: string): ReadPeriod | undefined {
  const range = readRange(text)
  if (range) return range
  const single = singlePattern.exec(latinDigits(text))
  return single ? { ...place(single, single[0]), ...(single[1] && { end: dates(single[1]).start }) } : undefined
}

const place = ({ index }: RegExpExecArray, all: string) => ({ index, length: all.length })

function dates(start?: string, end?: string): Pick<ReadPeriod, 'start' | 'end'> {
  const [first, last] = [start, end].map((text) => (text ? readYearMonth(text) : undefined))
  // Some PDFs have their Persian ranges the other way round.
  return first && last && first > last ? { start: last, end: first } : { start: first, end: last }
}

export const without = (text: string, { index, length }: { index: number; length: number }, between = ' '): string =>
  `${text.slice(0, index)}${between}${text.slice(index + length)}`
    .replace(/[ \t]*[([]\s*(?:expected|graduating|graduated|پیش‌?بینی|فارغ‌?التحصیلی|[–—-])?\s*[)\]]/gi, ' ')
    .replace(/[،,]\s*(?=\))/g, '')

export const tidy = (text: string): string => tidyCells(text.replace(/\t/g, ' '))

/** Keeps the tabs between what stands apart in one line. */
export const tidyCells = (text: string): string =>
  text
    .replace(/[^\S\t]+/g, ' ')
    .replace(/^[\s\u200c,،:;؛|·•●▪–—/-]+|[\s\u200c,،:;؛|·•●▪–—./-]+$/g, '')
    .trim()

const patterns: [field: string, pattern: RegExp][] = [
  ['email', /[\w.+-]+@[\w-]+(?:\.[\w-]+)+/],
  ['linkedin', /(?:https?:\/\/)?(?:www\.)?linkedin\.com\/[\w/%.-]+/i],
  ['github', /(?:https?:\/\/)?(?:www\.)?github\.com\/[\w/.-]+/i],
  ['phone', /(?<!\d)(?:\+98|0098|0)[ -]?\(?9\d{2}\)?[ -]?\d{3}[ -]?\d{2}[ -]?\d{2}(?!\d)/],
  // Only where there is no mobile phone: an employer calls that first.
  ['phone', /(?<!\d)(?:\+98[ -]?|0)\d{2}[ -]?\d{4}[ -]?\d{4}(?!\d)/],
  // "+971 50 123 4567"
  ['phone', /(?<![\d+])\+(?!98)[1-9]\d{0,2}(?:[ -]?\d{2,4}){2,4}(?!\d)/],
  [
    'website',
    /(?:https?:\/\/|www\.)[\w-]+(?:\.[\w-]+)+[\w/%.-]*|(?<![\w@.])[a-z][\w-]*\.(?:com|net|org|ir|io|me)\/[\w/%.-]+/i,
  ],
]

const contactLabel =
  /(?<![\p{L}‌])(?:و )?(?:(?:زنگ بزنید|تماس بگیرید|به|با|(?:نمونه[ ‌]?کار(?:هام?|ام?|هایم?|م)?|پیج(?:م| کاریم)?|اینستاگرام(?:م| من)?|اینستام?|لینکدین(?:م)?|گیت[ ‌]?هاب(?:م)?|سایت(?:م)?|وبسایت(?:م)?)(?=[ :])|توی?(?= )|در(?= )|هم(?= )|شماره(?:[‌ ]ا?م| من| م| تماس| تلفن|ش|[‌ ]اش)?|شمار(?:مم?|ش)|تلفن(?:م| من)?(?: دفتر| ثابت| منزل| همراه| مغازه| محل کار)?|موبایل(?:م| من)?|همراه|ایمیل(?:م| من)?(?: هم)?|آدرس|تماس|my|tel|phone|mobile|e-?mail|is|:|،|,|-)\s*)+$/iu

/** E-mail, phone and addresses, and the text without them. */
export function readContact(text: string): { contact: Record<string, string>; rest: string } {
  const contact: Record<string, string> = {}
  let rest = text
  for (const [field, pattern] of patterns) {
    const match = contact[field] ? null : pattern.exec(latinDigits(rest))
    if (!match) continue
    contact[field] =
      field === 'phone' ? match[0].replace(/[ ()-]/g, '').replace(/^00/, '+') : match[0].replace(/[.]$/, '')
    const before = rest.slice(0, match.index)
    // «برنامه‌نویس موبایل» above an address
    const isTitle = before.endsWith('\n') && roleIn(before.trimEnd().split('\n').at(-1)!) !== undefined
    const isLabelled = !isTitle && contactLabel.test(before)
    // «نمونه‌کارهام تو … هست»
    const behind = rest
      .slice(match.index + match[0].length)
      .replace(isLabelled ? /^ (?:هست|است|می‌?باشد)(?= |[.،]|$)/ : '', '')
    rest = `${isLabelled ? before.replace(contactLabel, '') : before} ${behind}`
  }
  return { contact, rest }
}

export const cityIn = (text: string): string | undefined => {
  const [city] = findCities(text)
  return city?.entry[0] === 'ایران' ? undefined : city?.text
}

const districts = new Set(
  `نارمک سعادت‌آباد پونک تهرانپارس نازی‌آباد یافت‌آباد ونک تجریش جنت‌آباد ستارخان صادقیه اکباتان جردن ولنجک شوش افسریه خزانه
  یوسف‌آباد امیرآباد گیشا قیطریه فرمانیه زعفرانیه لویزان نیاوران پاسداران شادآباد دولت‌آباد گوهردشت مهرشهر شهرری شهریار کهریزک سیستان بلوچستان خراسان آذربایجان`.split(
    /\s+/,
  ),
)

/** «بروجرد», «تهرانپارس» */
export const isHome = (text: string): boolean =>
  cityIn(text) === text || districts.has(text) || /^[\p{L}‌]{3,}آباد$/u.test(text)

/** «تهران، ایران»: nothing else stands in the line. */
export const isCity = (line: string): boolean => {
  const rest = findCities(line).reduce((text, city) => text.replace(city.text, ''), line)
  return rest !== line && tidy(rest.replace(/استان|شهر|province|island/gi, '')).replace(/[،, -]/g, '') === ''
}

export const roleIn = (text: string): string | undefined => findRoles(text)[0]?.text

const levels: [key: string, pattern: RegExp][] = [
  ['native', /مادری|بومی|native|mother tongue/i],
  ['fluent', /مسلط|روان|fluent|C2|full professional/i],
  ['advanced', /پیشرفته|عالی|excellent|very good|advanced|C1|حرفه‌ای|expert|(?<!limited )(?:professional )?working/i],
  ['intermediate', /متوسط|خوب|intermediate|B[12]|limited working|good/i],
  ['basic', /مقدماتی|مبتدی|ابتدایی|پایه|کمی|ضعیف|دست و پا شکسته|سلام|basic|beginner|elementary|A[12]/i],
]

export const levelIn = (text: string): string | undefined => levels.find(([, pattern]) => pattern.test(text))?.[0]

export function readLanguages(text: string): Fact[] {
  // "Persian, basic English": each with its own level
  const parts = text.split(/[,،;؛|]/)
  if (parts.length > 1 && parts.every((part) => findLanguages(part).length === 1)) return parts.flatMap(readLanguages)
  const found = findLanguages(text)
  return found.map(({ text: language, index }, at) => {
    // «انگلیسی و فرانسه مسلط»: one level for both.
    const behind = found.slice(at + 1).find((next, other) => {
      const between = text.slice(found[at + other]!.index, next.index)
      // «انگلیسی خوب و ترکی روان»
      return !/^[^،,]* (?:و|and) $/.test(between) || levelIn(between) !== undefined
    })
    // "English (good), Azeri (native)"
    const own = /^[^(،,]+\(([^)]+)\)/.exec(text.slice(index))?.[1]
    const level =
      levelIn(own ?? '') ??
      levelIn(text.slice(index, behind?.index ?? text.length)) ??
      (/(?:a little|some|کمی|مقداری) $/i.test(text.slice(0, index)) ? 'basic' : undefined) ??
      (at === 0 ? levelIn(text.slice(0, index)) : undefined)
    // No level is called «خوب».
    const isSure = level && (level !== 'intermediate' || !/خوب|good/i.test(text))
    return readFact({ language, level }, isSure ? [] : ['level'])
  })
}

/** The words of a list; what is also a name keeps its capitals and dots. */
export const listed = (text: string): string[] => {
  const items = text.split(/(?:[,،؛;|•▪·\n]|(?<=\p{L}{3})\/(?=\p{L}{3})| \/ )(?![^(]*\))/u).map(tidy)
  return items
    .flatMap((item, at) => partedAtAnd(item, at > 0 && at === items.length - 1))
    .filter((item) => item !== '' && item.length <= 60)
    .map(usualSpelling)
}

/** «اکسل و ورد» are two, «طراحی و اجرای دکور» is one; the last of a list stands behind «و». */
function partedAtAnd(item: string, isLast: boolean): string[] {
  // «فتوشاپ ایلوستریتور»
  const known = findSkills(item).map(({ text }) => text)
  if (known.length > 1 && known.join(' ') === item) return known
  const parts = item.split(/ (?:و|and) (?![^(]*\))/)
  const isSingle = (part: string) => languageOf(part) === 'fa' && !part.includes(' ')
  const isTwo =
    parts.some(
      (part) => findSkills(part)[0]?.text === part || (languageOf(item) === 'fa' && /^[A-Z][\w+#]*$/.test(part)),
    ) ||
    parts.every(isSingle) ||
    (isLast && parts.length === 2 && !isSingle(parts[0]!))
  return isTwo && !fixedPairs.test(item) ? parts : [item]
}

const fixedPairs = /ورود و خروج|حقوق و دستمزد|خرید و فروش|نصب و راه/

function usualSpelling(item: string): string {
  const bare = (text: string) => text.toLowerCase().replace(/[. ]/g, '')
  return skills.flat().find((spelling) => languageOf(spelling) === 'en' && bare(spelling) === bare(item)) ?? item
}
