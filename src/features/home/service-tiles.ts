/*
 * Turns configured services into the tiles that ServiceTileGrid draws. Configured tiles are
 * indexed by key, then picked in a fixed order, so a key outside that list never shows. Subtitles
 * come from a table here, while the configured subtitle becomes the longer description. The same
 * table supplies the keys for loading illustrations early and the texts with which the grid
 * measures whether subtitles fit.
 */
import type { ServiceTileConfig } from '#core/config/app-config.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { opening } from '#core/navigation/opening.ts'
import type { CopyText } from '#core/theme/copy-text.ts'
import { openSectionEntry } from '#ui/links/open-section-entry.ts'

/** What a tile of the grid shows and does. */
interface ServiceTileView {
  /**
   * ServiceTileGrid uses it both as React's key and to find the illustration, so it has to be
   * unique within the grid.
   */
  readonly key: string
  readonly title: string
  readonly subtitle?: string | undefined
  readonly description?: string | undefined
  readonly badge?: string | undefined
  readonly enabled?: boolean
  readonly onPress: () => void
}

/** In this order, whatever the server's is. */
const shownKeys = ['gift_cards', 'gaming', 'ai', 'virtual_numbers', 'vps']

/**
 * 'other' is no service: it is the last tile, which the grid adds itself. A new entry here also
 * joins the illustrations fetched early and the subtitles that are measured.
 */
const defaultServiceSubtitles = new Map([
  ['gift_cards', 'خرید انواع گیفت کارت'],
  ['gaming', 'بازی و اعتبار درون‌بازی'],
  ['ai', 'چت و ابزارهای هوشمند'],
  ['virtual_numbers', 'شماره برای دریافت پیامک'],
  ['vps', 'سرورهای ابری و VPS'],
  ['other', 'خدمات متنوع دیجیتال'],
])

export const serviceKeys = [...defaultServiceSubtitles.keys()]

/**
 * All of them, shown or not: the grid compares the widest with the room in a tile, so subtitles
 * show on every tile or on none.
 */
export const serviceSubtitles = (copyText: CopyText): string[] =>
  [...defaultServiceSubtitles.values()].map((text) => copyText(text))

export function serviceSubtitle(key: string, copyText: CopyText): string | undefined {
  const subtitle = defaultServiceSubtitles.get(key)
  return subtitle && copyText(subtitle)
}

export function buildServiceTiles(
  configured: readonly ServiceTileConfig[],
  navigator: Navigator,
  copyText: CopyText,
): ServiceTileView[] {
  // If a key occurs twice, the last tile with it wins.
  const tiles = new Map(configured.map((tile) => [tile.key, tile]))
  const giftCards = tiles.get('gift_cards')

  // An empty array adds nothing, which is how a service that is not configured drops out.
  return shownKeys.flatMap((key): ServiceTileView[] => {
    const subtitle = serviceSubtitle(key, copyText)
    // Games are paid with gift cards, so they open and close together.
    if (key === 'gaming') {
      // The games tile is made up here, so one configured as 'gaming' is never read.
      if (!giftCards) return []
      const title = copyText('بازی و گیمینگ')
      const description = copyText('استیم، پلی‌استیشن، ایکس‌باکس و شارژ بازی‌ها')
      const enabled = giftCards.state === 'available'
      return [{ key, title, subtitle, description, enabled, onPress: opening(navigator, '/store/gaming') }]
    }
    const tile = tiles.get(key)
    if (!tile) return []
    // Maintenance keeps the tile enabled, with its own badge replaced by the one for "soon". An
    // 'unavailable' tile is disabled and keeps its badge.
    const isClosed = tile.state === 'maintenance'
    return [
      {
        key,
        title: tile.title,
        subtitle,
        description: tile.subtitle ?? undefined,
        badge: isClosed ? copyText('به‌زودی') : (tile.badge ?? undefined),
        enabled: isClosed || tile.state === 'available',
        // The whole tile is passed on, so its state and maintenance message go along with its
        // route.
        onPress: () => openSectionEntry(navigator, tile),
      },
    ]
  })
}
