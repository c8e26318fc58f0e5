import type { SharedFile } from '#core/navigation/hand-off.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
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

interface ImageToolScreenProps {
  tool: AiToolDefinition
  imageId?: string
  sharedImage?: SharedFile
}

export const VideoStudioPage = placeholderPage<VideoStudioPageProps>('استودیوی ویدئو')
export const ImageToolScreen = placeholderPage<ImageToolScreenProps>('ویرایش عکس')
