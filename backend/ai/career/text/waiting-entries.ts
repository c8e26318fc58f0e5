import { isAdjective, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Fact } from '../career-facts.ts'
import { isBusiness } from './crafts.ts'
import { withPlainDates, withWholeYears } from './dates.ts'
import { isDenied, namesTrade } from './own-sentences.ts'
import { deed, long } from './own-spans.ts'
import { partedJob } from './parted-job.ts'
import { placeInEnglish } from './places-in-english.ts'
import { isClean, namesRole } from './position-names.ts'
import { isHome, readFact, readPeriod, readRange, tidy, waiting, without } from './read-parts.ts'
import { isWorkplace } from './roles-and-places.ts'
import { mayHideVerb } from './spoken-being.ts'
import { findDegrees } from './vocabulary.ts'
import { isPrivate } from './work-words.ts'

/** Could stand on a page by itself: no sentence, and nobody's business. */
export function isWhole(name: string): boolean {
  // «کاشی نگین»
  const words = readWords(
    name
      .split(' ')
      .filter((word) => !givenNames.has(word))
      .join(' '),
  )
  return (
    name.length > 2 &&
    name.split(' ').length < 9 &&
    isClean(name) &&
    !words.hasVerb() &&
    !isDenied(words) &&
    !isPrivate(words) &&
    !name.split(' ').some(mayHideVerb) &&
    !isHome(name) &&
    !/،|[\d۰-۹]{4}|^(?:مقاله|دوره|تازه|دو بار|سرباز|آماده|خان|مهاجر|و|خدمت|استخدام|سابقه|روی) |^(?:خدمت|روی|استخدام|سرباز|آماده|ایران|خان|بیرون)$|(?:^| )(?:که|چون|ولی|اما|را|همان\S*|آن|این|آنجا|اینجا|خانه|سابقه|تجربه|هم|من|پیش|همه|از|با|تا|بعد|قبل|اکنون|حالا|ساله)(?: |$)| و$/.test(
      name.replace('پس از فروش', ''),
    )
  )
}

const joints = new RegExp(
  `(?:،| و| \\+) (?=(?:[^،]+ )?${long}(?: |$))|،? (?=(?:بعد|قبل) (?:هم|از آن) )| و (?=بعد )|،? و? ?(?=اکنون )`,
  'u',
)

/** «بعد آمدم کرج نانوایی برکت از ۹۵», «۳ سال سد گتوند بودم، متروی قم ۲ سال»: as far as anybody can tell. */
export function jobsIn(said: string): Fact[] | undefined {
  if (findDegrees(said)[0]?.index === 0) return undefined
  const parts = said.split(joints).map(tidy).filter(Boolean)
  const jobs = parts.map(jobIn)
  if (jobs.every((job) => job !== undefined)) return jobs
  const whole = parts.length > 1 ? jobIn(said) : undefined
  return whole && [whole]
}

const before =
  /^(?:(?:من|بنده|و|هم|اول|اولش|ابتدا|قبلاً?|(?:قبل|پیش|بعد|پس) از (?:آن|این)|بعد(?! از)|سپس|(?:در ?)?حال حاضر|اکنون|حالا|مدتی|یک مدت|است که|آمدم|رفتم|شدم|در|به|توی?|برای|یک|حدود|به مدت|تابستان|دوره (?=کارآموزی))(?: |$))+/
const behind =
  /(?:^| )(?:(?:مشغول(?: به)? )?کار (?:می‌کنم|می‌کردم|کردم|کرده‌ام)|مشغول(?:م| هستم| بودم)|بودم|بوده|هستم|رفتم|شدم|هم|تاکنون|تا اکنون|طرح (?:رفتم|بودم))$/
const isNow = /(?:^| )(?:اکنون|حالا|حاضر|می‌کنم|هستم|تاکنون)(?: |$)/
const isThen = /^(?:قبلاً?|(?:قبل|پیش|بعد|پس) از (?:آن|این)|بعد|سپس|اکنون|حالا|در ?حال حاضر) /
const longWithin = new RegExp(`(?:^| )${long}(?= |$)`, 'u')
/** «از ۹۷ دفتر فنی شرکت …» */
const shortYear =
  /(?<=(?:^| )(?:از|تا) (?:سال )?)(?:[6-9۶-۹][\d۰-۹]|[0۰][\d۰-۹])(?= (?!سال|ماه|نفر|درصد|متر|هزار|عدد|تا ))/g

/** Without the words around a name that only tie it to the rest. */
function bare(text: string): string {
  const name = tidy(text.replace(before, '').replace(behind, ''))
  return name === text ? name : bare(name)
}

function jobIn(said: string): Fact | undefined {
  const text = withWholeYears(withPlainDates(said)).replace(
    shortYear,
    (year) => `${/^[0۰]/.test(year) ? '۱۴' : '۱۳'}${year}`,
  )
  const period = readRange(text)
  // «معاون و از ۹۷ مدیر»: two of them
  if (/ و(?: از)?$/.test(text.slice(0, period?.index ?? 0).trimEnd())) return undefined
  const undated = tidy(period ? without(text, period) : text)
  const years = period ? '' : tidy(longWithin.exec(undated)?.[0] ?? '')
  const told = tidy(undated.replace(years, ' '))
  const isService = /(?:^| )طرح(?:م را)? (?:رفتم|بودم|گذراندم)(?: |$)/.test(told)
  const named = bare(
    told
      // «بعد از تعدیل نیرو رفتم شرکت …»
      .replace(/^(.* )?(?:رفتم|آمدم) (?=\S)/, (all, before = '') => (namesTrade(before) ? all : ''))
      .replace(/ (?:رفتم|آمدم|بودم|گذراندم)(?= (?:در|به) )/, ''),
  )
  // «اکنون ناجی غریقم»
  const name =
    /^(?:اکنون|حالا) /.test(said) && mayHideVerb(named) && namesRole(named) ? named.replace(/(?:‌ا)?م$/, '') : named
  // «کرج نانوایی برکت», «یک مجتمع در نیاوران»
  const [, town, there = name] = /^(\S+) (.+)$/.exec(name) ?? []
  const [, here = name, quarter] = /^(.+) در (\S+)$/.exec(name) ?? []
  const location = [town, quarter].find((home) => home !== undefined && isHome(home))
  const { role, company } = partedJob(location === undefined ? name : bare(location === town ? there : here))
  if (![role, company].every((text) => !text || isWhole(text))) return undefined
  const isTimed = Boolean(period?.start || years)
  const isIn = /(?:^| )(?:در|برای) /.test(told)
  const isPlace =
    company !== undefined &&
    !deed.test(company) &&
    ((isWorkplace(company) && (isTimed || told !== name || !/^\S+ و \S+$/.test(company))) ||
      (isBusiness(company.split(' ')[0]!) && !company.includes(' و ') && (isTimed || told !== name)) ||
      // «ابرآروان ۲ سال و نیم», «بعد هم ماشین‌سازی تبریز», but not «دواپس کار می‌کنم»
      (isIn || !readWords(told).hasVerb()
        ? (isTimed || isThen.test(said)) &&
          (company.includes(' ') || !isWritten(company) || placeInEnglish(company) !== undefined)
        : isTimed &&
          (company.includes(' ') || (/ بودم$/.test(said) && !isWritten(company))) &&
          !isAdjective(company.split(' ').at(-1)!)))
  if (role ? !(company ? isPlace : isTimed || isThen.test(said)) : !isPlace) return undefined
  const fact = readFact(
    {
      role: role ?? (isService ? 'طرح' : undefined),
      company,
      location,
      start: period?.start,
      end: period?.end,
      is_current: !period?.end && (isNow.test(said) || period?.is_current === true) && !/ (?:بودم|کردم)$/.test(said),
      description_source: years && `${years} سابقه`,
    },
    [role ? 'role' : '', company ? 'company' : ''].filter(Boolean),
  )
  return waiting(fact)
}

const school = /(?:^| )(?:در |از )?((?:دانشگاه|دانشکده|هنرستان|آموزشکده|علوم پزشکی) .+)$/

/** «رشته‌ام حسابداری بود کاردانی», «شیمی خواندم لیسانس از دانشگاه کاشان» */
export function studiesIn(said: string): Fact | undefined {
  const text = said.replace(/[()]/g, '')
  // «ترم آخر حقوق پیام نور»
  if (/^ترم \S+ \S/.test(text) && isWhole(text)) return waiting(readFact({ degree: `دانشجوی ${text}` }, ['degree']))
  // «فارغ‌التحصیل ۹۵ از دانشگاه رازی»
  const [, year = '', from = ''] = /^فارغ ?‌?التحصیل (?:سال )?([\d۰-۹]{2,4}) (?:از )?(دانشگاه .+)$/.exec(text) ?? []
  if (from && isWhole(from))
    return readFact({ institution: from, end: readPeriod(year.length < 4 ? `۱۳${year}` : year)?.end })
  // «اکنون دانشجوی حقوق پیام نورم ترم ۵»
  const [, student = ''] = /^(?:اکنون )?(دانشجوی [^،]+?)(?: ترم \S+)?$/.exec(text) ?? []
  const studying = mayHideVerb(student) ? student.replace(/م$/, '') : student
  if (student && isWhole(studying)) {
    const fact = readFact({ degree: studying })
    return /انصراف|اخراج/.test(studying) ? waiting(fact) : fact
  }
  const isStudied = /(?:^| )(?:خواندم|خوانده\S*|رشته‌ام|گرفتم|دارم|دانش ?‌?آموخته|فارغ ?‌?التحصیل)(?: |،|$)/.test(text)
  const [, institution] = school.exec(text) ?? []
  const [degree] = findDegrees(text)
  // «مهندسی نفت اهواز», «دانشگاه شهید بهشتی ۱۳۹۵»
  const { end } = readPeriod(text) ?? {}
  const name = tidy(text.replace(/(?:سال )?[\d۰-۹]{4}$/, ''))
  if (/^مهندسی \S/.test(name) && isWhole(name)) return waiting(readFact({ degree: name, end }, ['degree']))
  if (/^(?:دانشگاه|دانشکده) \S/.test(name) && isWhole(name))
    return waiting(readFact({ institution: name, end }, ['institution']))
  if (!(isStudied || degree?.index === 0) || !(degree || institution)) return undefined
  const field = tidy(
    text
      .replace(school, '')
      .replace(degree?.text ?? '', ' ')
      .replace(
        /(?:^| )(?:من|خواندم|خوانده\S*|رشته‌ام|گرفتم|دارم|دانش ?‌?آموخته|فارغ ?‌?التحصیل|بود|است|را|از|در|تازه)(?= |،|$)/g,
        ' ',
      ),
  )
  return field && isWhole(field)
    ? waiting(readFact({ degree: degree?.text, field, institution }, ['field']))
    : undefined
}
