import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

// The screens that the AI tool page opens for this studio's tools.

interface TextToSpeechScreenProps {
  tool: AiToolDefinition
  runId?: string
  from?: string
  prefill?: string
}

interface TranslatorScreenProps extends TextToSpeechScreenProps {
  /** Translates the prefill at once. */
  startsAtOnce: boolean
}

export const TranslatorScreen = placeholderPage<TranslatorScreenProps>('ترجمه فارسی ↔ انگلیسی')
export const TextToSpeechScreen = placeholderPage<TextToSpeechScreenProps>('تبدیل متن به صدا')
export const IvrToolScreen = placeholderPage<{ tool: AiToolDefinition; projectId?: string }>('ساخت صدای تلفن گویا')
