import { afterEach, expect, test } from 'vitest'
import { emptyAppearance, setCurrentAppearance } from './appearance.ts'
import { copyText } from './copy-text.ts'

const replace = (copy: Record<string, string>) =>
  setCurrentAppearance({ ...emptyAppearance, copy: new Map(Object.entries(copy)) })

afterEach(() => setCurrentAppearance(emptyAppearance))

test('fills placeholders last, also those of a replacement, and with the values as they are', () => {
  expect(copyText('{n} سفارش', { n: 3 })).toBe('3 سفارش')
  replace({ '{n} سفارش': 'سفارشها: {n}' })
  expect(copyText('{n} سفارش', { n: '{n} $& میشود' })).toBe('سفارشها: {n} $& میشود')
})

test('follows a new appearance, and an empty replacement hides the text', () => {
  expect(copyText('خانه')).toBe('خانه')
  replace({ خانه: '', سفارشها: 'خریدها' })
  expect(copyText('خانه')).toBe('')
  expect(copyText('سفارش\u200cها')).toBe('خریدها')
})
