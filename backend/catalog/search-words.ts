import type { Product } from './product.ts'

/** What people call goods, where none of their texts says so. */
const otherNames: Record<string, string> = {
  'apple-gift-card': 'آیتونز itunes اپ استور اپل آیدی',
  'pubg-mobile': 'یوسی پابجی',
  'free-fire': 'جم',
  playstation: 'پی اس ان پلی استیشن',
  steam: 'والت',
  xbox: 'ایکس باکس',
  chatgpt: 'چت جی پی تی gpt هوش مصنوعی',
  binance: 'بایننس usdt',
  visa: 'ویزا کارت اعتباری',
  fortnite: 'وی باکس',
  'call-of-duty': 'کالاف سی پی',
  'cod-mobile': 'کالاف سی پی',
  'ps-plus': 'پی اس پلاس',
  icloud: 'آی کلود',
}

/** All that a product of the shop is found by. */
export const searchWordsOf = ({ name, nameEn, tagline, slug }: Pick<Product, 'name' | 'nameEn' | 'tagline' | 'slug'>) =>
  [name, nameEn, tagline, slug, otherNames[slug]].join(' ')
