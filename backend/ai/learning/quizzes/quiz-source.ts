/*
 * Turns a topic, solved questions, the mistakes of an attempt or flashcards into a source for a
 * quiz. A source has up to two sides: `ready` returns finished drafts without a model, while
 * `pages` and `topic` are what a model can write from. The quiz tool takes the ready drafts first
 * and has only the rest written.
 */
import type { Card } from '#backend/ai/learning/flashcards/cards.ts'
import { similarProblem } from '#backend/ai/learning/mathematics/similar.ts'
import { solveText } from '#backend/ai/learning/mathematics/solve.ts'
import { typedFormulas } from '#backend/ai/learning/mathematics/tex.ts'
import { promptOf, type Question } from '#backend/ai/learning/solver/questions.ts'
import { type Attempt, mistakesIn } from './attempts.ts'
import { findExercises } from './exercise-topics.ts'
import { draftsFrom, exerciseDrafts } from './exercises.ts'
import { shuffledOptions } from './mixed.ts'
import { answerText } from './quiz-question.ts'
import type { QuizSource } from './written-questions.ts'

/** Exercises are Persian; what they can't be, such as a question to write on, is left to the model. */
export function sourceOfTopic(topic: string, { language = 'fa', hasFigures = true } = {}): QuizSource {
  const exercises = language === 'fa' ? findExercises(topic) : undefined
  return exercises ? { title: exercises.title, topic, ready: () => exerciseDrafts(exercises, hasFigures) } : { topic }
}

/** Solved questions once more, and others like them. */
export const sourceOfQuestions = (questions: readonly Question[]): QuizSource => ({
  title: 'آزمون از سؤال‌های حل‌شده',
  pages: questions.map(textOf),
  // A function, so the problems are made when it is called. Each text gives up to six solved
  // problems, itself and five similar ones; those that come out empty add no drafts.
  ready: () =>
    questions.flatMap(({ text }) =>
      [solveText(text), ...Array.from({ length: 5 }, () => similarProblem(text))].flatMap((solved) =>
        solved ? draftsFrom(solved) : [],
      ),
    ),
})

/**
 * `join` turns a missing solution into an empty last line, so an unsolved question still gives its
 * prompt and options.
 */
const textOf = (question: Question): string =>
  typedFormulas(
    [promptOf(question), ...question.options.map(({ text }) => `- ${text}`), question.solution?.answer].join('\n'),
  )

/** What went wrong, asked again and in other ways. */
export function sourceOfMistakes(attempt: Attempt): QuizSource {
  const { title, source } = attempt.quiz
  // The old ids are dropped because the tool gives new ones, and the options are shuffled so that
  // remembering a place doesn't help.
  const wrong = mistakesIn(attempt).map(({ id: _id, ...draft }) => shuffledOptions(draft))
  // True for an empty list as well.
  const isCalculated = wrong.every(({ isVerified }) => isVerified)
  return {
    title: `مرور اشتباه‌ها: ${title}`,
    pages: wrong.map((draft) => typedFormulas([draft.prompt, answerText(draft), draft.explanation].join('\n'))),
    // `|| []` covers both a `false` from the condition and a source without `ready`; neither could
    // be spread into a list.
    ready: () => [...wrong, ...((isCalculated && source.ready?.()) || [])],
  }
}

export const sourceOfCards = (title: string, cards: readonly Card[]): QuizSource => ({
  title: `آزمون ${title}`,
  pages: cards.map(({ front, back, explanation }) => [`${front}: ${back}`, explanation].filter(Boolean).join('\n')),
})
