import { z } from 'zod'
import { languageName } from '#backend/ai/hub/languages.ts'
import { labelOf } from '#backend/ai/hub/options.ts'
import { sentencesOf } from '#backend/ai/hub/sentences.ts'
import { formulaRules } from '#backend/ai/learning/formula-rules.ts'
import { areSame, valuesIn } from '#backend/ai/learning/mathematics/options.ts'
import { levels, subjects } from '#backend/ai/learning/solver/options.ts'
import { factsFor, quoteIn, sourceQuote } from '#backend/ai/learning/source-text.ts'
import { writeEnough } from '#backend/ai/learning/write-enough.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { readable } from '#backend/ai/model/readable.ts'
import { problem } from '#backend/ai/model/shapes.ts'
import { lettersOf } from '#backend/core/plain-text.ts'
import { mixed } from './mixed.ts'
import type { Wishes } from './pick-questions.ts'
import { type Difficulty, difficulties, type QuestionDraft, types } from './quiz-question.ts'

/** What a quiz asks about. */
export interface QuizSource {
  /** Without one, the model names the quiz. */
  title?: string
  /** Questions that are right for sure, with other numbers each time. They come first. */
  ready?: () => QuestionDraft[]
  /** What a model writes further ones about: a text by its pages, or a topic. */
  pages?: readonly string[]
  topic?: string
}

export interface QuizWishes extends Wishes {
  subject?: string
  level?: string
  language?: string
}

type Kind = QuestionDraft['type']

/** What a model says about a question. Each kind has only some of it. */
interface WrittenQuestion {
  part: string
  quote?: string
  question: string
  explanation: string
  right?: string | string[]
  also_right?: string[]
  wrong?: string[]
  is_true?: boolean
  hint?: string | null
  difficulty?: Difficulty
}

const text = z.string()
const right = text.describe('the right option')
const wrong = text.describe('surely wrong, but of the same kind and about as long as the right ones')
const hint = text.nullable().describe('a Persian hint that doesn’t name the answer; null where none is needed')

/** What only this kind of question has, after its explanation: whoever has explained it knows the answer better. */
const ownMembers: Record<Kind, object> = {
  single_select: { right, wrong: z.array(wrong).describe('three other options'), hint },
  multi_select: {
    right: z.array(right).describe('the two or three right options'),
    wrong: z.array(wrong).describe('two other options'),
    hint,
  },
  true_false: { is_true: z.boolean().describe('whether the sentence is right') },
  short_answer: {
    right: text.describe('the answer in one to four words'),
    also_right: z.array(text).describe('other words for it that are as right; often none'),
    hint,
  },
  open_ended: { right: text.describe('a model answer of one to three sentences'), hint },
}

const questions: Partial<Record<Kind, z.ZodString>> = {
  multi_select: text.describe('one that has two or three right answers, such as which of several things are so'),
  true_false: text.describe('a sentence that is right or wrong'),
}

const questionOf = (kind: Kind, isFromText: boolean, hasDifficulty: boolean) =>
  z.object({
    part: text.describe('its part of the subject, in one to three words'),
    question: questions[kind] ?? text,
    explanation: text.describe('why the answer is what it is, in one or two Persian sentences'),
    ...ownMembers[kind],
    ...(!hasDifficulty && { difficulty: z.enum(['easy', 'medium', 'hard']) }),
    ...(isFromText && { quote: sourceQuote }),
  })

type WrittenAnswer = Partial<Record<Kind, WrittenQuestion[]>> & {
  problem?: string | null
  facts?: string[]
  title: string
}

interface WrittenQuiz {
  problem: string | null
  facts?: string[]
  title: string
  drafts: QuestionDraft[]
  duplicates: number
  malformed: number
}

/** Questions about a text or a topic, other than those that are `known`. */
export const writeQuestions = (
  model: LanguageModel,
  source: QuizSource,
  wishes: QuizWishes,
  known: readonly QuestionDraft[],
): Promise<WrittenQuiz> =>
  writeEnough(wishes.count, known, (count, all) => writeSome(model, source, { ...wishes, count }, all))

async function writeSome(
  model: LanguageModel,
  { pages = [], topic }: QuizSource,
  wishes: QuizWishes,
  known: readonly QuestionDraft[],
): Promise<WrittenQuiz> {
  const { count, subject, level, language } = wishes
  const difficulty = difficulties.find(({ key }) => key === wishes.difficulty && key !== 'mixed')
  const counts = countsOf(
    types.map(({ key }) => key).filter((key) => wishes.types?.includes(key) ?? true),
    count,
  )
  const lists = counts.map(([kind, most]) => [
    kind,
    z
      .array(questionOf(kind, !topic, difficulty !== undefined))
      .describe(
        `${topic ? '' : 'up to '}${most} questions${kind === 'true_false' ? '; about half of the sentences are wrong' : ''}`,
      ),
  ])
  const quiz = await model.write<WrittenAnswer>({
    instructions: `${
      topic
        ? `Write a quiz on the topic for a pupil. Each question is as the topic asks for, and about what schoolbooks agree on, not what changes from year to year. They are your own questions for practice, not those of a real exam.`
        : 'Write a quiz for a pupil on what the text tells: one question about each of the "facts", clear without the text.'
    }
No question asks the same as another one, or tells its answer.
Questions and answers are in ${language ? languageName(language) : `the language of the ${topic ? 'topic' : 'text'}`}.
${formulaRules(subject)}`,
    given: {
      ...(topic ? { topic } : { text: readable(...pages) }),
      difficulty: difficulty?.label,
      subject: labelOf(subjects, subject),
      'school level': labelOf(levels, level),
      'the quiz has these questions already': known.map(({ prompt }) => prompt),
    },
    answer: z.object({
      ...(topic && { problem: problem('the topic names nothing that one could ask about', 'asks for a topic') }),
      title: text.describe('what the quiz is about, in two to five words'),
      ...(!topic && { facts: factsFor(count, { isMore: known.length > 0 }) }),
      ...Object.fromEntries(lists),
    }) as unknown as z.ZodType<WrittenAnswer>,
    sample: () => {
      const done = known.filter(({ isVerified }) => !isVerified).length
      const sentences = topic
        ? Array.from({ length: count }, (_, index) => `جملهٔ نمونهٔ ${done + index + 1} دربارهٔ «${topic}»`)
        : sentencesOf(pages.join('\n')).slice(done, done + count)
      const samples = counts.map(([kind], place) => [
        kind,
        sentences.flatMap((sentence, index) =>
          index % counts.length === place ? sampleQuestion(sentence, kind, done + index + 1) : [],
        ),
      ])
      return { facts: sentences, title: topic ?? 'آزمون متن شما', ...Object.fromEntries(samples) }
    },
  })
  const asked = new Set(known.map(({ prompt }) => lettersOf(prompt)))
  const written = counts.flatMap(([kind, most]) => (quiz[kind] ?? []).slice(0, most).map((one) => ({ kind, one })))
  const drafts = written.flatMap(({ kind, one }) => draftOf(kind, one, pages, difficulty?.key as Difficulty) ?? [])
  const fresh = drafts.filter(({ prompt }) => !asked.has(lettersOf(prompt)) && asked.add(lettersOf(prompt)))
  return {
    problem: quiz.problem ?? null,
    title: quiz.title,
    ...(quiz.facts && { facts: quiz.facts }),
    drafts: fresh,
    duplicates: drafts.length - fresh.length,
    malformed: written.length - drafts.length,
  }
}

/** How many of each kind: 5 of two kinds are 3 and 2. */
const countsOf = (kinds: readonly Kind[], count: number): [Kind, number][] =>
  kinds.slice(0, count).map((kind, index) => [kind, Math.ceil((count - index) / kinds.length)])

/** Nothing for a question that nobody could answer. */
function draftOf(
  type: Kind,
  written: WrittenQuestion,
  pages: readonly string[],
  wanted: Difficulty = 'medium',
): QuestionDraft | undefined {
  const { question: prompt, explanation, hint, difficulty = wanted, part, is_true: isTrue } = written
  const { right = [], also_right: accepted = [], wrong = [] } = written
  const source = quoteIn(pages, written.quote, [right].flat().join(' '))?.quote
  const common = {
    type,
    prompt,
    explanation,
    difficulty,
    about: prompt,
    ...(part && { topic: part }),
    ...(hint && { hint }),
    ...(source && { source }),
  }
  if (!prompt.trim()) return undefined
  if (isTrue !== undefined) return { ...common, answer: isTrue }
  const answers = [right].flat().filter((answer) => answer.trim())
  if (answers.length === 0) return undefined
  if (type === 'short_answer') return { ...common, answer: answers[0]!, accepted }
  if (type === 'open_ended') return { ...common, answer: answers[0]! }
  if (type === 'multi_select' && answers.length === 1) return undefined
  const others = wrong.filter((option) => !answers.some((answer) => isSameOption(option, answer))).slice(0, 3)
  return others.length === 0 ? undefined : { ...common, ...mixed(answers.slice(0, 3), others) }
}

/** 3/12 is as right as 1/4. */
function isSameOption(one: string, other: string): boolean {
  const values = valuesIn(one)
  return one.trim() === other.trim() || (values.length > 0 && areSame(values, valuesIn(other)))
}

/** Out of the user's own sentence. */
function sampleQuestion(sentence: string, kind: Kind, number: number): WrittenQuestion {
  const common = { part: 'نمونه', quote: sentence, explanation: sentence }
  if (kind === 'true_false') return { ...common, question: sentence, is_true: true }
  const hint = 'راهنمایی نمونه'
  const words = sentence.split(' ')
  const half = Math.ceil(words.length / 2)
  const halves = [words.slice(0, half).join(' '), words.slice(half).join(' ')]
  if (kind === 'single_select' || kind === 'multi_select') {
    const wrong = ['گزینهٔ نمونهٔ ۱', 'گزینهٔ نمونهٔ ۲', 'گزینهٔ نمونهٔ ۳']
    const right = kind === 'single_select' ? sentence : halves
    return { ...common, question: `نمونهٔ ${number}: کدام گزینه در متن هست؟`, right, wrong, hint }
  }
  const question = `نمونهٔ ${number}: این جمله را کامل کنید: ${halves[0]} […]`
  return { ...common, question, right: halves[1] || sentence, hint }
}
