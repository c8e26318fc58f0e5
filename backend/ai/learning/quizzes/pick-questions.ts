import { sharedMeaning } from '#backend/ai/learning/texts/match-words.ts'
import { newId } from '#backend/core/ids.ts'
import { isHeads } from './mixed.ts'
import { answerText, type QuestionDraft, type QuizQuestion } from './quiz-question.ts'

interface Wishes {
  count: number
  /** All kinds where none are named. */
  types?: readonly string[]
  difficulty?: string
}

const withId = (draft: QuestionDraft): QuizQuestion => ({ ...draft, id: newId('quq') })

/** Whoever marks all sentences alike must not be right. */
function rarerVerdict(asked: readonly QuestionDraft[]): boolean {
  const count = (verdict: boolean) => asked.filter(({ answer }) => answer === verdict).length
  return count(true) === count(false) ? isHeads() : count(true) < count(false)
}

/** Whether one question says what another asks for: «… ۵ دی …» beside «… ۵ …… ۱۳۸۲ …». */
function tells({ prompt, answer, options }: QuestionDraft, asked: QuestionDraft): boolean {
  if (options?.includes(asked.prompt.replace(/\.$/, ''))) return true
  const wanted = typeof asked.answer === 'boolean' ? '' : answerText(asked)
  const isTold = wanted !== '' && answer !== false && ` ${prompt} `.includes(` ${wanted} `)
  return isTold && sharedMeaning(asked.prompt.replace(/^.*؟ /, ''), prompt) >= 0.4
}

function nextOf(drafts: readonly QuestionDraft[], asked: readonly QuestionDraft[]): QuestionDraft | undefined {
  const isFresh = (draft: QuestionDraft) =>
    !asked.some((other) => other.about === draft.about || tells(other, draft) || tells(draft, other))
  const first = drafts.find(isFresh)
  const verdict = rarerVerdict(asked)
  return drafts.find((draft) => draft.about === first?.about && draft.answer === verdict && isFresh(draft)) ?? first
}

/** As many kinds as were wished for in turn; no two about one thing, for they would answer each other. */
export function pickQuestions(
  drafts: readonly QuestionDraft[],
  { count, types, difficulty }: Wishes,
  known: readonly QuestionDraft[] = [],
): QuizQuestion[] {
  const fitting = drafts
    .filter((draft) => !types?.length || types.includes(draft.type))
    .sort((a, b) => Number(b.difficulty === difficulty) - Number(a.difficulty === difficulty))
  const picked: QuestionDraft[] = []
  for (const part of [fitting.filter(({ isSpare }) => !isSpare), fitting]) {
    const kinds = [...new Set(part.map(({ type }) => type))]
    for (let misses = 0, turn = 0; picked.length < count && misses < kinds.length; turn += 1) {
      const next = nextOf(
        part.filter(({ type }) => type === kinds[turn % kinds.length]),
        [...known, ...picked],
      )
      misses = next ? 0 : misses + 1
      if (next) picked.push(next)
    }
  }
  return picked.map(withId)
}
