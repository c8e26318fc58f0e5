/*
 * Offers buying and selling as two buttons, one of them pressed. It keeps no state: the owner
 * passes the current side in and gets the new one through onChange.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Text } from '#ui/text/Text.tsx'
import styles from './DirectionSwitch.module.css'

interface DirectionSwitchProps {
  productName: string
  isSelling: boolean
  onChange: (isSelling: boolean) => void
}

/** Whether to buy a product or to sell one's own. */
export function DirectionSwitch({ productName: name, isSelling, onChange }: DirectionSwitchProps) {
  const copyText = useCopyText()
  // The inner names are fixed words for keys and test ids, apart from the labels, which change
  // with product and language.
  const sides = [
    { sells: false, name: 'buy', label: copyText('خرید {name}', { name }) },
    { sells: true, name: 'sell', label: copyText('فروش {name}', { name }) },
  ]
  // Pressing the side that is already on does nothing, so onChange stands for a real change.
  return (
    <div className={styles.switch}>
      {sides.map(({ sells, name, label }) => (
        <button
          key={name}
          type="button"
          data-testid={`direction-${name}`}
          className={styles.side}
          aria-pressed={sells === isSelling}
          onClick={() => sells !== isSelling && onChange(sells)}
        >
          <Text type="label-1" color="inherit" align="center" lines={2}>
            {label}
          </Text>
        </button>
      ))}
    </div>
  )
}
