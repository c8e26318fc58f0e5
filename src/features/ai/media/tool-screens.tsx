import { lazyPage } from '#core/navigation/lazy-page.ts'

// The screens that the AI tool page opens for this studio's tools.

export const VideoStudioPage = lazyPage(async () => (await import('./video/VideoStudioPage.tsx')).VideoStudioPage)
export const ImageToolScreen = lazyPage(async () => (await import('./image/ImageToolScreen.tsx')).ImageToolScreen)
