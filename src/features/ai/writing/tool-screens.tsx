import { lazyPage } from '#core/navigation/lazy-page.ts'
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

export const ResearchWriterScreen = placeholderPage<ResearchWriterScreenProps>('نوشتن مقاله و تحقیق')
export const CommunicationWriterScreen = lazyPage(
  async () => (await import('./letters/CommunicationWriterScreen.tsx')).CommunicationWriterScreen,
)
