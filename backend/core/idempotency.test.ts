/*
 * Each test opens its own small app, whose handler counts the requests it carries out. The number
 * in an answer therefore tells a replayed answer from a second run. Failures become answers with a
 * code, which the sender returns where there is no count.
 */
import { Hono } from 'hono'
import { expect, test } from 'vitest'
import { type ApiFailure, fail, failureAnswer } from './answers.ts'
import type { ApiEnv } from './api.ts'
import { createIdempotent } from './idempotency.ts'
import { Owner } from './owner.ts'

function openCounter() {
  let done = 0
  const app = new Hono<ApiEnv>()
  const owner = new Owner()
  app.onError((error, c) => failureAnswer(c, error as ApiFailure))
  // Answers are kept per owner and key, so every request has to come from the same owner for the
  // keys to meet.
  app.use(async (c, next) => {
    c.set('owner', owner)
    await next()
  })
  app.post('/', createIdempotent(), async (c) => {
    const { amount } = await c.req.json()
    // The pause keeps the first request unfinished while its twin arrives, so the twin has to wait
    // for that answer.
    await new Promise((resolve) => setTimeout(resolve, 5))
    if (amount < 0) fail('VALIDATION_FAILED', 422, '')
    done += 1
    return c.json({ done })
  })
  return async (amount: number, key = 'a-key-that-is-long') => {
    const response = await app.request('/', {
      method: 'POST',
      headers: { 'Idempotency-Key': key },
      body: JSON.stringify({ amount }),
    })
    const answer = (await response.json()) as { done?: number; code?: string }
    return answer.done ?? answer.code
  }
}

test('a request sent twice at once is done once', async () => {
  const send = openCounter()
  expect(await Promise.all([send(1), send(1)])).toEqual([1, 1])
  expect(await send(1)).toBe(1)
  expect(await send(2)).toBe('IDEMPOTENCY_CONFLICT')
  // The count is only 2 because neither the repeats nor the conflict reached the handler.
  expect(await send(2, 'another-key-for-this')).toBe(2)
})

test('a refused request leaves its key free', async () => {
  const send = openCounter()
  expect(await send(-1)).toBe('VALIDATION_FAILED')
  expect(await send(5)).toBe(1)
})
