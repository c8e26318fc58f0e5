import { useNotifierState } from '#core/state/react.ts'
import type { VideoGeneratorState } from '../video-generator-state.ts'

/** The project is being changed: whatever else would change it has to wait. */
export function useIsLocked({ actions, job }: VideoGeneratorState): boolean {
  const { action } = useNotifierState(actions)
  const { progress } = useNotifierState(job.uploads)
  return action !== undefined || progress !== undefined
}
