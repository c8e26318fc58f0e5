import { Hono } from 'hono'
import { expect, test } from 'vitest'
import type { ApiEnv } from './api.ts'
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

test('whoever hangs up no longer waits for a change, unless the browser has sent it again', async () => {
  const app = new Hono<ApiEnv>().use(answerRepeated()).post('/', async (c) => {
    await new Promise((resolve) => setTimeout(resolve, 5))
    return c.json(c.var.isAwaited())
  })
  const headers = (id: string) => ({ Accept: 'application/json', 'X-Request-Id': id })
  const hangUp = (id: string) => {
    const line = new AbortController()
    const answer = app.request('/', { method: 'POST', headers: headers(id), signal: line.signal })
    line.abort()
    return answer
  }
  expect(await (await hangUp('a')).json()).toBe(false)
  const first = hangUp('b')
  await app.request('/', { method: 'POST', headers: headers('b') })
  expect(await (await first).json()).toBe(true)
})
