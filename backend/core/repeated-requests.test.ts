import { Hono } from 'hono'
import { expect, test } from 'vitest'
import { answerRepeated } from './repeated-requests.ts'

test('a request that the browser repeats is done once, also while the first one is still being answered', async () => {
  let done = 0
  const app = new Hono().use(answerRepeated()).post('/', async (c) => {
    await new Promise((resolve) => setTimeout(resolve, 5))
    done += 1
    return c.json({ done }, done === 1 ? 201 : 409)
  })
  const send = async (id: string) => {
    const headers = { Accept: 'application/json', 'X-Request-Id': id }
    const answer = await app.request('/', { method: 'POST', headers })
    return [answer.status, await answer.json()]
  }
  const first = [201, { done: 1 }]
  expect([...(await Promise.all([send('a'), send('a')])), await send('a')]).toEqual([first, first, first])
  expect(await send('b')).toEqual([409, { done: 2 }])
})
