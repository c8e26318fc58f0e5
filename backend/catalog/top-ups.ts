import { fields } from './fields.ts'
import { type ProductDraft, product } from './product-draft.ts'
import { anyAmount, packs } from './variants.ts'

const featured: ProductDraft[] = [
  product('utopia-top-up', 'شارژ مستقیم یوتوپیا', 'Utopia Top-up', 'مستقیم به حساب شما', {
    picture: ['Utopia', 268, 'gift_card'],
    summary: 'اعتبار UUSD مستقیم به حساب یوتوپیای شما منتقل می‌شود؛ فقط کلید عمومی حساب لازم است.',
    description:
      'مبلغ و کلید عمومی حساب خود را وارد کنید.\nمقصد را پیش از پرداخت یک بار دیگر ببینید؛ پس از آن تغییر نمی‌کند.',
    unitLabel: 'هر 1 واحد UUSD',
    variants: [
      anyAmount('GLOBAL', {
        currency: 'UUSD',
        min: 5,
        max: 2000,
        decimals: 2,
        quick: [10, 20, 50, 100],
        service: 2_400,
        fields: [fields.publicKey],
      }),
    ],
    companion: { slug: 'uusd-gift-card', text: 'کد می‌خواهید؟' },
  }),
  product('visa-recharge', 'شارژ ویزا کارت', 'Visa Recharge', 'افزایش موجودی کارت شما', {
    picture: ['Visa +', 232, 'gift_card'],
    summary: 'موجودی ویزا کارتی را که از وارنلو گرفته‌اید بیشتر کنید؛ شماره و CVV2 کارت همان می‌ماند.',
    description: 'شمارهٔ ۱۶ رقمی کارت و مبلغ را وارد کنید.\nموجودی تازه را پس از تحویل سفارش در کارت خود می‌بینید.',
    hours: 8,
    variants: [
      anyAmount('GLOBAL', { min: 20, max: 1000, quick: [20, 50, 100], service: 6_100, fields: [fields.visaCard] }),
    ],
  }),
]

/** Plain top-ups of a game: slug, names, the picture's name and hue, the game's money, tomans for one, packs. */
type Row = [string, string, string, [string, number], string, number, number[]]

const plain: Row[] = [
  ['pubg-mobile', 'پابجی موبایل', 'PUBG Mobile', ['PUBG UC', 42], 'UC', 1_850, [60, 325, 660, 1800, 3850, 8100]],
  ['free-fire', 'فری فایر', 'Free Fire', ['Free Fire', 22], 'Diamonds', 1_120, [100, 310, 520, 1060, 2180]],
  ['mobile-legends', 'موبایل لجندز', 'Mobile Legends', ['MLBB', 212], 'Diamonds', 2_050, [56, 278, 571, 1167]],
  ['genshin-impact', 'گنشین ایمپکت', 'Genshin Impact', ['Genshin', 190], 'Crystals', 1_720, [60, 330, 1090, 2240]],
  ['honkai-star-rail', 'هونکای استار ریل', 'Honkai: Star Rail', ['Star Rail', 255], 'Shards', 1_720, [60, 330, 1090]],
  ['clash-of-clans', 'کلش آو کلنز', 'Clash of Clans', ['Clash', 38], 'Gems', 1_050, [80, 500, 1200, 2500]],
  ['clash-royale', 'کلش رویال', 'Clash Royale', ['Royale', 218], 'Gems', 1_050, [80, 500, 1200, 2500]],
  ['brawl-stars', 'براول استارز', 'Brawl Stars', ['Brawl', 48], 'Gems', 6_900, [30, 80, 170, 360]],
  ['fc-mobile', 'اف‌سی موبایل', 'EA Sports FC Mobile', ['FC Mobile', 145], 'FC Points', 1_080, [100, 520, 1070, 2200]],
  ['efootball', 'ای‌فوتبال', 'eFootball', ['eFootball', 228], 'Coins', 1_010, [130, 550, 1040, 2130]],
  ['cod-mobile', 'کالاف دیوتی موبایل', 'Call of Duty Mobile', ['CODM', 82], 'CP', 1_330, [80, 420, 880, 2400]],
  ['wild-rift', 'وایلد ریفت', 'Wild Rift', ['Wild Rift', 196], 'Cores', 1_240, [425, 1000, 1850]],
  ['arena-breakout', 'آرنا بریک‌اوت', 'Arena Breakout', ['Arena', 95], 'Bonds', 1_850, [60, 310, 630]],
  ['delta-force', 'دلتا فورس', 'Delta Force', ['Delta Force', 165], 'Coins', 1_850, [60, 320, 680]],
  ['standoff-2', 'استندآف ۲', 'Standoff 2', ['Standoff 2', 30], 'Gold', 1_180, [100, 500, 1000]],
  ['identity-v', 'آیدنتیتی وی', 'Identity V', ['Identity V', 350], 'Echoes', 1_640, [60, 185, 305]],
  ['pokemon-go', 'پوکمون گو', 'Pokémon GO', ['Pokémon GO', 208], 'Coins', 1_090, [100, 550, 1200]],
  ['sky', 'اسکای', 'Sky: Children of the Light', ['Sky', 205], 'Candles', 7_300, [15, 38, 80]],
  ['lords-mobile', 'لردز موبایل', 'Lords Mobile', ['Lords', 18], 'Diamonds', 1_110, [99, 499, 999]],
  ['whiteout-survival', 'وایت‌اوت سروایول', 'Whiteout Survival', ['Whiteout', 200], 'Gems', 1_120, [99, 499, 999]],
  ['last-war', 'لست وار', 'Last War', ['Last War', 8], 'Gems', 1_120, [99, 499, 999]],
  ['blood-strike', 'بلاد استرایک', 'Blood Strike', ['Blood Strike', 355], 'Golds', 1_060, [100, 300, 500]],
  ['zenless-zone-zero', 'زنلس زون زیرو', 'Zenless Zone Zero', ['ZZZ', 55], 'Monochrome', 1_720, [60, 330, 1090]],
  ['honor-of-kings', 'آنر آو کینگز', 'Honor of Kings', ['Kings', 44], 'Tokens', 1_330, [80, 240, 400]],
  ['tiktok-coins', 'تیک‌تاک', 'TikTok Coins', ['TikTok', 340], 'Coins', 1_260, [70, 350, 700, 1400]],
]

export const topUps: ProductDraft[] = [
  ...featured,
  ...plain.map(([slug, name, nameEn, picture, money, unitPrice, amounts]) =>
    product(slug, `شارژ ${name}`, nameEn, `خرید ${money} با شناسه`, {
      picture,
      variants: packs(money, unitPrice, amounts, [fields.player]),
    }),
  ),
]
