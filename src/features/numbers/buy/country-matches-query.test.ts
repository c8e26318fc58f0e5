import { expect, test } from 'vitest'
import { countryMatchesQuery } from './country-matches-query.ts'

const america = { name: 'آمریکا', nameEn: 'United States', dialCode: '+1', iso2: 'US' }

test.each([
  ['  ', true],
  ['مریک', true],
  [' UNITED s', true],
  ['+1', true],
  ['us', true],
  ['u', true],
  ['usa', false],
  ['+98', false],
])('"%s" finds America: %s', (query, isFound) => {
  expect(countryMatchesQuery(america, query)).toBe(isFound)
})

test('countries are found by what people call them', () => {
  const britain = { name: 'انگلستان', nameEn: 'United Kingdom', dialCode: '+44', iso2: 'GB' }
  expect(countryMatchesQuery(britain, 'انگلیس')).toBe(true)
})

test('a country without anything but its name is found by it alone', () => {
  const bare = { name: 'کنیا', nameEn: null, dialCode: null, iso2: null }
  expect(['کنیا', 'ke', ''].map((query) => countryMatchesQuery(bare, query))).toEqual([true, false, true])
})
