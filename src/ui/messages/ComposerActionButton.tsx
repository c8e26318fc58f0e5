import { Icon, type IconDrawing } from '#ui/icons.tsx'
import styles from './ComposerActionButton.module.css'

interface ComposerActionButtonProps {
  icon: IconDrawing
  label: string
  /** Without it the button is disabled. */
  onPress?: () => void
  primary?: boolean
  'data-testid'?: string
}

/** A round button beside the field of a reply. */
export function ComposerActionButton({ icon, label, onPress, primary = false, ...rest }: ComposerActionButtonProps) {
  return (
    <button
      {...rest}
      type="button"
      className={`${styles.button} ${primary ? styles.primary : ''}`}
      title={label}
      disabled={!onPress}
      onClick={onPress}
    >
      <Icon icon={icon} size={22} />
    </button>
  )
}
