import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { few, inWriting } from './in-writing.ts'
import { namesRole } from './position-names.ts'
import { duration } from './read-job.ts'
import { nameIn } from './read-name.ts'
import { isHome } from './read-parts.ts'
import { readStudies } from './read-studies.ts'
import { titleIn } from './read-title.ts'
import { workplaces } from './vocabulary.ts'

/** A piece of a sentence with a verb of its own, and what stood before it there. */
export interface Clause {
  text: string
  /** «و», «،», «ولی»; nothing at a sentence's beginning. */
  joint: string
}

const rangeOfYears = /\d{2,4} ?(?:تا|الی|-|–) ?(?:\d{2,4}|الان|حالا|اکنون|کنون|امروز)|تاکنون/
const hasYears = (text: string) => rangeOfYears.test(latinDigits(text))

const beginsWithYears = (text: string) =>
  /^(?:من |بنده )?(?:از |بین )?(?:سال )?\d{2,4}(?!\d)/.test(latinDigits(text.trim()))

const sentenceEnd = /(?<=[.!؟?؛])(?<!\b(?:Dr|Mr|Mrs|Ms|Eng|Prof|St)\.)\s+|\n+| ?\/ /
const joint = /^(?:[،,؛]?\s*(?:و|ولی|اما|and|but)|[،,؛])(?=\s|$)/
/** What they say comes behind them: «می‌خواهم … کار کنم», «دوست دارم …», «یازده سال است …». */
const goesOn =
  /(?:^| )(?:ن?می‌?خوا\S*|باید|ن?می‌?تو\S*|من بلدم|(?:دوست|قصد) دارم|(?:سال|ماه|ساله|ماهه) (?:است|هست)|(?:اکنون|حالا) دارم|\S+ (?:باشد|باشم|بشود|شده|بوده))$/
/** «… بودم از سال ۹۷ تا ۱۴۰۱ و …»: when it was stands behind the verb. */
const yearsBehind =
  /^ (?:از (?:سال )?[\d۰-۹/]+(?! سالگی)(?: تا (?:سال )?\S+)?|[\d۰-۹]{2,4} تا [\d۰-۹]{2,4})(?=[ ،,]|$)/u
const longBehind = new RegExp(`^ ${duration}`, 'u')
const onlyLong = new RegExp(`^${duration}(?: (?:سابقه|تجربه)(?: کار)?)?$`, 'u')
const longWithin = new RegExp(`(?:^| )${duration}`, 'u')
const jobBehind = new RegExp(`^ ${duration}(?<job> [^،,]*?) (?:بودم|کار (?:می‌)?کردم|شدم)(?= |[،,]|$)`, 'u')
/** «دو سال … بودم و یک سال هم …» */
const alsoLong = new RegExp(`^[،,]? و ${duration}`, 'u')
/** «دو ساله پشت صندوق کار می‌کنم»: nobody of that age writes resumes. */
export const yearsUntilNow = new RegExp(`^((?:(?:من|اکنون|حالا) )?(?:هم )?(?:${few})) ?ساله (?:که )?(?!هستم)`, 'u')
/** «… فولاد مبارکه، بعد تا حالا شرکت …» */
const nextTime = /^(?:[،,]| و)? (?:(?:پس|قبل|پیش|بعد) از (?:آن|این)|بعد|سپس|اکنون|حالا|در حال حاضر) /
/** «می‌خواهم بروم قطعه‌سازی چون …»: where to, and why. */
const wishedPlace = /(?:^| )می‌?خوا\S* (?:\S+ )*(?:بروم|برویم|بیایم|برگردم)$/
/** Verbs that are none by their looks. */
const knowing = new Set([
  'مسلطم',
  'آشنام',
  'آشنایم',
  'مشغولم',
  'بیکارم',
  'سالمه',
  'خانه‌دارم',
  'بازنشسته‌ام',
  'مجردم',
  'متاهلم',
  'متأهلم',
])

/** Cuts a text where its sentences end, and where a verb has ended a clause and another one follows. */
export function clausesOf(text: string): Clause[][] {
  return text
    .split(sentenceEnd)
    .map((sentence) => sentence.trim().replace(/[.!؟?؛]+$/, ''))
    .filter(Boolean)
    .map((sentence) => cut(inWriting(sentence)))
}

function cut(sentence: string): Clause[] {
  const clauses: Clause[] = []
  let [start, before] = [0, '']
  const end = (at: number) => {
    const text = sentence.slice(start, at).trim().replace(yearsUntilNow, '$1 سال است که ')
    if (text) clauses.push({ text, joint: before })
  }
  for (const { 0: word, index: place } of sentence.matchAll(/\S+/g)) {
    if (place < start) continue
    const wordEnd = place + word.replace(/[،,؛]+$/, '').length
    const length = lengthOfClause(sentence.slice(start, wordEnd), sentence.slice(wordEnd))
    if (length === undefined) continue
    const behind = start + length
    end(behind)
    const rest = sentence.slice(behind)
    const [between = ''] = joint.exec(rest.trimStart()) ?? []
    before = between.trim() || ' '
    start = sentence.indexOf(between, behind) + between.length
  }
  end(sentence.length)
  return clauses
}

const nextJob = new RegExp(
  `^[،,]? (?:و )?(?:سپس|(?:بعد|پس|قبل|پیش) از (?:آن|این)|بعد(?! از)) (?:هم )?(?:(?:رفتم|آمدم) )?(?:به )?(?:(?:حدود )?\\S+ (?:سال|ماه)(?: و نیم)? )?(?:در |${workplaces})`,
  'u',
)
const comingTo = new RegExp(`^ (?:به |در )?(?:${workplaces})(?![\\p{L}‌])`, 'u')
const isNextJob = (next: string): boolean => {
  const [, behind = ''] =
    /^[،,]? (?:و )?(?:سپس|(?:بعد|پس|قبل|پیش) از (?:آن|این)|بعد(?! از)) (?:هم )?(?:(?:رفتم|آمدم) (?:به |در )?)?(.+)/u.exec(
      next,
    ) ?? []
  return (
    behind !== '' && (namesRole(behind.replace(/^(?:حدود )?\S+ (?:سال|ماه)(?: و نیم)? /, '')) || nextJob.test(next))
  )
}

/** How far a clause goes that has come to its verb, if it surely ends there. */
function lengthOfClause(said: string, next: string): number | undefined {
  // «نه مدرک دارم نه سابقه ولی …»
  if (/^[،,]? (?:ولی|اما) (?!عصر|الله)/.test(next)) return said.length
  // «… بودم ۲ سال و بعد کمک حسابدار …»: the next job, also without a verb.
  if (isNextJob(next) && (hasVerb(said) || / رفتم /.test(next)) && !/(?:^| )(?:و|که|از|تا)$/.test(said))
    return said.length
  // «فروشنده بودم، دو سال، بعد …»
  if (onlyLong.test(said) && /^[،,]/.test(next)) return said.length
  const length = lengthBehind(said, next)
  const rest = next.slice(length)
  // «فروشنده … ۹۸-۱۴۰۰، صندوقدار … ۱۴۰۰-۱۴۰۲»
  const whole = `${said}${next.slice(0, length)}`
  // «از ۹۸ تا ۱۴۰۰ کارشناس جذب و استخدام …، از ۱۴۰۰ …»: where years come first, the next ones begin what follows.
  const tied = beginsWithYears(whole) ? /^(?:[،,]| و) / : /^(?:[،,]| و )/
  if (
    hasYears(whole) &&
    ((tied.test(rest) && (beginsWithYears(whole) ? beginsWithYears(rest.replace(tied, '')) : hasYears(rest))) ||
      (nextTime.test(rest) && !/ به$/.test(said)))
  )
    return said.length + length
  // «یک سال سربازی، بعد ۱۳۹۶ تا …»
  if (/^[،,]/.test(next) && nextTime.test(next) && hasYears(next)) return said.length
  // «اکنون شرکت …، قبل از آن …»
  if (/^(?:اکنون|در حال حاضر) /.test(said) && /^[،,] (?:قبل|پیش) از آن /.test(next)) return said.length
  const [last = '', previous = ''] = said.split(' ').toReversed()
  const bare = plainText(last).replace(/[^\p{L}\p{N}‌]/gu, '')
  // «نگین» is a name.
  const isVerbs =
    ((isVerb(bare) && !givenNames.has(bare) && bare !== 'کردی') || knowing.has(bare)) &&
    !goesOn.test(`${previous} ${bare}`)
  if (/(?:^| )رفتم$/.test(said) && /^ (?!و |بعد |سپس |اکنون )/.test(next)) return undefined
  // «… کارآموزی بروم علی نیک‌نام»: whoever signs has said all.
  if (isVerbs && / \S/.test(next.trim()) && isPerson(next.trim())) return said.length
  // «… کار کردم الان رستوران زمین»
  if (isVerbs && /^ (?:اکنون|حالا) (?!\S+ (?:سال|ماه))\S+ \S/.test(next)) return said.length
  // «بعد آمدم بیمارستان …»
  if (/(?:^| )آمدم$/.test(said) && comingTo.test(next)) return undefined
  if (wishedPlace.test(said) && /^ (?!و )/.test(next)) return undefined
  // «اول تحویلدار بودم از ۹۵ شدم معاون شعبه»
  if (/ بودم$/.test(said) && /^ از (?:سال )?[\d۰-۹]+ (?:شدم|رفتم|آمدم|منتقل) /.test(next)) return said.length
  // «خانه‌داری هستم که …»
  if (/^ (?:هستم|بودم|است|بود|شدم|که|ب(?!ود|لد)\S+م)(?: |$)/.test(next)) return undefined
  // «سه جا کار کردم: …»
  if (!isVerbs || isUnclear(said, next) || /:$/.test(said)) return undefined
  // «… بودم تو تجریش نوبت‌دهی … با من بود»
  const [home = '', town = ''] = /^ در (\S+)(?= )/.exec(rest) ?? []
  if (home && isHome(town) && / بودم$/.test(said) && hasVerb(rest)) return said.length + length + home.length
  // «فروشنده بودم پاساژ پروانه، …»
  const [after = ''] = /^ [^،,]+(?=[،,])/.exec(rest) ?? []
  if (after && after.split(' ').length < 6 && !hasVerb(after)) return said.length + length + after.length
  const isNext = /^[،,]/.test(rest) || hasVerb(rest) || alsoLong.test(rest) || nameIn(rest.trim())?.rest === ''
  const isOther = !placing.test(rest) || !mayGoOn(said)
  return isNext && isOther ? said.length + length : undefined
}

const isPerson = (text: string): boolean => {
  const { name = '', rest = '' } = nameIn(text) ?? {}
  return name.includes(' ') && isHome(rest)
}

const placing = /^ (?:در|برای|به|با|از) /

/** «کارگاه دارم در جاده ساوه دو شاگرد دارم»: nobody knows what is there, so both stay one sentence. */
const mayGoOn = (said: string): boolean =>
  !/(?:^| )(?:در|برای|به|با|از) |بلدم$/.test(said) &&
  !nameIn(said) &&
  readStudies(said) === undefined &&
  (/ بودم$/.test(said) || titleIn(said)?.rest !== '')

/** Of how long or since when something was, said behind its verb: «ویزیتور بودم سه سال». */
function lengthBehind(said: string, rest: string): number {
  const since = yearsBehind.exec(rest)?.[0] ?? /^ بیرون(?= |$)/.exec(rest)?.[0]
  // «از ۹۵ تا ۹۹ ناظر بودم از ۹۹ تا حالا سرپرستم»: the second time is that of what follows.
  const isOfPast = /(?:^| )(?:بودم|کردم|می‌کردم|شدم)$/.test(said)
  // «گرافیست هستم از ۹۹ تا ۱۴۰۲ در … بودم»
  if (since && !isOfPast && hasYears(since) && hasVerb(rest.slice(since.length))) return 0
  if (since) return hasYears(said) ? 0 : since.length
  const long = longBehind.exec(rest)?.[0] ?? ''
  const isOfNext = longWithin.test(said) || !isOfPast
  return long && (!isOfNext || /^(?:$|[،,])/.test(rest.slice(long.length))) ? long.length : 0
}

/** «آشپز بودم سه سال راننده بودم»: of which of them? */
function isUnclear(said: string, rest: string): boolean {
  const next = jobBehind.exec(rest)?.groups?.job
  return next !== undefined && / بودم$/.test(said) && !longWithin.test(said) && !hasVerb(next)
}

const hasVerb = (text: string) => {
  // «مجتمع نگین»
  const words = readWords(
    text
      .split(' ')
      .filter((word) => !givenNames.has(word.replace(/[،,]$/, '')))
      .join(' '),
  )
  return words.hasVerb() || words.has(...knowing)
}
