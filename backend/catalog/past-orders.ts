/*
 * Lists the past gift card orders that addSampleOrders gives to addPastOrders for the sample
 * customer. An entry joins a picture found by slug, where the goods have one of the shared
 * sampleDeliveries, with a status and a refund where the order needs them, while extra adds answer
 * fields of its own. The price is for the whole order, not for one card: three Steam cards of 10
 * dollars at 165,000 tomans make 4,950,000. The `!` after each picture silences the compiler, so a
 * misspelt slug is not caught when the code is built.
 */
import type { Json } from '#backend/core/answers.ts'
import { contactSupport } from '#backend/core/order-json.ts'
import { day, type PastOrder, threeTimes } from '#backend/core/past-orders.ts'
import { cataloguePicture } from '#backend/pictures/catalogue-pictures.ts'
import { sampleDeliveries } from './sample-deliveries.ts'

/**
 * Spreads rest last, so what a caller puts there replaces the null action fields. Without points
 * the list is empty rather than absent.
 */
const notice = (kind: string, title: string, body: string, points: string[] = [], rest: Json = {}) => ({
  delivery_notice: { kind, title, body, points, action_url: null, action_label: null, ...rest },
})

/** Among them one for everything that the order page can show. */
export const pastCatalogOrders: PastOrder[] = [
  {
    family: 'gift_card',
    title: 'گیفت کارت اپل 25 دلاری',
    description: '25 دلار، آمریکا',
    price: 4_125_000,
    hoursAgo: 2,
    imageUrl: cataloguePicture('apple-gift-card')!,
    delivery: sampleDeliveries.codeWithPin,
    // A function of the id, because the order has none yet when this list is built, and both the
    // invoice address and the support action need it.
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
        contactSupport(id),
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
    imageUrl: cataloguePicture('steam')!,
    delivery: sampleDeliveries.threeCodes,
  },
  {
    family: 'gift_card',
    title: 'ویزا کارت مجازی 50 دلاری',
    price: 8_800_000,
    hoursAgo: 20,
    imageUrl: cataloguePicture('visa')!,
    delivery: sampleDeliveries.card,
  },
  {
    family: 'gift_card',
    title: 'استارز تلگرام 500 عددی',
    price: 1_325_000,
    hoursAgo: 2 * day,
    imageUrl: cataloguePicture('telegram-stars')!,
    delivery: sampleDeliveries.recipient,
  },
  {
    family: 'gift_card',
    title: 'اسپاتیفای پریمیوم سه‌ماهه',
    price: 3_346_000,
    hoursAgo: 4 * day,
    imageUrl: cataloguePicture('spotify')!,
    delivery: sampleDeliveries.siteOnly,
  },
  {
    family: 'gift_card',
    title: 'گیفت کارت گوگل پلی 100 دلاری',
    description: '100 دلار، آمریکا',
    price: 16_500_000,
    hoursAgo: 5 * day,
    status: 'under_review',
    imageUrl: cataloguePicture('google-play')!,
    delivery: sampleDeliveries.codeWithPin,
    isHeld: true,
    // 100 dollars at 165,000 tomans make 16,500,000, above the 10 million that the text names.
    // Nothing here computes that limit, so price, isHeld and text have to be kept in step by hand.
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
    imageUrl: cataloguePicture('razer-gold')!,
    // Under review like the order above, but with neither a delivery nor isHeld. The notice leaves
    // out points and rest, so it has no list and no action.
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
    imageUrl: cataloguePicture('amazon')!,
    refund: 8_250_000,
    // The text promises the whole sum back, so refund equals price here. The next order shows the
    // other case: 3,300,000 of 6,600,000 returned for one of two cards, with a delivery still
    // there for the rest.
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
    imageUrl: cataloguePicture('nintendo')!,
    delivery: sampleDeliveries.codeWithPin,
    refund: 3_300_000,
  },
  ...threeTimes({
    family: 'gift_card',
    title: 'گیفت کارت اپل 10 دلاری',
    price: 1_590_000,
    hoursAgo: 20 * day,
    imageUrl: cataloguePicture('apple-gift-card')!,
  }),
  ...threeTimes({
    family: 'gift_card',
    title: 'تلگرام پریمیوم سه‌ماهه',
    price: 1_980_000,
    hoursAgo: 50 * day,
    imageUrl: cataloguePicture('telegram-premium')!,
  }),
  ...threeTimes({
    family: 'gift_card',
    title: 'گیفت کارت پلی‌استیشن 20 دلاری',
    price: 3_180_000,
    hoursAgo: 56 * day,
    imageUrl: cataloguePicture('playstation')!,
  }),
]
