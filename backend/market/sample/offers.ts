import type { Clock } from '#backend/core/clock.ts'
import { newCode } from '#backend/core/ids.ts'
import { chance } from '#backend/pictures/chance.ts'
import type { Offer } from '../offer.ts'
import type { Product } from '../product.ts'
import { CodeStock, CountedStock } from '../stock.ts'
import type { Store } from '../store.ts'

type Special = Partial<
  Pick<Offer, 'min' | 'max' | 'tiers' | 'etaMinutes' | 'terms' | 'refundTerms' | 'supportDays'>
> & {
  left?: number
  /** It was dearer before, by this part. */
  offPercent?: number
}

const tiers = [
  { minQuantity: 3, percent: 2 },
  { minQuantity: 5, percent: 5 },
  { minQuantity: 10, percent: 7.5 },
]

/** Offers with something of their own, by product and store. */
const specials: Partial<Record<string, Special>> = {
  'steam-10-us arman': {
    tiers,
    left: 24,
    terms: 'کد به‌محض پرداخت تحویل می‌شود. پیش از خرید مطمئن شوید منطقهٔ حساب استیم شما آمریکاست.',
    refundTerms: 'کد استفاده‌نشده تا 24 ساعت پس گرفته می‌شود.',
    supportDays: 7,
  },
  'steam-10-us nova': { offPercent: 6 },
  'apple-10-us sib': { tiers: tiers.slice(0, 2), supportDays: 30 },
  'razer-gold-10 nova': { min: 5, max: 20, left: 3 },
  'telegram-premium-3 nova': { etaMinutes: 45, terms: 'نام کاربری تلگرام را در گفت‌وگوی سفارش بفرستید؛ رمز لازم نیست.' },
  'telegram-premium-3 arman': { etaMinutes: 90 },
  'chatgpt-plus-1 arman': { etaMinutes: 90, supportDays: 30, terms: 'فعال‌سازی روی حساب خودتان؛ رمز را به کسی ندهید.' },
  'chatgpt-plus-1 nova': { etaMinutes: 45, offPercent: 8 },
  'canva-pro-12 license': { etaMinutes: 45 },
  'nintendo-35-us kelid': { left: 0 },
  'free-fire-1060 nova': { left: 0, etaMinutes: 45 },
  'elden-ring pixel': { left: 1, offPercent: 12 },
  'google-play-25-us setareh': {
    left: 22,
    offPercent: 4,
    min: 1,
    max: 8,
    tiers: [
      { minQuantity: 3, percent: 2.5 },
      { minQuantity: 5, percent: 12.25 },
    ],
    terms: 'فقط برای حساب‌های Google Play آمریکا.\nکد را همان روز فعال کنید.',
    refundTerms: 'کد استفاده‌نشده تا 24 ساعت پس گرفته می‌شود.',
    supportDays: 14,
  },
  'discord-nitro-1 setareh': { left: 9, etaMinutes: 90, terms: 'لینک هدیهٔ Nitro را در همین سفارش می‌فرستم.' },
  'minecraft setareh': { left: 12 },
  'roblox-10-us setareh': { left: 0 },
  'youtube-premium-1 setareh': { left: 5, etaMinutes: 120 },
  'midjourney-1 setareh': { left: 4, etaMinutes: 60 },
  'apple-500-tr setareh': { left: 6 },
  'windows-11-pro license': {
    supportDays: 365,
    refundTerms: 'اگر فعال نشد، همان روز کلید تازه می‌دهیم یا همهٔ مبلغ را برمی‌گردانیم.',
  },
}

/** What stores that activate by hand ask for that. */
const minutesByHand: Partial<Record<string, number>> = { mahtab: 60, turbo: 50 }

export function sampleOffer(clock: Clock, product: Product, store: Store, usualPrice: number): Offer {
  const name = `${product.slug} ${store.slug}`
  const next = chance(name)
  const { left = 4 + Math.floor(next() * 12), offPercent, ...special } = specials[name] ?? {}
  const price = Math.round((usualPrice * (0.985 + next() * 0.04)) / 1000) * 1000
  const etaMinutes = special.etaMinutes ?? minutesByHand[store.slug]
  return {
    id: `ofr-${name.replace(' ', '-')}`,
    store,
    product,
    status: 'active',
    price,
    delivery: etaMinutes ? 'manual' : 'instant',
    stock: etaMinutes ? new CountedStock(left) : codeStock(clock, left),
    min: 1,
    max: 10,
    tiers: [],
    ...special,
    ...(etaMinutes && { etaMinutes }),
    ...(offPercent && { compareAt: Math.round(price / (1 - offPercent / 100) / 1000) * 1000 }),
  }
}

function codeStock(clock: Clock, count: number): CodeStock {
  const stock = new CodeStock(clock)
  stock.add(Array.from({ length: count }, () => newCode()))
  return stock
}
