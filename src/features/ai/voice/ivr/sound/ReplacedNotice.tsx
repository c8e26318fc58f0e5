import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import type { IvrGeneratorState } from '../ivr-generator-state.ts'

/** The way back from texts that were written anew; with a position, from that message's alone. */
export function ReplacedNotice({ state, position }: { state: IvrGeneratorState; position?: number }) {
  const copyText = useCopyText()
  const { replaced } = useNotifierState(state)
  if (!replaced || replaced.position !== position) return null
  return (
    <CalloutCard
      tone="info"
      message={copyText('متن تازه جای متن پیشین را گرفت.')}
      actionLabel={copyText('بازگردانی')}
      onAction={() => state.scripts.restore()}
      role="status"
      data-testid="ivr-replaced"
    />
  )
}
