import { type Fact, languageOf, noFacts, type ReadCareer } from '../career-facts.ts'
import { inOwnVoice } from '../text/own-voice.ts'
import { levelIn, readContact, readFact, waiting } from '../text/read-parts.ts'
import { clausesAt } from './clauses.ts'
import { readEnglishStory } from './english-story.ts'
import { type Kind, kindOf, squeezed } from './lexicon.ts'
import { clausesLost } from './lost-words.ts'
import { mended } from './mended.ts'
import type { Piece } from './piece.ts'
import { piecesOf } from './pieces.ts'
import { needsPlace } from './read-person.ts'
import { sureClauses } from './sure-clauses.ts'
import type { Clause, Job } from './told.ts'
import { unreadIn } from './unread.ts'
import { written } from './words.ts'

/** Whoever tells their life on a phone sets no full stops. What can only be meant in one way is read, all else waits. */
export function readStory(story: string): ReadCareer {
  if (languageOf(story) === 'en') return readEnglishStory(story)
  const { story: own, aside } = mended(inOwnVoice(story))
  const { contact, rest } = readContact(own)
  const pieces = piecesOf(rest)
  const clauses = pieces.map((_, at) => clausesAt(pieces, at))
  const read = sureClauses(pieces, clauses)
  const career = careerOf(rest, pieces, read, contact)
  const lost = clausesLost(career, pieces, read).map(({ from, to }) =>
    rest.slice(pieces[from]!.from, pieces[to - 1]!.to),
  )
  career.about.push(...[...lost, ...aside].map((name) => waiting(readFact({ name }))))
  return career
}

/** «اهل نهاوند ساکن پرند» */
const livesIn = (story: string): string | undefined => /(?<!\p{L})(?:ساکن|مقیم) (\p{L}{3,})/u.exec(story)?.[1]

/** «ارشد پرستاری قبول شدم ترم سه‌ام», «لیسانس گرافیک، ترم ۵ ول کردم» */
const isUnfinished = (degree: string, behind: string): boolean =>
  !degree.startsWith('دانشجو') &&
  /^[^.\n]{0,50}(?:قبول شد|(?<!\p{L})ترم |نصفه|ول کرد|رها کرد|انصراف|نیمه ?‌?کاره|ناتمام|می ?‌?خو[او]?ن[مد]|دانشجو|ادامه نداد|نگرفتم)/u.test(
    behind,
  )

function careerOf(
  story: string,
  pieces: readonly Piece[],
  read: readonly Clause[],
  contact: Record<string, string>,
): ReadCareer {
  const career: ReadCareer = { ...noFacts(), contact, about: [] }
  const { experiences, education, skills, languages, certifications } = career.sections
  const unread = unreadIn(
    story,
    pieces,
    read.filter(({ told }) => told.kind !== 'aside'),
  )
  const linesOf = (job: Job) =>
    unread.flatMap(({ fact, of, company }) => (of === job && !company ? [String(fact.name)] : []))
  const jobs: Job[] = []
  let title = ''
  let own = ''
  let long = ''
  for (const { told, to } of read) {
    if (told.kind === 'person') {
      if (told.name.startsWith(career.display_name)) career.display_name = told.name
    } else if (told.kind === 'home') contact.city = livesIn(story) ?? contact.city ?? told.city
    else if (told.kind === 'title') {
      if (!title || !(isVague.test(told.role) || told.isDeed || told.role.startsWith('عضو '))) title = told.role
      if (jobs.length === 0) own ||= told.role
      // «الان دو ساله فریلنسرم»
      if (told.long && (told.isNow || jobs.length > 0))
        jobs.push({ ...told, isNow: true, notes: [], isThere: false, isEarlier: false })
      else long ||= told.long ?? ''
    } else if (told.kind === 'experience') long ||= told.long
    else if (told.kind === 'study') {
      const { kind: _, ...fields } = told
      const fact = readFact(fields, fields.institution ? [] : ['institution'])
      education.push(isUnfinished(told.degree, story.slice(pieces[to - 1]!.to)) ? waiting(fact) : fact)
    } else if (told.kind === 'skills') {
      skills.push(...told.skills.map((name) => readFact({ name })))
      languages.push(
        ...told.languages.map(({ language, level: said }) => {
          // No level is called «خوب» or «در حد مکالمه»: who said so chooses one.
          const level = /خوب/.test(said) ? undefined : levelIn(said)
          return readFact({ language, level }, level ? [] : ['level'])
        }),
      )
    } else if (told.kind === 'paper') certifications.push(readFact({ name: story.slice(told.from, told.to) }))
    else if (told.kind === 'job') {
      const { job } = told
      const named = unread.find(({ of, company }) => of === job && company)?.company
      const company = job.company ?? (job.isThere ? jobs.at(-1)?.company : named)
      jobs.push({ ...job, company, notes: [...job.notes, ...linesOf(job)] })
    }
  }
  experiences.push(...latestFirst(jobs).map(factOf))
  const present = jobs.findLast((job) => job.isNow && headlineOf(job))
  const end = read.findLast(({ told }) => told.kind === 'job')?.to ?? 0
  const isLater = pieces.some(
    (piece, at) =>
      at >= end &&
      ofWork.includes(piece.kind) &&
      piece.kind !== 'long' &&
      piece.text !== jobs.at(-1)?.role &&
      !read.some(({ from, to }) => from <= at && at < to),
  )
  const isDated = jobs.every((job) => job.end)
  const latest = isDated
    ? jobs.toSorted((a, b) => a.end!.localeCompare(b.end!)).at(-1)
    : jobs.findLast((job) => !job.isEarlier)
  const last = isLater ? undefined : latest
  // «من سارا کریمی هستم، طراح محصول»: what people call themselves beside their name wins.
  const called = read.find(
    ({ from, told }, at) => told.kind === 'title' && read[at - 1]?.told.kind === 'person' && read[at - 1]!.to === from,
  )?.told
  const role = (present && headlineOf(present)) ?? ''
  // «دامپزشکم … الان مسئول بهداشت …»
  const isLearned = learned.test(own) && !role.includes(own)
  const calls = called?.kind === 'title' && !isVague.test(called.role) && !called.isDeed ? called.role : ''
  career.professional_title = calls || (isLearned ? own : role) || title || ((last && headlineOf(last)) ?? '')
  // «شاگرد اول», «عضو …»
  if (isVague.test(career.professional_title) && career.professional_title !== 'فریلنسر') career.professional_title = ''
  // «پیک بودم با موتور یه سال»
  const held = unread.findLast(({ role }) => role && !isVague.test(role) && !needsPlace.test(role))?.role
  // «نجار بودم … الان انباردار همون کارگاهم»
  const isOnly = pieces.every((piece) => piece.kind !== 'role' || piece.text === held)
  if (jobs.length === 0 && isOnly) career.professional_title ||= held ?? ''
  const trade = title || career.professional_title
  if (trade && long) career.about.push(readFact({ name: `${trade} با ${long} سابقهٔ کار` }))
  skills.push(...unread.flatMap(({ fact, isSkill }) => (isSkill ? fact : [])))
  career.about.push(...unread.flatMap(({ fact, of, isSkill }) => (of || isSkill ? [] : fact)))
  return career
}

/** Lives are told from the first job on, bar «قبلش …» and what comes behind today's. */
function latestFirst(jobs: readonly Job[]): Job[] {
  const sorted: Job[] = []
  for (const [at, job] of jobs.entries()) {
    const before = job.isEarlier && at > 0 ? sorted.indexOf(jobs[at - 1]!) + 1 : 0
    const isBehind = !job.isEarlier && !job.isNow && sorted[0]?.isNow === true
    sorted.splice(isBehind ? sorted.length : before, 0, job)
  }
  return sorted
}

/** Whoever has learned these is it in any post. */
const learned = /^(?:مهندس(?! فروش) .+|.*پزشک|داروساز|وکیل.*|روان‌?شناس.*|ماما|معمار)$/
/** They say nothing of one's trade. */
const isVague = /^(?:فریلنسر|کارآموز|شاگرد|وردست|داوطلب|نظامی|عضو)$/

/** «مدیر فروشگاه» of «فروشگاه موبایل سیتی» */
function headlineOf({ role = '', company = '' }: Job): string | undefined {
  if (!role || isVague.test(role)) return undefined
  const [kind = ''] = company.split(' ')
  return needsPlace.test(role) ? (kindOf(squeezed(kind)) === 'place' ? `${role} ${kind}` : undefined) : role
}

const factOf = ({ role, company, location, start, end, isNow, long, notes }: Job): Fact =>
  readFact(
    {
      role,
      company: company?.split(' ').map(written).join(' '),
      location,
      start,
      end,
      is_current: isNow,
      description_source: [long && `${long} سابقه`, ...notes].filter(Boolean).join('\n'),
    },
    [role ? '' : 'role', company ? '' : 'company', start ? '' : 'start'].filter(Boolean),
  )

const ofWork: Kind[] = ['role', 'place', 'range', 'since', 'long']
