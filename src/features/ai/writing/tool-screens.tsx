import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

// The screens that the AI tool page opens for this studio's tools.

interface ResearchWriterScreenProps {
  tool: AiToolDefinition
  documentId?: string
  runId?: string
  /** The run whose result is carried over. */
  sourceId?: string
  prefill?: string
}

interface CommunicationWriterScreenProps {
  tool: AiToolDefinition
  communicationId?: string
  prefill?: string
  isReply: boolean
}

export const ResearchWriterScreen = placeholderPage<ResearchWriterScreenProps>('نوشتن مقاله و تحقیق')
export const CommunicationWriterScreen = placeholderPage<CommunicationWriterScreenProps>('نوشتن نامه و ایمیل')
