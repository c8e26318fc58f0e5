/*
 * Shows the latest videos of one tool as a strip, with a way to the whole gallery. The list comes
 * from a provider chosen by the tool's `apiWord`; pressing a video either hands it to the job of
 * this page or opens its own page.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { videoGenerationsProvider } from '../generations.ts'
import type { VideoJob } from '../job/video-job.ts'
import { videoGalleryLocation, videoLocation } from '../locations.ts'
import { RecentVideosStrip } from '../parts/RecentVideosStrip.tsx'
import { isActive, type VideoGeneration } from '../video-generation.ts'
import type { VideoToolConfig } from '../video-tool-config.ts'

/**
 * The list may be longer; the rest is reached through the gallery.
 */
const mostShown = 12

/** What the user has made here before; one that is still in work is followed on this page. */
export function RecentVideos({ tool, job }: { tool: VideoToolConfig; job: VideoJob }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const container = useContainer()
  // Kept in a variable because the retry below has to invalidate the very provider that is watched
  // here.
  const provider = videoGenerationsProvider(tool.kind.apiWord)
  const { value, error } = useWatch(provider)
  const open = (generation: VideoGeneration) => {
    // Handing it to the job makes the screen around this strip switch from the form to the result.
    if (isActive(generation)) job.showGeneration(generation)
    else void navigator.push(videoLocation(generation.id))
  }
  // The error shows just while there is no list at all, so a failed reload doesn't take away
  // videos that were loaded before. While the first load runs, the strip gets `undefined` instead
  // of an empty list.
  return (
    <section>
      <SectionHeader
        title={copyText('ویدئوهای من')}
        actionLabel={copyText('همه')}
        onAction={() => void navigator.push(videoGalleryLocation(tool.kind))}
        padding={{ bottom: 12 }}
      />
      {error !== undefined && !value ? (
        <ErrorStateView error={error} compact alwaysRetry onRetry={() => container.invalidate(provider)} />
      ) : (
        <RecentVideosStrip generations={value?.slice(0, mostShown)} notice={tool.galleryNotice} onOpen={open} />
      )}
    </section>
  )
}
