import {
  type JsonMap,
  type Money,
  parseMoneyOrNull,
  readIntField,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'
import { clamp } from '#core/clamp.ts'
import { readServiceTile, type ServiceTileConfig } from '#core/config/app-config.ts'
import { CatalogProduct } from '#features/catalog/catalog-product.ts'
import { NumberOffer } from '#features/numbers/number-offer.ts'
import { OrderSummary } from '#features/orders/order-summary.ts'
import { type HomeSlide, pictureFor, readHomeSlide } from './home-slide.ts'

/** What the server puts on home for this user. */
export interface HomeData {
  /** None for a guest. */
  readonly wallet: Money | null
  readonly unreadNotifications: number
  readonly recentOrders: readonly OrderSummary[]
  readonly aiCreditsLabel: string | null
  readonly services: readonly ServiceTileConfig[]
  readonly giftCardItems: readonly CatalogProduct[]
  readonly numberItems: readonly NumberOffer[]
  readonly slides: readonly HomeSlide[]
  /** In milliseconds. */
  readonly slideInterval: number
  readonly slideAutoplay: boolean
}

export function readHomeData(json: JsonMap): HomeData {
  const account = readMapField(json, 'account')
  const slider = readMapField(json, 'slider')
  const sections = readMapList(json, 'sections')
  const itemsOf = (key: string) =>
    readMapList(sections.find((section) => readStringField(section, 'key') === key) ?? {}, 'items')
  return {
    wallet: parseMoneyOrNull(account.wallet),
    unreadNotifications: readIntField(account, 'unread_notifications'),
    recentOrders: readMapList(account, 'recent_orders').map(OrderSummary.fromJson),
    aiCreditsLabel: readStringOrNull(readMapField(account, 'ai_credits'), 'label'),
    services: readMapList(json, 'services').map(readServiceTile),
    giftCardItems: itemsOf('gift_cards').map(CatalogProduct.fromJson),
    numberItems: itemsOf('virtual_numbers').map(NumberOffer.fromJson),
    slides: readMapList(json, 'slides')
      .map(readHomeSlide)
      .filter((slide) => pictureFor(slide, 400)),
    slideInterval: clamp(tryReadInt(slider, 'interval') ?? 5000, 2500, 15_000),
    slideAutoplay: slider.autoplay !== false,
  }
}
