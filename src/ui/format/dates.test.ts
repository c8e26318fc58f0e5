import { expect, test } from 'vitest'
import {
  formatJalaliDate,
  formatJalaliLongDate,
  formatJalaliLongDateTime,
  formatJalaliYearMonth,
  formatYearMonthRange,
  relativeTimeText,
} from './dates.ts'
import { toSolarDate } from './solar-date.ts'

test('the solar date agrees with the platform calendar over a century', () => {
  const calendar = new Intl.DateTimeFormat('en-u-ca-persian', { year: 'numeric', month: 'numeric', day: 'numeric' })
  const wrong: string[] = []
  for (let date = new Date(1979, 0, 1, 12); date.getFullYear() < 2080; date.setDate(date.getDate() + 1)) {
    const { year, month, day } = toSolarDate(date)
    const expected = calendar.format(date).replace(/ .*/, '')
    if (`${month}/${day}/${year}` !== expected) wrong.push(`${date.toDateString()}: ${expected}`)
  }
  expect(wrong).toEqual([])
})

test('dates in all forms, in local time', () => {
  expect(formatJalaliLongDate('2024-03-20')).toBe('1 فروردین 1403')
  expect(formatJalaliDate('2026-09-30T10:05:00')).toBe('1405/07/08')
  expect(formatJalaliLongDateTime('2026-09-30T09:05:00')).toBe('8 مهر 1405، 09:05')
  expect([null, '', 'foo 1', '2026-13-01'].map(formatJalaliDate)).toEqual(['—', '—', '—', '—'])
})

test.each([
  [-10 * 60, 'همین حالا'],
  [59, 'همین حالا'],
  [90, '1 دقیقه پیش'],
  [23 * 3600, '23 ساعت پیش'],
  [30 * 3600, 'دیروز'],
  [6.9 * 86400, '6 روز پیش'],
  [7 * 86400, '1 مهر 1405'],
])('%d seconds ago', (seconds, text) => {
  const now = new Date(2026, 8, 30, 10).getTime()
  expect(relativeTimeText(new Date(now - seconds * 1000).toISOString(), now)).toBe(text)
})

test('years and months of a résumé', () => {
  const texts = ['2020', '2020-03', '2020-13', 'March 2020', undefined]
  expect(texts.map(formatJalaliYearMonth)).toEqual(['1399', '1398/12', '2020-13', 'March 2020', ''])
  expect(formatYearMonthRange('2019-05', '2019-05', false)).toBe('1398/02')
  expect(formatYearMonthRange('', '2021', false)).toBe('1400')
  expect(formatYearMonthRange('2019', '2021', true)).toBe('1398 – اکنون')
})
