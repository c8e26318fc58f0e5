import { newId } from '#backend/core/ids.ts'
import type { QuestionDraft, QuizQuestion } from './quiz-question.ts'

interface Wishes {
  count: number
  /** All kinds where none are named. */
  types?: readonly string[]
  difficulty?: string
}

const withId = (draft: QuestionDraft): QuizQuestion => ({ ...draft, id: newId('quq') })

/** As many kinds as were wished for in turn, no thing asked about twice as long as there are others. */
export function pickQuestions(
  drafts: readonly QuestionDraft[],
  { count, types, difficulty }: Wishes,
  known: readonly QuestionDraft[] = [],
): QuizQuestion[] {
  const asked = new Set(known.map(({ prompt }) => prompt))
  const fitting = drafts
    .filter((draft) => !types?.length || types.includes(draft.type))
    .sort((a, b) => Number(b.difficulty === difficulty) - Number(a.difficulty === difficulty))
  const kinds = [...new Set(fitting.map(({ type }) => type))]
  const picked: QuestionDraft[] = []
  // What was asked about once may come again in another form, but not a third time.
  for (const mostAbout of [1, 2]) {
    for (let misses = 0, turn = 0; picked.length < count && misses < kinds.length; turn += 1) {
      const next = fitting.find((draft) => {
        const same = [...known, ...picked].filter((other) => other.about === draft.about)
        const isNew = !asked.has(draft.prompt + draft.options)
        return draft.type === kinds[turn % kinds.length] && isNew && !asked.has(draft.prompt) && same.length < mostAbout
      })
      misses = next ? 0 : misses + 1
      if (!next) continue
      picked.push(next)
      asked.add(next.prompt + next.options)
    }
  }
  return picked.map(withId)
}
