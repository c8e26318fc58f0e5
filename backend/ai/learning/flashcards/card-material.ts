import { similarProblem } from '#backend/ai/learning/mathematics/similar.ts'
import type { Solved } from '#backend/ai/learning/mathematics/steps.ts'
import { type Attempt, mistakesIn } from '#backend/ai/learning/quizzes/attempts.ts'
import { exercisesOf, findExercises, promptFor } from '#backend/ai/learning/quizzes/exercises.ts'
import { isHeads } from '#backend/ai/learning/quizzes/mixed.ts'
import { answerText } from '#backend/ai/learning/quizzes/quiz-question.ts'
import type { Question } from '#backend/ai/learning/solver/questions.ts'
import { englishWords } from '#backend/ai/learning/texts/english-words.ts'
import { type Facts, factsOf, factsOfLesson } from '#backend/ai/learning/texts/facts.ts'
import { findLesson } from '#backend/ai/learning/texts/lessons.ts'
import type { Passage } from '#backend/ai/learning/texts/lines.ts'
import { type CardDraft, languageOf } from './cards.ts'

/** What a deck can be made of. */
export interface CardMaterial {
  title: string
  language: string
  frontLanguage?: string
  backLanguage?: string
  drafts: CardDraft[]
  sentences: string[]
  rejected: number
}

export const cardsFromText = (pages: readonly string[], title?: string): CardMaterial => cardsOf(factsOf(pages), title)

function cardsOf(facts: Facts, title?: string): CardMaterial {
  const isEnglish = facts.language === 'en'
  const sourceOf = ({ text: quote, page, topic }: Passage) => ({ quote, page, topic })
  const answered = facts.answered.map(({ question, answer, passage }): CardDraft => {
    return { type: 'basic', front: question, back: answer, ...sourceOf(passage), difficulty: 'easy' }
  })
  const definitions = facts.definitions.map(({ term, meaning, relation, sentence }): CardDraft => {
    const front = relation === 'opposite' ? `مخالف «${term}»` : term
    return { type: 'basic', front, back: meaning, ...sourceOf(sentence), difficulty: 'easy' }
  })
  // Two cards about one sentence would answer each other.
  const gaps = facts.gaps.filter(
    ({ sentence }, index) => facts.gaps.findIndex((gap) => gap.sentence === sentence) === index,
  )
  const fromGaps = gaps.map(({ text, answer, sentence }): CardDraft => {
    const explanation = sentence.text
    return { type: 'gap', front: text, back: answer, explanation, ...sourceOf(sentence), difficulty: 'medium' }
  })
  const asked = [...gaps, ...facts.definitions].map(({ sentence }) => sentence)
  const others = facts.statements.filter(({ sentence }) => !asked.includes(sentence))
  const statements = others.map(({ text, opposite, fact, sentence }): CardDraft => {
    const isRight = isHeads()
    const [question, yes, no] = isEnglish
      ? ['Right or wrong?', 'Right', 'Wrong. ']
      : ['درست یا نادرست؟', 'درست', 'نادرست؛ ']
    return {
      type: 'true_false',
      front: `${question} ${isRight ? text : opposite}`,
      back: isRight ? yes! : `${no}${fact}`,
      ...sourceOf(sentence),
      difficulty: 'hard',
    }
  })
  const [first] = definitions
  const sides = first && { front: languageOf(first.front), back: languageOf(first.back) }
  return {
    title: title ?? facts.title ?? (isEnglish ? 'Cards on your text' : 'کارت‌های متن شما'),
    language: facts.language,
    ...(sides && sides.front !== sides.back && { frontLanguage: sides.front, backLanguage: sides.back }),
    drafts: [...answered, ...definitions, ...fromGaps, ...statements],
    sentences: facts.sentences.map(({ text }) => text),
    rejected: facts.unclear,
  }
}

const withoutText = { language: 'fa', sentences: [], rejected: 0 }

const exerciseCard = (solved: Solved): CardDraft => ({
  type: 'exercise',
  front: promptFor(solved),
  back: solved.answer,
  explanation: solved.steps.map(({ title, text }) => `${title}: ${text}`).join('\n'),
  difficulty: 'medium',
})

export function cardsFromTopic(topic: string): CardMaterial | undefined {
  const english = englishWords(topic)
  if (english) {
    const drafts = english.words.map(({ word, meaning, example }): CardDraft => {
      return { type: 'basic', front: word, back: meaning, explanation: example, difficulty: 'easy' }
    })
    return { ...withoutText, title: english.title, frontLanguage: 'en', backLanguage: 'fa', drafts }
  }
  const lesson = findLesson(topic)
  if (lesson) return cardsOf(factsOfLesson(lesson.text), lesson.title)
  const exercises = findExercises(topic)
  if (!exercises) return undefined
  const drafts = exercisesOf(exercises).map(({ solved }) => exerciseCard(solved))
  return { ...withoutText, title: exercises.title, drafts }
}

export const cardsFromQuestions = (questions: readonly Question[]): CardMaterial => ({
  ...withoutText,
  title: 'کارت‌های سؤال‌های حل‌شده',
  drafts: questions.flatMap(({ text, solution }) => {
    const similar = similarProblem(text)
    return [...(solution ? [solution.solved] : []), ...(similar ? [similar] : [])].map(exerciseCard)
  }),
})

export const cardsFromMistakes = (attempt: Attempt): CardMaterial => ({
  ...withoutText,
  title: `اشتباه‌های من: ${attempt.quiz.title}`,
  language: attempt.quiz.language,
  drafts: mistakesIn(attempt).map((question): CardDraft => {
    const { prompt, options = [], explanation, source, topic, difficulty } = question
    const type = question.type === 'true_false' ? 'true_false' : 'basic'
    // "Which of these is right?" asks nothing without them.
    const front = [prompt, ...options.map((option) => `• ${option}`)].join('\n')
    return { type, front, back: answerText(question), explanation, quote: source, topic, difficulty }
  }),
})
