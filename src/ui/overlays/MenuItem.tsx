import { CheckIcon, Icon, type IconDrawing } from '#ui/icons.tsx'
import styles from './MenuItem.module.css'

interface MenuItemProps {
  label: string
  /** Without it the item is disabled. */
  onPress?: () => void
  icon?: IconDrawing
  /** For one of several to choose from. */
  selected?: boolean
  /** For what takes something away. */
  danger?: boolean
  'data-testid'?: string
}

/** A long list opens where its choice stands. */
const beginHere = (item: HTMLElement | null) => item?.focus()

/** A line of a popover that offers things to do or to choose. */
export function MenuItem({ label, onPress, icon, selected, danger = false, 'data-testid': testId }: MenuItemProps) {
  return (
    <button
      type="button"
      data-testid={testId}
      className={`${styles.item} ${danger ? styles.danger : ''}`}
      aria-pressed={selected}
      ref={selected ? beginHere : undefined}
      disabled={!onPress}
      onClick={onPress}
    >
      {icon && <Icon icon={icon} size={20} />}
      <span className={styles.label}>{label}</span>
      {selected && <Icon icon={CheckIcon} size={18} color="readable-accent" />}
    </button>
  )
}
