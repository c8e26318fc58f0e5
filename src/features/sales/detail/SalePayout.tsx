/*
 * Shows the way a sale is paid out, then the account, the bank and the tracking code as far as the
 * sale has them. Only the row with the method is there in every case.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { Sale } from '../sale.ts'

/** How and where the user gets the money. */
export function SalePayout({ sale }: { sale: Sale }) {
  const copyText = useCopyText()
  // The account can be missing as a whole, and its hint and bank are checked one by one, so either
  // can stand without the other.
  const { receiptMethod, receiptLabel, account, payoutReference } = sale
  // Used when the sale brings no receiptLabel, or an empty one. Every method other than 'wallet'
  // reads as a bank deposit, so a further method needs a label in the data or a case here.
  const usualLabel = receiptMethod === 'wallet' ? copyText('کیف پول وارنلو') : copyText('واریز به حساب بانکی')
  return (
    <AppCard>
      <LabelValueRow label={copyText('روش دریافت')}>
        <Text>{receiptLabel || usualLabel}</Text>
      </LabelValueRow>
      {account?.hint && (
        <LabelValueRow label={copyText('حساب')}>
          <MonoCopyText text={account.hint} lines={2} />
        </LabelValueRow>
      )}
      {account?.bank && (
        <LabelValueRow label={copyText('بانک')}>
          <Text>{account.bank}</Text>
        </LabelValueRow>
      )}
      {payoutReference && (
        <LabelValueRow label={copyText('کد پیگیری واریز')}>
          <span data-testid="sale-payout-reference" style={{ minInlineSize: 0 }}>
            <MonoCopyText text={payoutReference} lines={3} copyable />
          </span>
        </LabelValueRow>
      )}
    </AppCard>
  )
}
