import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Fact, textIn } from '../career-facts.ts'
import { isBusiness } from './crafts.ts'
import { namesTrade } from './own-sentences.ts'
import { isWorkplace } from './roles-and-places.ts'

/** «بعد شدم کارگر دامداری», but not «حالا دنبال کارم» */
const isLater = /^(?:بعد|سپس|اکنون|حالا) (?!.*(?:دنبال|بیکار|تعطیل|بسته|تعدیل|بازنشسته))/
/** «از سال گذشته در یک شرکت خصوصی طراحی می‌کنم» */
const isNow = /(?:^| )(?:می‌\S+م|هستم)(?: |$)/

const hasOwn = /^(?!.*(?:مدرک|گواهی|کارت|دوره|سابقه|تجربه|آشنایی|تسلط)).* دارم(?: |$)/

/** What somebody is today: nobody prints what they once were above their name. */
export function titleOf(told: string, jobs: readonly Fact[], sentences: readonly string[], isFormer: boolean): string {
  const titled = jobs.filter(
    ({ role, company, status }) =>
      status === 'confirmed' &&
      !/^(?:$|کارآموز|شاگرد|تدریس$|فریلنس)/.test(String(role ?? '')) &&
      // «دبیر انجمن علمی» is no teacher.
      !/^(?:انجمن|کانون|شورا|بسیج|تشکل)/.test(String(company ?? '')),
  )
  const latest = titled.toSorted((a, b) => textIn(b, 'end').localeCompare(textIn(a, 'end')))
  // «من تو مترو کار میکنم … قبلش تعمیرکار واگن بودم»
  const kindOf = (job: Fact | undefined) => textIn(job ?? ({} as Fact), 'company').split(' ')[0]
  const isElsewhere = jobs.some((job) => job.is_current && !titled.includes(job) && kindOf(job) !== kindOf(latest[0]))
  const now = titled.filter(({ is_current }) => is_current)
  // «کارشناس» says less than «سوپروایزر بخش».
  const present =
    now.find(({ role }) => !/^(?:کارشناس|کارمند|کارگر|مدیر|مسئول)$/.test(String(role))) ??
    now[0] ??
    (isElsewhere ? undefined : latest[0])
  // «چوپان بودم. بعد شدم کارگر دامداری»: nobody is still what they were first.
  const isOutdated = sentences.some((text) => isLater.test(text) && namesTrade(text))
  const hasLeft = sentences.some((text) => / بازنشسته شدم|^(?:اکنون|حالا) .* می‌(?!خوا|توان)\S+م(?: |$)/.test(text))
  const own = isFormer && (isOutdated || hasLeft || jobs.some((job) => job.is_current)) ? '' : told
  const isPast =
    isOutdated ||
    // «تو داروخانه نسخه پیچ. … قبلش فروشنده بودم»: nobody has read what they are now.
    (!present?.is_current &&
      sentences.some((text) => namesTrade(text) && !/^(?:قبل|پیش|اول)/.test(text) && !readWords(text).hasVerb())) ||
    (titled.length > 1 && titled.some(({ end, is_current }) => !end && !is_current)) ||
    // «چاقو تیزکنی دارم، قبلا کارگر بودم»
    sentences.some((text) => hasOwn.test(text) && (isWorkplace(text) || text.split(' ').some(isBusiness))) ||
    sentences.some(
      (text) =>
        isNow.test(text) &&
        (namesTrade(text) || / (?:کار|تولید|طراحی|ادیت|تدریس|ترجمه|محتوا\S* \S+) می‌کنم$/.test(text)),
    )
  const role = String(present?.role ?? '')
  // «مدیر آشپزخانه بیمارستان»
  const title = /^(?:مدیر|مسئول|رئیس|سرپرست|معاون)$/.test(role) ? `${role} ${present?.company ?? ''}`.trim() : role
  const ofJob = isPast && !present?.is_current ? '' : title
  // «نگهبان یک مجتمع مسکونی»
  return (own || ofJob).replace(
    /(?<!پایه|درجه|شماره|رده) یک .*$| هم$|(?<!سالاد|داربست|جوش|رنگ|سم|پیستوله|ژله|گره) زن$| (?:مرد|خانم|آقا)$/,
    '',
  )
}
