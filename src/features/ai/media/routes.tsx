import { handOffOf } from '#core/navigation/hand-off.ts'
import { lazyPage } from '#core/navigation/lazy-page.ts'
import { identityOf, queryId, queryText } from '#core/navigation/page-parameters.ts'
import type { PageState, Route } from '#core/navigation/route-table.ts'
import { videoToolKindFromWord, videoToolKinds } from '#features/ai/hub/video-tool-kind.ts'
import { type ImageTool, imageToolPaths } from './image/locations.ts'
import { VideoStudioPage } from './tool-screens.tsx'

const ImageToolPage = lazyPage(async () => (await import('./image/ImageToolPage.tsx')).ImageToolPage)

const VideoGalleryPage = lazyPage(async () => (await import('./video/gallery/VideoGalleryPage.tsx')).VideoGalleryPage)
const VideoDetailPage = lazyPage(async () => (await import('./video/gallery/VideoDetailPage.tsx')).VideoDetailPage)

const imageRoute = (tool: ImageTool): Route => ({
  path: imageToolPaths[tool],
  identity: (page) => identityOf(queryText(page, 'image'), page.extra),
  build: (page) => (
    <ImageToolPage tool={tool} imageId={queryId(page, 'image')} sharedImage={handOffOf(page).sharedImage} />
  ),
})

const projectOf = (page: PageState) => queryText(page, 'video_project') ?? queryText(page, 'project')

/** Links name a video tool by any of its words. */
const videoRoutes = videoToolKinds.flatMap((kind): Route[] =>
  [kind.apiWord, kind.slug, kind.routeWord].map((word) => ({
    path: `/ai/tools/${word}`,
    identity: (page) => identityOf(kind.apiWord, projectOf(page), queryText(page, 'generation'), page.extra),
    build: (page) => (
      <VideoStudioPage
        kind={kind}
        projectId={projectOf(page)}
        generationId={queryText(page, 'generation')}
        input={page.extra}
      />
    ),
  })),
)

export const mediaRoutes: Route[] = [
  imageRoute('image_background_remover'),
  imageRoute('image_upscaler'),
  ...videoRoutes,
  {
    path: '/ai/videos',
    build: (page) => <VideoGalleryPage tool={videoToolKindFromWord(queryText(page, 'tool'))} />,
  },
  { path: '/ai/videos/:id', build: ({ params }) => <VideoDetailPage id={params.id!} /> },
]
