import { lazyPage } from '#core/navigation/lazy-page.ts'

// The screens that the AI tool page opens for this studio's tools.

export const ResearchWriterScreen = lazyPage(
  async () => (await import('./documents/ResearchWriterScreen.tsx')).ResearchWriterScreen,
)
export const CommunicationWriterScreen = lazyPage(
  async () => (await import('./letters/CommunicationWriterScreen.tsx')).CommunicationWriterScreen,
)
