import { similarProblem } from '#backend/ai/learning/mathematics/similar.ts'
import type { Question } from '#backend/ai/learning/solver/questions.ts'
import { findTopics, titleOf } from '#backend/ai/learning/texts/courses.ts'
import { englishWords } from '#backend/ai/learning/texts/english-words.ts'
import { type Facts, factsOf, factsOfLesson } from '#backend/ai/learning/texts/facts.ts'
import { findLesson } from '#backend/ai/learning/texts/lessons.ts'
import { type Attempt, mistakesIn } from './attempts.ts'
import { englishDrafts } from './english-questions.ts'
import { draftsFrom, exerciseDrafts, findExercises } from './exercises.ts'
import { inTurn, shuffled } from './mixed.ts'
import { questionsFromFacts } from './questions-from-facts.ts'
import type { QuestionDraft } from './quiz-question.ts'

/** What a quiz can be made of. */
export interface Material {
  title: string
  language: string
  drafts: QuestionDraft[]
  /** Sentences that the source has more than once. */
  duplicates: number
  /** How many sentences it has, where it is a text. */
  length?: number
}

export const materialFromText = (pages: readonly string[], title?: string): Material =>
  materialOf(factsOf(pages), title)

function materialOf(facts: Facts, title?: string): Material {
  return {
    title: title ?? facts.title ?? (facts.language === 'en' ? 'Quiz on your text' : 'آزمون متن شما'),
    language: facts.language,
    drafts: questionsFromFacts(facts),
    duplicates: facts.doubles,
    length: facts.sentences.length + facts.answered.length,
  }
}

/** Nothing for a topic that neither a lesson nor an exercise is about; several of them are asked about in turn. */
export function materialFromTopic(topic: string, hasFigures = true): Material | undefined {
  const { title, found } = findTopics(topic, (one) => materialOn(one, hasFigures))
  const [first, ...others] = title ? shuffled(found) : found
  if (!first || others.length === 0) return first
  const alike = [first, ...others.filter(({ language }) => language === first.language)]
  const drafts = inTurn(alike.map((one) => one.drafts))
  return { ...first, title: title ?? titleOf(alike), drafts, length: undefined }
}

function materialOn(topic: string, hasFigures: boolean): Material | undefined {
  const whole = { duplicates: 0 }
  const english = englishWords(topic)
  if (english) return { title: english.englishTitle, language: 'en', drafts: englishDrafts(english.words), ...whole }
  const lesson = findLesson(topic)
  if (lesson) return materialOf(factsOfLesson(lesson.source), lesson.title)
  const exercises = findExercises(topic)
  return (
    exercises && { title: exercises.title, language: 'fa', drafts: exerciseDrafts(exercises, hasFigures), ...whole }
  )
}

/** Solved questions once more, and others like them. */
export function materialFromQuestions(questions: readonly Question[]): Material {
  const drafts = questions.flatMap(({ text, solution }) => {
    const similar = Array.from({ length: 5 }, () => similarProblem(text)).filter((solved) => solved !== undefined)
    return [...(solution ? [solution.solved] : []), ...similar].flatMap((solved) => draftsFrom(solved))
  })
  return { title: 'آزمون از سؤال‌های حل‌شده', language: 'fa', drafts, duplicates: 0 }
}

/** What went wrong, asked again and in other ways. */
export function materialFromMistakes(attempt: Attempt): Material {
  const wrong = mistakesIn(attempt)
  const related = attempt.quiz.drafts.filter((draft) => wrong.some(({ about }) => about === draft.about))
  const { title, language } = attempt.quiz
  return { title: `مرور اشتباه‌ها: ${title}`, language, drafts: [...wrong, ...related], duplicates: 0 }
}
