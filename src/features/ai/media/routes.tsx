import { handOffOf, type SharedFile } from '#core/navigation/hand-off.ts'
import { identityOf, queryId, queryText } from '#core/navigation/page-parameters.ts'
import type { PageState, Route } from '#core/navigation/route-table.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'
import type { VideoToolKind } from './video-tool-kind.ts'

type ImageTool = 'image_background_remover' | 'image_upscaler'

interface ImageToolProps {
  tool: ImageTool
  imageId?: string
  sharedImage?: SharedFile
}

interface VideoStudioProps {
  kind: VideoToolKind
  projectId?: string
  generationId?: string
  /** What the opener wants to start from. */
  input?: unknown
}

const ImageToolPage = placeholderPage<ImageToolProps>('ویرایش عکس')
const VideoStudioPage = placeholderPage<VideoStudioProps>('استودیوی ویدئو')

const imageRoute = (path: string, tool: ImageTool): Route => ({
  path,
  identity: (page) => identityOf(queryText(page, 'image'), page.extra),
  build: (page) => (
    <ImageToolPage tool={tool} imageId={queryId(page, 'image')} sharedImage={handOffOf(page).sharedImage} />
  ),
})

export const mediaRoutes: Route[] = [
  imageRoute('/ai/tools/background-remover', 'image_background_remover'),
  imageRoute('/ai/tools/image-upscaler', 'image_upscaler'),
]

export const videoStudioIdentity = (kind: VideoToolKind, page: PageState) =>
  identityOf(kind.apiWord, queryText(page, 'video_project'), queryText(page, 'generation'), page.extra)

/** The video tools share "/ai/tools/:slug" with all others. */
export const buildVideoStudio = (kind: VideoToolKind, page: PageState) => (
  <VideoStudioPage
    kind={kind}
    projectId={queryText(page, 'video_project') ?? queryText(page, 'project')}
    generationId={queryText(page, 'generation')}
    input={page.extra}
  />
)
