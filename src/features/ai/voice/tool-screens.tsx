import { lazyPage } from '#core/navigation/lazy-page.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

// The screens that the AI tool page opens for this studio's tools.

interface TranslatorScreenProps {
  tool: AiToolDefinition
  runId?: string
  from?: string
  prefill?: string
  /** Translates the prefill at once. */
  startsAtOnce: boolean
}

export const TranslatorScreen = placeholderPage<TranslatorScreenProps>('ترجمه فارسی ↔ انگلیسی')
export const TextToSpeechScreen = lazyPage(
  async () => (await import('./speech/TextToSpeechScreen.tsx')).TextToSpeechScreen,
)
export const IvrToolScreen = lazyPage(async () => (await import('./ivr/IvrToolScreen.tsx')).IvrToolScreen)
