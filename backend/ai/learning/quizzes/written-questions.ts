import { z } from 'zod'
import { languages } from '#backend/ai/hub/languages.ts'
import { keysOf, labelOf } from '#backend/ai/hub/options.ts'
import { levels, subjects } from '#backend/ai/learning/solver/options.ts'
import { formulaRules } from '#backend/ai/learning/solver/written-solution.ts'
import { quoteIn, sentencesOf } from '#backend/ai/learning/source-text.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { readable } from '#backend/ai/model/readable.ts'
import { numbered, problem } from '#backend/ai/model/shapes.ts'
import { isPersian, lettersOf } from '#backend/core/plain-text.ts'
import type { Answer } from './grade-answer.ts'
import { mixed } from './mixed.ts'
import type { Wishes } from './pick-questions.ts'
import { answerText, difficulties, type QuestionDraft, types } from './quiz-question.ts'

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
  /** The known question that another one takes the place of. */
  instead?: string
}

const question = z.object({
  part: z
    .string()
    .describe('the part of the subject that it belongs to, in one to three words; alike for alike questions'),
  quote: z
    .string()
    .nullable()
    .describe('the one sentence of the text that tells the answer best, word for word; null without a text'),
  type: keysOf(types),
  prompt: z.string().describe('the question; for true_false a sentence that is right or wrong'),
  is_true: z.boolean().nullable().describe('only for true_false: whether the sentence is right; else null'),
  right: z
    .array(z.string())
    .describe(
      'single_select: the right option. multi_select: the two or three right ones. short_answer: the answer in one to four words, then other words for it that are as right. open_ended: a model answer of one to three sentences. true_false: empty',
    ),
  wrong: z
    .array(z.string())
    .describe(
      'single_select: three wrong options; multi_select: two. Surely wrong, but of the same kind and about as long as the right ones; they may come from elsewhere. Else empty',
    ),
  explanation: z.string().describe('why that is right, in one or two Persian sentences'),
  hint: z.string().nullable().describe('a Persian hint that doesn’t name the answer; null where none is needed'),
  difficulty: z.enum(['easy', 'medium', 'hard']),
})

type WrittenQuestion = z.output<typeof question>

interface WrittenQuiz {
  problem: string | null
  title: string
  language: string
  drafts: QuestionDraft[]
  duplicates: number
  malformed: number
}

/** Questions about a text or a topic, other than those that are `known`. */
export async function writeQuestions(
  model: LanguageModel,
  { pages = [], topic }: QuizSource,
  wishes: QuizWishes,
  known: readonly QuestionDraft[],
): Promise<WrittenQuiz> {
  const { count, difficulty, subject, level, language, instead = null } = wishes
  const kinds = wishes.types?.length ? wishes.types : types.map(({ key }) => key)
  const { questions, ...quiz } = await model.write({
    instructions: `Write questions that show whether a pupil has understood the ${topic ? 'topic' : 'text'}.
${topic ? 'Ask what schoolbooks agree on. Leave out what changes from year to year, and what you aren’t sure of.' : 'Ask only what the text tells about its subject, not what stands around that (homework, dates of tests, numbers of pages). Each question is clear without the text.'}
Write as many as are wanted, or fewer if there is no more to ask: no trifles, and nothing twice. No question tells the answer to another one. Mix the wanted kinds as they suit the subject. About half of the true_false sentences are wrong.
Questions, options and answers are in the language that is chosen, else in that of the ${topic ? 'topic' : 'text'}.
${formulaRules}`,
    given: {
      ...(topic ? { topic } : { text: readable(...pages) }),
      'questions wanted': count,
      'kinds wanted': kinds.map((kind) => `${kind}: ${labelOf(types, kind)}`),
      difficulty: difficulty === 'mixed' ? null : labelOf(difficulties, difficulty),
      subject: labelOf(subjects, subject),
      'school level': labelOf(levels, level),
      language: labelOf(languages, language),
      'has these questions already, and wants others': known
        .map(({ prompt }) => prompt)
        .filter((prompt) => prompt !== instead),
      'wants another question in place of this one, perhaps about the same': instead,
    },
    answer: z.object({
      problem: problem('not one question is left to ask', 'says why'),
      title: z.string().describe('what the quiz is about, in two to five words'),
      language: keysOf(languages).describe('that of the questions'),
      questions: z.array(question),
    }),
    sample: () => {
      const done = known.filter(({ isVerified }) => !isVerified).length
      const sentences = topic
        ? Array.from({ length: count }, (_, index) => `جملهٔ نمونهٔ ${done + index + 1} دربارهٔ «${topic}»`)
        : sentencesOf(pages).slice(done, done + count)
      return {
        problem: sentences.length > 0 ? null : 'در این متن جملهٔ دیگری نیست.',
        title: topic ?? 'آزمون متن شما',
        language: language === 'en' || !isPersian(pages.join('') + topic) ? 'en' : 'fa',
        questions: sentences.map((sentence, index) =>
          sampleQuestion(sentence, kinds[index % kinds.length] as WrittenQuestion['type'], done + index + 1),
        ),
      }
    },
  })
  const asked = new Set(known.map(({ prompt }) => lettersOf(prompt)))
  const drafts = questions.flatMap((one) => draftOf(one, pages) ?? [])
  const fresh = drafts.filter(({ prompt }) => !asked.has(lettersOf(prompt)) && asked.add(lettersOf(prompt)))
  return {
    ...quiz,
    drafts: fresh.slice(0, count),
    duplicates: drafts.length - fresh.length,
    malformed: questions.length - drafts.length,
  }
}

/** Nothing for a question that nobody could answer. */
function draftOf(written: WrittenQuestion, pages: readonly string[]): QuestionDraft | undefined {
  const { type, prompt, is_true: isTrue, right, wrong, explanation, hint, difficulty, part, quote } = written
  const source = quoteIn(pages, quote)?.quote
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
  const [first, ...accepted] = right
  if (!prompt.trim()) return undefined
  if (type === 'true_false') return isTrue === null ? undefined : { ...common, answer: isTrue }
  if (!first) return undefined
  if (type === 'short_answer') return { ...common, answer: first, accepted }
  if (type === 'open_ended') return { ...common, answer: first }
  const others = wrong.filter((option) => !right.includes(option)).slice(0, 3)
  if (others.length === 0) return undefined
  return { ...common, ...mixed(type === 'single_select' ? [first] : right.slice(0, 3), others) }
}

/** Out of the user's own sentence. */
function sampleQuestion(sentence: string, type: WrittenQuestion['type'], number: number): WrittenQuestion {
  const words = sentence.split(' ')
  const half = Math.ceil(words.length / 2)
  const isChoice = type === 'single_select' || type === 'multi_select'
  const isClaim = type === 'true_false'
  const gap = `${words.slice(0, half).join(' ')} […]`
  return {
    type,
    prompt: isClaim
      ? sentence
      : `نمونهٔ ${number}: ${isChoice ? 'کدام گزینه در متن هست؟' : `این جمله را کامل کنید: ${gap}`}`,
    is_true: isClaim ? true : null,
    right: isClaim ? [] : [isChoice ? sentence : words.slice(half).join(' ') || sentence],
    wrong: isChoice ? ['گزینهٔ نمونهٔ ۱', 'گزینهٔ نمونهٔ ۲', 'گزینهٔ نمونهٔ ۳'] : [],
    explanation: sentence,
    hint: 'راهنمایی نمونه',
    difficulty: 'medium',
    part: 'نمونه',
    quote: sentence,
  }
}

const grade = z.object({
  feedback: z.string().describe('what is right, and how the rest would be right; one or two short sentences'),
  share: z
    .number()
    .nullable()
    .describe(
      'of the points: 0, 0.25, 0.5, 0.75 or 1. «نمی‌دانم» and answers to something else are 0. null only where one can’t tell what the answer means',
    ),
})

/** Reads written answers. What nobody could judge has no share. */
export const gradeAnswers = async (
  model: LanguageModel,
  given: readonly { question: QuestionDraft; answer: Answer }[],
): Promise<{ share: number | null; feedback: string }[]> => {
  const grades = await model.write({
    instructions: `Grade the pupil's answers as a fair teacher does. What counts is whether the answer says what the model answer says: in any words and any order, however it is spelled, and also with more that is right. Take points off only for what the question asks for.
Speak to the pupil in Persian, with «شما».`,
    given: numbered('answer', given, ({ question, answer }) => ({
      question: question.prompt,
      'model answer': [answerText(question), ...(question.accepted ?? [])].join(' / '),
      "pupil's answer": answer,
    })),
    answer: z.object(numbered('answer', given, () => grade)),
    sample: () =>
      numbered('answer', given, ({ question, answer }) => ({
        feedback: 'بدون مدل زبانی فقط جوابی نمره می‌گیرد که کلمه‌به‌کلمه درست باشد.',
        share: lettersOf(String(answer)) === lettersOf(answerText(question)) ? 1 : null,
      })),
  })
  return given.map((_, index) => {
    const { share, feedback } = grades[`answer_${index + 1}`]!
    return { share: share === null ? null : Math.round(Math.min(1, Math.max(0, share)) * 4) / 4, feedback }
  })
}
