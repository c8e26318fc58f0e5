/*
 * Fills the market's reviews from a fixed table, giving each row to the store that its key names.
 * Rows hold an age in hours instead of a date, so the times are counted back from the backend's
 * clock when the function runs. The stores must be built first and passed in under the same keys.
 */
import type { Backend } from '#backend/parts.ts'
import type { Store } from '../store.ts'
import type { SampleStoreKey } from './stores.ts'

/**
 * The position tells the meaning: a reply can only stand fifth, so a row with a reply needs a body
 * too.
 */
type SampleReview = [store: SampleStoreKey, hoursAgo: number, isPositive: boolean, body?: string, reply?: string]

const samples: SampleReview[] = [
  ['arman', 3, true, 'کد همون لحظه اومد، زدم رو استیم بدون دردسر شارژ شد.'],
  ['arman', 20, true, 'بار چهارمه ازشون می‌خرم. همیشه اوکی بوده.', 'لطف دارید، خوشحالیم که برگشتید.'],
  [
    'arman',
    47,
    false,
    'کد اول خطا داد، البته سریع عوضش کردن.',
    'بابت معطلی عذر می‌خواهیم؛ یک کد هدیه هم برایتان فرستادیم.',
  ],
  ['arman', 95, true],
  ['arman', 160, true, 'قیمتش از بقیه یه کم بالاتره ولی به خیال راحتش می‌ارزه.'],
  ['kelid', 8, true, 'بازی با زبان انگلیسی و منطقهٔ جهانی بود، دقیقاً همون که نوشته بودن.'],
  ['kelid', 70, true, 'قبل خرید سؤال پرسیدم، با حوصله جواب دادن.'],
  [
    'kelid',
    130,
    false,
    'خودم حواسم نبود که نسخهٔ Deluxe نیست. کاش تو عنوان می‌نوشتن.',
    'حق با شماست، عنوان را کامل کردیم.',
  ],
  ['license', 26, true, 'برای 12 تا سیستم شرکت گرفتیم، همه فعال شد و فاکتور هم دادند.'],
  ['license', 300, true, 'پشتیبانی تلفنی لازم نشد، راهنماش کامل بود.'],
  ['nova', 5, true, 'ارزون بود. نیم ساعت طول کشید ولی رسید.'],
  ['nova', 52, false, 'یک ساعت و نیم منتظر موندم.', 'آن روز سرمان شلوغ بود؛ ببخشید.'],
  ['sib', 12, true, 'کمک کردن بفهمم اپل آیدیم ترکیه‌ست، وگرنه کارت اشتباه می‌خریدم.'],
  ['sib', 88, true],
  ['mahtab', 200, true, 'یک ساله مشتری‌شم، حتی وسط ماه که قطع شد خودش پیگیری کرد.'],
  ['pixel', 30, true, 'تازه‌کارن ولی کارشون درسته.'],
  ['turbo', 15, false, 'آخرش کد رو نداد و پولم برگشت.'],
  ['turbo', 60, true, 'یوسی رسید، فقط یه کم دیر.'],
]

export function addSampleReviews({ clock, market }: Backend, stores: Record<SampleStoreKey, Store>): void {
  // An age of 3 hours becomes an offset of -10800 seconds. A missing text spreads as nothing, so
  // the object passed on has no such key at all, rather than one set to undefined.
  for (const [store, hoursAgo, isPositive, body, reply] of samples) {
    market.reviews.add({
      store: stores[store],
      at: clock.iso(-hoursAgo * 3600),
      isPositive,
      ...(body && { body }),
      ...(reply && { reply }),
    })
  }
}
