import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Fact, ReadCareer } from '../career-facts.ts'
import { belongsTo, isForOthers, isOfWork, namesTrade, years } from './own-sentences.ts'
import { readFact, roleIn } from './read-parts.ts'

/** Part of a story that no rule has read. */
export interface LeftClause {
  text: string
  /** What ties it to the one before; nothing where a sentence begins, or where what stood between was understood. */
  joint: string
  /** The one that the sentence before was about. */
  job: Fact | undefined
  /** Stands where a name is still to come: «مهیار قربانی» may be one. */
  isSigned: boolean
}

/** Has no sense without what stands before it. */
export const isTied = (text: string): boolean =>
  /^(?:که|چون|زیرا|تا|اگر|وقتی|یعنی|because|that) /.test(text) ||
  (/^(?:در|با|از|به|برای) /.test(text) && !readWords(text).hasVerb())

/** What no rule has read stays sentences: of the job before, or of their user. Those about work are ticked. */
export function tickSentences(career: ReadCareer, left: readonly LeftClause[], isFormer: boolean): void {
  const { about, sections, professional_title } = career
  const namesWork =
    professional_title !== '' ||
    sections.experiences.length > 0 ||
    sections.skills.length > 0 ||
    left.some(({ text }) => namesTrade(text) || isOfWork(text, false))
  let told: Fact | undefined
  for (const { text, joint, job, isSigned } of left) {
    // «زن خانه‌داری هستم که ترشی درست می‌کنم و به مغازه‌ها می‌دهم»: what?
    const isRest = told?.status === 'needs_review' && joint === 'و' && /^(?:به|با|از|برای) /.test(text)
    const isName = isSigned && /^\S+(?: \S+){0,2}$/.test(text) && !readWords(text).hasVerb()
    const isWork = !isRest && !isName && isOfWork(text, namesWork)
    if (job?.status === 'confirmed' && isWork && belongsTo(job, text)) {
      job.description_source = [job.description_source, text].filter(Boolean).join('\n')
      continue
    }
    const status = isWork ? 'confirmed' : 'needs_review'
    const goesOn = told?.status === status && /[،,و]/.test(joint)
    if (goesOn) told!.name = `${told!.name}${joint.startsWith('و') ? ' ' : ''}${joint} ${text}`
    else about.push((told = { ...readFact({ name: text }), status }))
  }
  const isBare = ![...about, ...Object.values(sections).flat()].some(
    ({ status, name }) => status === 'confirmed' && !years.test(String(name)),
  )
  if (isBare && professional_title !== '') tickWhatFits(career, isFormer)
}

/** A thin resume in its owner's words is worth more than none. */
function tickWhatFits({ about, professional_title: title }: ReadCareer, isFormer: boolean): void {
  const fitting = about.filter(({ name }) => isForOthers(String(name)) && !isAboutOneself.test(String(name)))
  for (const fact of fitting) fact.status = 'confirmed'
  // «مدیر تولید / ۱۳۹۶-۱۴۰۱» may be one no more.
  const isDated = about.some(({ name }) => /[\d۰-۹]{4}/.test(String(name)))
  if (fitting.length === 0 && roleIn(title) && !isFormer)
    about.unshift(readFact({ name: isDated ? `شغل: ${title}` : `${title} هستم` }))
}

/** «لنج مال عمومه», «کمرم سالم است», «با پراید» */
const isAboutOneself = /(?:^| )(?!می‌|دارم)\S{2,}م(?= |$)|مه$|^(?:با|در|از|به|برای) |^\S+ (?:\S+|هم دارم)$/u
