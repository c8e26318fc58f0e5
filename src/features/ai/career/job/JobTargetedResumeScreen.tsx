import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export interface JobStart {
  /** The posting, as a text or a link. */
  jobText?: string
  resumeId?: string
  /** The posting came from another application. */
  isShared: boolean
}

export const JobTargetedResumeScreen = placeholderPage<JobStart & { tool: AiToolDefinition }>('رزومه برای فرصت شغلی')
