import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const ResumeEditorScreen = placeholderPage<{ tool: AiToolDefinition; resumeId: string }>('رزومه')
