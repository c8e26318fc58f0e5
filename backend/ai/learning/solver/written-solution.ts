/*
 * Builds what the model is asked when it solves a question, writes a similar one or reviews a
 * pupil's work, and the shape its answer must have. Solving and writing share one description of a
 * solution and go through writeFitting, which gets the faults found in an answer and can ask
 * again. A review is asked for once, with our solution beside the pupil's numbered lines. Each
 * request has a sample for when there is no model.
 */
import { z } from 'zod'
import { keysOf, labelOf } from '#backend/ai/hub/options.ts'
import { formulaRules } from '#backend/ai/learning/formula-rules.ts'
import type { Option } from '#backend/ai/learning/mathematics/options.ts'
import type { Step } from '#backend/ai/learning/mathematics/steps.ts'
import { typedFormulas } from '#backend/ai/learning/mathematics/tex.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { nobodyHasRead } from '#backend/ai/model/sample-of.ts'
import { numbered, problem } from '#backend/ai/model/shapes.ts'
import { writeFitting } from '#backend/ai/model/write-fitting.ts'
import { isPersian } from '#backend/core/plain-text.ts'
import { levels, subjects } from './options.ts'
import { areOtherNumbers, recalculated } from './recalculated.ts'

/** What the student has sent, and chosen for it. */
export interface Asked {
  text: string
  /**
   * Empty for a question without options; the shape of the model's answer depends on that.
   */
  options: readonly Option[]
  subject?: string
  level?: string
}

/** Pupils paste English exercises and want them explained in Persian; whoever asks in English wants English. */
const languageFor = (text: string) =>
  isPersian(text)
    ? 'Persian'
    : 'the language of the question, but in Persian if it is only a formula or teaches a language'

/**
 * Options are told without their marks or keys, so the model has to name the right one by its
 * text.
 */
const toldOf = ({ text, options, subject, level }: Asked) => ({
  question: text,
  options: options.map(({ text: option }) => option),
  subject: labelOf(subjects, subject),
  'school level': labelOf(levels, level),
})

/** In place of an option. */
export const noneIsRight = 'none of them is right'
/** «الف) محیط ب) مساحت» looks like options. */
const areParts = 'these are parts of the question, not options'

/** The answer comes after what it follows from, and the right option after the answer. */
const solutionOf = ({ subject }: Asked, mode: string, option?: z.ZodType<string>) => ({
  steps: z
    .array(
      z.object({
        title: z.string().describe('what is done, in two to five words'),
        text: z.string().describe('how it is done, with what comes out'),
        ...(mode === 'hints' && {
          hint: z.string().describe('what to do here, for somebody who wants to find it alone: without what comes out'),
        }),
      }),
    )
    .describe('the way to the answer, as a teacher of that level shows it; one to six'),
  calculation: z
    .string()
    .nullable()
    .describe(
      'how the number of the answer comes out of those in the question, only with numbers, + - × ÷ ^ √ and brackets, such as (12 - 4) × 3; null if the answer is no number, or a time of day',
    ),
  answer: z.string().describe('the answer alone, as short as it can be, with its unit'),
  ...(option && { option: option.describe('the right option') }),
  kind: z.string().describe('the kind of question, in two to four Persian words'),
  ...(!subject && { subject: keysOf(subjects).nullable().describe('null where none fits') }),
  concept: z.string().nullable().describe('the rule or idea behind it, in one sentence; null for a mere fact'),
  mistakes: z.array(z.string()).describe('mistakes that many make here, each in a few words; at most two, often none'),
})

export interface WrittenSolution {
  /**
   * Steps have a hint only in hints mode, where the shape of the answer asks for one.
   */
  steps: Step[]
  /**
   * Worked out again by faultsIn and held against the answer; null means that there is nothing to
   * compare.
   */
  calculation: string | null
  answer: string
  /**
   * Persian even where the explanation is in another language.
   */
  kind: string
  /** Only where the pupil has chosen none. */
  subject?: string | null
  concept: string | null
  mistakes: string[]
  /** The right one, word for word, or what stands in its place. Only for questions with options. */
  option?: string
}

/** Without a model nobody knows the answer. */
const sampleSolution = (): WrittenSolution => ({
  steps: [
    { title: 'گام نمونه', text: 'اینجا گام اول راه‌حل می‌آید: […]', hint: 'راهنمایی نمونه برای گام اول' },
    { title: 'گام نمونه', text: 'و اینجا گام دوم: […]', hint: 'راهنمایی نمونه برای گام دوم' },
  ],
  calculation: null,
  answer: 'این راه‌حل نمونه است؛ بدون مدل زبانی فقط محاسبه‌ها و معادله‌ها حل می‌شوند.',
  kind: 'نمونه',
  concept: null,
  mistakes: [],
})

/** Models miscalculate, and choose options that say something else than their answer. */
function faultsIn({ calculation, answer, option = '' }: WrittenSolution): string[] {
  // With "17 × 23" and the answer 381 this comes to 391, which is a fault. No calculation, or one
  // that gives no result here, counts as no fault, so an answer in words passes.
  const found = calculation ? recalculated(calculation, answer) : undefined
  return [
    ...(found && !found.isSaid
      ? [`"calculation" comes to ${typedFormulas(found.solved.answer)}, but "answer" says ${answer}`]
      : []),
    ...(areOtherNumbers(answer, option)
      ? [
          `"answer" says ${answer}, but "option" says ${option}. Where no option says what comes out, "${noneIsRight}" is the one to choose`,
        ]
      : []),
  ]
}

/**
 * Options that say the same are listed once. The two extra choices let the model say that nothing
 * fits, or that these were never options, without having to pick a wrong one. For a question
 * without options the member is left out of the answer altogether.
 */
const optionIn = ({ options }: Asked) =>
  options.length > 0 ? z.enum([...new Set(options.map(({ text }) => text)), noneIsRight, areParts]) : undefined

/**
 * Kept as constants, so that the choices given to the model and the type of the answer come from
 * one list.
 */
const contents = ['one question', 'several exercises', 'no whole question'] as const

/**
 * What was found is asked before the solution, so the model decides first whether there is one
 * question to solve. Faults are looked for only in that case: otherwise the rest is meant to stay
 * empty, and comparing it would prompt a useless second try.
 */
export const solve = (model: LanguageModel, asked: Asked, mode: string) =>
  writeFitting(
    model,
    {
      instructions: `Solve the pupil's question and explain the way in ${languageFor(asked.text)}. Where it can be read in two ways, take the likelier one and say so in the first step.
${formulaRules(asked.subject)}`,
      given: toldOf(asked),
      answer: z.object({
        found: z
          .enum(contents)
          .describe(
            'no whole question: nothing is asked, or only where the question stands, such as a page of a book, or the answer needs something that neither the question nor a schoolbook tells: it is never assumed. Parts a), b) of one exercise are one question',
          ),
        missing: z
          .string()
          .nullable()
          .describe(
            'only for "no whole question": what is missing, in one Persian sentence; all that follows stays empty',
          ),
        ...solutionOf(asked, mode, optionIn(asked)),
      }) as unknown as z.ZodType<WrittenSolution & { found: (typeof contents)[number]; missing: string | null }>,
      // Claims to have found one question, so that without a model a run still ends in a solution,
      // which says itself that it is a sample.
      sample: () => ({ found: 'one question' as const, missing: null, ...sampleSolution() }),
    },
    (written) => (written.found === 'one question' ? faultsIn(written) : []),
  )

/**
 * The right option comes from the solution and the others from here; whoever receives this has to
 * mix them and give them marks.
 */
interface WrittenExercise extends WrittenSolution {
  question: string
  /** Only for questions with options. */
  wrong_options?: string[]
}

/**
 * The right option is free text here and not one of a fixed set, since the new exercise has
 * options of its own. The same faults are looked for as in solving, so its numbers and its option
 * have to agree with the answer too.
 */
export const writeSimilar = (model: LanguageModel, asked: Asked, mode: string) =>
  writeFitting<WrittenExercise>(
    model,
    {
      instructions: `Write one more exercise for a pupil who wants to practise what this one asks: of the same kind and as hard, in its language, with other numbers, names or things. Choose numbers that come out even. Then solve it, and explain the way in ${languageFor(asked.text)}.
${formulaRules(asked.subject)}`,
      given: toldOf(asked),
      answer: z.object({
        question: z
          .string()
          .describe(
            `the new exercise${asked.options.length > 0 ? ' without its options' : ''}, and nothing that the pupil said to you`,
          ),
        ...solutionOf(asked, mode, asked.options.length > 0 ? z.string() : undefined),
        ...(asked.options.length > 0 && {
          wrong_options: z.array(z.string()).describe('as many others as the exercise has, surely wrong'),
        }),
      }) as unknown as z.ZodType<WrittenExercise>,
      // Repeats the original question behind a label and has no options, even where the original
      // has some.
      sample: () => ({ question: `نمونهٔ سؤال مشابه: ${asked.text}`, ...sampleSolution() }),
    },
    faultsIn,
  )

/** `right` is the answer with the way to it, as far as that is known. */
export const reviewWork = (model: LanguageModel, asked: Asked, right: object, work: string) =>
  model.write({
    instructions: `Check the pupil's own work, line by line. Another way than ours is as good, and a line that is only badly written is no mistake.
Call the pupil «شما», and write in ${languageFor(asked.text + work)}. Help them on from there, and leave the final answer for them to find.
${formulaRules(asked.subject)}`,
    given: {
      ...toldOf(asked),
      'our solution': right,
      "the pupil's work": numbered('line', linesOf(work), (line) => line),
    },
    answer: z.object({
      problem: problem('the work is no attempt at this question', 'says why'),
      strengths: z.array(z.string()).describe('what is well done, one or two short sentences; none if nothing is'),
      wrong_line: z
        .int()
        .min(1)
        .max(linesOf(work).length)
        .nullable()
        .describe('number of the first wrong line; null if none is wrong'),
      is_finished: z.boolean().describe('whether the work comes to a whole answer'),
      error: z.string().nullable().describe('what is wrong or still missing; null if the work is right and finished'),
      explanation: z.string().nullable().describe('why that is so; else null'),
      next_step: z.string().nullable().describe('what to do next, without what comes out; else null'),
    }),
    // The problem is set, so whoever reads this review gets a reason instead of a verdict; the
    // other members only fill the shape.
    sample: () => ({
      problem: nobodyHasRead,
      strengths: [],
      wrong_line: null,
      is_finished: false,
      error: null,
      explanation: null,
      next_step: null,
    }),
  })

/**
 * Blank lines are dropped before counting, both for the numbers shown to the model and for the
 * highest one it may name. In work with a blank second line, number 2 is therefore the third line
 * as typed. The work must have at least one line with something in it, or no number would be
 * allowed.
 */
const linesOf = (work: string) => work.split('\n').filter((line) => line.trim())
