import { expect, test } from 'vitest'
import { wrapCodes, wrapLtrRuns } from './ltr-runs.ts'

test.each([
  ['سرویس Pro 2GB ', 'سرویس \u2066Pro 2GB\u2069 '],
  ['۲۰ هدیه $10.5، iTunes', '۲۰ هدیه \u2066$10.5\u2069، \u2066iTunes\u2069'],
  ['شارژ iCloud.', 'شارژ \u2066iCloud\u2069.'],
  ['F.E.A.R. ', '\u2066F.E.A.R.\u2069 '],
  ["بازی Baldur's Pokémon", "بازی \u2066Baldur's Pokémon\u2069"],
  ['رمز P@ss!word9!', 'رمز \u2066P@ss!word9\u2069!'],
  ['نسخهٔ Windows(10)، (PSN US)', 'نسخهٔ \u2066Windows(10)\u2069، (\u2066PSN US\u2069)'],
  ['خطای error: "Not valid" داد.', 'خطای \u2066error: "Not valid"\u2069 داد.'],
  ['سفارش از @cake.shop یا #sale', 'سفارش از \u2066@cake.shop\u2069 یا \u2066#sale\u2069'],
  ['\u2066A\u2069 و B', '\u2066A\u2069 و B'],
  ['', ''],
  ['مینا\u202e', 'مینا'],
  ['\u202aiTunes\u202c و \u2066A\u2069', 'iTunes و \u2066A\u2069'],
])('Latin runs of "%s" are isolated', (text, expected) => {
  expect(wrapLtrRuns(text)).toBe(expected)
})

test.each([
  ['رمز: 1234-abcd', 'رمز: \u20661234-abcd\u2069'],
  ['رمز:!aB{1}? کد (X-1)', 'رمز:\u2066!aB{1}?\u2069 کد \u2066(X-1)\u2069'],
  [
    'از iTunes (یا App Store) بخرید (و 2 + 3).',
    'از \u2066iTunes\u2069 (یا \u2066App Store\u2069) بخرید (و \u20662 + 3\u2069).',
  ],
  ['1) با me@a.io وارد شوید.', '\u20661\u2069) با \u2066me@a.io\u2069 وارد شوید.'],
])('the codes in "%s" keep all their signs', (text, expected) => {
  expect(wrapCodes(text)).toBe(expected)
})
