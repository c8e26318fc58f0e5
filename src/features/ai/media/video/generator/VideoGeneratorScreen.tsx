/*
 * Puts the video studio together around one `VideoGeneratorState`, which the form, the footer, the
 * samples and the result share. What is on the page follows from two things: whether the job has a
 * video or is opening one, and which tab is chosen. A result takes the place of everything else;
 * without one, the samples and the form take turns.
 */
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { Column } from '#ui/layout/Column.tsx'
import { VideoSamplesPanel } from '../parts/VideoSamplesPanel.tsx'
import { VideoStudioTabs } from '../parts/VideoStudioTabs.tsx'
import { VideoToolFrame } from '../parts/VideoToolFrame.tsx'
import { VideoToolHeader } from '../parts/VideoToolHeader.tsx'
import type { VideoStudioConfig } from '../video-tool-config.ts'
import { GeneratorFooter } from './GeneratorFooter.tsx'
import { GeneratorForm } from './GeneratorForm.tsx'
import { GeneratorResult } from './GeneratorResult.tsx'
import { RecentVideos } from './RecentVideos.tsx'
import { type GeneratorStart, VideoGeneratorState } from './video-generator-state.ts'

/** Makes a video from a sentence, with photos and clips if wanted. */
export function VideoGeneratorScreen({ config, ...start }: GeneratorStart & { config: VideoStudioConfig }) {
  const copyText = useCopyText()
  const container = useContainer()
  // `start` is what the props hold besides `config`, and reaches the state when it is built.
  const [{ showsSamples }, state] = useToolState(config.tool, (tool) => new VideoGeneratorState(container, tool, start))
  const { generation, opening } = useNotifierState(state.job)
  // A video that is still being opened counts as well, so the form doesn't flash up before it
  // arrives.
  const hasResult = generation !== undefined || opening !== undefined
  const { samples } = config.tool
  const hasSamples = samples.items.length > 0
  // A tool without samples gets the form even if the state says that samples are shown, since it
  // has no tabs to switch back with.
  const showsPanel = hasSamples && showsSamples

  // The price and its button belong to the form, so the footer is left out beside a result and
  // beside the samples. Choosing to make something from the samples panel clears `showsSamples`,
  // which brings back the form and the footer.
  return (
    <VideoToolFrame
      tool={config.tool}
      job={state.job}
      subject={generation?.id}
      signInMessage={copyText('برای ساخت ویدئو وارد حساب کاربری شوید؛ ویدئوها فقط برای خود شما نگه داشته می‌شوند.')}
      header={!hasResult && <VideoToolHeader tool={config.tool} />}
      footer={!hasResult && !showsPanel && <GeneratorFooter tool={config.tool} state={state} />}
    >
      {hasResult ? (
        <GeneratorResult state={state} />
      ) : (
        <>
          {hasSamples && (
            <VideoStudioTabs showsSamples={showsSamples} onChange={(showsSamples) => state.fill({ showsSamples })} />
          )}
          {showsPanel ? (
            <VideoSamplesPanel samples={samples} onMake={() => state.fill({ showsSamples: false })} />
          ) : (
            <Column gap={24}>
              <GeneratorForm tool={config.tool} state={state} />
              <RecentVideos tool={config.tool} job={state.job} />
            </Column>
          )}
        </>
      )}
    </VideoToolFrame>
  )
}
