/*
 * Turns a game into the JSON of the PlayStation pages and works out what can be bought and for how
 * much. It starts at editionsOf: the summary takes its lowest price from the first edition, the
 * game's page lists them all, and the order route uses the same editions and price function, so
 * what is shown and what is charged agree.
 */
import type { Json } from '#backend/core/answers.ts'
import { capacities, capacityInfo, capacityTerms, isAvailable } from './capacities.ts'
import { type Game, tomans } from './sample-games.ts'

interface Edition {
  id: string
  label: string
  /**
   * For the whole account, before a share is taken and before rounding to tomans.
   */
  dollars: number
  platforms: string[]
  features: string[]
}

export const consolesOf = ({ playStation }: Game): string[] => playStation?.consoles ?? ['PS5', 'PS4']

/**
 * A game still to come has no editions, which leaves its price null, its list empty and orders for
 * it refused. Otherwise the standard edition stands first, and the summary relies on that.
 */
export function editionsOf(game: Game): Edition[] {
  const { dollars = 0, deluxe, soon } = game.playStation ?? {}
  const consoles = consolesOf(game)
  if (soon) return []
  const standard = { id: 'standard', label: 'Standard Edition', dollars, platforms: consoles, features: ['بازی پایه'] }
  if (!deluxe) return [standard]
  const features = ['بازی پایه', 'محتوای ویژه', 'دسترسی زودهنگام']
  const best = { id: 'deluxe', label: 'Deluxe Edition', dollars: deluxe, platforms: consoles.slice(0, 1), features }
  return [standard, best]
}

/** What an edition costs: the whole account, or a share of it. */
export const priceOfEdition = ({ dollars }: Edition, share = 1) => tomans(dollars * share)

export function playStationSummaryJson(game: Game, image: string): Json {
  const { slug, name, studio, playStation } = game
  const [cheapest] = editionsOf(game)
  // The first capacity has the smallest share, so a game at 69.99 dollars is announced from
  // 3,620,000 tomans; a whole-only game at 19.99 shows its full 3,340,000.
  const share = playStation?.isWhole ? 1 : capacities[0]!.share
  return {
    slug,
    name,
    sub: studio,
    image,
    from: cheapest ? String(priceOfEdition(cheapest, share)) : null,
    platforms: consolesOf(game),
    soon: playStation?.soon ?? null,
    capacity: !playStation?.isWhole,
  }
}

export function playStationGameJson(game: Game, image: string): Json {
  const { slug, studio, year, genre, intro, playStation } = game
  const isWhole = playStation?.isWhole === true
  return {
    ...playStationSummaryJson(game, image),
    intro,
    capacity_mode: !isWhole,
    editions: editionsOf(game).map((edition) => editionJson(game, edition)),
    specs: [
      { label: 'سازنده', value: studio, ltr: true },
      { label: 'سال انتشار', value: String(year) },
      { label: 'سبک', value: genre },
      { label: 'زبان', value: 'انگلیسی' },
      { label: 'ریجن اکانت', value: 'آمریکا' },
    ],
    faqs: [
      {
        q: 'بازی را چطور نصب کنم؟',
        a: 'پس از تحویل، با اکانت تحویلی وارد کنسول شوید و بازی را از Library دانلود کنید. اگر کمک خواستید، تیکت ثبت کنید.',
      },
      {
        q: 'می‌توانم با دوستانم آنلاین بازی کنم؟',
        a: 'بله، با ظرفیت ۲، ظرفیت ۳ یا ظرفیت کامل. برای بیشتر بازی‌ها PS Plus هم لازم است.',
      },
      { q: 'اگر اکانت مشکلی داشت؟', a: 'اکانت تا یک سال پشتیبانی دارد؛ از صفحهٔ سفارش با پشتیبانی تماس بگیرید.' },
    ],
    terms: {
      title: 'نکات مهم قبل از خرید',
      intro: 'لطفاً پیش از خرید این نکات را بخوانید.',
      items: [
        { title: 'تحویل روی اکانت آمریکا', body: 'بازی روی یک اکانت PSN آمریکایی تحویل می‌شود.' },
        { title: 'نصب روی کنسول', body: 'با این اکانت وارد کنسول شوید و بازی را دانلود کنید.' },
      ],
      confirm: 'نکات بالا را خواندم و می‌پذیرم.',
    },
    capacity_terms: isWhole ? {} : capacityTerms,
    capacity_info: isWhole ? {} : capacityInfo,
    web_url: `https://varnelo.example/playstation/games/${slug}`,
  }
}

/**
 * Whole-only games get an empty capacities list and are bought at the edition's own price. For the
 * rest there is one entry for each pair of console and capacity: an edition on two consoles has 2
 * × 4 = 8, a deluxe on one has 4. Price and availability don't depend on the console.
 */
function editionJson(game: Game, edition: Edition): Json {
  const { id, label, platforms, features } = edition
  const shares = game.playStation?.isWhole ? [] : capacities
  return {
    id,
    label,
    platforms,
    platform_label: platforms.length === 1 ? `فقط ${platforms[0]}` : null,
    features,
    price: String(priceOfEdition(edition)),
    capacities: platforms.flatMap((platform) =>
      shares.map(({ key, label, share, features }) => ({
        platform,
        capacity: key,
        label,
        buy_label: `خرید ${label}`,
        price: String(priceOfEdition(edition, share)),
        available: isAvailable(game, key),
        feature_list: features,
      })),
    ),
  }
}
