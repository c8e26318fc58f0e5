import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Fact, languageOf, type ReadCareer } from '../career-facts.ts'
import { belongsTo, isOfWork, namesTrade, years } from './own-sentences.ts'
import { readFact, roleIn } from './read-parts.ts'

/** Part of a story that no rule has read. */
export interface LeftClause {
  text: string
  /** What ties it to the one before; nothing where a sentence begins, or where what stood between was understood. */
  joint: string
  /** Which sentence it belongs to; none where it only says something by the way, like an age. */
  sentence: number | undefined
  /** The one that the sentence before was about. */
  job: Fact | undefined
  /** Stands where a name is still to come: «مهیار قربانی» may be one. */
  isSigned: boolean
}

/** Has no sense without what stands before it. */
export const isTied = (text: string): boolean =>
  /^(?:که|چون|زیرا|تا|اگر|وقتی|یعنی|because|that) /.test(text) ||
  (/^(?:در|با|از|به|برای) /.test(text) && !readWords(text).hasVerb())

/** «بعد کارگاه خودم را زدم»: after what? */
const needsBefore =
  /^(?:بعد|سپس|(?:بعد|پس|قبل|پیش) (?:از )?(?:آن|این)|بیشترش|همان\S*|آنجا|آن‌جا|این|آن|یکی از آن‌ها)(?=[ ،,]|$)/

/** What no rule has read stays sentences: of the job before, or of their user. Those about work are ticked. */
export function tickSentences(career: ReadCareer, left: readonly LeftClause[], isFormer: boolean): void {
  const { about, sections, professional_title } = career
  const namesWork =
    professional_title !== '' ||
    sections.experiences.length > 0 ||
    sections.skills.length > 0 ||
    left.some(({ text }) => namesTrade(text) || isOfWork(text, false))
  const isWork = ({ text, isSigned }: LeftClause) =>
    !(isSigned && /^\S+(?: \S+){0,2}$/.test(text) && !readWords(text).hasVerb()) && isOfWork(text, namesWork)
  // «روان‌شناسی خواندم ولی ولش کردم»: half of it would say something else.
  const unsure = new Set(left.filter((clause) => !isWork(clause)).map(({ sentence }) => sentence))
  let told: Fact | undefined
  for (const clause of left) {
    const { text, joint, job, sentence } = clause
    const isSure = sentence === undefined ? isWork(clause) : !unsure.has(sentence)
    if (job?.status === 'confirmed' && isSure && !needsBefore.test(text) && belongsTo(job, text)) {
      job.description_source = [job.description_source, text].filter(Boolean).join('\n')
      continue
    }
    const status = isSure && (joint !== '' || !needsBefore.test(text)) ? 'confirmed' : 'needs_review'
    const goesOn = told?.status === status && /[،,و]/.test(joint)
    if (goesOn) told!.name = `${told!.name}${joint.startsWith('و') ? ' ' : ''}${joint} ${text}`
    else about.push((told = { ...readFact({ name: text }), status }))
  }
  const isBare = ![...about, ...Object.values(sections).flat()].some(
    ({ status, name }) => status === 'confirmed' && !years.test(String(name)),
  )
  if (isBare && professional_title !== '') addTitle(career, isFormer)
}

/** Where nothing else is sure, the title alone still says something. */
function addTitle({ about, professional_title: title }: ReadCareer, isFormer: boolean): void {
  // «مدیر تولید / ۱۳۹۶-۱۴۰۱» may be one no more.
  const isDated = about.some(({ name }) => /[\d۰-۹]{4}/.test(String(name)))
  if (languageOf(title) === 'fa' && roleIn(title) && !isFormer)
    about.unshift(readFact({ name: isDated ? `شغل: ${title}` : `${title} هستم` }))
}
