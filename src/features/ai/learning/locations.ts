// The pages of the studio that its tools lead to.

const withQuery = (path: string, query: Readonly<Record<string, string | undefined>>): string => {
  const given = Object.entries(query).flatMap(([key, value]) => (value ? [[key, value]] : []))
  return given.length > 0 ? `${path}?${new URLSearchParams(given)}` : path
}

export const solverPath = '/ai/tools/question-solver'
export const quizPath = '/ai/tools/quiz-generator'
export const flashcardsPath = '/ai/tools/flashcard-generator'

/** A solved question; without an id the solver's form. */
export const questionLocation = (q?: string) => withQuery(solverPath, { q })

/** A quiz; without an id the generator's form. */
export const quizLocation = (quiz?: string) => withQuery(quizPath, { quiz })

/** The attempt on a quiz that has begun. */
export const attemptLocation = (quiz: string, attempt: string) => withQuery(`${quizPath}/attempt`, { quiz, attempt })

/** A deck; without an id the user's decks. */
export const deckLocation = (deck?: string) => withQuery(flashcardsPath, { deck })

/** `kind` is "today", "deck" or "topic". Each opening begins a new session. */
export const reviewLocation = (kind: string, deck?: string, topic?: string) =>
  withQuery(`${flashcardsPath}/review`, { kind, deck, topic })
