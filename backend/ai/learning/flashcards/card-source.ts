/*
 * Turns topics, solved questions and quiz mistakes into a `CardSource`, the description from which
 * a deck gets its cards. A source with `ready` supplies finished drafts by itself; one with only
 * `pages` or `topic` leaves the writing to a model. `ready` is a function, so drafts are built
 * when cards are wanted, and built again when a deck asks for further ones.
 */
import { similarProblem } from '#backend/ai/learning/mathematics/similar.ts'
import type { Solved } from '#backend/ai/learning/mathematics/steps.ts'
import { type Attempt, mistakesIn } from '#backend/ai/learning/quizzes/attempts.ts'
import { findExercises } from '#backend/ai/learning/quizzes/exercise-topics.ts'
import { exercisesOf, promptFor } from '#backend/ai/learning/quizzes/exercises.ts'
import { answerText } from '#backend/ai/learning/quizzes/quiz-question.ts'
import { promptOf, type Question } from '#backend/ai/learning/solver/questions.ts'
import type { CardDraft } from './cards.ts'

/** What a deck is about. */
export interface CardSource {
  /** Without one, the model names the deck. */
  title?: string
  /** Cards that need no model. */
  ready?: () => CardDraft[]
  /** What a model writes cards about: a text by its pages, or a topic. */
  pages?: readonly string[]
  topic?: string
  /** Only what the text says, and nothing else about its subject. */
  isSourceOnly?: boolean
}

/** Exercises are Persian. */
export function cardsOnTopic(topic: string, isPersian = true): CardSource {
  const exercises = isPersian ? findExercises(topic) : undefined
  // Without matching exercises the bare topic is returned, and with no `ready` on it the cards are
  // left to the model.
  if (!exercises) return { topic }
  return { title: exercises.title, ready: () => exercisesOf(exercises).map(({ solved }) => exerciseCard(solved)) }
}

const withSteps = (steps: readonly { title: string; text: string }[]) =>
  steps.map(({ title, text }) => `${title}: ${text}`).join('\n')

const exerciseCard = (solved: Solved): CardDraft => ({
  type: 'exercise',
  front: promptFor(solved),
  back: solved.answer,
  explanation: withSteps(solved.steps),
  difficulty: 'medium',
  isVerified: true,
})

/** "Which of these is right?" asks nothing without them. */
const withOptions = (prompt: string, options: readonly string[]) =>
  [prompt, ...options.map((option) => `• ${option}`)].join('\n')

/**
 * An open question may give two cards, its own and one for a similar problem. One with options
 * gives at most its own, and one with neither a solution nor a similar problem gives none.
 */
export const cardsFromQuestions = (questions: readonly Question[]): CardSource => ({
  title: 'کارت‌های سؤال‌های حل‌شده',
  ready: () =>
    questions.flatMap((question): CardDraft[] => {
      const { text, options, solution } = question
      const similar = options.length === 0 ? similarProblem(text) : undefined
      const own: CardDraft[] = solution
        ? [
            {
              type: 'exercise',
              front: withOptions(
                promptOf(question),
                options.map((option) => option.text),
              ),
              back: solution.answer,
              explanation: withSteps(solution.steps),
              difficulty: 'medium',
              isVerified: solution.verification.status === 'verified',
            },
          ]
        : []
      return [...own, ...(similar ? [exerciseCard(similar)] : [])]
    }),
})

export const cardsFromMistakes = (attempt: Attempt): CardSource => ({
  title: `اشتباه‌های من: ${attempt.quiz.title}`,
  ready: () =>
    mistakesIn(attempt).map((question): CardDraft => {
      // Questions without options get an empty list, so `withOptions` leaves their prompt as it
      // is.
      const { prompt, options = [], explanation, source, topic, difficulty, isVerified } = question
      // Whatever is not true or false becomes a basic card, since cards have no type for multiple
      // choice; the options stay readable on the front.
      const type = question.type === 'true_false' ? 'true_false' : 'basic'
      const front = withOptions(prompt, options)
      return { type, front, back: answerText(question), explanation, quote: source, topic, difficulty, isVerified }
    }),
})
