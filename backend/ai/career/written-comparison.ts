import { z } from 'zod'
import { madeUpIn } from '#backend/ai/hub/compared-figures.ts'
import { type Language, languageName } from '#backend/ai/hub/languages.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { problem } from '#backend/ai/model/shapes.ts'
import { faultsInEach, writeFitting } from '#backend/ai/model/write-fitting.ts'
import { inDigits } from '#backend/core/number-words.ts'
import { plainText } from '#backend/core/plain-text.ts'
import type { ResumeContent } from './resume-content.ts'

const want = z.object({
  name: z.string().describe('in two or three words of the posting'),
  required: z.boolean().describe('false if it is only a plus'),
  in_resume: z.string().nullable().describe('the words of the resume that show it; null if none do, or too few years'),
})
type Want = z.output<typeof want>

interface Compared {
  problem: string | null
  title: string | null
  company: string | null
  wants: readonly Want[]
  /** What now stands below their name. */
  headline?: string
  /** Empty if none came that claims only what they have. */
  summary: string
}

const comparison = (titles: readonly string[]) => {
  const headline = z.enum(titles).describe('the first one, unless the posting wants another trade of theirs')
  return z.object({
    problem: problem('the text is no job posting'),
    title: z.string().nullable().describe('of the job, as the posting has it'),
    company: z.string().nullable().describe('its own name; null if the posting only says what kind of company it is'),
    wants: z.array(want).describe('skills, tools, languages, degrees, licences and years of work, each once'),
    ...(titles.length > 1 && { headline }),
    summary: z.string().describe('of the resume: two or three sentences, first what the posting wants and they have'),
  }) as unknown as z.ZodType<Compared>
}

export interface Comparison extends Compared {
  matched: readonly Want[]
  missing: readonly Want[]
}

/** What a posting wants beside what somebody has, and what their resume says first for it. */
export async function compared(
  model: LanguageModel,
  posting: string,
  resume: Record<string, unknown>,
  { language, content }: { language: Language; content: ResumeContent },
): Promise<Comparison> {
  const { basics, experience, skills, summary } = content
  const titles = [...new Set([basics.professional_title, ...experience.map(({ role = '' }) => role)].filter(Boolean))]
  const known = wordsOf(JSON.stringify(resume))
  const years = Object.entries((resume['years of work as'] ?? {}) as Record<string, number>)
  const isShown = ({ name, in_resume }: Want) => {
    const words = wordsOf(in_resume ?? '')
    const wanted = Number(/\d+/.exec(plainText(inDigits(name)))?.[0] ?? 0)
    const isTooShort = years.some(([role, count]) => says(words, `${role} ${count}`) && count < wanted)
    // Most of its words will do: models quote freely, but "none" stands in no resume.
    const isQuoted = words.length > 0 && words.filter((word) => known.includes(word)).length * 2 >= words.length
    return isQuoted && !isTooShort
  }
  const missingIn = (answer: Compared) => answer.wants.filter((one) => !isShown(one))
  const claimsIn = (answer: Compared) =>
    [answer.company ?? '', ...missingIn(answer).map(({ name }) => name)].filter(
      (name) => says(wordsOf(answer.summary), name) && !says(known, name),
    )

  const answer = await writeFitting(
    model,
    {
      instructions: `Compare the user's resume with a job posting. Don't list traits, duties, places, working hours and what the company offers.
"summary" is in ${languageName(language)}, never in the first person. It tells only what the resume tells, and nothing of the posting's company.`,
      given: { posting, resume },
      answer: comparison(titles),
      sample: () => {
        const own = skills.groups.flatMap(({ items }) => items)
        const named = [...new Set(posting.match(/[A-Z][\w.+#]*\w/g))]
        return {
          problem: null,
          title: posting.split('\n')[0]!.slice(0, 60),
          company: null,
          wants: named.map((name) => ({ name, required: true, in_resume: own.includes(name) ? name : null })),
          summary: sampleOf(summary, 'متن برای آگهی'),
        }
      },
    },
    (found) => [
      ...missingIn(found)
        .filter(({ in_resume }) => in_resume)
        .map(({ name, in_resume }) => `the resume doesn't show "${name}" with "${in_resume}": its "in_resume" is null`),
      ...claimsIn(found).map((name) => `"summary" says "${name}", which the resume doesn't`),
      ...faultsInEach({ summary: found.summary }, (text) => madeUpIn(text, resume)),
    ],
  )
  return {
    ...answer,
    matched: answer.wants.filter(isShown),
    missing: missingIn(answer),
    summary: claimsIn(answer).length > 0 ? '' : answer.summary,
  }
}

const wordsOf = (text: string): string[] => plainText(text).match(/[\p{L}\p{N}+#]+/gu) ?? []

const says = (words: readonly string[], name: string): boolean => {
  const wanted = wordsOf(name).join(' ')
  return wanted !== '' && ` ${words.join(' ')} `.includes(` ${wanted} `)
}
