import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './ComposerOptionChip.module.css'

interface ComposerOptionChipProps {
  icon: IconDrawing
  label: string
  /** Shown in place of the label. */
  text?: string
  /** What it does: read aloud, and shown as a tooltip. */
  description: string
  /** Without it the chip does nothing. */
  onPress?: () => void
  /** For an option that is on or off. */
  highlighted?: boolean
  'data-testid'?: string
}

/** A setting of the next message, below its text. */
export function ComposerOptionChip(props: ComposerOptionChipProps) {
  const { icon, label, text = label, description, onPress, highlighted, 'data-testid': testId } = props
  return (
    <button
      type="button"
      data-testid={testId}
      className={styles.chip}
      title={description}
      aria-label={`${description}: ${label}`}
      aria-pressed={highlighted}
      aria-disabled={!onPress}
      onClick={onPress}
    >
      <Icon icon={icon} size={15} />
      <Text type="label-3" weight={700} color="inherit">
        {text}
      </Text>
    </button>
  )
}
