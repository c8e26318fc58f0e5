import { expect, test } from 'vitest'
import { wrapLtrRuns } from './ltr-runs.ts'

test.each([
  ['سرویس Pro 2GB ', 'سرویس \u2066Pro 2GB\u2069 '],
  ['۲۰ هدیه $10.5، iTunes', '۲۰ هدیه \u2066$10.5\u2069، \u2066iTunes\u2069'],
  ['شارژ iCloud.', 'شارژ \u2066iCloud\u2069.'],
  ['F.E.A.R. ', '\u2066F.E.A.R.\u2069 '],
  ["بازی Baldur's Pokémon", "بازی \u2066Baldur's Pokémon\u2069"],
  ['\u2066A\u2069 و B', '\u2066A\u2069 و B'],
  ['', ''],
])('Latin runs of "%s" are isolated', (text, expected) => {
  expect(wrapLtrRuns(text)).toBe(expected)
})
