import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import { uploadVideoAsset } from './upload-video-asset.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const sending = 'PUT /ai/video/uploads/u1'
const held = (received: number) => answerWith({ upload: { received } })

/** A server that keeps what comes, four bytes at a time, and meets the first pieces with `troubles`. */
function upload(troubles: ((keep: () => FakeAnswer) => FakeAnswer)[] = [], { chunk_size = 4, size = 10 } = {}) {
  let received = 0
  const server = new FakeServer()
    .on('POST /ai/video/uploads', answerWith({ upload: { id: 'u1', chunk_size } }))
    .on('GET /ai/video/uploads/u1', () => held(received))
    .on('POST /ai/video/uploads/u1/complete', answerWith({ asset: { id: 'clip' } }))
    .on(sending, ({ url, sent }) => {
      const keep = () => {
        received = Number(url.searchParams.get('offset')) + (sent.body as Blob).size
        return held(received)
      }
      return (troubles.shift() ?? keep)(keep)
    })
  const stop = new AbortController()
  const onProgress = vi.fn()
  const work = uploadVideoAsset(testContainer(server), new File(['x'.repeat(size)], 'clip.mp4'), {
    projectId: 'p1',
    purpose: 'source_video',
    chunkBytes: 4,
    trim: { start: 0, end: 9.12345 },
    onProgress,
    signal: stop.signal,
  })
  const ended = work.then(({ asset }) => asset.id).catch((error) => error.kind)
  const offsets = () => server.received(sending).map(({ url }) => Number(url.searchParams.get('offset')))
  return { server, stop, ended, offsets, onProgress }
}

const lost = () => {
  throw new TransportFailure('NETWORK')
}
const lostAnswer = (keep: () => FakeAnswer) => {
  keep()
  return lost()
}

test('a file goes out in pieces, and then what counts of it', async () => {
  const { server, ended, offsets, onProgress } = upload()
  expect([await ended, offsets()]).toEqual(['clip', [0, 4, 8]])
  expect(onProgress).toHaveBeenLastCalledWith(10, 10)
  expect(server.received('POST /ai/video/uploads/u1/complete')[0]!.body).toEqual({ trim: { start: 0, end: 9.123 } })
})

test.each([
  ['a piece that got lost is sent again', [lost], [0, 0, 4, 8]],
  ['a piece that came though its answer got lost is not', [lostAnswer], [0, 4, 8]],
  ['a refused place is asked for', [() => refuseWith('CONFLICT', 409)], [0, 0, 4, 8]],
])('%s', async (_, troubles, places) => {
  const { ended, offsets } = upload(troubles)
  await vi.runAllTimersAsync()
  expect([await ended, offsets()]).toEqual(['clip', places])
})

test.each([
  ['a line that stays broken', lost, 'NETWORK'],
  ['a server that keeps refusing', () => refuseWith('CONFLICT', 409), 'CONFLICT'],
])('%s is given up after five more tries in 31 s', async (_, trouble, kind) => {
  const { ended, offsets } = upload(Array(9).fill(trouble))
  await vi.advanceTimersByTimeAsync(30_900)
  expect(offsets()).toHaveLength(5)
  await vi.advanceTimersByTimeAsync(200)
  expect([await ended, offsets().length]).toEqual([kind, 6])
})

test('a whole file is not sent again because the last answer got lost', async () => {
  const { server, ended, offsets } = upload()
  const complete = 'POST /ai/video/uploads/u1/complete'
  server.on(complete, () => (server.received(complete).length < 3 ? lost() : answerWith({ asset: { id: 'clip' } })))
  await vi.runAllTimersAsync()
  expect([await ended, offsets(), server.received('POST /ai/video/uploads').length]).toEqual(['clip', [0, 4, 8], 1])
})

test('a file that could not even begin to go out does so when the line is back', async () => {
  const { server, ended, offsets } = upload()
  const begin = 'POST /ai/video/uploads'
  server.on(begin, () => (server.received(begin).length < 3 ? lost() : answerWith({ upload: { id: 'u1' } })))
  await vi.runAllTimersAsync()
  expect([await ended, offsets()]).toEqual(['clip', [0, 4, 8]])
})

test('who gives up while it waits sends nothing more', async () => {
  const { stop, ended, offsets } = upload([lost])
  await vi.advanceTimersByTimeAsync(500)
  stop.abort()
  expect([await ended, offsets()]).toEqual(['CANCELLED', [0]])
})
