import type { Category } from '#backend/market/product.ts'

interface OfferField {
  key: string
  label: string
  type: 'text' | 'textarea' | 'number' | 'select' | 'bool'
  /** "product" ones are asked only of who describes a new product. */
  scope: 'offer' | 'product'
  required?: boolean
  options?: { key: string; label: string }[]
  help?: string
  max?: number
}

interface CategoryRules {
  kind: string
  /** Its products have a region and a face value. */
  isValued?: boolean
  isManualOnly?: boolean
  minLevel?: number
  fields: OfferField[]
}

const source: OfferField = {
  key: 'source',
  label: 'از کجا تهیه می‌کنید؟',
  type: 'text',
  scope: 'offer',
  help: 'خریدار آن را نمی‌بیند؛ فقط برای بررسی کارشناسان است.',
  max: 120,
}

const giftCard: CategoryRules = {
  kind: 'کد گیفت کارت',
  isValued: true,
  fields: [
    {
      key: 'form',
      label: 'شکل کد',
      type: 'select',
      scope: 'offer',
      required: true,
      options: [
        { key: 'text', label: 'متن' },
        { key: 'picture', label: 'عکس کارت' },
      ],
    },
    source,
    { key: 'refillable', label: 'روی یک حساب بیش از یک بار فعال می‌شود', type: 'bool', scope: 'offer' },
  ],
}

const gameKey: CategoryRules = {
  kind: 'کلید فعال‌سازی',
  fields: [
    {
      key: 'platform',
      label: 'روی چه فروشگاهی فعال می‌شود؟',
      type: 'select',
      scope: 'product',
      required: true,
      options: ['Steam', 'Epic Games', 'Rockstar', 'Xbox'].map((name) => ({ key: name, label: name })),
    },
    { key: 'edition', label: 'نسخه', type: 'text', scope: 'product', max: 60 },
    source,
  ],
}

const subscription: CategoryRules = {
  kind: 'فعال‌سازی اشتراک',
  fields: [
    {
      key: 'account',
      label: 'روی کدام حساب؟',
      type: 'select',
      scope: 'offer',
      required: true,
      options: [
        { key: 'own', label: 'حساب خود خریدار' },
        { key: 'ready', label: 'حساب آماده' },
      ],
    },
    { key: 'months', label: 'چند ماه؟', type: 'number', scope: 'product', required: true, max: 2 },
    { key: 'steps', label: 'روش فعال‌سازی', type: 'textarea', scope: 'offer', max: 1000 },
  ],
}

const license: CategoryRules = {
  kind: 'لایسنس',
  minLevel: 4,
  fields: [{ key: 'devices', label: 'تعداد دستگاه', type: 'number', scope: 'offer', required: true, max: 3 }, source],
}

const rules: Record<string, CategoryRules> = {
  'gift-cards': giftCard,
  games: gameKey,
  'game-credit': { kind: 'شارژ درون بازی', isManualOnly: true, fields: [] },
  software: license,
  subscriptions: subscription,
  messengers: { ...subscription, isManualOnly: true },
}

/** A category's own rules, or those of the one above it. */
export const rulesOf = ({ slug, parent }: Category): CategoryRules => rules[slug] ?? rules[parent!]!

export const offerFieldsOf = (category: Category): OfferField[] =>
  rulesOf(category).fields.filter(({ scope }) => scope === 'offer')

export const regions = [
  { code: 'us', name: 'آمریکا' },
  { code: 'tr', name: 'ترکیه' },
  { code: 'ae', name: 'امارات' },
  { code: 'global', name: 'جهانی' },
]

export const currencies = { USD: 'دلار', EUR: 'یورو', TRY: 'لیر', AED: 'درهم' }

export const manualDeliveryMaxHours = 72
