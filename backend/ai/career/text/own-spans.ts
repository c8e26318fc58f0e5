import { isAdjective } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Fact, languageOf, type ReadCareer, textIn } from '../career-facts.ts'
import { withPlainDates, withWholeYears } from './dates.ts'
import { few } from './in-writing.ts'
import { beginsWithDeed, isDenied } from './own-sentences.ts'
import { partedJob } from './parted-job.ts'
import { isClean, isName, namesRole } from './position-names.ts'
import { isHome, readFact, readPeriod, readRange, roleIn, tidy, waiting, without } from './read-parts.ts'
import { holdsVerb, isWorkplace } from './roles-and-places.ts'
import { mayHideVerb } from './spoken-being.ts'
import { verbsOf } from './verb-last.ts'
import { findDegrees } from './vocabulary.ts'
import { isPrivate } from './work-words.ts'

const count = `(?:(?:(?:بیست|سی|چهل) و )?(?:${few})|[\\d۰-۹]+|بیست|سی|چهل)`
/** How long something was. */
export const long = `(?:حدود |بیش از |به مدت )?${count} (?:سال|ماه)(?: و نیم| و (?:${few}) ماه)?`
const thereupon = /^(?:قبلاً?|(?:بعد|قبل|پیش|پس)(?: از (?:آن|این))?|سپس|و)(?: ?هم)? (?=\S)/
export const isLong = new RegExp(`(?:^| )${long}(?: |$)`, 'u')
const span = new RegExp(`^(?:(?<ahead>.+?)،? )?(?<years>${long})(?: هم)?(?:،? (?:در |توی? )?(?<behind>.+))?$`, 'u')
/** «دو سال رستوران حاج حسن یک سال فست فود آیس پک» */
const between = new RegExp(`، (?!${long}$)| و (?=.*${long})|(?<=^${long} .+) (?=${long} )`, 'u')

/** Could be printed as it stands: no sentence, no list, and nobody's business. */
function isWhole(name: string): boolean {
  const words = readWords(name)
  return (
    isName(name) &&
    isClean(name) &&
    !/^(?:سابقه|تجربه|خدمت|است|پیش|قبل|بعد|آخر|اول|که|و|با)(?: |$)|(?:^| )(?:پیش|نزد|هم|همان\S*|آن|این|کلاً?|یکی)(?: |$)|،| و$/.test(
      name,
    ) &&
    !isLong.test(name) &&
    !/[\d۰-۹] (?:ساعت|روز|نفر)/.test(name) &&
    !isHome(name) &&
    !holdsVerb(name) &&
    !isDenied(words) &&
    !isPrivate(words) &&
    // «دبستان شهدای گمنام»
    (!mayHideVerb(name) || (isWorkplace(name) && isAdjective(name.split(' ').at(-1)!)))
  )
}

/** «۴ سال صدور کارت ملی» */
export const deed =
  /^(?:صدور|ثبت|اجرای?|فروش|پاسخ\S*|تایپ|بسته‌بندی|خرید|تهیه|پخت|کار(?! دانشجویی)|انجام|مدیریت|نظارت|نگهداری|رانندگی|مونتاژ|بازاریابی) /

/** «رادیو ورزش سه سال», «بعدش یک سال هتل اسپیناس», «ایران تایر ۵ سال کارشناس آزمایشگاه» */
export function readSpan(said: string): Fact | undefined {
  // «بعد مهماندار هواپیمایی ماهان تا ۱۴۰۱»
  const [, told = said, until] = /^(.+) تا (?:سال )?([\d۰-۹]{4})$/.exec(said) ?? []
  const isNow = / تاکنون$/.test(told)
  const text = told.replace(thereupon, '').replace(/ تاکنون$/, '')
  const { ahead = '', years = '', behind = '' } = span.exec(text)?.groups ?? {}
  const names = [ahead, behind]
    .map((name) => tidy(name.replace(/^(?:(?:در|توی?) )?(?:همین (?=شرکت \S))?/, '')))
    .filter(Boolean)
  // «قبلش راننده آژانس»
  if (!years && text !== told && namesRole(text) && text.includes(' ')) names.push(text)
  // «پتروشیمی جم ۴ سال پیمانکار آرین حفاظ» names whose contractor it was.
  const roles = names.filter((name) => namesRole(name) && !/^پیمانکار \S/.test(name))
  const [role] = roles
  const company = names.find((name) => name !== role)
  const isJob =
    names.length > 0 &&
    names.every(isWhole) &&
    roles.length < 2 &&
    (role !== undefined || (company!.includes(' ') && !deed.test(company!) && !beginsWithDeed.test(company!)))
  // «کارخانه شیر پگاه دو سال بسته‌بندی»: what was done there follows.
  const note = names.length === 2 && !role && isWorkplace(names[0]!) && !isWorkplace(names[1]!) ? names[1]! : ''
  if (!isJob || (names.length === 2 && !role && !note) || note.split(' ').length > 3) return undefined
  const end = until && readPeriod(until)?.end
  return readFact(
    { role, company, end, is_current: isNow, description_source: years && `${years} سابقه${note && `\n${note}`}` },
    [...(role ? [] : ['role']), ...(company ? [] : ['company']), 'start'],
  )
}

/** «ده سال در واگن پارس اراک بودم», «۱۲ سال برای شرکت … کار کردم» */
const workedAt = new RegExp(
  `^(?:(?:قبلاً|قبل از آن|بعد|سپس) )?(?:هم )?(${long}) (?:هم )?(در |برای )?(.+?) (?:بودم|کار (?:می‌)?کردم)$`,
  'u',
)
const noEmployer = /^(?:خانه|خارج|راه|بازار|کار|جاده|سفر|زندان|شهر|روستا|همه|غربت|بیابان|این|آن|یک)(?: |$)/

function readStay(said: string): Fact | undefined {
  const [, years, at, place = ''] = workedAt.exec(said) ?? []
  // «۲ سال قنادی نوبل بودم»
  const isNamed = at || isWorkplace(place)
  const isEmployer =
    place.length > 0 &&
    isNamed &&
    (at || place.includes(' ')) &&
    isWhole(place) &&
    !noEmployer.test(place) &&
    roleIn(place) === undefined
  return isEmployer
    ? readFact({ company: place, is_current: false, description_source: `${years} سابقه` }, ['role', 'start'])
    : undefined
}

const twoSpans = new RegExp(`^([^،]+? ${long}) ([^،]+? ${long})$`, 'u')

/** «۲ سال رادیو اصفهان، ۵ سال استودیو قرن» */
export function readSpans(said: string): Fact[] | undefined {
  // «کافه رئیس ۲ سال کافه ویونا ۱ سال»
  const [, ...two] = twoSpans.exec(said) ?? []
  const spans = (two.length > 0 ? two : said.split(between)).map((text) => readSpan(text))
  return spans.length > 1 && spans.every((job) => job !== undefined) ? spans : undefined
}

const being = / (?:بودم|هستم)$/

/** «از ۹۸ تا ۱۴۰۲ امرسان مدیر فروش منطقه جنوب»: nobody needs to know where its title begins. */
function readDated(said: string): Fact | undefined {
  const text = withWholeYears(withPlainDates(said))
  const period = readRange(text)
  const line =
    period &&
    tidy(without(text, period, '، ').replace(/[،,]\s*[،,]/g, '،'))
      .replace(thereupon, '')
      .replace(being, '')
      .replace(/^(?:در|توی?) /, '')
  if (!line?.includes(' ') || !period?.start || readRange(without(text, period))) return undefined
  // A name ends at a comma.
  const [place = '', title, ...more] = line.split('، ')
  const roles = [place, title ?? ''].filter((name) => name !== '' && partedJob(name).role === name)
  const isParted = title !== undefined && roles.length === 1
  if (more.length > 0 || / (?:در|از|به|با) /.test(title ?? '')) return undefined
  const { start, end, is_current = false } = period
  const dates = { start, end, is_current: is_current && !/ بودم$/.test(said) }
  if (isParted) {
    const company = roles[0] === place ? title : place
    return isWhole(place) && isWhole(title) ? readFact({ role: roles[0], company, ...dates }) : undefined
  }
  if (paper.test(line) || !isWhole(place) || (title && !isWhole(title))) return undefined
  // «شرکت پارس پک ریموت»
  const company = place.replace(/ (?:ریموت|دورکاری?|حضوری|پاره‌وقت|تمام‌وقت)$/, '')
  return readFact({ [isWorkplace(place) ? 'company' : 'role']: tidy(company), ...dates, description_source: title })
}

/** «از مرداد ۱۴۰۰ تا بهمن ۱۴۰۲» */
export const isOnlyDated = (text: string): boolean => {
  const period = readRange(withWholeYears(text))
  return period?.start !== undefined && tidy(without(withWholeYears(text), period)) === ''
}

/** «مدیر فروشگاه … بودم.», and in the next sentence «از مرداد ۱۴۰۰ تا بهمن ۱۴۰۲» */
const withDatesJoined = (about: readonly Fact[]): Fact[] =>
  about.flatMap((fact, at) => {
    const said = textIn(fact, 'name')
    const next = textIn(about[at + 1] ?? ({} as Fact), 'name')
    if (being.test(said) && isOnlyDated(next)) return [{ ...fact, name: `${next} ${said}`, status: 'needs_review' }]
    return at > 0 && isOnlyDated(said) && being.test(textIn(about[at - 1]!, 'name')) ? [] : [fact]
  })

const paper =
  /^(?!.* نظام$)(?:نظام مهندسی|مدرک|گواهی‌?(?:نامه)?|پروانه|دوره|کارت) (?!ملی|بانکی|پایان|معاف|دار|نام|اقامت|آمایش)/
/** «کارشناسی طراحی صنعتی هنر تهران» */
const isDegree = (text: string): boolean =>
  (findDegrees(text)[0]?.index === 0 || /^(?:دانش|فارغ)[ ‌]?(?:آموخته|التحصیل)(?:ٔ|‌ی)? دانشگاه /.test(text)) &&
  text.includes(' ') &&
  isName(text.replace(/ از /g, ' ')) &&
  isClean(text) &&
  !verbsOf(text.split(' ')).includes(true) &&
  !/(?:^| )ردی$|ناتمام|انصراف|نیمه| و (?:پروانه|گواهی|مدرک|کارت)|،/.test(text)
const ofPaper = /^مدرک (?:تحصیلی )?/
const had = / (?:را )?(?:دارم|گرفتم|گرفته‌ام)$/

/**
 * What has no verb, or hardly one, needs no rule to part it: it stands in its own words below the heading that it surely
 * belongs to.
 */
export function placeBareLines(career: ReadCareer): void {
  const { experiences, education, certifications, projects } = career.sections
  // «کاردانی متالورژی» among the papers
  const withoutPaper = (fact: Fact) => textIn(fact, 'name').replace(ofPaper, '')
  const degrees = certifications.filter((fact) => isDegree(withoutPaper(fact)))
  education.push(...degrees.map((fact) => readFact({ degree: withoutPaper(fact) })))
  certifications.splice(0, certifications.length, ...certifications.filter((fact) => !degrees.includes(fact)))
  career.about = withDatesJoined(career.about).filter((fact) => {
    const said = textIn(fact, 'name')
    const bare = said.replace(had, '')
    if (languageOf(said) === 'en') return true
    const degree = bare.replace(ofPaper, '')
    if (isDegree(degree)) {
      education.push(readFact({ degree }))
      return false
    }
    // «پایه یک از سال ۸۲»
    if (/^پایه (?:یک|دو|سه|[۱-۳])(?: |$)/.test(said)) {
      certifications.push(readFact({ name: `گواهینامه ${bare}` }))
      return false
    }
    const spans = /:|سابقه|تجربه/.test(said)
      ? [undefined]
      : said.split(between).map((text, _, all) => readSpan(text) ?? (all.length > 1 ? readDated(text) : undefined))
    if (spans.every((job) => job !== undefined)) {
      experiences.push(...spans)
      return false
    }
    const dated = fact.status === 'confirmed' ? undefined : (readStay(said) ?? readDated(said))
    if (dated) {
      experiences.push(dated)
      return false
    }
    if (fact.status === 'confirmed') return true
    if (paper.test(bare) && isWhole(bare.replace(/ از /g, ' '))) {
      certifications.push(readFact({ name: bare }))
      return false
    }
    const [, project = ''] = /^پروژه(?:‌?ها)?(?:ی|‌ی)? (.+ .+)$/.exec(said) ?? []
    if (project && isWhole(project)) {
      projects.push(waiting(readFact({ name: project })))
      return false
    }
    return true
  })
}
