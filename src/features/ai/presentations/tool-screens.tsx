import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

interface PresentationToolScreenProps {
  tool: AiToolDefinition
  presentationId?: string
  runId?: string
  from?: string
  prefill?: string
}

/** The screen that the AI tool page opens for this studio's tool. */
export const PresentationToolScreen = placeholderPage<PresentationToolScreenProps>('ساخت پاورپوینت')
