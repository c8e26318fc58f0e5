import { useCopyText } from '#app/theme/copy-text.ts'
import { SaleAmountRows } from '#features/orders/sales/SaleAmountRows.tsx'
import type { Sale } from '#features/orders/sales/sale.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'

export function SaleAmounts({ sale }: { sale: Sale }) {
  const copyText = useCopyText()
  return (
    <AppCard>
      <SaleAmountRows {...sale} quantityLabel={copyText('مقدار فروش')} feeLabel={copyText('کارمزد (کسر شده)')} />
    </AppCard>
  )
}
