/*
 * Draws the payout requests as rows of one card, in the order in which they are given. Each row
 * joins the money with a line of label, destination and time, and offers a cancel button where the
 * payout allows it. The button hands the payout's id to `page`, and the `cancelling` set in
 * `state` keeps that one button disabled while the id is in it.
 */
import { Fragment } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PartTitle } from '#features/market/parts/PartTitle.tsx'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './PayoutList.module.css'
import type { PayoutRequest } from './seller-finance.ts'
import type { PayoutsSectionProps } from './seller-finance-state.ts'

/**
 * Keyed by the value that the payout carries. A destination without an entry here is shown by that
 * raw value, through the `??` in the row.
 */
const destinations = new Map([
  ['bank', 'حساب بانکی'],
  ['wallet', 'کیف پول وارنلو'],
])

interface PayoutListProps extends PayoutsSectionProps {
  /**
   * `PayoutsSection` passes this only when it has entries; an empty one would leave the title
   * standing over an empty card.
   */
  payouts: readonly PayoutRequest[]
}

/** What was asked to be paid out. */
export function PayoutList({ payouts, state, page }: PayoutListProps) {
  const copyText = useCopyText()
  return (
    <>
      <PartTitle title={copyText('درخواست‌های برداشت')} />
      <AppCard padding={{ x: 16, y: 4 }}>
        {payouts.map(({ id, label, amount, destination, cancellable, at }, index) => (
          <Fragment key={id}>
            {index > 0 && <Divider />}
            <Row gap={12} padding={{ y: 12 }} data-testid={`payout-${id}`}>
              <Column gap={2} grow>
                <MoneyText money={amount} />
                <Text type="body-3" color="text-muted">
                  {[
                    label,
                    destination && copyText(destinations.get(destination) ?? destination),
                    formatJalaliLongDateTime(at),
                  ]
                    .filter(Boolean)
                    .join('، ')}
                </Text>
              </Column>
              {cancellable && (
                <button
                  type="button"
                  className={styles.cancel}
                  disabled={state.cancelling.has(id)}
                  onClick={() => void page.cancelPayout(id)}
                >
                  <Text type="label-1" color="inherit" align="center">
                    {copyText('لغو')}
                  </Text>
                </button>
              )}
            </Row>
          </Fragment>
        ))}
      </AppCard>
    </>
  )
}
