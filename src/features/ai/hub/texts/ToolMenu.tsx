import type { ComponentProps } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { DeleteIcon } from '#ui/icons.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import type { ToolActions } from '../actions/tool-actions.ts'

type MenuAction = Exclude<ComponentProps<typeof ActionMenuButton>['actions'][number], false>

interface ToolMenuProps {
  actions: ToolActions
  /** How the test ids of the menu and its rows begin. */
  name: string
  /** Leaves what is open for a new one, also while it is being made. */
  fresh: MenuAction
  /** What else can be done with the open one. */
  more?: readonly (MenuAction | false)[]
  /** Nothing where none is open, or it can't be deleted. */
  remove: Pick<MenuAction, 'label' | 'onPress'> | false
}

/** The last button of a tool's top bar: what is seldom needed. */
export function ToolMenu({ actions, name, fresh, more = [], remove }: ToolMenuProps) {
  const copyText = useCopyText()
  const { action, isRun } = useNotifierState(actions)
  return (
    <ActionMenuButton
      label={copyText('گزینه‌ها')}
      disabled={action !== undefined && !isRun}
      data-testid={`${name}-menu`}
      actions={[
        { ...fresh, 'data-testid': `${name}-new` },
        ...more,
        remove && { ...remove, icon: DeleteIcon, danger: true, 'data-testid': `${name}-delete` },
      ]}
    />
  )
}
