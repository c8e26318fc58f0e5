import { lazyPage } from '#core/navigation/lazy-page.ts'

// The screens that the AI tool page opens for this studio's tools.

export const TranslatorScreen = lazyPage(
  async () => (await import('./translator/TranslatorScreen.tsx')).TranslatorScreen,
)
export const TextToSpeechScreen = lazyPage(
  async () => (await import('./speech/TextToSpeechScreen.tsx')).TextToSpeechScreen,
)
export const IvrToolScreen = lazyPage(async () => (await import('./ivr/IvrToolScreen.tsx')).IvrToolScreen)
