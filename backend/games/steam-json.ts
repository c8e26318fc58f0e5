/*
 * Works out the Steam offers of a game and puts them into JSON for the list, the search and the
 * game's page. An offer is one form, key or gift, in one region; none is stored, they are computed
 * from the dollar price at each call. The order route calls the same steamOffersOf, so ids and
 * prices on a page match those of an order.
 */
import type { Json } from '#backend/core/answers.ts'
import { type Game, tomans } from './sample-games.ts'

interface Region {
  code: string
  flag: string
  name: string
  text: string
  /** Of the price in dollars. */
  share: number
}

/**
 * Offer ids are built from form and code, as in 'key-global', so a changed code makes the ids that
 * clients already hold unknown.
 */
const keyRegions: Region[] = [
  { code: 'GLOBAL', flag: '🌐', name: 'جهانی', text: 'در همهٔ کشورها فعال می‌شود', share: 0.94 },
  { code: 'EU', flag: '🇪🇺', name: 'اروپا', text: 'فقط در حساب‌های اروپا فعال می‌شود', share: 0.82 },
]

const giftRegions: Region[] = [
  { code: 'TR', flag: '🇹🇷', name: 'ترکیه', text: 'برای حساب‌های منطقهٔ ترکیه', share: 0.71 },
  { code: 'KZ', flag: '🇰🇿', name: 'قزاقستان', text: 'برای حساب‌های منطقهٔ قزاقستان', share: 0.66 },
  { code: 'US', flag: '🇺🇸', name: 'آمریکا', text: 'برای حساب‌های منطقهٔ آمریکا', share: 1.02 },
]

interface SteamOffer {
  id: string
  form: 'key' | 'gift'
  region: Region
  toman: number
  /**
   * The order route holds the quantity against it: 5 for the global key, 1 for the other offers.
   */
  max: number
}

export function steamOffersOf({ steam }: Game): SteamOffer[] {
  // Without a Steam part the defaults give five offers at price 0, not an empty list, so callers
  // pass games that have one.
  const { dollars = 0, only } = steam ?? {}
  const offersIn = (form: SteamOffer['form'], regions: Region[]) =>
    only && only !== form
      ? []
      : regions.map((region) => ({
          id: `${form}-${region.code.toLowerCase()}`,
          form,
          region,
          toman: tomans(dollars * region.share),
          max: form === 'key' && region.code === 'GLOBAL' ? 5 : 1,
        }))
  return [...offersIn('key', keyRegions), ...offersIn('gift', giftRegions)]
}

/**
 * Math.min of nothing would be Infinity, but naming one form still leaves its regions. At 14.99
 * dollars and 'key', the offers are 2,350,000 and 2,050,000, and the second is shown.
 */
const lowestPrice = (game: Game) => String(Math.min(...steamOffersOf(game).map(({ toman }) => toman)))

export function steamSummaryJson(game: Game, image: string): Json {
  const { slug, name, steam } = game
  const badges = { key: ['سی‌دی‌کی'], gift: ['گیفت'], both: ['گیفت', 'سی‌دی‌کی'] }
  return { slug, name, image, from: lowestPrice(game), badges: badges[steam?.only ?? 'both'] }
}

/**
 * Without a page, slug and price are null, and app_id is what a client can ask for one with.
 */
export function steamHitJson(game: Game, image: string, hasPage: boolean): Json {
  const { slug, name, studio, steam } = game
  return {
    name,
    slug: hasPage ? slug : null,
    app_id: steam?.appId,
    sub: studio,
    image,
    from: hasPage ? lowestPrice(game) : null,
    web_url: `https://varnelo.example/steam/games/${slug}`,
  }
}

export function steamGameJson(game: Game, image: string): Json {
  const { slug, name, studio, year, genre, intro } = game
  const offers = steamOffersOf(game)
  // Gifts go out as one named group of regions; when there are none, the list is empty and holds
  // no group without regions.
  const gifts = offers.filter(({ form }) => form === 'gift')
  return {
    slug,
    name,
    sub: studio,
    image,
    intro,
    facts: [
      { label: 'سازنده', value: studio, ltr: true },
      { label: 'سال انتشار', value: String(year) },
      { label: 'سبک', value: genre },
    ],
    keys: offers.filter(({ form }) => form === 'key').map((offer) => offerJson(game, offer)),
    gifts: gifts.length > 0 ? [{ name: 'گیفت', regions: gifts.map((offer) => offerJson(game, offer)) }] : [],
    faqs: [
      {
        question: 'گیفت و سی‌دی‌کی چه فرقی دارند؟',
        answer: 'گیفت مستقیم به حساب استیم شما فرستاده می‌شود. سی‌دی‌کی کدی است که خودتان در استیم فعال می‌کنید.',
      },
      {
        question: 'منطقهٔ حساب استیم من کدام است؟',
        answer: 'در استیم، بخش Account details، روبه‌روی Country نوشته شده است. منطقهٔ گیفت باید با آن یکی باشد.',
      },
    ],
  }
}

function offerJson({ name }: Game, { id, region, toman, max }: SteamOffer): Json {
  return {
    id,
    name,
    region: region.code,
    region_label: region.name,
    region_flag: region.flag,
    region_name: region.name,
    region_text: region.text,
    price: String(toman),
    min: 1,
    max,
  }
}
