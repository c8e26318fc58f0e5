/*
 * Builds placeholder products by sending made-up JSON through `CatalogProduct.fromJson`, the same
 * parser that takes JSON of this shape elsewhere, so a field that it needs has to be added here
 * too.
 */
import type { JsonMap } from '#core/api/json.ts'
import { sampleMoney } from '#ui/format/money.ts'
import { CatalogProduct } from './catalog-product.ts'

/**
 * Used in turn: index 6 gets the first name again, while its slug "placeholder-6" stays distinct.
 */
const names = [
  'گیفت کارت اپل',
  'استارز تلگرام',
  'گیفت کارت UUSD',
  'گیفت کارت گوگل پلی',
  'گیفت کارت استیم',
  'ویزا کارت مجازی',
]

export const samplePrice = sampleMoney('262,570')

/** Made-up products, drawn as skeletons while the real ones load. */
export const skeletonGiftCardJson = (index: number): JsonMap => ({
  slug: `placeholder-${index}`,
  name: names[index % names.length],
  badges: [{ label: 'تحویل آنی' }],
  instant: true,
  available: true,
  image: { url: '' },
  price_from: samplePrice,
  unit_label: 'هر 1 واحد',
})

export const skeletonCatalogProducts = (count: number): CatalogProduct[] =>
  Array.from({ length: count }, (_, index) => CatalogProduct.fromJson(skeletonGiftCardJson(index)))
