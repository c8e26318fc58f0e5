/*
 * Draws an icon button in one fixed size and filled look inside a count badge, which gets 0 if no
 * count is given.
 */
import { IconButton } from '#ui/buttons/IconButton.tsx'
import type { IconDrawing } from '#ui/icons.tsx'
import { CountBadge } from '#ui/rows/CountBadge.tsx'

interface HeaderIconButtonProps {
  icon: IconDrawing
  label: string
  onPress: () => void
  count?: number
}

export const HeaderIconButton = ({ count = 0, ...button }: HeaderIconButtonProps) => (
  <CountBadge count={count}>
    <IconButton {...button} filled size={21} />
  </CountBadge>
)
