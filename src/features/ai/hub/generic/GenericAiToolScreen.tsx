import type { SharedFile } from '#core/navigation/hand-off.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'

interface GenericAiToolScreenProps {
  tool: AiToolDefinition
  /** The run whose result is carried over. */
  sourceRunId?: string
  prefillText?: string
  sharedUrl?: string
  sharedFile?: SharedFile
}

export const GenericAiToolScreen = placeholderPage<GenericAiToolScreenProps>('ابزار هوش مصنوعی')
