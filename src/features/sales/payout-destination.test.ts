import { expect, test } from 'vitest'
import { parsePayoutDestination } from './payout-destination.ts'

test.each([
  [null, null],
  [{ iban: '', card: null }, null],
  [
    { iban: '', card: '6037' },
    { iban: null, card: '6037' },
  ],
])('the payout account %j is read as %j', (json, account) => {
  expect(parsePayoutDestination(json)).toEqual(account)
})
