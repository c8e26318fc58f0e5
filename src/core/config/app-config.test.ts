/*
 * Checks how the server's JSON becomes a configuration: what stands in for absent members, which
 * ones refuse the whole answer, and which parts of an appearance are merely left out. Plain
 * objects go straight into `AppConfig.fromJson`, with neither network nor cache. The last test
 * takes `readCachedAppearance` instead, which gives an empty appearance where the other would
 * throw.
 */
import { expect, test } from 'vitest'
import { knobNumber } from '#core/theme/appearance.ts'
import { AppConfig } from './app-config.ts'
import { readCachedAppearance } from './appearance-json.ts'

test('reads an answer without members', () => {
  const config = AppConfig.fromJson({})
  expect(config).toMatchObject({
    maintenanceActive: false,
    maintenanceMessage: '',
    update: { forceUpdate: false, softUpdate: false, updateUrl: null, message: '', latestVersion: '' },
    tiles: [],
    announcements: [],
  } satisfies Partial<AppConfig>)
  expect(config.links.size).toBe(0)
  expect(config.appearance.version).toBe('')
})

test('takes only a real true, and isolates Latin words in Persian texts', () => {
  // The text 'true' and the number 1 are no booleans and read as false. Numbers are treated more
  // mildly: the id 7.9 is cut to 7, and the link 5 becomes the text '5'.
  const config = AppConfig.fromJson({
    maintenance: { active: 'true', message: 'تا ساعت 18' },
    update: { force_update: 1, soft_update: true, update_url: 'https://shop.example/app', message: 'نسخهٔ Pro' },
    features: [{ key: 'ai', title: 'دستیار AI' }],
    announcements: [{ id: 7.9, cta: { route: '/referral' } }],
    links: { terms: 'https://site.example/terms', odd: 5 },
  })
  expect(config.maintenanceActive).toBe(false)
  expect(config.update).toMatchObject({ forceUpdate: false, softUpdate: true, message: 'نسخهٔ \u2066Pro\u2069' })
  expect(config.tiles[0]).toMatchObject({ title: 'دستیار \u2066AI\u2069', state: 'unavailable', badge: null })
  expect(config.announcements[0]).toMatchObject({ id: 7, priority: 'info', ctaRoute: '/referral', ctaUrl: null })
  expect([...config.links]).toEqual([
    ['terms', 'https://site.example/terms'],
    ['odd', '5'],
  ])
})

// Each answer has one faulty member and nothing else, so only that member can cause the throw.
test.each([
  { maintenance: 'soon' },
  { features: {} },
  { features: ['ai'] },
  { features: [{ key: 'ai', badge: 3 }] },
  { announcements: [{ title: 'بدون شناسه' }] },
  { announcements: [{ id: 1, cta: 'go' }] },
  { update: { update_url: 5 } },
  { support: [] },
  { push: true },
  { polling: { orders: 'often' } },
  { appearance: [] },
  { appearance: { hidden: 'home.support' } },
])('refuses %j', (answer) => {
  expect(() => AppConfig.fromJson(answer)).toThrow()
})

test('leaves out what it cannot use of an appearance', () => {
  const { appearance } = AppConfig.fromJson({
    appearance: {
      version: 12,
      colors: { dark: { accent: '#00E39B', bg: 'black', text: 5 }, light: 'white' },
      radii: { lg: -4, xl: 1200, sm: '8' },
      knobs: { 'text.scale': '1.2', glass: false, odd: null },
      copy: { '': 'x', خانه: 5, 'می‌شود {n} بار': 'تا {n} GB', پنهان: '' },
      hidden: ['home.support', 3],
    },
  })
  expect(appearance.version).toBe('12')
  // '#00E39B' gains a full alpha byte in front. 'black' and 5 are left out on their own, and a
  // `light` that is no map gives an empty one.
  expect([...appearance.dark]).toEqual([['accent', 0xff00e39b]])
  expect(appearance.light.size).toBe(0)
  // -4 is raised to 0 and 1200 lowered to 999, while the text '8' is dropped, not converted.
  expect([...appearance.radii]).toEqual([
    ['lg', 0],
    ['xl', 999],
  ])
  // The knob is kept as the text '1.2', but read as a number it gives 1, not 1.2.
  expect(knobNumber(appearance, 'text.scale', 1, 0.85, 1.3)).toBe(1)
  // The placeholder stays whole: marks inside it would show it to the user.
  expect([...appearance.copy]).toEqual([
    ['میشود {n} بار', 'تا {n} \u2066GB\u2069'],
    ['پنهان', ''],
  ])
  // The 3 in the list is skipped; only a `hidden` that is no list at all is refused.
  expect([...appearance.hidden]).toEqual(['home.support'])
})

test('a spoilt cached appearance does not keep the application from starting', () => {
  expect(readCachedAppearance({ appearance: { version: '3' } }).version).toBe('3')
  // The last of these makes `readAppearance` throw, which must not get through to the caller.
  for (const config of [null, {}, { appearance: 'dark' }, { appearance: { hidden: 1 } }]) {
    expect(readCachedAppearance(config).version).toBe('')
  }
})
