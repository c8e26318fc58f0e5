/*
 * Sends real requests to a server on localhost with `Script` in front of two small routes, because
 * a broken connection shows only to a client that reads from one. One route records that it ran,
 * which tells work done from an answer received; the other streams four events that can be cut.
 */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { getRequestListener } from '@hono/node-server'
import { Hono } from 'hono'
import { streamSSE } from 'hono/streaming'
import { afterEach, expect, test, vi } from 'vitest'
import { Script, type Scripted } from './script.ts'

const closers: (() => void)[] = []
afterEach(() => {
  // `splice(0)` empties the list, so no server is closed twice.
  for (const close of closers.splice(0)) close()
})

async function serve() {
  const script = new Script()
  const done: string[] = []
  const app = new Hono().use(script.middleware)
  app.post('/done', (c) => c.json({ done: done.push('done') }))
  app.get('/words', (c) =>
    streamSSE(c, async (stream) => {
      for (const data of ['one', 'two', 'سلام', 'four']) await stream.writeSSE({ data })
    }),
  )
  const server = createServer(getRequestListener(app.fetch))
  // Port 0 lets the system choose a free one, which the address below reads back.
  await new Promise<void>((resolve) => server.listen(0, 'localhost', resolve))
  closers.push(() => {
    // `close` alone would wait for connections that are still in use.
    server.closeAllConnections()
    server.close()
  })
  return { script, done, address: `http://localhost:${(server.address() as AddressInfo).port}` }
}

test('a request waits before anything is done, or its answer waits when all is done', async () => {
  const { script, done, address } = await serve()
  for (const late of ['request', 'answer'] as const) {
    done.length = 0
    // Holds for one request, so each round needs its own.
    const release = script.hold('/done', late)
    let isAnswered = false
    const answer = fetch(`${address}/done`, { method: 'POST' }).then(() => (isAnswered = true))
    // For a held request the list is empty from the start and the check below passes at once; this
    // pause gives work done too early the time to show.
    await new Promise((resolve) => setTimeout(resolve, 100))
    await vi.waitFor(() => expect(done).toHaveLength(late === 'answer' ? 1 : 0), 10_000)
    expect(isAnswered).toBe(false)
    release()
    await answer
    expect(done).toHaveLength(1)
  }
})

// 9 is more than the four events, so that cut never comes. With `inLetter` the stream breaks
// inside the first Persian letter, after both plain events.
test.each<[Scripted['cut'], string, 'breaks' | 'ends']>([
  [{ events: 2 }, 'data: one\n\ndata: two\n\n', 'breaks'],
  [{ events: 2, isClosed: true }, 'data: one\n\ndata: two\n\n', 'ends'],
  [{ events: 1, inLetter: true }, 'data: one\n\ndata: two\n\ndata: �', 'breaks'],
  [{ events: 0 }, '', 'breaks'],
  [{ events: 9 }, 'data: one\n\ndata: two\n\ndata: سلام\n\ndata: four\n\n', 'ends'],
])('a stream cut by %j', async (cut, expected, end) => {
  const { script, address } = await serve()
  script.add({ path: '/words', cut })
  const { body } = await fetch(`${address}/words`)
  const decoder = new TextDecoder()
  let text = ''
  const read = async () => {
    for await (const bytes of body!) text += decoder.decode(bytes, { stream: true })
    return 'ends'
  }
  expect(await read().catch(() => 'breaks')).toBe(end)
  expect(text + decoder.decode()).toBe(expected)
})
