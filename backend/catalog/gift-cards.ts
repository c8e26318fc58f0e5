import { fields } from './fields.ts'
import { type ProductDraft, product } from './product-draft.ts'
import type { CountryCode } from './regions.ts'
import { anyAmount, cards } from './variants.ts'

const dollars = [5, 10, 20, 25, 50, 100]
const lira = [100, 250, 500]

const featured: ProductDraft[] = [
  product('apple-gift-card', 'گیفت کارت اپل', 'Apple Gift Card', 'App Store، بازی و iCloud', {
    summary: 'برای شارژ اپل آیدی در چند ریجن: خرید از App Store، اشتراک iCloud و Apple Music.',
    description: [
      'در iPhone برنامهٔ App Store را باز کنید و روی عکس حساب خود بزنید.',
      'گزینهٔ Redeem Gift Card or Code را انتخاب کنید.',
      'کد را وارد کنید؛ مبلغ بلافاصله به موجودی اپل آیدی اضافه می‌شود.',
      'ریجن کارت باید با کشور اپل آیدی شما یکی باشد.',
    ].join('\n'),
    badges: ['پرفروش'],
    variants: [
      ...cards({ US: [2, 5, 10, 25, 50, 100], GB: [10, 25, 50], DE: [15, 25, 50], TR: lira }),
      ...cards({ AE: [50, 100] }, { soldOut: true }),
    ],
    companion: { slug: 'apple-music', text: 'فقط موسیقی می‌خواهید؟' },
  }),
  product('google-play', 'گیفت کارت گوگل پلی', 'Google Play Gift Card', 'برنامه، بازی و فیلم', {
    variants: cards({ US: dollars, GB: [10, 25], DE: [15, 25, 50], TR: lira }),
  }),
  product('playstation', 'گیفت کارت پلی‌استیشن', 'PlayStation Store', 'شارژ کیف پول PSN', {
    badges: ['پرفروش'],
    variants: cards({ US: [10, 20, 25, 50, 75, 100], GB: [10, 25, 50], TR: [250, 500, 1000], AE: [50, 100, 200] }),
  }),
  product('steam', 'گیفت کارت استیم', 'Steam Wallet', 'شارژ کیف پول استیم', {
    variants: cards({ GLOBAL: dollars }),
    quickLinks: [10, 25],
  }),
  product('uusd-gift-card', 'گیفت کارت UUSD', 'Utopia USD Voucher', 'ووچر دلاری یوتوپیا', {
    summary: 'ووچر دلاری برای کیف پول یوتوپیا، با هر مبلغی که بخواهید. اگر لازمش نداشتید، آن را به وارنلو بفروشید.',
    description: 'کد را در کیف پول یوتوپیا، بخش Vouchers، وارد کنید.\nمبلغ همان لحظه به موجودی شما اضافه می‌شود.',
    picture: ['UUSD', 200],
    unitLabel: 'هر 1 واحد UUSD',
    variants: [
      anyAmount('GLOBAL', {
        currency: 'UUSD',
        min: 5,
        max: 2000,
        decimals: 2,
        quick: [10, 20, 50, 100],
        service: 2_800,
      }),
    ],
    sell: { variantId: 'uusd-sell', currency: 'UUSD', unitPrice: 158_500, fee: 5_000, min: 5, max: 1000 },
    quickLinks: [10, 50, 100],
    companion: { slug: 'utopia-top-up', text: 'بدون کد، مستقیم به حساب خودتان' },
  }),
  product('visa', 'ویزا کارت مجازی', 'Virtual Visa', 'پرداخت در سایت‌های خارجی', {
    summary: 'کارت مجازی برای پرداخت‌های اینترنتی؛ شماره، تاریخ انقضا و CVV در صفحهٔ سفارش شما نشان داده می‌شود.',
    description:
      'مبلغ کارت و نام روی آن را بنویسید.\nکارت را مثل هر ویزا کارت دیگر در سایت‌های خارجی به کار ببرید.\nهر وقت خواستید از همین‌جا دوباره شارژش کنید.',
    hours: 4,
    variants: [
      anyAmount('GLOBAL', {
        min: 10,
        max: 500,
        quick: [20, 50, 100, 200],
        service: 11_000,
        fields: [fields.cardholder, fields.contactEmail],
      }),
    ],
    companion: { slug: 'visa-recharge', text: 'کارت دارید؟' },
  }),
  product('amazon', 'گیفت کارت آمازون', 'Amazon Gift Card', 'خرید از آمازون', {
    variants: cards({ US: [10, 25, 50, 100, 200], GB: [10, 25], DE: [10, 25, 50] }),
  }),
  product('binance', 'گیفت کارت تتر', 'USDT Gift Card', 'شارژ بایننس با کد', {
    summary: 'کد را در حساب بایننس خود وارد کنید و همان لحظه تتر بگیرید؛ بدون کارمزد شبکه.',
    description:
      'در برنامهٔ بایننس، بخش Gift Card را باز کنید.\nگزینهٔ Redeem را بزنید و کد را وارد کنید.\nتتر به کیف پول Funding شما اضافه می‌شود.',
    picture: ['USDT', 165],
    variants: [anyAmount('GLOBAL', { currency: 'USDT', min: 5, max: 1000, decimals: 1, quick: [10, 25, 50, 100] })],
    unitLabel: 'هر 1 واحد USDT',
  }),
  product('amazon-sell', 'فروش گیفت کارت آمازون', 'Sell Amazon Gift Card', 'کارت شما را نقد می‌کنیم', {
    summary: 'گیفت کارت آمازون آمریکا دارید و لازمش ندارید؟ کد آن را به وارنلو بفروشید و پولش را به تومان بگیرید.',
    description:
      'مبلغ کارت و کد آن را وارد کنید.\nمبلغ دریافتی را ببینید و درخواست را ثبت کنید.\nپس از تأیید کد، مبلغ به کیف پول یا حساب بانکی شما واریز می‌شود.',
    picture: ['Amazon Cash', 158],
    variants: cards({ US: [50] }),
    directions: ['sell'],
    sell: { variantId: 'amazon-sell-us', currency: 'USD', unitPrice: 136_000, fee: 0, min: 10, max: 500 },
  }),
]

/** Plain cards: slug, names, what they are for, the picture's name and hue, countries and values. */
type Row = [string, string, string, string, [string, number], Partial<Record<CountryCode, readonly number[]>>]

const plain: Row[] = [
  ['xbox', 'ایکس‌باکس', 'Xbox Gift Card', 'خرید بازی و Game Pass', ['Xbox', 128], { US: dollars, TR: lira }],
  [
    'nintendo',
    'نینتندو',
    'Nintendo eShop',
    'بازی برای Switch',
    ['Nintendo', 2],
    { US: [10, 20, 35, 50], JP: [1000, 3000] },
  ],
  [
    'razer-gold',
    'ریزر گلد',
    'Razer Gold',
    'اعتبار صدها بازی آنلاین',
    ['Razer Gold', 92],
    { GLOBAL: dollars, TR: lira },
  ],
  ['roblox', 'روبلاکس', 'Roblox', 'خرید Robux و پریمیوم', ['Roblox', 12], { GLOBAL: [10, 25, 50] }],
  ['valorant', 'ولورانت', 'Valorant', 'خرید VP و بتل پس', ['Valorant', 350], { US: dollars, TR: lira }],
  ['fortnite', 'فورتنایت', 'Fortnite V-Bucks', 'شارژ V-Bucks', ['Fortnite', 275], { GLOBAL: [8, 19, 32, 80] }],
  [
    'league-of-legends',
    'لیگ آف لجندز',
    'League of Legends',
    'خرید RP',
    ['LoL', 195],
    { US: dollars, EU: [10, 20], TR: lira },
  ],
  ['minecraft', 'ماینکرفت', 'Minecraft', 'خرید بازی و Minecoins', ['Minecraft', 105], { GLOBAL: [10, 20, 30] }],
  ['call-of-duty', 'کال آف دیوتی', 'COD Points', 'امتیاز CP برای وارزون', ['COD Points', 75], { GLOBAL: [10, 20, 40] }],
  [
    'battlenet',
    'بتل‌نت',
    'Battle.net',
    'شارژ کیف پول بلیزارد',
    ['Battle.net', 205],
    { US: [20, 50, 100], EU: [20, 50] },
  ],
  ['ebay', 'ای‌بی', 'eBay Gift Card', 'کالای نو و دست دوم', ['eBay', 215], { US: [25, 50, 100] }],
  ['walmart', 'والمارت', 'Walmart', 'سوپرمارکت و لوازم خانه', ['Walmart', 208], { US: [10, 25, 50, 100] }],
  ['target', 'تارگت', 'Target', 'خرید حضوری و اینترنتی', ['Target', 355], { US: [10, 25, 50] }],
  ['best-buy', 'بست‌بای', 'Best Buy', 'لوازم الکترونیک', ['Best Buy', 225], { US: [25, 50, 100] }],
  ['ikea', 'ایکیا', 'IKEA', 'وسایل خانه', ['IKEA', 212], { US: [25, 50], DE: [25, 50] }],
  ['nike', 'نایکی', 'Nike', 'کفش و لباس ورزشی', ['Nike', 18], { US: [25, 50, 100], GB: [25, 50] }],
  ['adidas', 'آدیداس', 'adidas', 'کفش و لباس ورزشی', ['adidas', 222], { US: [25, 50, 100], DE: [25, 50] }],
  ['sephora', 'سفورا', 'Sephora', 'آرایشی و بهداشتی', ['Sephora', 325], { US: [25, 50, 100] }],
  ['zalando', 'زالاندو', 'Zalando', 'مد و پوشاک اروپا', ['Zalando', 26], { DE: [10, 25, 50] }],
  ['starbucks', 'استارباکس', 'Starbucks', 'قهوه و نوشیدنی', ['Starbucks', 155], { US: [5, 10, 25] }],
  ['uber', 'اوبر', 'Uber', 'سفر و سفارش غذا', ['Uber', 250], { US: [15, 25, 50], CA: [25, 50] }],
  ['doordash', 'دوردش', 'DoorDash', 'سفارش غذا در آمریکا', ['DoorDash', 8], { US: [15, 25, 50] }],
  ['airbnb', 'ایربی‌ان‌بی', 'Airbnb', 'اقامتگاه در سراسر دنیا', ['Airbnb', 348], { US: [25, 50, 100, 250] }],
  ['hotels', 'هتلز دات کام', 'Hotels.com', 'رزرو هتل', ['Hotels', 352], { US: [50, 100, 200], GB: [50] }],
  ['noon', 'Noon', 'noon', 'خرید از امارات', ['noon', 52], { AE: [50, 100, 250] }],
  ['careem', 'Careem', 'Careem', 'تاکسی در امارات', ['Careem', 140], { AE: [50, 100] }],
  ['paysafecard', 'پی‌سیف', 'paysafecard', 'بدون کارت بانکی', ['paysafecard', 200], { DE: [10, 25, 50, 100] }],
  ['twitch', 'توییچ', 'Twitch', 'حمایت از استریمرها', ['Twitch', 262], { US: [15, 25, 50] }],
  ['gamestop', 'گیم‌استاپ', 'GameStop', 'بازی و کنسول', ['GameStop', 0], { US: [25, 50] }],
  ['meta-quest', 'متا کوئست', 'Meta Quest', 'بازی‌های واقعیت مجازی', ['Meta Quest', 218], { US: [15, 25, 50] }],
  ['hm', 'اچ اند ام', 'H&M', 'لباس برای همهٔ خانواده', ['H&M', 358], { US: [25, 50], GB: [25], DE: [25, 50] }],
  ['deliveroo', 'دلیورو', 'Deliveroo', 'سفارش غذا در انگلستان', ['Deliveroo', 176], { GB: [10, 25, 50] }],
  ['wayfair', 'وی‌فیر', 'Wayfair', 'مبلمان و دکور', ['Wayfair', 285], { US: [50, 100, 250] }],
  ['delta-air', 'دلتا ایرلاینز', 'Delta Air Lines', 'بلیت هواپیما', ['Delta', 352], { US: [50, 100, 250] }],
  ['cineplex', 'سینپلکس', 'Cineplex', 'بلیت سینما در کانادا', ['Cineplex', 235], { CA: [15, 25, 50] }],
  ['american-express', 'آمریکن اکسپرس', 'American Express', 'کارت پیش‌پرداخت', ['AmEx', 210], { US: [25, 50, 100] }],
  [
    'mastercard',
    'مسترکارت',
    'Virtual Mastercard',
    'کارت پیش‌پرداخت دلاری',
    ['Mastercard', 22],
    { GLOBAL: [10, 25, 50, 100] },
  ],
]

export const giftCards: ProductDraft[] = [
  ...featured,
  ...plain.map(([slug, name, nameEn, tagline, picture, amounts]) =>
    product(slug, `گیفت کارت ${name}`, nameEn, tagline, {
      picture,
      variants: cards(amounts, slug === 'gamestop' ? { soldOut: true } : {}),
    }),
  ),
]
