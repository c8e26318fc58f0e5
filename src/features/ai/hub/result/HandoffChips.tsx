import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer } from '#core/state/react.ts'
import { ContinueIcon } from '#ui/icons.tsx'
import type { AiToolRun } from '../runs/ai-tool-run.ts'
import { ActionChip } from './ActionChip.tsx'
import { openHandoff } from './result-actions.ts'

/** The other tools that a result can go on in. */
export function HandoffChips({ slug, run }: { slug: string; run: AiToolRun }) {
  const container = useContainer()
  const navigator = useNavigator()
  return run.handoffs.map((handoff) => (
    <ActionChip
      key={handoff.path}
      icon={ContinueIcon}
      label={handoff.label}
      onPress={() => openHandoff({ container, navigator, slug }, handoff, run.output)}
      data-testid={`handoff-${handoff.tool}`}
    />
  ))
}
