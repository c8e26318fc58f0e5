/*
 * Checks how a home answer is read and what is derived from it: defaults for malformed fields,
 * limits on the slider, the picture chosen for a width, its ratio, and the service tiles. The
 * cases go through HomeData.fromJson instead of building slides or tiles by hand, so parsing and
 * the helpers after it are tested together.
 */
import { expect, test } from 'vitest'
import type { JsonMap } from '#core/api/json.ts'
import type { AppConfig } from '#core/config/app-config.ts'
import { HomeData } from './home-data.ts'
import { homeServiceTiles } from './home-service-tiles.ts'
import { pictureFor, ratioOf } from './home-slide.ts'

test('an answer in any shape gives a home', () => {
  // Each field is wrong in its own way: text in place of a map, a number and null among the maps,
  // a slide without pictures, and a section key that occurs twice.
  const data = HomeData.fromJson({
    account: 'none',
    sections: [{ key: 'gift_cards', items: [{ slug: 'apple' }, 7] }, { key: 'gift_cards', items: [{}, {}] }, null],
    slides: [{ id: 1 }, 'x'],
    slider: { interval: 'slow', autoplay: null },
  })
  expect(data).toMatchObject({ wallet: null, unreadNotifications: 0, recentOrders: [], numberItems: [], slides: [] })
  // The 7 is dropped for not being a map. The second 'gift_cards' section adds nothing, because
  // the first one with the key wins.
  expect(data.giftCardItems.map(({ slug }) => slug)).toEqual(['apple'])
  // 'slow' is no number, so the default of 5000 applies, and a null `autoplay` is not `false`, so
  // it stays on.
  expect(data).toMatchObject({ slideInterval: 5000, slideAutoplay: true })
})

// The interval is held between 2500 and 15000 and loses its fraction: 1000 becomes 2500, 60000
// becomes 15000 and 4000.7 becomes 4000. Only a literal `false` stops autoplay; 0 does not.
test.each([
  [{ interval: 1000 }, 2500, true],
  [{ interval: 60_000, autoplay: 0 }, 15_000, true],
  [{ interval: 4000.7, autoplay: false }, 4000, false],
])('slider %j', (slider, slideInterval, slideAutoplay) => {
  expect(HomeData.fromJson({ slider })).toMatchObject({ slideInterval, slideAutoplay })
})

const picture = (name: string, size: JsonMap = {}) => ({ src: `https://cdn.test/${name}`, ...size })

// 699 and 700 stand on either side of the limit where the desktop picture takes over. In the last
// case the tablet's address is plain http and the desktop entry is no map, so the mobile picture
// is left even at 900.
test.each([
  [{ mobile: picture('m') }, 360, 'm'],
  [{ mobile: picture('m'), tablet: picture('t') }, 360, 't'],
  [{ mobile: picture('m'), tablet: picture('t'), desktop: picture('d') }, 699, 't'],
  [{ mobile: picture('m'), tablet: picture('t'), desktop: picture('d') }, 700, 'd'],
  [{ mobile: picture('m'), desktop: picture('d') }, 360, 'd'],
  [{ mobile: picture('m'), tablet: { src: 'http://cdn.test/t' }, desktop: 'd' }, 900, 'm'],
])('of the pictures %j a width of %d gets "%s"', (images, width, name) => {
  const { slides } = HomeData.fromJson({ slides: [{ images }] })
  expect(pictureFor(slides[0]!, width)?.src).toBe(`https://cdn.test/${name}`)
})

test('pictures of unknown size have the usual shape', () => {
  const ratio = (size: JsonMap) => {
    const { slides } = HomeData.fromJson({ slides: [{ images: { mobile: picture('m', size) } }] })
    return ratioOf(pictureFor(slides[0]!, 360))
  }
  // 1200 by 500 gives 2.4. A width given as text counts as unknown, so the second and third cases
  // fall back to 1.6.
  expect([{ width: 1200, height: 500 }, { width: '1200', height: 500 }, {}].map(ratio)).toEqual([2.4, 1.6, 1.6])
})

test('home has its own tiles, else those of the configuration, and always one for the AI', () => {
  const tiles = (json: JsonMap, config?: AppConfig) =>
    homeServiceTiles(HomeData.fromJson(json), config).map(({ key, state }) => `${key} ${state}`)
  const services = (...keys: string[]) => keys.map((key) => ({ key, title: key, state: 'available' }))
  // Reading the tiles through HomeData gives them their real shape. The cast is enough because
  // homeServiceTiles reads nothing of the configuration but `tiles`.
  const config = { tiles: HomeData.fromJson({ services: services('vps', 'ai') }).services } as AppConfig

  // 'telegram_stars' has no place on home. The configuration's 'ai' is not mixed in, since home
  // has tiles of its own, so the closed AI tile is added.
  expect(tiles({ services: services('gift_cards', 'telegram_stars') }, config)).toEqual([
    'gift_cards available',
    'ai unavailable',
  ])
  expect(tiles({ services: [] }, config)).toEqual(['vps available', 'ai available'])
  expect(tiles({})).toEqual(['ai unavailable'])
})
