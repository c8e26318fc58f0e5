import { expect, test } from 'vitest'
import { groupBy4 } from '#ui/format/bank-numbers.ts'
import {
  allowOnly,
  amountInputFormatter,
  applyFormatters,
  codeInputFormatter,
  decimalPlacesFormatter,
  digitNormalizingFormatter,
  directionMarksFormatter,
  groupedDigitsFormatter,
  type InputFormatter,
  ibanInputFormatter,
  limitLength,
  slugInputFormatter,
  solarDateFormatter,
  wholeCodeFormatter,
  wholeNumberFormatter,
} from './input-formatters.ts'

/** An edit and its result, "|" being the caret. */
function edit(formatters: InputFormatter[], marked: string, before = ''): string {
  const { text, caret } = applyFormatters(
    formatters,
    { text: marked.replace('|', ''), caret: marked.indexOf('|') },
    before,
  )
  return `${text.slice(0, caret)}|${text.slice(caret)}`
}

const card = groupedDigitsFormatter(16, groupBy4)

test.each<[string, InputFormatter, string, string]>([
  ['marks that came along with a copied text', directionMarksFormatter, 'کد \u2066AB|12\u2069', 'کد AB|12'],
  ['marks of other applications', directionMarksFormatter, '\u202a+98\u200e 912\u202c|\u200b', '+98 912|'],
  ['half-spaces of a text', directionMarksFormatter, 'می\u200cشود، می\u200bشود|', 'می\u200cشود، می\u200bشود|'],
  ['Persian digits typed inside a text', digitNormalizingFormatter, 'a۱|bc', 'a1|bc'],
  ['a pasted key', codeInputFormatter, 'ab:۱|2-cd', 'AB1|2CD'],
  ['a store address', slugInputFormatter, 'My Shop!|', 'my-shop|'],
  ['an amount', amountInputFormatter, '1234567|', '1,234,567|'],
  ['a digit inside an amount', amountInputFormatter, '1,29|34', '12,9|34'],
  ['zeros before an amount', amountInputFormatter, '00|', '0|'],
  ['a digit after a zero', amountInputFormatter, '05|', '5|'],
  ['a pasted amount with decimals', amountInputFormatter, '۱,۲۵۰,۰۰۰٫۵۰|', '1,250,000|'],
  ['an amount with points between its groups', wholeNumberFormatter, '1.250.000|', '1250000|'],
  ['a whole number with decimals', wholeNumberFormatter, '1250000.50|', '1250000|'],
  ['the last digit deleted', amountInputFormatter, '|', '|'],
  ['the year of a date', solarDateFormatter, '1405|', '1405/|'],
  ['a slash after the one that came by itself', solarDateFormatter, '1405//|', '1405/|'],
  ['a month of one digit', solarDateFormatter, '1405/8/|', '1405/8/|'],
  ['a pasted date', solarDateFormatter, '14050801|', '1405/08/01|'],
  ['a pasted IBAN', ibanInputFormatter, 'IR06 2960-00000010032420000199|', '06 2960 0000 0010 0324 2000 01|'],
  ['the fifth digit of a card', card, '60379|', '6037 9|'],
  ['a digit deleted inside a card number', card, '603|7 9975', '603|7 9975'],
  ['a blank deleted inside a card number', card, '6037|9975', '6037| 9975'],
  ['signs that are not allowed', allowOnly(/[0-9+]/), '+9a|8 b', '+9|8'],
])('%s', (_, formatter, typed, shown) => {
  expect(edit([formatter], typed)).toBe(shown)
})

test.each([
  ['offered by the keyboard after two typed digits', '12', '12483920|'],
  ['pasted with its message', '', 'به 0912***2233: کد ۴۸۳۹۲۰ تا 5 دقیقه|'],
  ['pasted over another', '111111', '111111483920|'],
  ['typed to its last digit', '48392', '483920|'],
  ['filled in over its own beginning', '48', '483920|'],
])('a one-time code that is %s stands alone', (_, before, typed) => {
  expect(edit([digitNormalizingFormatter, wholeCodeFormatter(6), allowOnly(/\d/)], typed, before)).toBe('483920|')
})

test('a refused edit keeps the text and the caret where they were', () => {
  const decimals = decimalPlacesFormatter(2)
  expect(edit([decimals], '1.234|', '1.23')).toBe('1.23|')
  expect(edit([decimals], '1.|5.2', '15.2')).toBe('1|5.2')
  expect(edit([decimalPlacesFormatter(0)], '1.|', '1')).toBe('1|')
  expect(edit([amountInputFormatter], `9${'9'.repeat(18)}|`, '999,999,999,999,999,999')).toBe(
    '999,999,999,999,999,999|',
  )
  expect(edit([limitLength(3)], 'ax|bc', 'abc')).toBe('a|bc')
})

test('a paste that is too long is cut', () => {
  expect(edit([digitNormalizingFormatter, limitLength(3)], '۱۲۳۴|')).toBe('123|')
  expect(edit([limitLength(3)], 'wxyz|', 'abc'), 'in place of all that stood there').toBe('wxy|')
  expect(edit([limitLength(4)], 'axyz|b', 'ab'), 'before the text that follows').toBe('axy|b')
})

test('whoever pastes too much can be told how much of it was cut', () => {
  const cuts: number[] = []
  const told = limitLength(10_000, (letters) => cuts.push(letters))
  edit([told], `${'x'.repeat(12_000)}|`)
  edit([told], 'x|')
  expect(cuts).toEqual([2000])
})

test('a text that came longer than allowed keeps its end while it is shortened, and cannot grow', () => {
  expect(edit([limitLength(3)], 'a|cdef', 'abcdef')).toBe('a|cdef')
  expect(edit([limitLength(3)], 'abx|cdef', 'abcdef')).toBe('ab|cdef')
})
