import type { SharedFile } from '#core/navigation/hand-off.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

/** What the solver is opened with. */
export interface SolverStart {
  readonly questionId?: string
  readonly prefill?: string
  readonly sharedImage?: SharedFile
}

export const QuestionSolverScreen = placeholderPage<SolverStart & { tool: AiToolDefinition }>('حل سؤال')
