import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

/** The screen that the AI tool page opens for this studio's tool. */
export const ResumeBuilderScreen = placeholderPage<{ tool: AiToolDefinition }>('رزومهساز')
