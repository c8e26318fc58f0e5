import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Fact } from '../career-facts.ts'
import { readFact, readRange, roleIn, tidy, without } from './read-parts.ts'
import { workplaces } from './vocabulary.ts'

const place = `(?:(?:یک|یه) )?(?:${workplaces})(?![\\p{L}‌])`
const doing =
  '(?:کار|تدریس|خدمت|فعالیت|همکاری|کارآموزی) (?:می‌?کنم|می‌?کردم|کردم|کرده‌?ام|داشتم|دارم)|مشغول(?: به)?(?: کار)?(?:م| هستم| بودم)'
const being = '(?:هستم|بودم|بوده‌?ام|شدم|ام)'
const isPresent = /(?:^| )(?:هستم|می‌?کنم|مشغولم|الان)(?: |$)|^Now|\bam\b/u

/** Only what is wholly understood: a company stands before a verb of working, a role is one that is known or named as such. */
const shapes: RegExp[] = [
  new RegExp(
    `^(?:در|توی?) (?<company>.+?) (?:به ?‌?عنوان|با عنوان|با سمت|در سمت|به سمت) (?<role>.+?)(?: (?:${doing}|${being}))?$`,
    'u',
  ),
  new RegExp(`^(?:به ?‌?عنوان|با سمت|در سمت) (?<role>.+?) (?:در|توی?) (?<company>.+?) (?:${doing}|${being})$`, 'u'),
  new RegExp(`^(?:در|توی?) (?<company>.+?) (?:${doing})$`, 'u'),
  new RegExp(`^(?<known>.+?) (?:${being} )?(?:در|توی?) (?<company>.+?)(?: (?:${doing}|${being}))?$`, 'u'),
  new RegExp(`^(?<known>.+?)(?: ${being})? (?<company>(?:${place}|همان|همون|همین) ?.*?)(?: ${being})?$`, 'u'),
  new RegExp(`^(?:در|توی?) (?<both>.+?) ${being}$`, 'u'),
  new RegExp(`^(?<company>${place}.*?)(?: [–—-] |، )(?<role>.+)$`, 'u'),
  new RegExp(`^(?<known>.+?)(?: ${being})?$`, 'u'),
  /^(?:(?:Now|Currently|Then),? )?(?:I )?(?:(?:have )?(?:worked|work|was|am|been)|’m|'m) (?:at (?<company>[A-Z][\w&.-]*(?: [A-Z][\w&.-]*)*) )?(?:as )?an? (?<role>[\w -]+?)(?: (?:at|for|in) (?<company2>[A-Z][\w&.-]*(?: [A-Z][\w&.-]*)*))?$/,
]

/** What may stand in a role or a company; anything more is a sentence. */
const isName = (text: string) =>
  text.split(' ').length <= 6 &&
  !/[،,؛:]|(?:^| )(?:را|رو|که|چون|روی|برای|تا|من|هم|سال|ماه|با|و|از|به|در|توی?|ام|الان|بین|خونه|خانه|منزل|شهر|خودم\S*|حوزه|زمینه|رشته|بازار|صنعت)(?: |$)/.test(
    text,
  ) &&
  !readWords(text).hasVerb()

const lead =
  /^(?:(?:سابقه\S*(?: \S+){0,2}:|سوابق\S*(?: \S+){0,2}:|و|من|بنده|قبلش|قبلا|قبلاً|الان|حالا|اکنون|هم‌اکنون|در حال حاضر|بعدش|بعد|سپس|هم|هم‌زمان|تا (?:امروز|الان|حالا)|پس از آن|بعد از آن|قبل از آن|ابتدا|اول|مدتی|یه مدت)[،,]? )+/u
const count = '(?:[\\d۰-۹]+|یک|یه|دو|سه|چهار|پنج|شش|شیش|هفت|هشت|نه|ده|یازده|دوازده|پانزده|پونزده|بیست|سی|چند)'
export const duration = new RegExp(
  `(?:^|(?<= ))(?:حدود |بیش از |بیشتر از |به مدت )?${count}(?: و نیم)? (?:سال|ماه)(?:ه‌?(?:ست)?| ?است| هست)?(?: ?که)?(?= |$)`,
  'u',
)

/** «… و از سال ۱۳۹۲ اونجام» */
const tail = / (?:و )?(?:اونجام|اونجا هستم|آنجا هستم|همونجام)$/
const lately = / تا (?:پارسال|امسال|همین اواخر|چند ماه پیش)$/

/** Names somebody to work for rather than what one does there. */
export const isWorkplace = (text: string): boolean =>
  new RegExp(`^${place}`, 'u').test(text) ||
  /\b(?:Inc|Ltd|LLC|Corp|GmbH|Company|Hospital|School|Bank|University|Studio)\b/.test(text)

/** Says when or how long, and where: it is about a job, though not all of it is understood. */
export const isAboutJob = (clause: string): boolean =>
  readRange(clause) !== undefined || (duration.test(clause) && new RegExp(`(?:^| )${place}`, 'u').test(clause))

interface ReadJob {
  fact: Fact
  /** Tells how long it was, or more, which no field takes. */
  saysMore: boolean
}

/** A job that a clause tells, or nothing where it tells something else or more than that. */
export function readJob(clause: string, { title, last }: { title: string; last?: Fact }): ReadJob | undefined {
  const period = readRange(clause)
  const dated = tidy(period ? without(clause, period) : clause)
  const saysMore = (!period && duration.test(dated)) || lately.test(dated)
  const said = tidy(dated.replace(duration, ' ').replace(/\s+/g, ' '))
    .replace(lead, '')
    .replace(tail, '')
    .replace(lately, '')
  const groups = shapes.map((shape) => placesIn(said, shape)).find(Boolean)
  if (!groups) return undefined
  const { company = '', role = '' } = groups
  // «همان شرکت»
  const employer = /^(?:همان|همون|همین)/.test(company) ? String(last?.company ?? '') : company
  if (!period && !saysMore && !employer) return undefined
  return {
    saysMore,
    fact: readFact(
      {
        // «آشپز هستم. ده سال در رستوران … کار کردم»
        role: role || title,
        company: employer.replace(/^(?:شرکت|یک|یه) (?=\S+ ?\S)/, ''),
        start: period?.start,
        end: period?.end,
        is_current: period ? (period.is_current ?? false) : isPresent.test(clause),
      },
      [...(role ? [] : ['role']), ...(employer ? [] : ['company']), ...(period?.start ? [] : ['start'])],
    ),
  }
}

function placesIn(said: string, shape: RegExp): { company?: string; role?: string } | undefined {
  const { company, company2, role, known, both } = shape.exec(said)?.groups ?? {}
  if (both !== undefined) {
    // «بانک ملت کارمند باجه»: where a known role begins, the company has ended.
    const first = roleIn(both)
    const at = first ? both.indexOf(first) : 0
    const parts = { company: both.slice(0, at).trim(), role: both.slice(at) }
    return at > 0 && Object.values(parts).every(isName) ? parts : undefined
  }
  if (known !== undefined && !(roleIn(known) && known.startsWith(roleIn(known)!))) return undefined
  const found = { company: company ?? company2, role: role ?? known }
  const texts = Object.values(found).filter((text) => text !== undefined)
  return texts.length > 0 && texts.every(isName) ? found : undefined
}
