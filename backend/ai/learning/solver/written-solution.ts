import { z } from 'zod'
import { keysOf, labelOf } from '#backend/ai/hub/options.ts'
import type { WorkCheck } from '#backend/ai/learning/mathematics/check-work.ts'
import type { Option } from '#backend/ai/learning/mathematics/options.ts'
import type { LanguageModel, Picture } from '#backend/ai/model/language-model.ts'
import { nobodyHasRead } from '#backend/ai/model/sample-of.ts'
import { numbered, problem } from '#backend/ai/model/shapes.ts'
import { levels, subjects } from './options.ts'

/** What the student has sent, and chosen for it. */
export interface Asked {
  text: string
  options: readonly Option[]
  subject?: string
  level?: string
}

/** What is said about formulas wherever some may stand. */
export const formulaRules =
  'Formulas, and numbers with a sign, are written as one types them, with Latin letters and digits: x² − 5x + 6 = 0, 3/4, −5, √2. No LaTeX. Other numbers have the digits of their sentence.'

const toldOf = ({ text, options, subject, level }: Asked) => ({
  question: text,
  options: options.map(({ label, text: option }) => `${label}) ${option}`),
  subject: labelOf(subjects, subject),
  'school level': labelOf(levels, level),
})

const step = z.object({
  title: z.string().describe('what is done, in two to five words'),
  text: z.string().describe('how it is done, with what comes out'),
  hint: z.string().describe('what to do here, for somebody who wants to find it alone: without what comes out'),
})

const solution = {
  subject: keysOf(subjects).nullable().describe('null where none fits'),
  kind: z.string().describe('the kind of question, in two to four words, such as «قانون اهم»'),
  steps: z.array(step).describe('the way to the answer, as a teacher of that level shows it; one to six'),
  answer: z.string().describe('the answer alone, as short as it can be, with its unit: «۱۵ سیب», «۱۵», x = 4'),
  option: z
    .string()
    .nullable()
    .describe('the letter or number before the right option; null without options or if none fits'),
  calculation: z
    .string()
    .nullable()
    .describe(
      'if the answer is one number: how it is calculated, only with numbers, + - × ÷ ^ √ and brackets, such as (12 - 4) × 3; else null',
    ),
  concept: z.string().nullable().describe('the rule or idea behind it, in one sentence; null for a mere fact'),
  mistakes: z.array(z.string()).describe('mistakes that many make here, each in a few words; at most two, often none'),
}

export type WrittenSolution = z.output<z.ZodObject<typeof solution>>

/** Without a model nobody knows the answer. */
const sampleSolution = (): WrittenSolution => ({
  subject: null,
  kind: 'نمونه',
  steps: [
    { title: 'گام نمونه', text: 'اینجا گام اول راه‌حل می‌آید: […]', hint: 'راهنمایی نمونه برای گام اول' },
    { title: 'گام نمونه', text: 'و اینجا گام دوم: […]', hint: 'راهنمایی نمونه برای گام دوم' },
  ],
  answer: 'این راه‌حل نمونه است؛ بدون مدل زبانی فقط محاسبه‌ها و معادله‌ها حل می‌شوند.',
  option: null,
  calculation: null,
  concept: null,
  mistakes: [],
})

export const solve = (model: LanguageModel, asked: Asked) =>
  model.write({
    instructions: `Solve the pupil's question and explain the way in Persian, also where it is asked in another language. Calculate with care, and go through it once more before you answer. Where the question can be read in two ways, take the likelier one and say so in the first step.
${formulaRules}`,
    given: toldOf(asked),
    answer: z.object({
      problem: problem('nothing is asked, or something is missing that the answer needs', 'says what is missing'),
      several: z
        .array(z.string())
        .describe(
          'mostly []. Only if the text holds several exercises: each of them, word for word with its options, and all else stays empty. Parts a), b) of one exercise belong together',
        ),
      ...solution,
    }),
    sample: () => ({ problem: null, several: [], ...sampleSolution() }),
  })

export const writeSimilar = (model: LanguageModel, asked: Asked) =>
  model.write({
    instructions: `Write one more exercise for a pupil who wants to practise what this one asks: of the same kind and as hard, in its language, with other numbers, names or things, and with options only if it has some. Choose numbers that come out even. Then solve it, and explain the way in Persian.
${formulaRules}`,
    given: toldOf(asked),
    answer: z.object({
      question: z.string().describe('without its options'),
      options: z.array(z.string()).describe('without marks, the right one in any place; empty where there are none'),
      ...solution,
      option: z.string().nullable().describe('the right option, word for word; null without options'),
    }),
    sample: () => ({ question: `نمونهٔ سؤال مشابه: ${asked.text}`, options: [], ...sampleSolution() }),
  })

const verdicts = ['correct', 'partially_correct', 'incomplete', 'incorrect'] as const satisfies WorkCheck['verdict'][]

/** `right` is the answer with the way to it, as far as that is known. */
export const reviewWork = (model: LanguageModel, asked: Asked, right: object, work: string) =>
  model.write({
    instructions: `Check the pupil's own work, line by line. Another way than ours is as good, and a line that only is badly written is no mistake. Look for the first line that is wrong; what follows from it is no further mistake.
Speak to the pupil in Persian, with «شما». Help them on from there, and leave the final answer for them to find.
${formulaRules}`,
    given: {
      ...toldOf(asked),
      'our solution': right,
      "the pupil's work": numbered('line', linesOf(work), (line) => line),
    },
    answer: z.object({
      problem: problem('the work is no attempt at this question', 'says why'),
      wrong_line: z
        .int()
        .min(1)
        .max(linesOf(work).length)
        .nullable()
        .describe('number of the first wrong line; null if none is wrong'),
      verdict: z
        .enum(verdicts)
        .describe(
          'correct: right, and the answer is there; incomplete: right so far, without the whole answer; partially_correct: wrong from some line on; incorrect: wrong from the first line on',
        ),
      error: z.string().nullable().describe('what is wrong or still missing; null if the work is correct'),
      explanation: z.string().nullable().describe('why that is so; null if the work is correct'),
      next_step: z.string().nullable().describe('what to do next, without what comes out; null if the work is correct'),
      strengths: z.array(z.string()).describe('what is well done, one or two short sentences; none if nothing is'),
    }),
    sample: () => ({
      problem: nobodyHasRead,
      verdict: 'incomplete' as const,
      wrong_line: null,
      error: null,
      explanation: null,
      next_step: null,
      strengths: [],
    }),
  })

const linesOf = (work: string) => work.split('\n').filter((line) => line.trim())

/** `printed` is what a machine has read, for want of a model. */
export const readQuestions = (model: LanguageModel, pictures: readonly Picture[], printed: readonly string[]) =>
  model.write({
    instructions: `Read the exercises on the pupil's photos. Solve nothing and mend nothing: the pupil compares it with the sheet. Words stay as they are printed.
${formulaRules}`,
    given: { photos: pictures.length },
    answer: z.object({
      questions: z
        .array(z.string())
        .describe(
          'each exercise from top to bottom, without its number; what belongs to it, such as the data of a table or a drawing, in words; each option in a line of its own, such as «الف) ۱۲». Empty if nothing can be read',
        ),
    }),
    pictures,
    sample: () => ({ questions: [...printed] }),
  })

export const readWork = (model: LanguageModel, pictures: readonly Picture[], printed: readonly string[]) =>
  model.write({
    instructions: `Read what the pupil has written by hand on the photos to solve an exercise. Mend nothing, mistakes least of all.
${formulaRules}`,
    given: { photos: pictures.length },
    answer: z.object({
      lines: z.array(z.string()).describe('each line of the work, from top to bottom. Empty if nothing can be read'),
    }),
    pictures,
    sample: () => ({ lines: [...printed] }),
  })
