import { useNotifierState } from '#core/state/react.ts'
import { Column } from '#ui/layout/Column.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { SkeletonBlock } from '#ui/status/SkeletonBlock.tsx'
import type { VideoJob } from '../job/video-job.ts'
import { NewVideoButton } from './NewVideoButton.tsx'

/** A video on its way to the page. One that can't be read keeps nobody from making another. */
export function VideoOpening({ job }: { job: VideoJob }) {
  const { opening } = useNotifierState(job)
  if (!opening?.error) return <SkeletonBlock height={320} radius="var(--radius-lg)" />
  return (
    <Column gap={16}>
      <ErrorStateView error={opening.error} compact alwaysRetry onRetry={() => job.openGeneration(opening.id)} />
      <NewVideoButton job={job} isMain />
    </Column>
  )
}
