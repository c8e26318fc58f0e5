import { useNotifierState } from '#core/state/react.ts'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import type { IvrGeneratorState } from './ivr-generator-state.ts'

/** What the last action has to say; nothing before the next one has ended. */
export function Notice({ state }: { state: IvrGeneratorState }) {
  const { notice } = useNotifierState(state)
  return notice ? <CalloutCard tone="info" message={notice} role="status" data-testid="ivr-notice" /> : null
}
