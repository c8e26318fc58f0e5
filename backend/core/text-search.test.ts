/*
 * Checks which queries find a text, first with `holds` on single texts and then with `search` on a
 * list, where looser readings come in only when stricter ones find nothing.
 */
import { expect, test } from 'vitest'
import { holds, search } from './text-search.ts'

test.each([
  ['Grand Theft Auto V جی‌تی‌ای ۵، gta 5', ['gta', 'GTA5', 'gta ۵', 'جی تی ای', 'جی‌تی‌ای 5', 'auto']],
  ["Baldur's Gate 3", ['baldurs gate', 'gate3']],
  ['God of War Ragnarök', ['ragnarok']],
  ['گیفت کارت پلی‌استیشن', ['پلي استيشن', 'پلیاستیشن', 'كارت', 'پلی‌استیشن گیفت کارت']],
  ['نتفلیکس، 10 دلار', ['۱۰دلاری', '10$', 'نت فلیکس دلاری']],
])('%s is found by %j', (text, queries) => {
  // Lists the queries that failed, so a broken one is named.
  expect(queries.filter((query) => !holds(text, query))).toEqual([])
  expect(holds(text, 'xbox')).toBe(false)
})

test('the middle of a word is no match', () => {
  expect(holds('Minecraft', 'craft')).toBe(false)
})

test('only where nothing is written so, numbers may be told otherwise and names have other vowels', () => {
  // «دو» begins «دولینگو» and is found as written; read as 2 it would also fit 25.
  const goods = ['اسپاتیفای سه‌ماهه', 'دولینگو یک‌ساله', 'گیفت کارت اپل 10 دلار', 'گیفت کارت پلی‌استیشن 25 دلار']
  const found = (query: string) => search(goods, query, (text) => [text]).map((text) => goods.indexOf(text))
  expect([found('دو'), found('ده دلاری'), found('پلیستیشن بیست و پنج دلاری')]).toEqual([[1], [2], [3]])
  // Without vowels after the first letter both spellings become «اسپتف», five letters and so
  // enough to compare.
  expect([found('اسپوتیفای ۳ماهه'), found('نت فلیکس')]).toEqual([[0], []])
})
