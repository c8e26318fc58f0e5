/*
 * Makes placeholder records by passing invented JSON through the real readers, so fields left out
 * here take the readers' own defaults. The seller's JSON goes into each offer, and the same six
 * products serve the detail and the home sections. `sampleToman` derives the rial text by dropping
 * the commas and adding a zero: '1,650,000' gives '16500000'.
 */
import type { JsonMap } from '#core/api/json.ts'
import { MarketHome } from './market-home.ts'
import { MarketOffer } from './market-offer.ts'
import { MarketProduct } from './market-product.ts'
import type { MarketProductDetail } from './market-product-detail.ts'
import { SellerSummary } from './seller-summary.ts'

// Made-up goods and stores that loading skeletons draw.

export const sampleToman = (toman: string): JsonMap => ({ toman, irr: `${toman.replaceAll(',', '')}0` })

const sellerJson: JsonMap = {
  slug: 'sample',
  name: 'فروشگاه نمونه',
  level: { name: 'نقره‌ای' },
  satisfaction: { label: '98 درصد رضایت' },
  completed_sales: 1200,
  tagline: 'تحویل سریع و پشتیبانی هر روز هفته',
  joined_days: 400,
  avg_delivery_minutes: 5,
  followers: 320,
}

const productJson: JsonMap = {
  slug: 'sample',
  title: 'گیفت کارت ده دلاری استیم',
  brand: { slug: 'steam', name: 'Steam' },
  region: { name: 'آمریکا' },
  face: { label: '10 دلار' },
  offers_count: 4,
  available: true,
  instant: true,
  from_price: sampleToman('1,650,000'),
}

const offerJson: JsonMap = {
  id: 'sample',
  seller: sellerJson,
  price: sampleToman('1,650,000'),
  delivery: { type: 'instant' },
  available: 12,
  quantity: { min: 1, max: 10 },
}

export const skeletonSeller = SellerSummary.fromJson(sellerJson)

/**
 * Just the slug differs, from 'sample-0' to 'sample-5'. No id is given, so the slug is what tells
 * these products apart.
 */
export const skeletonProducts = Array.from({ length: 6 }, (_, index) =>
  MarketProduct.fromJson({ ...productJson, slug: `sample-${index}` }),
)

/**
 * Written out as a record instead of being read from JSON, so a required field added to
 * `MarketProductDetail` has to be added here too before this compiles.
 */
export const skeletonProductDetail: MarketProductDetail = {
  product: skeletonProducts[0]!,
  offers: Array.from({ length: 3 }, (_, index) => MarketOffer.fromJson({ ...offerJson, id: `sample-${index}` })),
  canTrade: true,
  purchaseOnWeb: false,
  wishlisted: false,
}

/**
 * `sections` has to come after the spread, since it replaces the list that the reader returns.
 * That lets both rows reuse the products already read above.
 */
export const skeletonMarketHome: MarketHome = {
  ...MarketHome.fromJson({
    categories: ['گیفت کارت', 'بازی', 'نرم‌افزار', 'اشتراک'].map((name, index) => ({ slug: String(index), name })),
    can_trade: true,
  }),
  sections: ['پرفروش‌ها', 'ارزان‌ترین‌ها'].map((title) => ({ key: title, title, products: skeletonProducts })),
}
