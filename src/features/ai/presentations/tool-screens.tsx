import { lazyPage } from '#core/navigation/lazy-page.ts'

/** The screen that the AI tool page opens for this studio's tool. */
export const PresentationToolScreen = lazyPage(
  async () => (await import('./PresentationToolScreen.tsx')).PresentationToolScreen,
)
