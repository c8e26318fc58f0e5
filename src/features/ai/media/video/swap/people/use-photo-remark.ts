import { useNotifierState } from '#core/state/react.ts'
import type { VideoSwapState } from '../video-swap-state.ts'

/** The page's notice, as long as it is about somebody's photo: it stands with them then. */
export function usePhotoRemark({ job, people }: VideoSwapState) {
  const { notice } = useNotifierState(job)
  const { remark } = useNotifierState(people)
  return notice !== undefined && remark?.notice === notice ? remark : undefined
}
