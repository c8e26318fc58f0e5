import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Fact, textIn } from '../career-facts.ts'
import { withWholeYears } from './dates.ts'
import { readSpan } from './own-spans.ts'
import { isCalledEmployer } from './parted-job.ts'
import { namesRole } from './position-names.ts'
import { duration, readJob } from './read-job.ts'
import { cityIn, readFact, readRange, tidy } from './read-parts.ts'
import { titleIn } from './read-title.ts'
import { bare, isWorkplace } from './roles-and-places.ts'
import { findDegrees } from './vocabulary.ts'
import { isPrivate } from './work-words.ts'

const told =
  /^(?<before>.+?) (?:(?<being>بودم|هستم)|کار (?<object>(?:(?!می‌|ن?کرد)\S+ )+)?(?<working>می‌کنم|می‌کردم|کردم|کرده‌ام))(?:[،,]? (?<behind>.+))?$/u
const longIn = new RegExp(`(?:^|(?<= ))${duration}`, 'u')

/** What a note doesn't begin with, or have: a reason, or another time. */
const noNote =
  /^\(|^(?:اهل|گرایش|اکنون|الان|حالا|تخصص\S*|ساکن|فارغ\S*|دانش‌?آموخته|معدل|تا|که|چون|ولی|اما|و|یا|از|به|با|بعد|سپس|قبل|پیش|قبلا?ً?)(?= |$)|(?:^| )(?:آن|این|همان\S*|آنجا|اینجا|هم|بعد|سپس)(?= |$)/
const isNote = (note: string): boolean =>
  !noNote.test(note) &&
  !/ساله$/.test(note) &&
  findDegrees(note).length === 0 &&
  !longIn.test(note) &&
  note.split(' ').length < 8

const isPlace = (text: string): boolean => isWorkplace(text) && text.includes(' ') && text.split(' ').length < 6

/** «راننده اتوبوس بین شهری», «شاگرد مکانیک» */
function titled(before: string, being: string, behind: string): Fact | undefined {
  const time = behind || (longIn.exec(before)?.[0] ?? '')
  const role = bare(before.replace(time, ''))
  if (titleIn(`${role} هستم`)?.title !== role) return undefined
  const { start, end } = readRange(time) ?? {}
  const years = time && !start ? `${time.replace(/ساله$/, 'سال')} سابقه` : undefined
  return readFact({ role, start, end, is_current: being === 'هستم', description_source: years }, ['company', 'start'])
}

/**
 * «راننده بودم ۲۰ سال خط تهران مشهد»: the job is clear, and for how long. Whether what people add behind it is an
 * employer, a place or a kind of work isn't, so it stands below the job in its own words.
 */
export function jobWithNotes(clause: string): Fact | undefined {
  const { before = '', being, object = '', working = '', behind = '' } = told.exec(clause)?.groups ?? {}
  const { index = 0, length = 0 } = readRange(behind) ?? {}
  const time = length > 0 ? behind.slice(index, index + length) : (longIn.exec(behind)?.[0] ?? '')
  const notes = `${object}، ${behind.replace(time, '،')}`
    .split(/[،,](?![^(]*\))/)
    .filter((note) => !/^\s*(?:اکنون|حالا)\s*$/.test(note))
    .map((note) => tidy(note.replace(/^\s*\((.+)\)$/, '$1')))
    .filter(Boolean)
  const words = readWords(notes.join('، '))
  if (notes.length === 0 || !notes.every(isNote) || words.hasVerb() || isPrivate(words)) return undefined
  // «معلم بازنشسته هستم با سی سال سابقه»: no job of today.
  if (being === 'هستم' && /بازنشسته|سابقه|تجربه/.test(clause)) return undefined
  const job = readJob(`${time} ${before} ${being ?? `کار ${working}`}`.trim()) ?? (being && titled(before, being, time))
  if (!job) return undefined
  // «من تو مترو کار میکنم راهبر قطار خط ۴»
  if (!job.role && notes.length === 1 && namesRole(notes[0]!)) job.role = notes.shift()!
  const [first = ''] = notes
  const place = first.replace(/^(?:در|توی?) /, '')
  const isIn = place !== first
  if (isIn && cityIn(place) === place) job.location = notes.shift()!.slice(first.length - place.length)
  else if ((isIn || !job.company) && (isPlace(place) || (isIn && isCalledEmployer(place)))) {
    // «… در ایران خودرو، سالن رنگ»: where it is said to be, and which part of it.
    notes.splice(0, 1, ...(job.company ? [textIn(job, 'company')] : []))
    job.company = place
  }
  job.description_source = [textIn(job, 'description_source'), ...notes].filter(Boolean).join('\n')
  return job
}

const later = /^(?:(?:بعد از آن|بعد|سپس) )?(?:هم )?((?:رفتم|آمدم) (?:به |در )?(?:یک )?)?(.+?)( شدم)?$/

/** «بعد رفتم دیجی‌کالا تحلیلگر», «بعد شدم مسئول انبار همونجا»: what somebody became next. */
export function laterJob(said: string, last: Fact | undefined): Fact | undefined {
  const [, gone, told = '', became] = later.exec(said) ?? []
  if (!(gone || became)) return undefined
  const there = / همان ?‌?جا$/
  const job = readJob(`${gone ? 'در ' : ''}${told.replace(there, '')} بودم`)
  if (!job?.role || job.status !== 'confirmed') return undefined
  if (there.test(told)) job.company = last?.company
  return job
}

const longAtEdge = new RegExp(`^${duration} |.+ ${duration}$`, 'u')

/** «شرکت پاکشوما ۴ سال، شرکت مادیران ۲ سال» */
export function jobsInSpans(said: string): Fact[] | undefined {
  const whole = withWholeYears(said)
  const dated = whole.split(/(?<=[\d۰-۹]{4}|اکنون|امروز|حالا|تاکنون)(?:،| و) /)
  const isDated = dated.every(readRange)
  const spans = (isDated ? dated : said.split(/،| و (?=\S+ (?:سال|ماه) )/)).map(tidy)
  const jobs = spans.flatMap((text) => {
    // «…، الانم سوپروایزر شرکت گلستان از پارسال»
    if (/^(?:اکنون|حالا) /.test(text) && !readWords(text).hasVerb())
      return readJob(`${text.replace(/ از پارسال$/, '')} هستم`) ?? []
    return isDated || longAtEdge.test(text) ? (readJob(text) ?? readSpan(text) ?? []) : []
  })
  const isAll = jobs.length === spans.length && jobs.length > 1 && jobs.every(({ status }) => status === 'confirmed')
  return isAll ? jobs : undefined
}
