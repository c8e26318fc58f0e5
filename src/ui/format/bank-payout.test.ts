import { expect, test } from 'vitest'
import { validateBankPayout } from './bank-payout.ts'

const noBanks = new Map<string, string>()

test('a payout form flags only what is wrong by now', () => {
  const check = (iban: string, card: string, strict = true, method = 'bank') => {
    const result = validateBankPayout({ method, iban, card, strict, ibanBanks: noBanks, cardBanks: noBanks })
    return Object.keys(result).filter((key) => result[key as keyof typeof result] !== undefined)
  }
  expect(check('IR12', '', true)).toEqual(['ibanError'])
  expect(check('IR12', '', false)).toEqual([])
  expect(check('', '', true)).toEqual(['missingError'])
  expect(check('', '6037997599999993', true)).toEqual(['card'])
  expect(check('IR12A', '1', true, 'wallet')).toEqual([])
})
