import { expect, test } from 'vitest'
import { translate } from '../translate.ts'

const into = (to: 'fa' | 'en', text: string) => translate(text, { to, manner: 'natural', terms: [] }).text

test.each([
  ['گوشیتون رو شارژ کنید', 'Charge your phone'],
  ['چرا جوابمو نمیدی', 'Why are you not answering me?'],
  ['میشه کمکم کنی', 'Could you help me?'],
  ['اینترنتم از دیشب قطعه', 'My internet has been down since last night'],
  ['نگران نباش دکتر گفت چیز خاصی نیست', 'Do not worry. The doctor said it is nothing serious'],
])('"%s" is understood the way people type it', (persian, english) => {
  expect(into('en', persian).replace(/\.$/, '')).toBe(english)
})

test.each([
  ['وقتی نشستید، به من زنگ بزنید.', 'Call me when you land.'],
  ['فکر می‌کنم سرما خورده‌ام.', 'I think I have a cold.'],
  ['ممنون که با مادرم تماس گرفتید.', 'Thank you for calling my mother.'],
  ['خواهرم موهایش را کوتاه کرد.', 'My sister got her hair cut.'],
])('what is known goes on with what else is: "%s", "%s"', (persian, english) => {
  expect(into('fa', english)).toBe(persian)
  expect(into('en', persian).toLowerCase()).toBe(
    english.toLowerCase().replace(/^(call me) (when you land)\.$/, '$2, $1.'),
  )
})

test.each([
  ['en', 'پیراهنت را شستم.', 'I washed your shirt.'],
  ['en', 'عمویم پارسال فوت کرد.', 'My uncle passed away last year.'],
  ['en', 'دخترم از دیشب گوشش درد می‌کند.', 'My daughter has had an earache since last night.'],
  ['en', 'یادم بینداز به بانک زنگ بزنم.', 'Remind me to call the bank.'],
  ['fa', 'Nobody answered the phone.', 'هیچ‌کس تلفن را جواب نداد.'],
  ['fa', 'We never smoke.', 'هرگز سیگار نمی‌کشیم.'],
] as const)('into %s "%s" loses neither whose, when nor "never"', (to, text, translated) => {
  expect(into(to, text)).toBe(translated)
})
