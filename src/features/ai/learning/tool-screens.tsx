import { lazyPage } from '#core/navigation/lazy-page.ts'

// The screens that the AI tool page opens for this studio's tools.

export const QuestionSolverScreen = lazyPage(
  async () => (await import('./solver/QuestionSolverScreen.tsx')).QuestionSolverScreen,
)
export const QuizGeneratorScreen = lazyPage(
  async () => (await import('./quiz/QuizGeneratorScreen.tsx')).QuizGeneratorScreen,
)
export const FlashcardMakerScreen = lazyPage(
  async () => (await import('./flashcards/FlashcardMakerScreen.tsx')).FlashcardMakerScreen,
)
