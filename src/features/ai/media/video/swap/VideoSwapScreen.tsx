import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { Column } from '#ui/layout/Column.tsx'
import { JobNotices } from '../parts/JobNotices.tsx'
import { VideoOpening } from '../parts/VideoOpening.tsx'
import { VideoSamplesPanel } from '../parts/VideoSamplesPanel.tsx'
import { VideoStepsIndicator } from '../parts/VideoStepsIndicator.tsx'
import { VideoStudioTabs } from '../parts/VideoStudioTabs.tsx'
import { VideoToolFrame } from '../parts/VideoToolFrame.tsx'
import { VideoToolHeader } from '../parts/VideoToolHeader.tsx'
import { needsConsent, type VideoStudioConfig } from '../video-tool-config.ts'
import { ConsentCard } from './ConsentCard.tsx'
import { ClipSteps } from './clip/ClipSteps.tsx'
import { usePhotoRemark } from './people/use-photo-remark.ts'
import { SwapCost } from './SwapCost.tsx'
import { SwapResult } from './SwapResult.tsx'
import type { SwapProps } from './swap-props.ts'
import { currentStep } from './swap-steps.ts'
import { asSwapTool } from './swap-tool.ts'
import { type SwapStart, VideoSwapState } from './video-swap-state.ts'

/** Puts another face or character into a clip of the user's own. */
export function VideoSwapScreen({ config, ...start }: SwapStart & { config: VideoStudioConfig }) {
  const copyText = useCopyText()
  const container = useContainer()
  const tool = asSwapTool(config.tool)
  const [{ showsSamples, hasConsented }, state] = useToolState(
    tool,
    (tool) => new VideoSwapState(container, tool, start),
  )
  const { generation, opening } = useNotifierState(state.job)
  const clip = useNotifierState(state.clip)
  const project = useNotifierState(state.job.project)
  const step = currentStep({ generation, project, clip })
  const mustConsent = needsConsent(config) && !hasConsented
  const hasResult = generation !== undefined || opening !== undefined
  const hasSamples = tool.samples.items.length > 0 && !hasResult
  const showsPanel = hasSamples && showsSamples
  const showsPeople = step >= 3 && !hasResult && !showsPanel && !mustConsent
  return (
    <VideoToolFrame
      tool={tool}
      job={state.job}
      subject={generation?.id ?? (clip.isTrimming ? 'timeline' : undefined)}
      header={step === 1 && !opening && <VideoToolHeader tool={tool} />}
      footer={showsPeople && project && <SwapCost tool={tool} state={state} project={project} />}
      signInMessage={copyText('برای تعویض چهره وارد حساب کاربری شوید؛ ویدئوها فقط برای خود شما نگه داشته می‌شوند.')}
    >
      {hasSamples && (
        <VideoStudioTabs showsSamples={showsSamples} onChange={(showsSamples) => state.set({ showsSamples })} />
      )}
      {showsPanel ? (
        <VideoSamplesPanel samples={tool.samples} onMake={() => state.set({ showsSamples: false })} />
      ) : (
        <Steps tool={tool} state={state} needsConsent={mustConsent} />
      )}
    </VideoToolFrame>
  )
}

function Steps({ tool, state, needsConsent }: SwapProps & { needsConsent: boolean }) {
  const { generation, opening } = useNotifierState(state.job)
  const project = useNotifierState(state.job.project)
  const clip = useNotifierState(state.clip)
  const isAboutPhoto = usePhotoRemark(state) !== undefined
  let content = <ClipSteps tool={tool} state={state} />
  if (needsConsent) content = <ConsentCard tool={tool} state={state} />
  else if (generation) content = <SwapResult tool={tool} state={state} generation={generation} />
  else if (opening) content = <VideoOpening job={state.job} />
  return (
    <Column gap={20} data-testid="swap-scroll">
      <VideoStepsIndicator current={currentStep({ generation, project, clip })} />
      {content}
      {!isAboutPhoto && <JobNotices job={state.job} />}
    </Column>
  )
}
