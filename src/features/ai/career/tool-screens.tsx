import { lazyPage } from '#core/navigation/lazy-page.ts'

/** The screen that the AI tool page opens for this studio's tool. */
export const ResumeBuilderScreen = lazyPage(
  async () => (await import('./home/ResumeBuilderScreen.tsx')).ResumeBuilderScreen,
)
