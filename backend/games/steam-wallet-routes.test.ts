/*
 * Checks the quote's rounding: 1.1 dollars at 171,000 tomans is exactly 188,100, while 0.15 makes
 * 25,650 and becomes 25,700.
 */
import { expect, test } from 'vitest'
import { openTestClient } from '#backend/test-client.ts'

test.each([
  ['1.1', '188100'],
  ['4.90', '837900'],
  ['0.15', '25700'],
])('%s dollars cost no more than the next full hundred tomans', async (amount, toman) => {
  const { call } = openTestClient()
  const { data } = await call('GET', `/games/steam/wallet/quote?amount=${amount}&currency=USD`)
  expect(data).toEqual({ toman })
})
