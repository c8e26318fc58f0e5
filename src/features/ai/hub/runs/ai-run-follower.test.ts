import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { AiRunFollower } from './ai-run-follower.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const run = (status: string, rest: JsonMap = {}) => answerWith({ run: { run_id: 'r1', status, ...rest } })

/** A server that tells these states of a run, one for each read. */
function open(started: FakeAnswer, ...reads: FakeAnswer[]) {
  const begin = Date.now()
  const readAt: number[] = []
  const server = new FakeServer().on('POST /ai/tools/summarizer/runs', started).on('GET /ai/tools/runs/r1', () => {
    readAt.push(Date.now() - begin)
    return reads.shift()!
  })
  const seen: unknown[] = []
  const stop = new AbortController()
  const options = {
    onRun: ({ stageLabel, progress }: { stageLabel: string | null; progress: { percent: number | null } | null }) =>
      void seen.push([stageLabel, progress?.percent]),
    signal: stop.signal,
  }
  return { container: testContainer(server), options, seen, readAt, stop }
}

test('a run is followed to its end, faster once it tells its progress', async () => {
  const { container, options, seen, readAt } = open(
    run('queued', { stage_label: 'در صف' }),
    run('running', { stage_label: 'در حال نوشتن', progress: { percent: 140 } }),
    refuseWith('SERVER_ERROR', 500),
    run('completed', { output: 'چکیده' }),
  )
  const result = AiRunFollower.run(container, 'summarizer', {}, options)
  await vi.advanceTimersByTimeAsync(10_000)
  expect(await result).toMatchObject({ status: 'completed', output: 'چکیده' })
  expect([seen, readAt]).toEqual([
    [
      ['در صف', undefined],
      ['در حال نوشتن', 100],
    ],
    [2500, 4000, 5500],
  ])
})

test('an answer that is finished already needs no reading', async () => {
  const { container, options, seen, readAt } = open(run('completed'))
  expect(await AiRunFollower.run(container, 'summarizer', {}, options)).toMatchObject({ status: 'completed' })
  expect([seen, readAt]).toEqual([[], []])
})

test('nothing comes of a run that is called off; one that is gone fails', async () => {
  const first = open(run('queued'), run('queued'))
  const called = AiRunFollower.run(first.container, 'summarizer', {}, first.options)
  await vi.advanceTimersByTimeAsync(3000)
  first.stop.abort()
  expect(await called).toBeUndefined()

  const second = open(run('queued'), refuseWith('NOT_FOUND', 404))
  const gone = expect(AiRunFollower.run(second.container, 'summarizer', {}, second.options)).rejects.toMatchObject({
    kind: 'NOT_FOUND',
  })
  await vi.advanceTimersByTimeAsync(3000)
  await gone
})

test('an earlier run is read at once and then followed like any other', async () => {
  const { container, options, readAt } = open(run('queued'), run('running'), run('failed'))
  const resumed = AiRunFollower.resume(container, 'r1', { ...options, interval: 1000 })
  await vi.advanceTimersByTimeAsync(5000)
  expect(await resumed).toMatchObject({ status: 'failed' })
  expect(readAt).toEqual([0, 1000])
})
