/*
 * Turns the server's answer for home into the one object that the home components read. Sections
 * are looked up by key, lists are mapped through the parsers of their own features, and missing or
 * malformed values become null, defaults or empty lists. The type is derived from what `fromJson`
 * returns, so a field added there is at once part of HomeData.
 */
import {
  type JsonMap,
  readIntField,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'
import { parseMoneyOrNull } from '#core/api/money.ts'
import { clamp } from '#core/clamp.ts'
import { ServiceTileConfig } from '#core/config/app-config.ts'
import { CatalogProduct } from '#features/catalog/catalog-product.ts'
import { NumberOffer } from '#features/numbers/number-offer.ts'
import { OrderSummary } from '#features/orders/order-summary.ts'
import { HomeSlide, pictureFor } from './home-slide.ts'

/** What the server puts on home for this user. */
export type HomeData = ReturnType<typeof HomeData.fromJson>

export const HomeData = {
  // Cached answers and the skeleton pass through here as well as fresh ones, so a change has to
  // cope with JSON that was stored earlier.
  fromJson(json: JsonMap) {
    const account = readMapField(json, 'account')
    const slider = readMapField(json, 'slider')
    const sections = readMapList(json, 'sections')
    // Takes the first section with the key; without one, the empty map yields an empty list.
    const itemsOf = (key: string) =>
      readMapList(sections.find((section) => readStringField(section, 'key') === key) ?? {}, 'items')
    return {
      /** None for a guest. */
      wallet: parseMoneyOrNull(account.wallet),
      unreadNotifications: readIntField(account, 'unread_notifications'),
      recentOrders: readMapList(account, 'recent_orders').map(OrderSummary.fromJson),
      aiCreditsLabel: readStringOrNull(readMapField(account, 'ai_credits'), 'label'),
      services: readMapList(json, 'services').map(ServiceTileConfig.fromJson),
      giftCardItems: itemsOf('gift_cards').map(CatalogProduct.fromJson),
      numberItems: itemsOf('virtual_numbers').map(NumberOffer.fromJson),
      slides: readMapList(json, 'slides')
        .map(HomeSlide.fromJson)
        .filter((slide) => pictureFor(slide, 400)),
      /** In milliseconds. */
      slideInterval: clamp(tryReadInt(slider, 'interval') ?? 5000, 2500, 15_000),
      slideAutoplay: slider.autoplay !== false,
    }
  },
}
