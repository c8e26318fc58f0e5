import { useNotifierState } from '#core/state/react.ts'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { WarningIcon } from '#ui/icons.tsx'
import type { VideoJob } from '../job/video-job.ts'
import { UploadProgressCard } from './UploadProgressCard.tsx'

/** The file that is on its way, and what the server has remarked. */
export function JobNotices({ job }: { job: VideoJob }) {
  const { notice } = useNotifierState(job)
  const { progress } = useNotifierState(job.uploads)
  return (
    <>
      {progress && <UploadProgressCard progress={progress} onCancel={() => job.uploads.cancel()} />}
      {notice && (
        <div role="status">
          <ToneLine icon={WarningIcon} tone="warning" data-testid="video-notice">
            {notice}
          </ToneLine>
        </div>
      )}
    </>
  )
}
