import { expect, test } from 'vitest'
import { flagEmoji } from './flag-emoji.ts'
import { NumberCountry } from './number-offer.ts'
import { servicePicture } from './service-pictures.ts'

test.each([
  [{}, true],
  [{ available: true }, true],
  [{ available: false }, false],
  [{ available: null }, false],
  [{ available: 'yes' }, false],
])('a country with %j can be bought: %s', (json, available) => {
  expect(NumberCountry.fromJson(json).available).toBe(available)
})

test.each([
  ['us', 'US', '🇺🇸'],
  ['usa', 'USA', null],
  ['u1', 'U1', null],
  [' ', null, null],
])('the country "%s" has the letters %s and the flag %s', (code, iso2, flag) => {
  const country = NumberCountry.fromJson({ iso2: code })
  expect([country.iso2, flagEmoji(country.iso2)]).toEqual([iso2, flag])
})

test.each([
  ['telegram', 9, 'telegram.webp'],
  ['x-social', 385, 'twitter-ink.webp'],
  ['openai', 0, 'openai-ink.webp'],
  ['line', 23, undefined],
])('the service "%s" with the id %i has the picture %s on light surfaces', (slug, id, picture) => {
  expect(servicePicture({ slug, id }, false)?.split('/').at(-1)).toBe(picture)
})
