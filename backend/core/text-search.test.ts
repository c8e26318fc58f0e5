import { expect, test } from 'vitest'
import { holds } from './text-search.ts'

test.each([
  ['Grand Theft Auto V جی‌تی‌ای ۵، gta 5', ['gta', 'GTA5', 'gta ۵', 'جی تی ای', 'جی‌تی‌ای 5', 'auto']],
  ["Baldur's Gate 3", ['baldurs gate', 'gate3']],
  ['God of War Ragnarök', ['ragnarok']],
  ['گیفت کارت پلی‌استیشن', ['پلي استيشن', 'پلیاستیشن', 'كارت', 'پلی‌استیشن گیفت کارت']],
])('%s is found by %j', (text, queries) => {
  expect(queries.filter((query) => !holds(text, query))).toEqual([])
  expect(holds(text, 'xbox')).toBe(false)
})

test('the middle of a word is no match', () => {
  expect(holds('Minecraft', 'craft')).toBe(false)
})
