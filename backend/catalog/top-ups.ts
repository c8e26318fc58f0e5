/*
 * Builds the drafts of all top-ups: two featured ones where the buyer chooses an amount within
 * limits, and plain ones for games, sold in fixed packs. The games are kept as rows, and the
 * export at the end turns them into drafts, looking up the spoken name of each game's money on the
 * way. sampleCatalog later adds type and variant ids.
 */
import { fields } from './fields.ts'
import { type ProductDraft, product } from './product-draft.ts'
import { anyAmount, packs } from './variants.ts'

/**
 * Both pictures name gift_card as their kind, since without it they would fall back on top_up. The
 * service is charged per unit on top of the price, so 50 dollars on a Visa card add 50 × 9,000 =
 * 450,000 tomans. The quick amounts have to lie between min and max.
 */
const featured: ProductDraft[] = [
  product('utopia-top-up', 'شارژ مستقیم یوتوپیا', 'Utopia Top-up', 'مستقیم به حساب شما', {
    picture: ['Utopia', 268, 'gift_card'],
    summary: 'اعتبار UUSD مستقیم به حساب یوتوپیای شما منتقل می‌شود؛ فقط کلید عمومی حساب لازم است.',
    description:
      'مبلغ و کلید عمومی حساب خود را وارد کنید.\nپیش از پرداخت، مقصد را یک بار دیگر بررسی کنید؛ پس از آن قابل تغییر نیست.',
    unitLabel: 'هر 1 واحد UUSD',
    variants: [
      anyAmount('GLOBAL', {
        currency: 'UUSD',
        min: 5,
        max: 2000,
        decimals: 2,
        quick: [10, 20, 50, 100],
        service: 3_500,
        fields: [fields.publicKey],
      }),
    ],
    companion: { slug: 'uusd-gift-card', text: 'کد می‌خواهید؟' },
  }),
  product('visa-recharge', 'شارژ ویزا کارت', 'Visa Recharge', 'افزایش موجودی کارت شما', {
    picture: ['Visa +', 232, 'gift_card'],
    summary: 'موجودی ویزا کارتی را که از وارنلو گرفته‌اید بیشتر کنید؛ شماره و CVV کارت همان می‌ماند.',
    description: 'شمارهٔ ۱۶ رقمی کارت و مبلغ را وارد کنید.\nموجودی تازه را پس از تحویل سفارش در کارت خود می‌بینید.',
    hours: 8,
    variants: [
      anyAmount('GLOBAL', { min: 20, max: 1000, quick: [20, 50, 100], service: 9_000, fields: [fields.visaCard] }),
    ],
  }),
]

/** Plain top-ups of a game: slug, names, the picture's name and hue, the game's money, tomans for one, packs. */
type Row = [string, string, string, [string, number], string, number, number[]]

/**
 * The price is for one unit of the game's money, and a pack costs its count times that: 60 UC at
 * 2,750 tomans make 165,000. Bigger packs are therefore no cheaper per unit. priceOf rounds to
 * whole hundreds, so 325 UC come to 893,800 instead of 893,750. A count must not appear twice in a
 * row, or two variants would share an id.
 */
const plain: Row[] = [
  ['pubg-mobile', 'پابجی موبایل', 'PUBG Mobile', ['PUBG UC', 42], 'UC', 2_750, [60, 325, 660, 1800, 3850, 8100]],
  ['free-fire', 'فری فایر', 'Free Fire', ['Free Fire', 22], 'Diamonds', 1_660, [100, 310, 520, 1060, 2180]],
  ['mobile-legends', 'موبایل لجندز', 'Mobile Legends', ['MLBB', 212], 'Diamonds', 3_040, [56, 278, 571, 1167]],
  ['genshin-impact', 'گنشین ایمپکت', 'Genshin Impact', ['Genshin', 190], 'Crystals', 2_550, [60, 330, 1090, 2240]],
  ['honkai-star-rail', 'هونکای استار ریل', 'Honkai: Star Rail', ['Star Rail', 255], 'Shards', 2_550, [60, 330, 1090]],
  ['clash-of-clans', 'کلش آف کلنز', 'Clash of Clans', ['Clash', 38], 'Gems', 1_560, [80, 500, 1200, 2500]],
  ['clash-royale', 'کلش رویال', 'Clash Royale', ['Royale', 218], 'Gems', 1_560, [80, 500, 1200, 2500]],
  ['brawl-stars', 'براول استارز', 'Brawl Stars', ['Brawl', 48], 'Gems', 10_240, [30, 80, 170, 360]],
  ['fc-mobile', 'اف‌سی موبایل', 'EA Sports FC Mobile', ['FC Mobile', 145], 'FC Points', 1_600, [100, 520, 1070, 2200]],
  ['efootball', 'ای‌فوتبال', 'eFootball', ['eFootball', 228], 'Coins', 1_500, [130, 550, 1040, 2130]],
  ['cod-mobile', 'کال آف دیوتی موبایل', 'Call of Duty Mobile', ['CODM', 82], 'CP', 1_970, [80, 420, 880, 2400]],
  ['wild-rift', 'وایلد ریفت', 'Wild Rift', ['Wild Rift', 196], 'Cores', 1_840, [425, 1000, 1850]],
  ['arena-breakout', 'آرنا بریک‌اوت', 'Arena Breakout', ['Arena', 95], 'Bonds', 2_750, [60, 310, 630]],
  ['delta-force', 'دلتا فورس', 'Delta Force', ['Delta Force', 165], 'Coins', 2_750, [60, 320, 680]],
  ['standoff-2', 'استندآف', 'Standoff 2', ['Standoff 2', 30], 'Gold', 1_750, [100, 500, 1000]],
  ['identity-v', 'آیدنتیتی وی', 'Identity V', ['Identity V', 350], 'Echoes', 2_430, [60, 185, 305]],
  ['pokemon-go', 'پوکمون گو', 'Pokémon GO', ['Pokémon GO', 208], 'Coins', 1_620, [100, 550, 1200]],
  ['sky', 'اسکای', 'Sky: Children of the Light', ['Sky', 205], 'Candles', 10_830, [15, 38, 80]],
  ['lords-mobile', 'لردز موبایل', 'Lords Mobile', ['Lords', 18], 'Diamonds', 1_650, [99, 499, 999]],
  ['whiteout-survival', 'وایت‌اوت سروایول', 'Whiteout Survival', ['Whiteout', 200], 'Gems', 1_660, [99, 499, 999]],
  ['last-war', 'لست وار', 'Last War', ['Last War', 8], 'Gems', 1_660, [99, 499, 999]],
  ['blood-strike', 'بلاد استرایک', 'Blood Strike', ['Blood Strike', 355], 'Gold', 1_570, [100, 300, 500]],
  ['zenless-zone-zero', 'زنلس زون زیرو', 'Zenless Zone Zero', ['ZZZ', 55], 'Monochrome', 2_550, [60, 330, 1090]],
  ['honor-of-kings', 'آنر آف کینگز', 'Honor of Kings', ['Kings', 44], 'Tokens', 1_970, [80, 240, 400]],
]

/** What players call it, where that is not its English name. */
const spoken = new Map([
  ['Bonds', 'باند'],
  ['Candles', 'شمع'],
  ['Coins', 'سکه'],
  ['Cores', 'وایلد کور'],
  ['Crystals', 'کریستال'],
  ['Diamonds', 'الماس'],
  ['Echoes', 'اکو'],
  ['FC Points', 'پوینت'],
  ['Gems', 'جم'],
  ['Gold', 'گلد'],
  ['Monochrome', 'مونوکروم'],
  ['Shards', 'شارد'],
  ['Tokens', 'توکن'],
])

/**
 * Featured goods come first, and goods outside the popular list keep this order in the shop. Rows
 * set no hours, so game top-ups count as delivered at once.
 */
export const topUps: ProductDraft[] = [
  ...featured,
  ...plain.map(([slug, name, nameEn, picture, money, unitPrice, amounts]) => {
    // UC and CP have no entry in spoken and stay as they are. The lookup needs the exact spelling
    // of the row, so a mistyped name would show up in English rather than fail.
    const unit = spoken.get(money) ?? money
    // The spoken unit goes into the tagline, which namesOf makes part of the search texts. That is
    // how the Persian word for diamonds finds Free Fire.
    return product(slug, `شارژ ${name}`, nameEn, `خرید ${unit} با شناسه`, {
      picture,
      variants: packs([money, unit], unitPrice, amounts, [fields.player]),
    })
  }),
]
