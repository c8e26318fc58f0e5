/*
 * Shows a delivery text beside a clock, in a plain or a highlighted look.
 */
import { ClockIcon, Icon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './playstation.module.css'

/** By when an account arrives. */
export function PsDeliveryPill({ text, highlighted = false }: { text: string; highlighted?: boolean }) {
  // The text inherits its colour from the pill in both looks; the clock does so only when
  // highlighted and is otherwise accent coloured.
  return (
    <span className={`${styles.delivery} ${highlighted ? styles.highlighted : ''}`}>
      <Icon icon={ClockIcon} size={18} color={highlighted ? 'inherit' : 'readable-accent'} />
      <Text type="label-2" weight={900} color="inherit">
        {text}
      </Text>
    </span>
  )
}
