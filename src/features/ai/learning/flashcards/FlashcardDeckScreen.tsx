import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const FlashcardDeckScreen = placeholderPage<{ tool: AiToolDefinition; deckId: string }>('فلشکارتساز')
