/*
 * Checks when `PayoutAttempt` gives the old key again and when a new one, and which payout in a
 * list it takes for its own. No request is sent: `ask` is handed a list as it stood before, and
 * `takeArrived` one as it stands after.
 */
import { expect, test } from 'vitest'
import { testContainer } from '#core/api/fake-server.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { PayoutAttempt } from './payout-attempt.ts'
import { SellerPayouts } from './seller-finance.ts'

/**
 * The payouts differ in their ids alone, so nothing but the id can tell an older one from the new.
 */
const listOf = (...ids: string[]) =>
  SellerPayouts.fromJson({ payouts: ids.map((id) => ({ id, amount: { toman: '500,000' }, destination: 'bank' })) })

test('a payout whose answer was lost is known by the list, and the next of the same amount is another', () => {
  const attempt = new PayoutAttempt(testContainer())
  const first = attempt.ask('500000', 'bank', { loading: false, value: listOf('old') })
  expect(attempt.takeArrived(listOf('old').payouts)).toBeUndefined()
  expect(attempt.ask('500000', 'bank', { loading: false, value: listOf('old') })).toBe(first)
  const { payouts } = listOf('new', 'old')
  expect([attempt.takeArrived(payouts)?.id, attempt.takeArrived(payouts)]).toEqual(['new', undefined])
  expect(attempt.ask('500000', 'bank', { loading: false, value: listOf('new', 'old') })).not.toBe(first)
})

test('while the list still loads, an older payout is not taken for the one that is asked for', () => {
  // `loading: true` means that the older ids are not known, so `takeArrived` gives up although
  // 'old' matches in amount and destination.
  const attempt = new PayoutAttempt(testContainer())
  attempt.ask('500000', 'bank', { loading: true, value: listOf() })
  expect(attempt.takeArrived(listOf('old').payouts)).toBeUndefined()
})

test('after a restart the same payout is no second one, and the list tells that it has arrived', () => {
  const preferences = new MemoryPreferences()
  // A new container over the same preferences: only what was written there outlives it.
  const restart = () => new PayoutAttempt(testContainer(undefined, { preferences }))
  const first = restart().ask('500000', 'bank', { loading: false, value: listOf('old') })
  // The kept key comes back and this list is not recorded, so 'old' remains the one earlier id and
  // 'new' still counts as arrived below.
  expect(restart().ask('500000', 'bank', { loading: false, value: listOf('new', 'old') })).toBe(first)
  expect(restart().takeArrived(listOf('new', 'old').payouts)?.id).toBe('new')
})
