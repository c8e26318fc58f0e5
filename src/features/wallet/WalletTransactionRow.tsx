import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { orderLocation } from '#features/orders/locations.ts'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { signedMoney } from '#ui/format/money.ts'
import { Row } from '#ui/layout/Row.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Facts } from '#ui/text/Facts.tsx'
import { transactionKindStyle } from './transaction-kind-style.ts'
import styles from './wallet.module.css'
import type { WalletTransaction } from './wallet-transaction.ts'

export function WalletTransactionRow({ transaction }: { transaction: WalletTransaction }) {
  const navigator = useNavigator()
  const { typeLabel, type, direction, amount, description, orderId, createdAt } = transaction
  const { icon, foreground, background } = transactionKindStyle(type, direction)
  const isCredit = direction === 'credit'
  return (
    <ActionRow
      title={typeLabel}
      subtitle={<Facts of={[formatJalaliLongDateTime(createdAt), description]} />}
      leading={<IconBadge icon={icon} size={40} color={foreground} background={background} />}
      trailing={
        <Row gap={12} justify="end" style={{ flex: '1 0 auto', maxInlineSize: '100%' }}>
          <span className={styles.amount}>
            <MoneyText
              money={signedMoney(amount, isCredit)}
              type="heading-6"
              weight={800}
              color={isCredit ? 'success' : 'text'}
            />
          </span>
          {orderId === null && <span className={styles.noChevron} />}
        </Row>
      }
      onPress={orderId === null ? undefined : opening(navigator, orderLocation(orderId))}
      data-testid="wallet-transaction"
    />
  )
}
