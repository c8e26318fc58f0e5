import type { QuestionDraft } from './quiz-question.ts'

/** In an order that tells nothing. */
const shuffled = <Item>(items: readonly Item[]): Item[] =>
  items
    .map((item) => ({ item, place: Math.random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ item }) => item)

/** The options of a question, with the places of the right ones. */
export function mixed(right: readonly string[], wrong: readonly string[]): { options: string[]; answer: number[] } {
  const options = shuffled([...right, ...wrong])
  return { options, answer: options.flatMap((option, index) => (right.includes(option) ? [index] : [])) }
}

/** For a question that is asked again. */
export function shuffledOptions(draft: QuestionDraft): QuestionDraft {
  const { options, answer } = draft
  if (!options || !Array.isArray(answer)) return draft
  const [right, wrong] = [true, false].map((isRight) =>
    options.filter((_, index) => answer.includes(index) === isRight),
  )
  return { ...draft, ...mixed(right!, wrong!) }
}

export const isHeads = (): boolean => Math.random() < 0.5
