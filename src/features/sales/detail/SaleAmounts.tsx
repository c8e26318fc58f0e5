/*
 * Puts the amounts of a sale on a card, with the labels that suit a finished request.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { SaleAmountRows } from '../SaleAmountRows.tsx'
import type { Sale } from '../sale.ts'

export function SaleAmounts({ sale }: { sale: Sale }) {
  const copyText = useCopyText()
  // The labels follow the spread, so they win over fields of the same name.
  return (
    <AppCard>
      <SaleAmountRows {...sale} quantityLabel={copyText('مقدار فروش')} feeLabel={copyText('کارمزد (کسر شده)')} />
    </AppCard>
  )
}
