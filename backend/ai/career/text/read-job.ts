import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Fact } from '../career-facts.ts'
import { partedJob } from './parted-job.ts'
import { isName } from './position-names.ts'
import { cityIn, isHome, readFact, readRange, roleIn, tidy } from './read-parts.ts'
import { bare, isWorkplace, rolesAndPlaces } from './roles-and-places.ts'

const few = '[1-9۱-۹]|1[0-4]|۱[۰-۴]|یک|یه|دو|سه|چهار|پنج|شش|شیش|هفت|هشت|نه|ده|یازده|دوازده'
const count = `(?:[\\d۰-۹]+|(?:(?:بیست|سی|چهل) و )?(?:${few})|پانزده|پونزده|بیست|سی|چهل|چند)`
/** «هفت سال», «۳ ساله»; but «۳۴ ساله» is how old somebody is. */
export const duration = `(?:(?:نزدیک به|نزدیک|حدود|بیش از|بیشتر از|به مدت|با) )?(${count}) ?(سال|ماه)( و نیمه?| و (?:${few}) ماه)?(?:(?: ?است| هست|ه(?:‌?ست)?) که|(?<=(?:^|(?<! و) )(?:${few}) ?(?:سال|ماه))ه|(?=[ ،,]|$))(?= |[،,]|$)(?: (?:سابقه|تجربه)(?: کار)?(?= (?:در|توی?) ))?(?! (?:پیش|قبل|بعد|دیگه|دیگر|است|هست)(?: |$))`
const durationPattern = new RegExp(`(?<=^| )(?<!(?:بعد|پس|از|طی|و) )${duration}`, 'u')

const capitals = '[A-Z][\\w&.-]*(?: [A-Z][\\w&.-]*)*'
/** "I worked at Digikala as a designer" */
const english = new RegExp(
  `^(?:(?:Now|Currently|Then|Later|After that),? )?I (?:have )?(?:worked|work|was|am|been|joined) (?:(?:at )?(?<company>${capitals}) )?(?:as )?an? (?<role>(?:(?! I )[\\w -])+?)(?: (?:at|for|in) (?<company2>${capitals}))?(?: for (?<long>\\w+ (?:years?|months?)))?$`,
)

/** «project manager» as a title */
export const inCapitals = (title: string): string =>
  title.replace(/(?<![\w'’-])[a-z](?=[a-z]{2})/g, (first) => first.toUpperCase())

const englishPlace = new RegExp(`^I worked (?:at|for) (${capitals})$`)

/** A job that a clause tells, or nothing where it tells something else or more than that. */
export function readJob(said: string, last?: Fact): Fact | undefined {
  const clause = bare(
    said.replace(/(?<=\S) (?=(?:همان|همین) (?:شرکت|گروه|بیمارستان|بانک|اداره|سازمان|مدرسه|هتل)(?:[ ،]|$))/, ' در '),
  )
  const period = readRange(clause)
  const undated = period ? `${clause.slice(0, period.index)}، ${clause.slice(period.index + period.length)}` : clause
  const long = durationPattern.exec(undated)
  const {
    company: before,
    company2: behind = before,
    role: called,
    long: years,
  } = english.exec(tidy(undated.replaceAll('،', '').replace(/ {2,}/g, ' ')))?.groups ?? {}
  const [, employer] = englishPlace.exec(tidy(undated)) ?? []
  const found = called
    ? { role: inCapitals(called), places: behind ? [behind] : [] }
    : employer
      ? { role: undefined, places: [employer] }
      : (rolesAndPlaces(long ? undated.replace(durationPattern, '، ') : undated, {
          isTimed: Boolean(period ?? long),
          isDated: Boolean(period),
        }) ?? craftAt(tidy(undated.replace(durationPattern, ''))))
  if (!found) return undefined
  const { places } = found
  // «مسئول حراست شرکت فولاد خراسان»
  const role = places.length > 0 ? found.role?.replace(/ (?:شرکت|کارخانه|مجتمع)$/, '') : found.role
  // «نویسنده و روزنامه‌نگار» at what?
  if ([role ?? '', ...places].some((name) => /^(?:و|یا|از|به|در|با) | (?:و|یا|از|به|در|با) ?$/.test(name)))
    return undefined
  // «۷ سال تجربه در جاوا و اسپرینگ» names no employer.
  if (/(?:سابقه|تجربه)(?: کار)? در /.test(clause) && !places.every(isWorkplace)) return undefined
  // «کارمند … در یزد», «…، شیراز»: a city is no company.
  const at = places.findIndex((place, index) => (index > 0 || role !== undefined) && isHome(place))
  const location = at < 0 ? undefined : places.splice(at, 1)[0]
  // «همان شرکت»
  const isBare = !period && !long && !called && !readWords(clause).hasVerb()
  // «حسابدار فروشگاه زنجیره‌ای» says what somebody is; who names only a university has studied there.
  const [place = ''] = places
  const isTitle = isBare && place !== '' && (role ? !place.startsWith('شرکت ') : isNoEmployer.test(place))
  if (places.length > 1 || isTitle) return undefined
  const company = places
    .map((place) => (/^(?:همان|همون|همین)/.test(place) ? String(last?.company ?? '') : place))
    .join('، ')
  if (/^I /.test(company) || (!role && company && cityIn(company) === company)) return undefined
  // «ایرانسل نماینده فروش ۹۵ تا ۹۸»
  const hidden = role || isWorkplace(company) ? undefined : roleIn(company)
  if (hidden && company.indexOf(hidden) > 0) return undefined
  // «مدیر داخلی بودم», «الان نگهبان هستم»; «نگهبان هستم» only says what somebody is.
  const isNow = /(?:^| )(?:الان|در حال حاضر|اکنون|حالا) /.test(said)
  const isJob = company || period || long || years || isNow || / بودم$/.test(said)
  if (!isJob || !(company || role)) return undefined
  const fact = readFact(
    {
      // «در کانون زبان تدریس می‌کنم»
      role: role ?? (taught.test(clause) ? 'تدریس' : undefined),
      company: / یک شرکت /.test(` ${clause}`) || company === last?.company ? company : company.replace(beforeName, ''),
      location,
      start: period?.start,
      end: period?.end,
      is_current: period ? period.is_current === true && !hasEnded.test(said) : isPresent.test(said),
      ...(long && !period && { description_source: lengthOf(long) }),

      ...(years && { description_source: `${years} of experience` }),
    },
    [
      ...(role || taught.test(clause) ? [] : ['role']),
      ...(company ? [] : ['company']),
      ...(period?.start ? [] : ['start']),
    ],
  )
  // «شاگرد اول بودم» may be no job.
  const isSure = period || (role && !/^(?:شاگرد|نماینده|بازیکن|سرباز|نظامی|عضو)/.test(role)) || isWorkplace(company)
  return isSure ? fact : undefined
}

/** «در سالن آوین ناخن‌کار بودم»: a trade that no list has. */
function craftAt(said: string): { role: string; places: string[] } | undefined {
  const [, there = ''] = /^(?:به مدت )?در (?:یک )?([^،,]+) (?:بودم|هستم|بوده‌ام)$/.exec(said) ?? []
  const { role, company } = there && isName(there) ? partedJob(there) : {}
  return role && company ? { role, places: [company] } : undefined
}

const taught = /(?:^| )تدریس (?:می‌)?(?:کنم|کردم)/
/** «از ۹۶ … بودم» */
const hasEnded = /^(?!.* تا ).* بودم(?: |$)/u
/** «شرکت ساختمانی», «شرکت بیمه» and «شرکت ملی حفاری» have no other name. */
const beforeName = /^شرکت (?!\S+ی$|(?:بیمه|لیزینگ|پخش|نفت|گاز|آب|برق|مخابرات|پست|حمل و نقل)$|(?:ملی|سهامی|واحد)(?: |$))/
const isNoEmployer = /^(?:دانشگاه|دانشکده|مدرسه|دبیرستان|داروسازی|سینما|فولاد|پتروشیمی|معدن)(?: |$)| و /u
const isPresent =
  /(?:^| )(?:هستم|می‌کنم|مشغولم|الان|اکنون|تا (?:حالا|اکنون|امروز))(?: |$)|^Now |^I (?:am|work|have been) /u

const lengthOf = ([, years = '', unit, half = '']: RegExpExecArray) =>
  `${years} ${unit}${half.endsWith('ماه') ? half : half && ' و نیم'} سابقه`
