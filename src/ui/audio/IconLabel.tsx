import { Icon, type IconDrawing } from '#ui/icons.tsx'
import styles from './IconLabel.module.css'

interface IconLabelProps {
  readonly text: string
  readonly icon?: IconDrawing
  /** In the accent, with a dot. */
  readonly isActive?: boolean
}

/** A small pill over a picture that moves. */
export function IconLabel({ text, icon, isActive = false }: IconLabelProps) {
  return (
    <span className={styles.label} data-active={isActive}>
      {icon && <Icon icon={icon} size={13} color="accent" />}
      {isActive && <span className={styles.dot} />}
      {text}
    </span>
  )
}
