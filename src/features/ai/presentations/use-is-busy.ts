import { useNotifierState } from '#core/state/react.ts'
import type { PresentationBuilderState } from './presentation-builder-state.ts'

/** Follows `isBusy` of the state. */
export function useIsBusy(state: PresentationBuilderState): boolean {
  useNotifierState(state.actions)
  useNotifierState(state.document)
  return state.isBusy
}
