/*
 * Builds its order through OrderDetail.fromJson, so the skeleton draws the same type as a real
 * order.
 */
import { OrderDetail } from '../order-detail.ts'
import { sampleOrderMoney, skeletonOrderJson } from '../sample-orders.ts'

/** A made-up order that the loading skeleton draws. */
export function skeletonOrderDetail(): OrderDetail {
  // The shared summary fields are spread first, so a key written below wins over the same key
  // there.
  return OrderDetail.fromJson({
    ...skeletonOrderJson(0),
    items: [{ title: 'گیفت کارت اپل', description: '25 دلار — آمریکا', quantity: 1, subtotal: sampleOrderMoney }],
    totals: { total: sampleOrderMoney },
    refunds: [],
    deliveries: [
      {
        id: 'FUL-PLACEHOLDER',
        state: 'delivered',
        state_label: 'تحویل شد',
        product: 'گیفت کارت اپل',
        variant: '25 دلار',
        has_content: true,
      },
    ],
    actions: [{ key: 'reveal', label: 'نمایش کد', style: 'primary' }],
    paid_at: '2026-09-30T10:00:00Z',
  })
}
