/*
 * Turns a compact table of pretend sellers into full Store objects. The table holds plain facts
 * such as days since joining and the share of content buyers; sampleStores derives dates, rating
 * counts, the level object and the picture from them. The table's keys serve as slugs and as the
 * key type for other sample data, so a seller is added or renamed here first. The result is a
 * record by key, and its stores are the very objects that offers and reviews later point to.
 */
import type { Clock } from '#backend/core/clock.ts'
import type { Files } from '#backend/core/files.ts'
import { type Store, sellerLevels, solarDate } from '../store.ts'
import { storePicture } from './store-picture.ts'

interface SampleStore extends Pick<Store, 'name' | 'tagline' | 'about' | 'averageDeliveryMinutes' | 'completedSales'> {
  /**
   * Counts from 1 to 4, as the values in sellerLevels do.
   */
  level: number
  /**
   * Days before the clock's present time, so a store's age stays the same whenever the samples are
   * built.
   */
  joinedDays: number
  /** Of 100 buyers. */
  content: number
  /**
   * Becomes otherFollowers, the count of those without an account; the set of real followers
   * starts empty.
   */
  followers: number
  /** When it answers from Saturday to Thursday. */
  hours: [from: string, to: string]
  /**
   * Spread last over the built store, so it replaces defaults such as isBusiness or the empty
   * coupons.
   */
  more?: Partial<Store>
}

/**
 * Checked with "satisfies" rather than given a type, which would widen the keys to string and
 * leave SampleStoreKey without its exact names.
 */
const samples = {
  arman: {
    name: 'آرمان دیجیتال',
    tagline: 'کدتان زودتر از سرد شدن چای می‌رسد',
    about:
      'از سال 1399 گیفت کارت می‌فروشیم و همهٔ کدها را مستقیم از پخش‌کنندهٔ رسمی می‌گیریم. اگر کدی مشکل داشت، بدون بحث جایگزین می‌کنیم.',
    level: 4,
    joinedDays: 1480,
    content: 98,
    completedSales: 12_640,
    followers: 3_120,
    averageDeliveryMinutes: 1,
    hours: ['09:00', '23:59'],
    more: { coupons: [{ code: 'ARMAN10', percent: 10 }] },
  },
  kelid: {
    name: 'کلید گیم',
    tagline: 'بازی اورجینال، قیمت دانشجویی',
    about: 'دو برادر گیمر هستیم و فقط کلیدهایی را می‌فروشیم که خودمان از ناشر یا پخش‌کنندهٔ رسمی خریده‌ایم.',
    level: 4,
    joinedDays: 960,
    content: 97,
    completedSales: 6_210,
    followers: 1_845,
    averageDeliveryMinutes: 2,
    hours: ['11:00', '23:30'],
  },
  license: {
    name: 'لایسنس‌یار',
    tagline: 'نرم‌افزار اصل با فاکتور رسمی',
    about:
      'شرکت پخش نرم‌افزار برای کسب‌وکارها. برای خرید سازمانی فاکتور رسمی صادر می‌کنیم و تا پایان فعال‌سازی همراهتان هستیم.',
    level: 4,
    joinedDays: 1_105,
    content: 99,
    completedSales: 4_380,
    followers: 760,
    averageDeliveryMinutes: 10,
    hours: ['08:30', '17:00'],
    more: { isBusiness: true },
  },
  nova: {
    name: 'نوا کارت',
    tagline: 'ارزان‌تر از همه، با کمی صبر',
    level: 3,
    joinedDays: 410,
    content: 93,
    completedSales: 1_930,
    followers: 402,
    averageDeliveryMinutes: 35,
    hours: ['10:00', '20:00'],
  },
  sib: {
    name: 'سیب سرخ',
    tagline: 'فقط اپل، فقط اورجینال',
    about:
      'اپل آیدی، گیفت کارت و اشتراک‌های اپل. اگر نمی‌دانید منطقهٔ حسابتان چیست، پیش از خرید پیام بدهید تا با هم پیدایش کنیم.',
    level: 3,
    joinedDays: 690,
    content: 96,
    completedSales: 2_715,
    followers: 934,
    averageDeliveryMinutes: 4,
    hours: ['09:00', '22:00'],
  },
  mahtab: {
    name: 'فروشگاه مهتاب',
    tagline: 'اشتراک‌های ماهانه با حوصله و پشتیبانی',
    about: 'اشتراک‌ها را روی حساب خودتان فعال می‌کنم و تا روز آخر پاسخگو هستم.',
    level: 3,
    joinedDays: 520,
    content: 95,
    completedSales: 1_120,
    followers: 288,
    averageDeliveryMinutes: 60,
    hours: ['16:00', '22:00'],
  },
  pixel: {
    name: 'خانهٔ پیکسل',
    tagline: 'تازه شروع کرده‌ایم؛ با قیمت خوب جبران می‌کنیم.',
    level: 1,
    joinedDays: 9,
    content: 100,
    completedSales: 6,
    followers: 3,
    hours: ['14:00', '21:00'],
  },
  turbo: {
    name: 'توربو شارژ',
    tagline: 'یوسی، الماس و پوینت برای هر بازی',
    level: 2,
    joinedDays: 230,
    content: 84,
    completedSales: 640,
    followers: 97,
    averageDeliveryMinutes: 50,
    hours: ['12:00', '23:00'],
    more: { isLate: true },
  },
  setareh: {
    name: 'ستاره کارت',
    tagline: 'گیفت کارت و اشتراک، با حوصله و خوش‌قولی',
    about: 'از خانه کار می‌کنم و هر سفارش را خودم تحویل می‌دهم. اگر سؤالی دارید، پیش از خرید بپرسید.',
    level: 3,
    joinedDays: 310,
    content: 96,
    completedSales: 540,
    followers: 118,
    averageDeliveryMinutes: 25,
    hours: ['10:00', '22:00'],
  },
} satisfies Record<string, SampleStore>

/**
 * Rows elsewhere that name a store by this type fail the type check when the key is misspelt or
 * removed.
 */
export type SampleStoreKey = keyof typeof samples

export function sampleStores(clock: Clock, files: Files): Record<SampleStoreKey, Store> {
  // Friday is left out, and a missing day counts as closed.
  const openDays = ['sat', 'sun', 'mon', 'tue', 'wed', 'thu']
  const store = (slug: string, sample: SampleStore): Store => {
    // What remains in texts already has the form a Store needs: the name, tagline, about, sales
    // count and delivery minutes. A new field that exists only in the table must be taken out
    // here, or it would end up in the store.
    const { level, joinedDays, content, followers, hours, more, ...texts } = sample
    const [from, to] = hours
    // Four in ten sales are taken as rated, rounded up so that even one sale gives a rating. For
    // turbo, 640 sales make 256 ratings, and 84 percent of them, 215.04, makes 215 positive ones.
    const ratings = Math.ceil(sample.completedSales * 0.4)
    return {
      ...texts,
      slug,
      status: 'active',
      isBusiness: false,
      level: sellerLevels[level - 1]!,
      // With this word no two signs look alike.
      avatar: files.add(storePicture(`${slug} counter`)),
      joinedAt: clock.iso(-joinedDays * 86_400),
      workingHours: Object.fromEntries(openDays.map((day) => [day, { from, to }])),
      ratings: { positive: Math.round((ratings * content) / 100), all: ratings },
      otherFollowers: followers,
      followers: new Set(),
      coupons: [],
      ...more,
    }
  }
  // Object.fromEntries only promises string keys; the cast holds because the entries come straight
  // from the table.
  const stores = Object.fromEntries(
    Object.entries(samples).map(([slug, sample]) => [slug, store(slug, sample)]),
  ) as Record<SampleStoreKey, Store>
  // Set here because the date depends on the clock, which the table cannot reach. The ninth day
  // from today still counts as vacation, as isOnVacation includes the last day.
  stores.mahtab.vacationUntil = solarDate(clock, 9)
  return stores
}
