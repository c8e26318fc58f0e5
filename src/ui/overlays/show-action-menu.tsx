import type { ComponentProps } from 'react'
import { showAnchoredPopover } from './anchored-popover.ts'
import { MenuItem } from './MenuItem.tsx'

export type MenuAction = Omit<ComponentProps<typeof MenuItem>, 'selected'>

/** Offers things to do beside the button that was pressed, and does the chosen one. `false` stands for one that is not offered now. */
export async function showActionMenu(anchor: Element, label: string, actions: readonly (MenuAction | false)[]) {
  const chosen = await showAnchoredPopover<MenuAction>({
    anchor,
    label,
    build: (close) =>
      actions.map(
        (action) =>
          action && <MenuItem {...action} key={action.label} onPress={action.onPress && (() => close(action))} />,
      ),
  })
  chosen?.onPress?.()
}
