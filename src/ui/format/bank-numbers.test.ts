import { expect, test } from 'vitest'
import { formatIban, groupBy4, validateCardNumber, validateIban } from './bank-numbers.ts'

const iban = '062960000000100324200001'
const card = '6037997599999993'
const ibanBanks = new Map([['296', 'بانک الف']])
const cardBanks = new Map([['603799', 'بانک ب']])

test.each([
  ['IR', 'empty', undefined],
  ['IR06', 'incomplete', undefined],
  ['IR06 296', 'incomplete', 'بانک الف'],
  [`IR${iban}`, 'valid', 'بانک الف'],
  ['\u2066۰۶۲۹-۶۰۰۰ ۰۰۰۰۱۰۰۳۲۴۲۰۰۰۰۱\u2069', 'valid', 'بانک الف'],
  [iban.replace('2429', '2420').replace('1003', '1030'), 'invalid', 'بانک الف'],
  [`${iban}1`, 'invalid', undefined],
  ['IR06A', 'invalid', undefined],
])('IBAN %s is %s', (text, state, bank) => {
  const check = validateIban(text, ibanBanks)
  expect([check.state, check.bank, check.number]).toEqual([state, bank, state === 'valid' ? `IR${iban}` : undefined])
})

test.each([
  ['', 'empty', undefined],
  [card.slice(0, 15), 'incomplete', 'بانک ب'],
  [groupBy4(card), 'valid', 'بانک ب'],
  [card.replace(/3$/, '4'), 'invalid', 'بانک ب'],
  [`${card}0`, 'invalid', undefined],
])('card %s is %s', (text, state, bank) => {
  const check = validateCardNumber(text, cardBanks)
  expect([check.state, check.bank]).toEqual([state, bank])
})

test('groups with and without blanks in the text', () => {
  expect(formatIban(iban)).toBe('06 2960 0000 0010 0324 2000 01')
  expect(formatIban(formatIban(iban))).toBe(formatIban(iban))
  expect(groupBy4('6037 9975999')).toBe('6037 9975 999')
})
