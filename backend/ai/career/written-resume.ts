import { isDeepStrictEqual } from 'node:util'
import { z } from 'zod'
import { lostFrom, madeUpIn } from '#backend/ai/hub/compared-figures.ts'
import { type Language, languageName } from '#backend/ai/hub/languages.ts'
import { labelOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { nobodyHasRead, sampleOf } from '#backend/ai/model/sample-of.ts'
import { problem, textsLike } from '#backend/ai/model/shapes.ts'
import { faultsInEach, lessThan, tooLongIn, writeFitting } from '#backend/ai/model/write-fitting.ts'
import { polishStyles } from './career-options.ts'
import type { ResumeContent, SkillGroup } from './resume-content.ts'
import type { PrintedEntry } from './templates/printed-resume.ts'

const unfitWish = problem(
  'nothing in the wish is a change of what stands here, as with sending it to somebody',
  'says why',
)
/** Only a wish can be one that can't be done. */
const answerTo = <Answer extends object>(wish: string | undefined, shape: Record<string, z.ZodType>) =>
  z.object(wish ? { problem: unfitWish, ...shape } : shape) as unknown as z.ZodType<
    Answer & { problem?: string | null }
  >

const styles: Record<string, string> = {
  professional: 'as formal resumes do, never in the first person',
  concise: 'in clearly fewer words',
  simple: 'in simpler words and shorter sentences',
}

/** How resumes say what they say, by the kind of text. */
const manners = (language: Language): Record<string, string> => ({
  job: `a line for each thing that they did, which begins with ${language === 'en' ? 'a verb in the past' : 'a noun for the deed'} and has no full stop`,
  project: 'one or two sentences',
  summary:
    'two or three sentences, never in the first person: who they are at work, for how many years, and what they do best, with its figures; nothing private',
})

/** Small models do half of a wish and complain of the other. */
const halfRefused = (problem: string | null | undefined, isChanged: boolean) =>
  problem && isChanged ? ['there is a "problem", and a change as well: keep only the right one'] : []

export interface Order {
  language: Language
  /** The user's own words, if it is their wish that is to be done. */
  wish?: string | undefined
  style?: string | undefined
}

/** Texts of a resume, written anew under the same names. `about` is what the model may draw on. */
export function rewritten(
  model: LanguageModel,
  texts: Record<string, string>,
  about: object,
  { language, wish, style }: Order,
): Promise<{ texts: Record<string, string>; problem?: string | null }> {
  const names = Object.keys(texts)
  const kinds = Object.entries(manners(language)).filter(([kind]) => names.some((name) => name.startsWith(kind)))
  const order = style
    ? `Say the same ${styles[style]}. Each duty, figure, name and result stays.`
    : `Write as formal resumes do:\n${kinds.map(([kind, manner]) => `"${kind}": ${manner}.`).join('\n')}`
  const told = Object.fromEntries(Object.entries(texts).filter(([, text]) => text))
  const given = { wish, texts: told, resume: about }
  const task = {
    instructions: wish
      ? `Change these texts of the user's resume as their "wish" says. All else stays word for word, in ${languageName(language)}; lines are parted by line breaks. What the wish tells of them is true.`
      : `Write these texts of the user's resume in ${languageName(language)}, from nothing but what "texts" and "resume" tell. ${order}`,
    given,
    answer: answerTo<{ texts: Record<string, string> }>(wish, {
      // Beside a problem they are empty.
      texts: wish ? z.object(Object.fromEntries(names.map((name) => [name, z.string()]))) : textsLike(texts),
    }),
    sample: () => {
      const wanted = wish ?? labelOf(polishStyles, style) ?? 'متن تازه'
      const samples = Object.entries(texts).map(([name, text]) => [name, sampleOf(text, wanted)])
      return { problem: null, texts: Object.fromEntries(samples) }
    },
  }
  // A wish may take figures out, and a summary of the whole resume needs not all of them.
  const keepsFigures = (name: string) => !wish && (style || name !== 'summary')
  return writeFitting(model, task, ({ problem, texts: said }) => [
    ...halfRefused(
      problem,
      Object.entries(said).some(([name, text]) => text.trim() && text !== texts[name]),
    ),
    ...faultsInEach(said, (text, name) => [
      ...(text.trim() || problem || (wish && !texts[name]) ? [] : ['is empty']),
      ...(keepsFigures(name) ? lostFrom(texts[name]!, text) : []),
      ...madeUpIn(text, given),
    ]),
    ...(style === 'concise' ? tooLongIn({ texts: joined(said) }, { texts: lessThan(joined(texts)) }) : []),
  ])
}

const joined = (texts: Record<string, string>) => Object.values(texts).join('\n')

const groups = z.array(z.object({ name: z.string(), items: z.array(z.string()) }))

interface SkillOrder extends Order {
  title: string
  /** What the group is called in which all skills stand that nobody has grouped. */
  unnamed: string
}

/** The groups in another order, or as the user wishes them. */
export function regrouped(
  model: LanguageModel,
  skills: readonly SkillGroup[],
  { title, unnamed, wish, language }: SkillOrder,
): Promise<{ problem?: string | null; groups: SkillGroup[] }> {
  const isLong = skills.some(({ name, items }) => name === unnamed && items.length > 6)
  const groupsStay = isLong
    ? `Part «${unnamed}» into two to four groups with short ${languageName(language)} names; other groups keep their name and their skills.`
    : 'Each group keeps its name and its skills.'
  const task = {
    instructions: wish
      ? `Change the skills of the user's resume as their "wish" says. All else stays as it is, in ${languageName(language)}.`
      : `Sort the skills of the user's resume: within each group, what counts most for their title comes first. ${groupsStay}`,
    given: { wish, title, skills },
    answer: answerTo<{ groups: SkillGroup[] }>(wish, { groups }),
    sample: () => ({
      problem: null,
      groups: skills.map(({ name, items }) => ({ name, items: [...items].sort((a, b) => a.localeCompare(b)) })),
    }),
  }
  return writeFitting(model, task, ({ problem, groups }) =>
    halfRefused(problem, groups.length > 0 && !isDeepStrictEqual(groups, skills)),
  )
}

/** Texts of a resume in the other language, under the same names, which say what each is. */
export const translated = (
  model: LanguageModel,
  texts: Record<string, string>,
  language: Language,
): Promise<Record<string, string>> =>
  model.write({
    instructions: `Translate these texts of a resume into ${languageName(language)}, as resumes in that language put it. Their names tell what they are.
${
  language === 'en'
    ? `What they did begins with a verb in the past. Years of the Persian calendar become Gregorian ones (1398: 2019).
Names of people, companies and places are spelled in Latin letters, as they are known abroad.`
    : `What they did begins with a noun for the deed. Tools and programming languages keep their Latin names.
Names of people, companies and places are spelled in Persian letters, as they are known in Iran.`
}`,
    given: texts,
    answer: textsLike(texts),
    sample: () => {
      const { basics_professional_title: title } = texts
      return { ...texts, ...(title && { basics_professional_title: sampleOf(title, 'ترجمه') }) }
    },
  })

const finding = z
  .string()
  .nullable()
  .describe('what would put a careful employer off there, in one short Persian sentence; mostly null')

/** The sections of a resume that have something to judge. */
const filledSections = ({ summary, experience, skills, education }: ResumeContent) =>
  Object.entries({
    summary: summary.trim(),
    experience: experience.flatMap(({ bullets = [] }) => bullets),
    skills: skills.groups,
    education,
  }).flatMap(([name, part]) => (part.length > 0 ? [name] : []))

export interface Findings {
  sections: Record<string, string | null>
  advice: readonly { line: string; advice: string }[]
}

/** What counting can't tell about a resume. */
export function reviewed(model: LanguageModel, resume: object, content: ResumeContent): Promise<Findings> {
  const sections = filledSections(content)
  const inEach = <Value>(value: Value) => Object.fromEntries(sections.map((name) => [name, value]))
  return model.write({
    instructions:
      'Read what stands in the resume as an employer does. In "sections" name what is unclear, said as one talks, misspelt, contradictory or said twice, and nothing that is only missing.',
    given: { resume },
    answer: z.object({
      sections: z.object(inEach(finding)),
      advice: z
        .array(
          z.object({
            line: z.string().describe('a line of the resume, word for word'),
            advice: z.string().describe('one Persian sentence to its owner: what to add to it'),
          }),
        )
        .describe('for up to three lines that could say more'),
    }),
    sample: () => ({
      sections: inEach(nobodyHasRead),
      advice: [{ line: 'سطر نمونه', advice: 'پیشنهادهای واقعی را مدل زبانی می‌نویسد.' }],
    }),
  })
}

/** What would bring back to them what they have achieved in a job. */
export const achievementQuestions = (model: LanguageModel, job: PrintedEntry) =>
  model.write({
    instructions:
      'Which figures and results would make this job say more in the resume of the user? Ask them for these, in Persian («شما»).',
    given: { job },
    answer: z.object({
      known: z.array(z.string()).describe('what the job tells already, in a few words each'),
      questions: z
        .array(z.string())
        .describe(
          'three or four short ones about this very work, for how much, how fast or with what result; none about what is "known"',
        ),
    }),
    sample: () => ({
      known: [],
      questions: [
        `کارتان به عنوان «${job.title}» را با چه عددی می‌شود نشان داد؟`,
        'سخت‌ترین مشکلی که در این کار حل کردید چه بود و نتیجه‌اش چه شد؟',
      ],
    }),
  })
