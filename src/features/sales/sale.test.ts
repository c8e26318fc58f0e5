import { expect, test } from 'vitest'
import { Sale } from './sale.ts'

test('a sale is read from whatever the server leaves out', () => {
  expect(
    Sale.fromJson({ steps: [{ state: 'done' }, 'x', { state: 'skipped' }], account: { iban: 'IR' } }),
  ).toMatchObject({
    faceCurrency: 'UUSD',
    payout: null,
    account: null,
    status: { key: 'verifying', label: '', tone: 'neutral', description: null },
    steps: [{ state: 'done' }, { state: 'pending' }],
  })
})

test.each([
  [{}, null],
  [{ poll_after_seconds: null }, null],
  [{ poll_after_seconds: 7.9 }, 7],
  [{ poll_after_seconds: 'soon' }, 30],
])('%j is asked for again after %s seconds', (json, seconds) => {
  expect(Sale.fromJson(json).pollAfterSeconds).toBe(seconds)
})
