/*
 * Draws a round icon button of a given diameter.
 */
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import styles from './CallButtons.module.css'

interface CallRoundButtonProps {
  label: string
  icon: IconDrawing
  diameter: number
  danger?: boolean
  /** Without it the button is disabled. */
  onPress?: () => void
  'data-testid'?: string
}

/**
 * The rest is spread first, so it can't override the attributes below. The icon grows with the
 * button: a diameter of 96 gives about 40, one of 58 about 24.
 */
export function CallRoundButton({ label, icon, diameter, danger, onPress, ...rest }: CallRoundButtonProps) {
  return (
    <button
      {...rest}
      type="button"
      className={`${styles.round} ${danger ? styles.danger : ''}`}
      style={{ inlineSize: diameter, blockSize: diameter }}
      aria-label={label}
      disabled={!onPress}
      onClick={onPress}
    >
      <Icon icon={icon} size={0.42 * diameter} />
    </button>
  )
}
