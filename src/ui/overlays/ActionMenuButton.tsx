import { IconButton } from '#ui/buttons/IconButton.tsx'
import { MoreIcon } from '#ui/icons.tsx'
import { type MenuAction, showActionMenu } from './show-action-menu.tsx'

interface ActionMenuButtonProps {
  /** What the actions belong to: read aloud for the button and its menu. */
  label: string
  /** `false` stands for one that is not offered now. */
  actions: readonly (MenuAction | false)[]
  disabled?: boolean
  'data-testid'?: string
}

/** The "more" button of a page or row, with the actions that have no button of their own. */
export function ActionMenuButton({ label, actions, disabled = false, 'data-testid': testId }: ActionMenuButtonProps) {
  return (
    <IconButton
      icon={MoreIcon}
      label={label}
      size={22}
      data-testid={testId}
      aria-haspopup="dialog"
      onPress={disabled ? undefined : (event) => void showActionMenu(event.currentTarget, label, actions)}
    />
  )
}
