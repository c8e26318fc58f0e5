import { expect, test } from 'vitest'
import { LatestAnswer } from './latest-answer.ts'

test('the old answer stays until the newest question is answered; cleared, nothing comes any more', async () => {
  const price = new LatestAnswer<number>()
  await price.ask(async () => 1)
  const slow = price.ask(() => new Promise((resolve) => setTimeout(resolve, 1, 2)))
  const newest = price.ask(async () => 3)
  expect(price.state).toEqual({ loading: true, value: 1 })
  await Promise.all([slow, newest])
  expect(price.state).toEqual({ loading: false, value: 3 })

  const late = price.ask(async () => 4)
  price.clear()
  await late
  expect(price.state).toEqual({ loading: false })
})
