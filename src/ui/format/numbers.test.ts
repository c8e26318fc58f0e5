import { expect, test } from 'vitest'
import { formatFileSize, formatGroupedInt, formatWholeNumberText } from './numbers.ts'

test.each([
  ['۱۲۳۴٫۹۹', '1,234', '1,235'],
  ['2.9999999999', '3', '3'],
  [' 0.4 ', '0', '1'],
  ['-1234', '-1,234', '-1,234'],
  ['abc', '0', '0'],
  ['', '0', '0'],
  ['NaN', '0', '0'],
  ['Infinity', '0', '0'],
  ['0x10', '0', '0'],
  [12, '0', '0'],
])('%j as a whole number, rounded down and up', (value, down, up) => {
  expect([formatWholeNumberText(value), formatWholeNumberText(value, { roundUp: true })]).toEqual([down, up])
})

test('groups whole numbers of any size', () => {
  expect([0, 999, 1000, -1234567, 9007199254740993123n].map(formatGroupedInt)).toEqual([
    '0',
    '999',
    '1,000',
    '-1,234,567',
    '9,007,199,254,740,993,123',
  ])
})

test.each([
  [0, '0 KB'],
  [512, '0.5 KB'],
  [1048575, '1024.0 KB'],
  [1048576, '1 MB'],
  [1572864, '1.5 MB'],
])('%i bytes', (bytes, text) => {
  expect(formatFileSize(bytes)).toBe(text)
})
