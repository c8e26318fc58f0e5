/*
 * Runs sample JSON through the same parsers as real answers, so that placeholders have the shape
 * of loaded offers.
 */
import { sampleToman } from '#features/market/records/sample-goods.ts'
import { SellerOffer } from './seller-offer.ts'

const offerJson = {
  id: 'sample',
  status: { key: 'active', label: 'در حال فروش', tone: 'success' },
  product: {
    slug: 'sample',
    title: 'گیفت کارت ده دلاری استیم',
    region: { name: 'آمریکا' },
    face: { label: '10 دلار' },
  },
  price: sampleToman('1,650,000'),
  available: 12,
  sales: 120,
  actions: ['pause'],
}

/** A made-up offer, for loading skeletons. */
export const skeletonSellerOffer = SellerOffer.fromJson(offerJson)

/**
 * The ids run from "sample-0" to "sample-4", so the five entries stay distinct where an id serves
 * as key.
 */
export const skeletonSellerOffers = Array.from({ length: 5 }, (_, index) =>
  SellerOffer.fromListJson({ ...offerJson, id: `sample-${index}` }),
)
