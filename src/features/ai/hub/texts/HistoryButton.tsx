import { useNotifierState } from '#core/state/react.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { HistoryIcon } from '#ui/icons.tsx'
import type { ToolActions } from '../actions/tool-actions.ts'

interface HistoryButtonProps {
  actions: ToolActions
  label: string
  onPress: () => void
  'data-testid': string
}

/** In the top bar: leads to what the user has made with the tool before, unless something runs that would end with that. */
export function HistoryButton({ actions, onPress, ...button }: HistoryButtonProps) {
  const { action, run } = useNotifierState(actions)
  const isFree = action === undefined || run !== undefined
  return <IconButton icon={HistoryIcon} size={22} onPress={isFree ? onPress : undefined} {...button} />
}
