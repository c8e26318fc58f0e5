import { lazyPage } from '#core/navigation/lazy-page.ts'
import type { VideoToolKind } from '#features/ai/hub/video-tool-kind.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

// The screens that the AI tool page opens for this studio's tools.

interface VideoStudioPageProps {
  kind: VideoToolKind
  projectId?: string
  generationId?: string
  /** What the opener wants to start from. */
  input?: unknown
}

export const VideoStudioPage = placeholderPage<VideoStudioPageProps>('استودیوی ویدئو')
export const ImageToolScreen = lazyPage(async () => (await import('./image/ImageToolScreen.tsx')).ImageToolScreen)
