import type { SharedFile } from '#core/navigation/hand-off.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

/** What the cards are to be made from, where that is known. */
export interface MakerStart {
  readonly questionIds: readonly string[]
  readonly attemptId?: string
  readonly runId?: string
  readonly prefill?: string
  readonly sharedFile?: SharedFile
}

export const FlashcardMakerScreen = placeholderPage<MakerStart & { tool: AiToolDefinition }>('فلشکارتساز')
