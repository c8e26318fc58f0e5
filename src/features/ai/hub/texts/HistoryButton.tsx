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

/** In the top bar: leads to what the user has made with the tool before, unless something runs. */
export function HistoryButton({ actions, onPress, ...button }: HistoryButtonProps) {
  const { action } = useNotifierState(actions)
  return <IconButton icon={HistoryIcon} size={22} onPress={action === undefined ? onPress : undefined} {...button} />
}
