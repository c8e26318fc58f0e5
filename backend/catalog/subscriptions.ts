/*
 * Builds the drafts of all subscriptions from two sources: a few featured ones written out with
 * texts, fields and delivery times of their own, and many plain ones kept as short rows that the
 * export at the end expands into the same shape. Dollar prices by months go through months, which
 * makes the variants. Type, picture and variant ids are still open here; sampleCatalog fills them
 * in.
 */
import { fields } from './fields.ts'
import { type ProductDraft, product } from './product-draft.ts'
import { cards, months } from './variants.ts'

/**
 * The variants below share these field objects, so a change to one in fields.ts reaches every
 * subscription that asks for it.
 */
const { email, note, telegram } = fields

/**
 * Goods without hours count as delivered at once, which is why the two Telegram products have
 * none. For the stars, each count makes one GLOBAL card, and the keys after the spread replace its
 * label, currency, price and fields; put before the spread, they could be overwritten by the
 * card's own. 500 stars at 2,650 tomans come to 1,325,000, the price of the past order for them.
 * The label writes 1000 as 1,000, and searchTextsOf takes the comma out again.
 */
const featured: ProductDraft[] = [
  product('telegram-premium', 'تلگرام پریمیوم', 'Telegram Premium', 'بدون ورود به حساب شما', {
    summary: 'آپلود تا 4 گیگابایت، استیکرهای ویژه و دانلود سریع‌تر، روی همان حساب تلگرام خودتان.',
    description:
      'مدت اشتراک را انتخاب کنید و نام کاربری تلگرام خود را بنویسید.\nاشتراک به‌صورت هدیه روی حسابتان فعال می‌شود.',
    badges: ['پرفروش'],
    variants: months({ 3: 11.99, 6: 15.99, 12: 28.99 }, [telegram]),
    companion: { slug: 'telegram-stars', text: 'ستاره هم می‌خواهید؟' },
  }),
  product('telegram-stars', 'استارز تلگرام', 'Telegram Stars', 'برای هدیه و ربات‌ها', {
    summary: 'ستاره‌ها مستقیم به حساب تلگرام شما می‌رسند؛ برای هدیه دادن، ربات‌ها و پست‌های پولی.',
    description:
      'تعداد ستاره‌ها را انتخاب کنید و نام کاربری تلگرام خود را بنویسید.\nستاره‌ها را در تنظیمات تلگرام، بخش Stars، می‌بینید.',
    variants: [50, 100, 250, 500, 1000, 2500].map((count) => ({
      ...cards({ GLOBAL: [count] })[0]!,
      label: `${count.toLocaleString('en-US')} ستاره`,
      currency: 'STARS',
      unitPrice: 2_650,
      fields: [telegram],
    })),
  }),
  product('spotify', 'اسپاتیفای پریمیوم', 'Spotify Premium', 'موسیقی بدون تبلیغ', {
    summary: 'اشتراک فردی روی حساب خودتان فعال می‌شود؛ پلی‌لیست‌ها و آهنگ‌های ذخیره‌شده‌تان سر جایشان می‌مانند.',
    hours: 6,
    variants: months({ 1: 6.99, 3: 19.5, 6: 36, 12: 66 }, [email]),
  }),
  product('chatgpt', 'اشتراک ChatGPT Plus', 'ChatGPT Plus', 'روی ایمیل خودتان', {
    hours: 2,
    variants: months({ 1: 20 }, [email], 0.09),
  }),
  product('midjourney', 'اشتراک میدجرنی', 'Midjourney', 'تصویر با هوش مصنوعی', {
    hours: 24,
    variants: months({ 1: 10, 12: 96 }, [email, note]),
  }),
]

/** Plain subscriptions: slug, names, what they are for, the picture's name and hue, dollars by months. */
type Row = [string, string, string, string, [string, number], Record<number, number>]

/**
 * Prices are for the whole period, not per month: Netflix costs 21 dollars for three months, 7 a
 * month, and 78 for twelve, 6.5 a month. A period that is left out is not sold, so Microsoft 365
 * comes by the year alone. The first four places are all strings, so the compiler does not notice
 * when two of them are swapped. Slugs must differ from those of the other lists too, since variant
 * ids and remembered picture addresses are built on them.
 */
const plain: Row[] = [
  ['netflix', 'نتفلیکس', 'Netflix', 'فیلم و سریال، یک پروفایل', ['Netflix', 0], { 1: 7.5, 3: 21, 12: 78 }],
  [
    'youtube-premium',
    'یوتیوب پریمیوم',
    'YouTube Premium',
    'ویدئوی بدون تبلیغ',
    ['YouTube Premium', 352],
    { 1: 6.5, 3: 18, 12: 62 },
  ],
  ['claude', 'کلاد پرو', 'Claude Pro', 'دستیار هوش مصنوعی', ['Claude Pro', 20], { 1: 20 }],
  ['gemini', 'جمینای پرو', 'Google AI Pro', 'هوش مصنوعی گوگل', ['Gemini', 225], { 1: 20, 12: 120 }],
  ['canva', 'کانوا پرو', 'Canva Pro', 'طراحی آسان برای همه', ['Canva Pro', 188], { 1: 6, 12: 49 }],
  [
    'adobe-creative-cloud',
    'ادوبی کریتیو کلاد',
    'Adobe Creative Cloud',
    'همهٔ برنامه‌های ادوبی',
    ['Adobe CC', 5],
    { 1: 39, 3: 99 },
  ],
  ['microsoft-365', 'مایکروسافت 365', 'Microsoft 365', 'آفیس با 1 ترابایت فضا', ['Microsoft 365', 210], { 12: 58 }],
  ['discord-nitro', 'دیسکورد نیترو', 'Discord Nitro', 'ایموجی، بوست و HD', ['Discord Nitro', 238], { 1: 9.99, 12: 92 }],
  [
    'apple-music',
    'اپل موزیک',
    'Apple Music',
    'بیش از 100 میلیون آهنگ',
    ['Apple Music', 345],
    { 1: 5.99, 3: 16.5, 12: 59 },
  ],
  ['duolingo', 'سوپر دولینگو', 'Super Duolingo', 'یادگیری زبان، بی‌وقفه', ['Duolingo', 100], { 1: 7, 12: 39 }],
  ['coursera', 'کورسرا پلاس', 'Coursera Plus', 'هزاران دوره با گواهی', ['Coursera', 218], { 1: 49, 12: 330 }],
  ['linkedin', 'لینکدین پریمیوم', 'LinkedIn Premium', 'کاریابی و پیام مستقیم', ['LinkedIn', 208], { 1: 19, 3: 49 }],
  ['ea-play', 'ای‌ای پلی', 'EA Play', 'بازی‌های EA با یک اشتراک', ['EA Play', 355], { 1: 5.99, 12: 39 }],
  ['disney-plus', 'دیزنی پلاس', 'Disney+', 'مارول، پیکسار و دیزنی', ['Disney+', 222], { 1: 9, 12: 89 }],
  ['prime-video', 'پرایم ویدئو', 'Prime Video', 'فیلم و سریال آمازون', ['Prime Video', 200], { 1: 6.5, 3: 18 }],
  ['crunchyroll', 'کرانچی‌رول', 'Crunchyroll', 'انیمه با زیرنویس', ['Crunchyroll', 28], { 1: 7.99, 12: 69 }],
  ['soundcloud', 'ساندکلاد گو', 'SoundCloud Go+', 'موسیقی مستقل', ['SoundCloud', 22], { 1: 8.5, 3: 24 }],
  ['grammarly', 'گرامرلی پریمیوم', 'Grammarly', 'اصلاح نوشتهٔ انگلیسی', ['Grammarly', 158], { 1: 12, 12: 84 }],
  ['notion', 'نوشن پلاس', 'Notion Plus', 'یادداشت و مدیریت کار', ['Notion', 30], { 1: 11, 12: 110 }],
  ['figma', 'فیگما پروفشنال', 'Figma', 'طراحی رابط کاربری', ['Figma', 12], { 1: 16, 12: 140 }],
  ['github-copilot', 'گیت‌هاب کوپایلت', 'GitHub Copilot', 'دستیار برنامه‌نویسی', ['Copilot', 265], { 1: 10, 12: 98 }],
  ['perplexity', 'پرپلکسیتی پرو', 'Perplexity Pro', 'جست‌وجوی هوشمند', ['Perplexity', 186], { 1: 20, 12: 150 }],
  ['elevenlabs', 'الون‌لبز', 'ElevenLabs', 'ساخت صدای طبیعی', ['ElevenLabs', 250], { 1: 5, 12: 52 }],
  ['icloud', 'آی‌کلاد پلاس', 'iCloud+', 'فضای ابری اپل', ['iCloud+', 204], { 3: 3.5, 12: 13 }],
  ['google-one', 'گوگل وان', 'Google One', '100 گیگابایت فضای ابری', ['Google One', 45], { 12: 21 }],
  ['zoom', 'زوم پرو', 'Zoom Pro', 'جلسه‌های بلند و گروهی', ['Zoom', 215], { 1: 15, 12: 149 }],
  ['tradingview', 'تریدینگ‌ویو', 'TradingView', 'نمودار و تحلیل بازار', ['TradingView', 210], { 1: 15, 12: 155 }],
  [
    'ps-plus',
    'پلی‌استیشن پلاس',
    'PlayStation Plus',
    'بازی آنلاین و هدیهٔ ماهانه',
    ['PS Plus', 48],
    { 1: 9.99, 3: 24.99, 12: 79.99 },
  ],
  ['game-pass', 'گیم پس آلتیمیت', 'Xbox Game Pass', 'صدها بازی، یک اشتراک', ['Game Pass', 122], { 1: 16, 3: 44 }],
]

/**
 * A row gets the same terms as its neighbours: the word for subscription before its name, 12 hours
 * for delivery and the email field. Goods that need another field or time belong in featured. The
 * row's picture has no third part, so its kind becomes subscription, and it counts only where
 * cataloguePictures has none for the slug. The order here decides the order in the shop for
 * whatever is not in the popular list.
 */
export const subscriptions: ProductDraft[] = [
  ...featured,
  ...plain.map(([slug, name, nameEn, tagline, picture, prices]) =>
    product(slug, `اشتراک ${name}`, nameEn, tagline, { picture, hours: 12, variants: months(prices, [email]) }),
  ),
]
