/*
 * Draws one labelled row with a wallet icon, a title and a switch, and keeps no state itself:
 * `checked` comes in from the caller and a press goes out through `onChange`. The amount line
 * below the title shows only while the switch is on and `bankShare` is not null, so an unknown
 * share leaves the title alone.
 */
import type { Money } from '#core/api/money.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Switch } from '#ui/fields/Switch.tsx'
import { Icon, WalletIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './payments.module.css'

interface WalletSplitSwitchProps {
  checked: boolean
  /**
   * Gets the switch's new position, not the event.
   */
  onChange: (checked: boolean) => void
  /** What is left for the bank to collect. */
  bankShare: Money | null
}

/** Spends the wallet's balance before the bank collects the rest. */
export function WalletSplitSwitch({ checked, onChange, bankShare }: WalletSplitSwitchProps) {
  const copyText = useCopyText()
  return (
    <label className={styles.split}>
      <Icon icon={WalletIcon} color="readable-accent" />
      <Column grow gap={2}>
        <Text type="heading-6" weight={700}>
          {copyText('استفاده از موجودی کیف پول')}
        </Text>
        {checked && bankShare && (
          <Row gap={4}>
            <Text type="body-3">{copyText('مبلغ پرداخت در درگاه: ')}</Text>
            <MoneyText money={bankShare} type="body-3" />
          </Row>
        )}
      </Column>
      <Switch checked={checked} onChange={(event) => onChange(event.target.checked)} />
    </label>
  )
}
