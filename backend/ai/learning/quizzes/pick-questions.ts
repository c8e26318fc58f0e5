import { newId } from '#backend/core/ids.ts'
import type { QuestionDraft, QuizQuestion } from './quiz-question.ts'

export interface Wishes {
  count: number
  /** All kinds where none are named. */
  types?: readonly string[]
  difficulty?: string
}

export const withId = (draft: QuestionDraft): QuizQuestion => ({ ...draft, id: newId('quq') })

/** As many kinds as were wished for in turn; no two about one thing, for they would answer each other. */
export function pickQuestions(
  drafts: readonly QuestionDraft[],
  { count, types, difficulty }: Wishes,
  known: readonly QuestionDraft[] = [],
): QuestionDraft[] {
  const asked = new Set(known.map(({ about }) => about))
  const fitting = drafts
    .filter((draft) => !types?.length || types.includes(draft.type))
    .sort((a, b) => Number(b.difficulty === difficulty) - Number(a.difficulty === difficulty))
  const kinds = [...new Set(fitting.map(({ type }) => type))]
  const picked: QuestionDraft[] = []
  for (let misses = 0, turn = 0; picked.length < count && misses < kinds.length; turn += 1) {
    const next = fitting.find(({ type, about }) => type === kinds[turn % kinds.length] && !asked.has(about))
    misses = next ? 0 : misses + 1
    if (!next) continue
    picked.push(next)
    asked.add(next.about)
  }
  return picked
}
