import { expect, test, vi } from 'vitest'
import { eventStreamReaderProvider } from './event-stream.ts'
import { FakeServer, refuseWith, testContainer } from './fake-server.ts'
import { TransportFailure } from './http/http-transport.ts'

const encoder = new TextEncoder()

/** Answers with these pieces; then the connection ends, breaks or falls silent. */
function open(pieces: string[], end: 'close' | 'break' | 'silence' = 'close') {
  const server = new FakeServer()
  const cancel = vi.fn()
  const body = new ReadableStream<Uint8Array<ArrayBuffer>>({
    pull(controller) {
      const piece = pieces.shift()
      if (piece !== undefined) return controller.enqueue(encoder.encode(piece))
      if (end === 'close') return controller.close()
      if (end === 'break') return controller.error(new TransportFailure('NETWORK'))
      return new Promise<void>(() => {})
    },
    cancel,
  })
  vi.spyOn(server, 'request').mockImplementation(async () => {
    const headers = new Headers({ 'Content-Type': 'text/event-stream' })
    return { status: 200, headers, body } as never
  })
  const stop = new AbortController()
  const events = testContainer(server)
    .read(eventStreamReaderProvider)
    .post('/ai/chat', { text: 'سلام' }, { signal: stop.signal })
  return { events, stop, cancel }
}

const texts = async (events: AsyncIterable<{ data: { text?: unknown } }>) => {
  const read: unknown[] = []
  for await (const { data } of events) read.push(data.text)
  return read
}

test('a connection lost in mid-answer ends the events, and what came before counts', async () => {
  expect(await texts(open(['data: {"text":1}\n\ndata: {"te', 'xt":2}\n\nda'], 'break').events)).toEqual([1, 2])
})

test('whoever has read enough lets go of the connection', async () => {
  const { events, cancel } = open(['data: {"text":1}\n\n', 'data: {"text":2}\n\n'], 'silence')
  for await (const _ of events) break
  await vi.waitFor(() => expect(cancel).toHaveBeenCalled())
})

test('a refusal is thrown before the first event, and nothing is sent before somebody reads', async () => {
  const server = new FakeServer().on('POST /ai/chat', refuseWith('INSUFFICIENT_BALANCE', 402, { message: 'کم است' }))
  const { signal } = new AbortController()
  const events = testContainer(server).read(eventStreamReaderProvider).post('/ai/chat', {}, { signal })
  expect(server.requests).toEqual([])
  await expect(events.next()).rejects.toMatchObject({ kind: 'INSUFFICIENT_BALANCE', message: 'کم است' })
})
