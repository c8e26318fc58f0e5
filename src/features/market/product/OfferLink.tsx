import type { ComponentPropsWithoutRef } from 'react'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './OfferCard.module.css'

interface OfferLinkProps extends Omit<ComponentPropsWithoutRef<'button'>, 'onClick'> {
  label: string
  icon?: IconDrawing
  /** Without it the link is disabled. */
  onPress: (() => void) | undefined
}

/** What else one can do with an offer, quieter than buying. */
export const OfferLink = ({ label, icon, onPress, ...button }: OfferLinkProps) => (
  <button {...button} type="button" className={styles.link} disabled={!onPress} onClick={onPress}>
    <Text type="label-2" weight={700} color="inherit">
      {label}
    </Text>
    {icon && <Icon icon={icon} size={16} />}
  </button>
)
