import type { Json } from '#backend/core/answers.ts'
import type { DeliveredGoods, OrderStatus } from '#backend/core/orders.ts'
import { capacities } from '#backend/games/capacities.ts'
import { consoleAccount, sampleDeliveries } from './sample-deliveries.ts'

export interface PastOrder {
  family: string
  title: string
  description?: string
  price: number
  hoursAgo: number
  quantity?: number
  status?: OrderStatus
  /** The product or game whose picture it has; without one the family's illustration shows. */
  goods?: string
  delivery?: DeliveredGoods
  /** Until the customer's identity is known. */
  isHeld?: boolean
  refund?: { amount: number; label: string }
  extra?: (id: string) => Json
}

/** In hours. */
export const day = 24

const notice = (kind: string, title: string, body: string, points: string[] = [], rest: Json = {}) => ({
  delivery_notice: { kind, title, body, points, action_url: null, action_label: null, ...rest },
})

/** One order for everything that the order page can show. */
export const specialOrders: PastOrder[] = [
  {
    family: 'gift_card',
    title: 'گیفت کارت اپل 25 دلاری',
    description: '25 دلار، آمریکا',
    price: 4_125_000,
    hoursAgo: 2,
    goods: 'apple-gift-card',
    delivery: sampleDeliveries.codeWithPin,
    extra: (id) => ({
      actions: [
        { key: 'view_code', label: 'نمایش کد', style: 'primary' },
        { key: 'reorder', label: 'خرید دوباره', style: 'secondary', route: '/store/gift-cards/apple-gift-card' },
        {
          key: 'email_invoice',
          label: 'ارسال فاکتور به ایمیل',
          style: 'secondary',
          endpoint: `/api/v1/orders/${id}/invoice`,
          method: 'POST',
          confirm: { message: 'فاکتور این سفارش به ایمیل حساب شما فرستاده می‌شود.' },
        },
        { key: 'contact_support', label: 'تماس با پشتیبانی', style: 'secondary', route: '/support/new' },
      ],
    }),
  },
  {
    family: 'gift_card',
    title: 'گیفت کارت استیم 10 دلاری',
    description: '10 دلار، جهانی',
    price: 4_950_000,
    quantity: 3,
    hoursAgo: 9,
    goods: 'steam',
    delivery: sampleDeliveries.threeCodes,
  },
  {
    family: 'gift_card',
    title: 'ویزا کارت مجازی 50 دلاری',
    price: 8_800_000,
    hoursAgo: 20,
    goods: 'visa',
    delivery: sampleDeliveries.card,
  },
  {
    family: 'gaming',
    title: 'اکانت پلی‌استیشن با بازی EA Sports FC 26',
    description: 'PS5، Standard Edition، ظرفیت ۲',
    price: 6_550_000,
    hoursAgo: 1.5 * day,
    goods: 'ea-sports-fc-26',
    delivery: consoleAccount(capacities[1]!.advice),
  },
  {
    family: 'gift_card',
    title: 'استارز تلگرام 500 عددی',
    price: 1_325_000,
    hoursAgo: 2 * day,
    goods: 'telegram-stars',
    delivery: sampleDeliveries.recipient,
  },
  {
    family: 'ai',
    title: 'اشتراک یک‌ماههٔ هوش مصنوعی وارنلو',
    price: 690_000,
    hoursAgo: 3 * day,
    delivery: sampleDeliveries.done,
  },
  {
    family: 'gift_card',
    title: 'اسپاتیفای پریمیوم سه‌ماهه',
    price: 3_346_000,
    hoursAgo: 4 * day,
    goods: 'spotify',
    delivery: sampleDeliveries.siteOnly,
  },
  {
    family: 'gift_card',
    title: 'گیفت کارت گوگل پلی 100 دلاری',
    description: '100 دلار، آمریکا',
    price: 16_500_000,
    hoursAgo: 5 * day,
    status: 'under_review',
    goods: 'google-play',
    delivery: sampleDeliveries.codeWithPin,
    isHeld: true,
    extra: () =>
      notice(
        'kyc_hold',
        'برای تحویل، احراز هویت کنید',
        'پرداخت شما رسید. برای خریدهای بیشتر از 10 میلیون تومان، یک بار هویت شما را بررسی می‌کنیم.',
        ['کارت ملی و کارت بانکی خود را آماده داشته باشید.', 'بررسی معمولاً کمتر از 15 دقیقه طول می‌کشد.'],
        { action_label: 'شروع احراز هویت' },
      ),
  },
  {
    family: 'gift_card',
    title: 'گیفت کارت ریزر گلد 20 دلاری',
    price: 3_300_000,
    hoursAgo: 6 * day,
    status: 'under_review',
    goods: 'razer-gold',
    extra: () =>
      notice(
        'withheld',
        'تحویل این سفارش موقتاً متوقف شده است',
        'برای امنیت حساب شما، این خرید را یک بار دیگر بررسی می‌کنیم و نتیجه را پیامک می‌کنیم. پول شما محفوظ است.',
      ),
  },
  {
    family: 'gift_card',
    title: 'گیفت کارت آمازون 50 دلاری',
    price: 8_250_000,
    hoursAgo: 8 * day,
    status: 'refunded',
    goods: 'amazon',
    refund: { amount: 8_250_000, label: 'به کیف پول برگشت' },
    extra: () =>
      notice(
        'rejected',
        'این سفارش انجام نشد',
        'این کارت پس از پرداخت شما ناموجود شد. همهٔ مبلغ به کیف پول شما برگشت و می‌توانید گزینهٔ دیگری بخرید.',
      ),
  },
  {
    family: 'gift_card',
    title: 'گیفت کارت نینتندو 20 دلاری',
    price: 6_600_000,
    quantity: 2,
    hoursAgo: 11 * day,
    status: 'partially_refunded',
    goods: 'nintendo',
    delivery: sampleDeliveries.codeWithPin,
    refund: { amount: 3_300_000, label: 'به کیف پول برگشت' },
  },
]

export const usualOrders: Omit<PastOrder, 'hoursAgo'>[] = [
  { family: 'virtual_number', title: 'شماره مجازی تلگرام آمریکا', price: 168_000 },
  { family: 'gift_card', title: 'گیفت کارت اپل 10 دلاری', price: 1_590_000, goods: 'apple-gift-card' },
  { family: 'vps', title: 'سرور مجازی آلمان — 4 گیگابایت رم، یک‌ماهه', price: 1_290_000 },
  { family: 'gaming', title: 'شارژ کیف پول استیم 5 دلار آمریکا', price: 825_000, goods: 'steam' },
  { family: 'ai', title: 'بستهٔ 500 اعتبار هوش مصنوعی', price: 250_000 },
  { family: 'virtual_number', title: 'شماره مجازی واتساپ انگلستان', price: 214_000, status: 'cancelled' },
  { family: 'gift_card', title: 'تلگرام پریمیوم سه‌ماهه', price: 1_980_000, goods: 'telegram-premium' },
  { family: 'gift_card', title: 'گیفت کارت پلی‌استیشن 20 دلاری', price: 3_180_000, goods: 'playstation' },
  { family: 'wallet', title: 'شارژ کیف پول وارنلو', price: 500_000 },
  {
    family: 'gaming',
    title: 'گیفت استیم Hollow Knight: Silksong',
    price: 2_160_000,
    status: 'expired',
    goods: 'hollow-knight-silksong',
  },
]
