import { PerSession } from '#core/api/session/PerSession.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { ToolFormSkeleton } from '#features/ai/hub/tool-page/ToolFormSkeleton.tsx'
import type { VideoToolKind } from '#features/ai/hub/video-tool-kind.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { VideoGeneratorScreen } from './generator/VideoGeneratorScreen.tsx'
import { VideoSwapScreen } from './swap/VideoSwapScreen.tsx'
import { VideoStudioInput } from './video-remix.ts'
import { videoConfigProvider } from './video-repository.ts'
import { videoToolTitle } from './video-texts.ts'

interface VideoStudioPageProps {
  kind: VideoToolKind
  projectId?: string
  generationId?: string
  /** A `VideoStudioInput` of who goes on from an earlier video. */
  input?: unknown
}

/** A video tool, for whoever is signed in now: nobody finds what somebody else has left open. */
export function VideoStudioPage(props: VideoStudioPageProps) {
  return (
    <PerSession>
      <VideoStudio {...props} />
    </PerSession>
  )
}

function VideoStudio({ kind, projectId, generationId, input }: VideoStudioPageProps) {
  const container = useContainer()
  const provider = videoConfigProvider(kind.apiWord)
  const { value: config, error } = useWatch(provider)
  const remix = input instanceof VideoStudioInput ? input.remix : undefined
  if (config) {
    const Screen = kind.apiWord === 'generator' ? VideoGeneratorScreen : VideoSwapScreen
    return <Screen config={config} projectId={projectId} generationId={generationId} remix={remix} />
  }
  return (
    <PageFrame title={videoToolTitle(kind)} scrolls={error === undefined}>
      {error === undefined ? (
        <ToolFormSkeleton />
      ) : (
        <ErrorStateView error={error} onRetry={() => container.invalidate(provider)} alwaysRetry />
      )}
    </PageFrame>
  )
}
