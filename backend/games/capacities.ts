/*
 * Holds the four ways a PlayStation account is sold and the texts that explain them. Cards and
 * terms are mapped from the list when the module loads, while the comparison rows are typed by
 * hand and have to be kept in step with it. Other modules pick entries by position as well as by
 * key, so the order counts: the first sets the lowest price and the last is the whole account.
 */
import type { Json } from '#backend/core/answers.ts'
import type { Game } from './sample-games.ts'

interface Capacity {
  /**
   * A game's soldOut list names capacities by this key as plain strings, so a misspelt one there
   * compiles and leaves the capacity on sale.
   */
  key: string
  label: string
  /** Of the price of the whole account. */
  share: number
  blurb: string
  /** What to do with the account once it is there. */
  advice: string
  badge?: { style: string; text: string }
  features: { key: string; icon: string; text: string }[]
  terms: [title: string, body: string][]
}

/**
 * The key falls back to the icon's name; a feature whose picture says something else passes its
 * own, as 'wifi' does with 'online'.
 */
const feature = (icon: string, text: string, key = icon) => ({ key, icon, text })

/** The shares of an account that the shop sells. */
export const capacities: Capacity[] = [
  {
    key: 'c1',
    label: 'ظرفیت ۱',
    share: 0.31,
    blurb: 'ارزان‌ترین گزینه؛ با همان اکانت تحویلی و بدون اینترنت بازی می‌کنید.',
    advice:
      'بازی را دانلود کنید، سپس کنسول را آفلاین کنید و با همین اکانت بازی کنید. ایمیل و رمز این اکانت را تغییر ندهید.',
    features: [feature('offline', 'بازی آفلاین'), feature('tag', 'کمترین قیمت')],
    terms: [['فقط آفلاین', 'با ظرفیت ۱ نمی‌توانید آنلاین بازی کنید.']],
  },
  {
    key: 'c2',
    label: 'ظرفیت ۲',
    share: 0.56,
    blurb: 'پس از نصب، با اکانت خودتان بازی می‌کنید؛ آنلاین و آفلاین، با ذخیره‌ها و تروفی‌های خودتان.',
    advice: 'بازی را با این اکانت دانلود کنید و با اکانت خودتان بازی کنید. ایمیل و رمز این اکانت را تغییر ندهید.',
    badge: { style: 'recommended', text: 'پیشنهاد ما' },
    features: [
      feature('wifi', 'بازی آنلاین', 'online'),
      feature('offline', 'بازی آفلاین'),
      feature('user', 'با اکانت خودتان'),
    ],
    terms: [['یک کنسول', 'ظرفیت ۲ روی یک کنسول فعال می‌شود و جابه‌جایی آن هر شش ماه یک بار ممکن است.']],
  },
  {
    key: 'c3',
    label: 'ظرفیت ۳',
    share: 0.38,
    blurb: 'با همان اکانت تحویلی و همیشه با اینترنت بازی می‌کنید.',
    advice: 'بازی را دانلود کنید و با همین اکانت، آنلاین بازی کنید. ایمیل و رمز این اکانت را تغییر ندهید.',
    features: [feature('wifi', 'بازی آنلاین', 'online'), feature('clock', 'هنگام بازی، اینترنت لازم است')],
    terms: [['همیشه آنلاین', 'برای اجرای بازی باید کنسول به اینترنت وصل باشد.']],
  },
  {
    key: 'full',
    label: 'ظرفیت کامل',
    share: 1,
    blurb: 'اکانت فقط مال شماست: ایمیل و رمزش را عوض می‌کنید و هر بازی دیگری را هم می‌توانید روی آن بخرید.',
    advice: 'این اکانت فقط برای شماست. همین حالا ایمیل و رمز آن را تغییر دهید.',
    badge: { style: 'premium', text: 'اختصاصی' },
    features: [
      feature('crown', 'اکانت فقط برای شما'),
      feature('wifi', 'آنلاین و آفلاین', 'online'),
      feature('lock', 'تغییر ایمیل و رمز'),
    ],
    terms: [['مالکیت کامل', 'پس از تحویل، ایمیل و رمز را تغییر دهید؛ نگهداری اکانت با شماست.']],
  },
]

/**
 * Must stay the entry with share 1: its advice, to change e-mail and password, goes to buyers of
 * games sold without capacities.
 */
export const wholeAccount = capacities.at(-1)!

/**
 * A null cell stands for something the capacity lacks. The cell names must equal the keys in the
 * list.
 */
const row = (label: string, c1: string | null, c2: string | null, c3: string | null, full: string | null): Json => ({
  label,
  cells: { c1, c2, c3, full },
})

export const capacityInfo: Json = {
  cards: Object.fromEntries(capacities.map(({ key, blurb, badge }) => [key, { blurb, badge }])),
  delivery: 'تحویل حداکثر تا ۲۴ ساعت',
  comparison: [
    row('بازی آنلاین', null, 'دارد', 'دارد', 'دارد'),
    row('بازی آفلاین', 'دارد', 'دارد', null, 'دارد'),
    row('با اکانت خودتان', null, 'دارد', null, 'دارد'),
    row('تغییر رمز', null, null, null, 'دارد'),
    row('تعداد کنسول', '1', '1', '1', '2'),
  ],
  comparison_note: 'بازی در هر چهار ظرفیت یکی است؛ فقط شیوهٔ ورود و بازی فرق می‌کند.',
  guide_url: 'https://varnelo.example/playstation/capacities',
}

/**
 * Puts a capacity's own terms ahead of the two shared ones, so 'c1' ends up with three items.
 */
export const capacityTerms: Json = Object.fromEntries(
  capacities.map(({ key, label, terms }) => [
    key,
    {
      confirm: `نکات ${label} را خواندم و می‌پذیرم.`,
      items: [
        ...terms.map(([title, body]) => ({ title, body })),
        { title: 'ریجن آمریکا', body: 'بازی روی یک اکانت PSN آمریکایی تحویل می‌شود و زبان آن انگلیسی است.' },
        { title: 'اکانت شخصی شما', body: 'هرگز رمز آن را نمی‌خواهیم.' },
      ],
    },
  ]),
)

/**
 * Without a soldOut list everything is on offer, since undefined negates to true. That also holds
 * for a game with no playStation part, so callers narrow to PlayStation games first.
 */
export const isAvailable = ({ playStation }: Game, capacity: string) => !playStation?.soldOut?.includes(capacity)
