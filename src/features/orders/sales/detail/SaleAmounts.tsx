import { useCopyText } from '#app/theme/copy-text.ts'
import { wrapLtrRuns } from '#core/api/json.ts'
import { isZeroAmount } from '#ui/format/money.ts'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import type { Sale } from '../sale.ts'
import styles from './detail.module.css'

/** From what was sold to what the user gets for it. */
export function SaleAmounts({ sale }: { sale: Sale }) {
  const copyText = useCopyText()
  const { quantity, faceCurrency, unitPrice, subtotal, fee, payout } = sale
  return (
    <AppCard>
      <LabelValueRow label={copyText('مقدار فروش')}>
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
        <LabelValueRow label={copyText('کارمزد (کسر شده)')}>
          <MoneyText money={fee} type="heading-6" />
        </LabelValueRow>
      )}
      <hr className={styles.divider} />
      <LabelValueRow label={copyText('مبلغ دریافتی شما')}>
        <MoneyText money={payout} type="heading-4" weight={800} color="readable-accent" />
      </LabelValueRow>
    </AppCard>
  )
}
