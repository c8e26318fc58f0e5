/*
 * Draws one payout method as a toggle button that keeps no state: the parent passes selected,
 * which sets aria-pressed and the icon colour, and hears of a press through onPress.
 */
import { Landmark } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, WalletIcon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { PayoutMethod } from '../sell-config.ts'
import styles from './form.module.css'

interface PayoutMethodTileProps {
  method: PayoutMethod
  selected: boolean
  onPress: () => void
}

export function PayoutMethodTile({ method, selected, onPress }: PayoutMethodTileProps) {
  const copyText = useCopyText()
  // Every method but 'wallet' gets the bank icon and label, so another PayoutMethod would look
  // like a bank transfer.
  const isWallet = method === 'wallet'
  return (
    <button
      type="button"
      data-testid={`sell-method-${method}`}
      className={styles.method}
      aria-pressed={selected}
      onClick={onPress}
    >
      <Icon icon={isWallet ? WalletIcon : Landmark} size={22} color={selected ? 'readable-accent' : 'text-muted'} />
      <Text type="label-2" color="inherit" align="center">
        {isWallet ? copyText('کیف پول وارنلو') : copyText('واریز به حساب بانکی')}
      </Text>
    </button>
  )
}
