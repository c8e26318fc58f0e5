import { sampleToman } from '#features/market/records/sample-goods.ts'
import { SellerHub } from './seller-hub.ts'

/** A made-up store that the loading skeleton draws. */
export const skeletonSellerHub = SellerHub.fromJson({
  seller: { name: 'فروشگاه نمونه', slug: 'sample', status: 'active', status_label: 'فعال' },
  level: { name: 'نقره‌ای' },
  balance: { available: sampleToman('1,250,000'), pending: sampleToman('850,000') },
  balance_labels: { available: 'قابل برداشت', pending: 'در انتظار' },
})
