import { sampleCatalog } from '#backend/catalog/sample-catalog.ts'
import { namesOf } from '#backend/catalog/search-words.ts'
import type { Clock } from '#backend/core/clock.ts'
import type { Files } from '#backend/core/files.ts'
import { gamePicture } from '#backend/games/game-picture.ts'
import { sampleGames, wordsOf } from '#backend/games/sample-games.ts'
import { cataloguePicture, cataloguePictures } from '#backend/pictures/catalogue-pictures.ts'
import { productPicture } from '#backend/pictures/product-picture.ts'
import type { Product } from '../product.ts'
import { type SampleBrandKey, sampleBrands } from './brands.ts'
import { sampleCategories } from './categories.ts'
import type { SampleStoreKey } from './stores.ts'

interface SampleProduct extends Pick<Product, 'slug' | 'title' | 'region' | 'face' | 'needsReview'> {
  category: string
  brand: SampleBrandKey
  /** Of the catalogue or of a game; otherwise its letters and colour. */
  picture: string | [letters: string, hue: number]
  /** About what all ask for it, in tomans. */
  price: number
  sellers: SampleStoreKey[]
}

type Details = Pick<SampleProduct, 'region' | 'face' | 'needsReview'>

const shelf =
  (category: string) =>
  (
    slug: string,
    title: string,
    [brand, picture]: [SampleBrandKey, SampleProduct['picture']],
    price: number,
    sellers: string,
    details: Details = {},
  ): SampleProduct => ({
    slug,
    title,
    category,
    brand,
    picture,
    price,
    sellers: sellers.split(' ').filter(Boolean) as SampleStoreKey[],
    ...details,
  })

const gameCard = shelf('game-cards')
const appCard = shelf('app-cards')
const shoppingCard = shelf('shopping-cards')
const gameKey = shelf('game-keys')
const credit = shelf('game-credit')
const office = shelf('office')
const tool = shelf('security')
const streaming = shelf('streaming')
const learning = shelf('ai-and-learning')
const messenger = shelf('messengers')

const us = (face: string) => ({ region: 'آمریکا', face })
const anywhere = { region: 'جهانی' }

/** What sells best comes first. */
export const sampleProducts: SampleProduct[] = [
  gameCard(
    'steam-10-us',
    'گیفت کارت 10 دلاری استیم آمریکا',
    ['steam', 'steam'],
    1_650_000,
    'arman kelid nova pixel',
    us('10 دلار'),
  ),
  appCard(
    'apple-10-us',
    'گیفت کارت 10 دلاری اپل آمریکا',
    ['apple', 'apple-gift-card'],
    1_660_000,
    'sib arman nova',
    us('10 دلار'),
  ),
  messenger(
    'telegram-premium-3',
    'تلگرام پریمیوم سه‌ماهه',
    ['telegram', 'telegram-premium'],
    2_140_000,
    'nova arman mahtab',
    anywhere,
  ),
  credit('pubg-660', '660 یوسی پابجی موبایل', ['pubg', 'pubg-mobile'], 1_590_000, 'turbo arman', anywhere),
  office(
    'windows-11-pro',
    'لایسنس ویندوز 11 پرو',
    ['microsoft', ['Windows 11', 205]],
    890_000,
    'license kelid pixel',
    anywhere,
  ),
  streaming('spotify-3', 'اسپاتیفای پریمیوم سه‌ماهه', ['spotify', 'spotify'], 3_190_000, 'arman mahtab nova', anywhere),
  gameKey('fc-26', 'کلید استیم EA Sports FC 26', ['games', 'ea-sports-fc-26'], 9_850_000, 'kelid arman', anywhere),
  gameCard(
    'playstation-20-us',
    'گیفت کارت 20 دلاری پلی‌استیشن آمریکا',
    ['playstation', 'playstation'],
    3_310_000,
    'arman kelid',
    us('20 دلار'),
  ),
  learning('chatgpt-plus-1', 'چت‌جی‌پی‌تی پلاس یک‌ماهه', ['openai', 'chatgpt'], 3_490_000, 'mahtab arman nova', anywhere),
  gameCard(
    'steam-20-us',
    'گیفت کارت 20 دلاری استیم آمریکا',
    ['steam', 'steam'],
    3_290_000,
    'arman kelid nova',
    us('20 دلار'),
  ),
  gameKey('elden-ring', 'کلید استیم Elden Ring', ['games', 'elden-ring'], 7_900_000, 'kelid pixel', anywhere),
  appCard(
    'google-play-10-us',
    'گیفت کارت 10 دلاری گوگل پلی آمریکا',
    ['google', 'google-play'],
    1_670_000,
    'arman nova',
    us('10 دلار'),
  ),
  gameCard('razer-gold-10', 'ریزر گلد 10 دلاری جهانی', ['razer', 'razer-gold'], 1_640_000, 'nova arman', {
    ...anywhere,
    face: '10 دلار',
  }),
  shoppingCard('visa-10', 'کارت مجازی ویزا 10 دلاری', ['visa', 'visa'], 1_890_000, 'arman', {
    ...anywhere,
    face: '10 دلار',
    needsReview: true,
  }),
  streaming(
    'netflix-1',
    'نتفلیکس یک‌ماهه، پروفایل اختصاصی',
    ['netflix', 'netflix'],
    690_000,
    'mahtab nova arman',
    anywhere,
  ),
  office(
    'office-2024',
    'لایسنس آفیس 2024 برای ویندوز',
    ['microsoft', ['Office 2024', 16]],
    1_450_000,
    'license kelid',
    anywhere,
  ),
  gameCard(
    'xbox-25-us',
    'گیفت کارت 25 دلاری ایکس‌باکس آمریکا',
    ['xbox', 'xbox'],
    4_120_000,
    'kelid arman',
    us('25 دلار'),
  ),
  appCard(
    'apple-50-us',
    'گیفت کارت 50 دلاری اپل آمریکا',
    ['apple', 'apple-gift-card'],
    8_240_000,
    'sib arman',
    us('50 دلار'),
  ),
  credit('free-fire-1060', '1060 الماس فری فایر', ['garena', 'free-fire'], 1_520_000, 'turbo nova', anywhere),
  gameKey(
    'silksong',
    'کلید استیم Hollow Knight: Silksong',
    ['games', 'hollow-knight-silksong'],
    2_150_000,
    'kelid pixel arman',
    anywhere,
  ),
  learning('canva-pro-12', 'کانوا پرو یک‌ساله', ['canva', 'canva'], 980_000, 'license mahtab', anywhere),
  gameCard(
    'playstation-50-us',
    'گیفت کارت 50 دلاری پلی‌استیشن آمریکا',
    ['playstation', 'playstation'],
    8_230_000,
    'arman kelid',
    us('50 دلار'),
  ),
  gameCard(
    'nintendo-35-us',
    'گیفت کارت 35 دلاری نینتندو آمریکا',
    ['nintendo', 'nintendo'],
    5_790_000,
    'kelid',
    us('35 دلار'),
  ),
  credit('valorant-1000', '1000 پوینت ولورانت', ['riot', 'valorant'], 1_720_000, 'turbo kelid', { region: 'ترکیه' }),
  gameKey('hades-ii', 'کلید استیم Hades II', ['games', 'hades-ii'], 4_280_000, 'kelid', anywhere),
  streaming(
    'youtube-premium-1',
    'یوتیوب پریمیوم یک‌ماهه',
    ['youtube', 'youtube-premium'],
    540_000,
    'nova mahtab setareh',
    anywhere,
  ),
  gameCard('roblox-10-us', 'گیفت کارت 10 دلاری روبلاکس', ['roblox', 'roblox'], 1_680_000, 'arman pixel setareh', {
    ...anywhere,
    face: '10 دلار',
  }),
  tool(
    'bitdefender-12',
    'بیت‌دیفندر توتال سکیوریتی یک‌ساله',
    ['bitdefender', ['Bitdefender', 355]],
    760_000,
    'license',
    anywhere,
  ),
  appCard('apple-500-tr', 'گیفت کارت 500 لیری اپل ترکیه', ['apple', 'apple-gift-card'], 1_910_000, 'sib nova setareh', {
    region: 'ترکیه',
    face: '500 لیر',
  }),
  gameKey(
    'stardew-valley',
    'کلید استیم Stardew Valley',
    ['games', 'stardew-valley'],
    1_390_000,
    'kelid arman pixel',
    anywhere,
  ),
  shoppingCard(
    'amazon-25-us',
    'گیفت کارت 25 دلاری آمازون آمریکا',
    ['amazon', 'amazon'],
    4_150_000,
    'arman nova',
    us('25 دلار'),
  ),
  messenger(
    'discord-nitro-1',
    'دیسکورد نیترو یک‌ماهه',
    ['discord', 'discord-nitro'],
    1_560_000,
    'pixel nova setareh',
    anywhere,
  ),
  gameKey(
    'cyberpunk-2077',
    'کلید استیم Cyberpunk 2077',
    ['games', 'cyberpunk-2077'],
    5_480_000,
    'kelid arman',
    anywhere,
  ),
  tool('idm', 'لایسنس مادام‌العمر IDM', ['idm', ['IDM', 128]], 420_000, 'license pixel', anywhere),
  gameCard(
    'steam-50-us',
    'گیفت کارت 50 دلاری استیم آمریکا',
    ['steam', 'steam'],
    8_210_000,
    'arman kelid',
    us('50 دلار'),
  ),
  appCard(
    'google-play-25-us',
    'گیفت کارت 25 دلاری گوگل پلی آمریکا',
    ['google', 'google-play'],
    4_160_000,
    'arman setareh',
    us('25 دلار'),
  ),
  gameKey(
    'red-dead-2',
    'کلید راکستار Red Dead Redemption 2',
    ['games', 'red-dead-redemption-2'],
    3_650_000,
    'kelid',
    anywhere,
  ),
  learning('duolingo-super-12', 'سوپر دولینگو یک‌ساله', ['duolingo', 'duolingo'], 1_270_000, 'mahtab pixel', anywhere),
  office(
    'microsoft-365-12',
    'مایکروسافت 365 پرسونال یک‌ساله',
    ['microsoft', 'microsoft-365'],
    2_380_000,
    'license arman',
    anywhere,
  ),
  credit('fortnite-2800', '2800 وی‌باکس فورتنایت', ['epic', 'fortnite'], 3_240_000, 'turbo', anywhere),
  gameKey(
    'minecraft',
    'ماینکرفت جاوا و بدراک برای ویندوز',
    ['microsoft', 'minecraft'],
    3_980_000,
    'kelid license setareh',
    anywhere,
  ),
  learning('midjourney-1', 'میدجرنی یک‌ماهه', ['midjourney', 'midjourney'], 2_050_000, 'setareh', anywhere),
]

/** What the shop calls the same goods. */
const namesInShop = new Map([
  ...sampleCatalog().map((product) => [product.slug, namesOf(product)] as const),
  ...sampleGames.map((game) => [game.slug, wordsOf(game)] as const),
])

/** The later a product stands in the list, the longer it has been there, but for a few new ones. */
const newest = new Set(['silksong', 'fc-26', 'office-2024', 'hades-ii', 'chatgpt-plus-1', 'midjourney-1'])

export function productOf(sample: SampleProduct, { clock, files }: { clock: Clock; files: Files }): Product {
  const { slug, title, category, brand, picture, region, face, needsReview } = sample
  const { name, about, usage } = sampleBrands[brand]
  return {
    id: `prd-${slug}`,
    slug,
    title,
    otherNames: namesInShop.get(String(picture)) ?? '',
    category: sampleCategories.find((candidate) => candidate.slug === category)!,
    brand: { slug: brand, name },
    ...picturesOf(sample, files),
    description: about,
    usageNotes: usage,
    createdAt: clock.iso(-(newest.has(slug) ? 5 : 90 + sampleProducts.indexOf(sample)) * 86_400),
    ...(region && { region }),
    ...(face && { face }),
    ...(needsReview && { needsReview }),
  }
}

function picturesOf({ picture }: SampleProduct, files: Files): Pick<Product, 'image' | 'transparentImage'> {
  const isNamed = typeof picture === 'string'
  const drawing = isNamed
    ? cataloguePictures.get(picture)
    : ({ title: picture[0], hue: picture[1], kind: 'subscription' } as const)
  if (!drawing) return { image: gamePicture(files, { slug: String(picture) }) }
  return {
    image: (isNamed && cataloguePicture(picture)) || files.add(productPicture(drawing)),
    transparentImage: files.add(productPicture({ ...drawing, cutOut: true })),
  }
}
