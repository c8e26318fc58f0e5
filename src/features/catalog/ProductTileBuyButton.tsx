/*
 * A cart button with no visible text, so its title is what names it. An unavailable product
 * disables it and mutes the icon.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { CartIcon, Icon } from '#ui/icons.tsx'
import styles from './ProductTile.module.css'

export function ProductTileBuyButton({ available, onPress }: { available: boolean; onPress: () => void }) {
  const copyText = useCopyText()
  return (
    <button type="button" className={styles.buy} title={copyText('خرید')} disabled={!available} onClick={onPress}>
      <Icon icon={CartIcon} size={16} color={available ? 'readable-accent' : 'text-muted'} />
    </button>
  )
}
