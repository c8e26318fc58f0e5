import type { ComponentPropsWithRef, MouseEvent } from 'react'
import { prepareOpening } from '#core/navigation/opening.ts'
import type { KitColor } from '#ui/colors.ts'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import styles from './IconButton.module.css'

interface IconButtonProps extends Omit<ComponentPropsWithRef<'button'>, 'children' | 'color' | 'onClick'> {
  icon: IconDrawing
  /** What the button does: read aloud, and shown as a tooltip. */
  label: string
  /** Without it the button is disabled. */
  onPress?: (event: MouseEvent<HTMLButtonElement>) => void
  size?: number
  color?: KitColor
  /** On a round surface of its own. */
  filled?: boolean
}

/** An icon to press, 48 x 48 to the finger however small it is drawn. */
export function IconButton({
  icon,
  label,
  onPress,
  size = 24,
  color = 'text',
  filled = false,
  ...rest
}: IconButtonProps) {
  return (
    <button
      {...rest}
      type="button"
      className={`${styles.button} ${filled ? styles.filled : ''}`}
      // It names the button, too: a label beside it would be read as well.
      title={label}
      disabled={!onPress}
      onPointerDown={() => prepareOpening(onPress)}
      onClick={onPress}
    >
      <Icon icon={icon} size={size} color={color} />
    </button>
  )
}
