import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer } from '#core/state/react.ts'
import { ContinueIcon } from '#ui/icons.tsx'
import type { AiToolRun } from '../runs/ai-tool-run.ts'
import { ActionChip } from './ActionChip.tsx'
import { openHandoff } from './result-actions.ts'

interface HandoffChipsProps {
  slug: string
  run: AiToolRun
  /** As it stands now: the user may have changed what the run has brought. */
  text: string
  /** The text is no longer the one that the run has brought. */
  standsAlone?: boolean
}

/** The other tools that a result can go on in. */
export function HandoffChips({ slug, run, text, standsAlone }: HandoffChipsProps) {
  const container = useContainer()
  const navigator = useNavigator()
  return run.handoffs.map((handoff) => (
    <ActionChip
      key={handoff.path}
      icon={ContinueIcon}
      label={handoff.label}
      onPress={() => openHandoff({ container, navigator, slug }, handoff, text, { standsAlone })}
      data-testid={`handoff-${handoff.tool}`}
    />
  ))
}
