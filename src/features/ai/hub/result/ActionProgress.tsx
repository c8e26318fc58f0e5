import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { ToolActions } from '../actions/tool-actions.ts'
import { ProgressCard } from './ProgressCard.tsx'

/** What the running action does just now. */
export function ActionProgress({ actions }: { actions: ToolActions }) {
  const copyText = useCopyText()
  const { run, stageLabel, busyLabel } = useNotifierState(actions)
  return (
    <ProgressCard
      label={run?.stageLabel ?? stageLabel ?? busyLabel ?? copyText('در حال انجام…')}
      progress={run?.progress}
    />
  )
}
