/*
 * Lists the amounts of a sale as rows: quantity, rate, total, fee and, below a divider, the
 * payout. It calculates nothing, so the amounts have to agree with each other when they come in. A
 * missing rate, total or fee leaves out its row, while the payout row is drawn even for null.
 */
import type { Money } from '#core/api/money.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { isZeroAmount } from '#ui/format/money.ts'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'

interface SaleAmountRowsProps {
  quantityLabel: string
  /**
   * Already formatted text, joined with the currency as it is: "50" and "USD" read "50 USD".
   */
  quantity: string
  faceCurrency: string
  unitPrice: Money | null
  /**
   * Needs a fee beside it that isn't zero. With a fee of zero the fee row stays and this one goes;
   * with no fee at all both are left out.
   */
  subtotal?: Money | null
  feeLabel: string
  fee: Money | null
  payout: Money | null
}

/** From what is sold to what the user gets for it. */
export function SaleAmountRows(props: SaleAmountRowsProps) {
  const copyText = useCopyText()
  const { quantityLabel, quantity, faceCurrency, unitPrice, subtotal, feeLabel, fee, payout } = props
  return (
    <>
      <LabelValueRow label={quantityLabel}>
        <MonoCopyText text={`${quantity} ${faceCurrency}`} />
      </LabelValueRow>
      {unitPrice && (
        <LabelValueRow label={copyText('نرخ هر ') + wrapLtrRuns(faceCurrency)}>
          <MoneyText money={unitPrice} type="heading-6" />
        </LabelValueRow>
      )}
      {subtotal && fee && !isZeroAmount(fee) && (
        <LabelValueRow label={copyText('مبلغ کل')}>
          <MoneyText money={subtotal} type="heading-6" />
        </LabelValueRow>
      )}
      {fee && (
        <LabelValueRow label={feeLabel}>
          <MoneyText money={fee} type="heading-6" />
        </LabelValueRow>
      )}
      <Divider space={[12, 4]} />
      <LabelValueRow label={copyText('مبلغ دریافتی شما')}>
        <MoneyText money={payout} type="heading-4" weight={800} color="readable-accent" />
      </LabelValueRow>
    </>
  )
}
