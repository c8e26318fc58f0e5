import type { MarketOrder } from '../records/market-order.ts'
import { isAwaited } from '../records/unit-status.ts'

/** What a buyer wants to know of the money while it is neither the seller's nor back; nothing at other times. */
export function whereMoneyIs({ paidAt, items, canConfirm, canDispute, openDisputeId }: MarketOrder): string | null {
  if (openDisputeId) return 'سهم فروشنده تا روشن شدن پرونده مسدود می‌ماند.'
  if (canConfirm) return 'مبلغ نزد وارنلو است و پس از تأیید شما یا پایان مهلت بررسی به فروشنده پرداخت می‌شود.'
  // Whoever may complain but not confirm waits for a code that is withheld.
  const isUnderWay = canDispute || (paidAt !== null && items.some(({ units }) => units.some(isAwaited)))
  return isUnderWay ? 'مبلغ نزد وارنلو می‌ماند تا سفارش را تحویل بگیرید و بررسی کنید.' : null
}
