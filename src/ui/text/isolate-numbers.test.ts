import { expect, test } from 'vitest'
import { isolateNumbers } from './isolate-numbers.ts'

const marked = (text: string) => isolateNumbers(text).replaceAll('\u2066', '<').replaceAll('\u2069', '>')

test.each([
  ['شماره: 0912-345-6789', 'شماره: <0912-345-6789>'],
  ['۰۹۱۲ ۳۴۵ ۶۷ ۸۹ یا +98 21 8877 6655', '<۰۹۱۲ ۳۴۵ ۶۷ ۸۹> یا <+98 21 8877 6655>'],
  ['کارت 6037 9912 3456 7890.', 'کارت <6037 9912 3456 7890>.'],
  ['۱۴۰۳-۰۱-۱۵ و 2024/03/20 (10:30–12:45)', '<۱۴۰۳-۰۱-۱۵> و 2024/03/20 (10:30–12:45)'],
  ['دما 25°C یا -3.5 °F است', 'دما <25°C> یا <-3.5 °F> است'],
  ['دما -5 و 2 + 3 = 5', 'دما <-5> و <2 + 3 = 5>'],
  ['بین 5-10 نفر، سال‌های 1401 1402 1403', 'بین 5-10 نفر، سال‌های 1401 1402 1403'],
  ['کد 1234-5678-9012-AB3D یا 7-Zip', 'کد <1234-5678-9012-AB3D> یا <7-Zip>'],
  ['GPT-5 و A-12-34-56', 'GPT-5 و A-12-34-56'],
])('%j is read as %j', (text, shown) => {
  expect(marked(text)).toBe(shown)
})

test.each(['1', '1+', '1-', '12 ', '1.'])('an endless %j is read at once', (part) => {
  const started = performance.now()
  isolateNumbers(part.repeat(30_000))
  expect(performance.now() - started).toBeLessThan(1000)
})
