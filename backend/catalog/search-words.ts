import type { Product, ProductType } from './product.ts'

/** What people call goods, where none of their texts says so. */
const otherNames: Record<string, string> = {
  'apple-gift-card': 'آیتونز itunes اپ استور اپل آیدی',
  'pubg-mobile': 'یوسی پابجی',
  'free-fire': 'جم',
  playstation: 'پی اس ان پلی استیشن',
  steam: 'والت',
  xbox: 'ایکس باکس',
  chatgpt: 'چت جی پی تی پلاس gpt هوش مصنوعی',
  binance: 'بایننس usdt',
  visa: 'ویزا کارت اعتباری',
  fortnite: 'وی باکس',
  'call-of-duty': 'کالاف سی پی',
  'cod-mobile': 'کالاف سی پی',
  'ps-plus': 'پی اس پلاس',
  icloud: 'آی کلود',
  nintendo: 'سوییچ',
  mastercard: 'مجازی',
}

const namesOfKinds: Record<ProductType, string> = {
  gift_card: 'خرید کارت هدیه شارژ gift card',
  subscription: 'خرید اکانت ماهانه سالانه',
  top_up: 'خرید',
}

/** All that a product of the shop is called. */
export const namesOf = ({ name, nameEn, tagline, slug, type }: Omit<Product, 'variants'>) =>
  [name, nameEn, tagline, slug, otherNames[slug], namesOfKinds[type]].join(' ')

/** What it is found by: its names with each amount that it is sold in. */
export function searchTextsOf(product: Product): string[] {
  const names = namesOf(product)
  return product.variants.flatMap(({ label, custom, region }) => {
    // What buyers choose themselves is in dollars.
    const amounts = [label.replaceAll(',', ''), ...(custom?.quick ?? []).map((amount) => `${amount} دلار`)]
    return amounts.map((amount) => `${names} ${amount} ${region.name}`)
  })
}
