import type { SharedFile } from '#core/navigation/hand-off.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

// The screens that the AI tool page opens for this studio's tools.

interface QuestionSolverScreenProps {
  tool: AiToolDefinition
  questionId?: string
  prefill?: string
  sharedImage?: SharedFile
}

interface QuizGeneratorScreenProps {
  tool: AiToolDefinition
  quizId?: string
  questionIds: readonly string[]
  prefill?: string
}

interface FlashcardMakerScreenProps {
  tool: AiToolDefinition
  questionIds: readonly string[]
  attemptId?: string
  runId?: string
  prefill?: string
  sharedFile?: SharedFile
}

export const QuestionSolverScreen = placeholderPage<QuestionSolverScreenProps>('حل سؤال')
export const QuizGeneratorScreen = placeholderPage<QuizGeneratorScreenProps>('سؤالساز و آزمونساز')
export const FlashcardMakerScreen = placeholderPage<FlashcardMakerScreenProps>('فلشکارتساز')
