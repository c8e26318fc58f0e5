/*
 * Runs the ad screen's state against a fake server with fake time. `open` builds and opens a state
 * on the ad `a1`, and each test then changes what the server answers before it starts the next
 * action. The tests cover a failed generation, what remains of earlier runs, and the source run
 * sent with a request.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AdCopyScreenState, type AdStart } from './ad-copy-screen-state.ts'

// Polling and waiting follow the fake clock, so seconds pass only when a test advances it.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const runs = 'POST /ai/tools/ad_copy_generator/runs'
const reading = 'GET /ai/social-content/a1'
/**
 * One variant is enough for `isWritten`, so this ad counts as finished.
 */
const ad = { id: 'a1', version: 1, status: 'completed', content: { variants: [{ key: 'v1', body: 'متن' }] } }
const content = (json: JsonMap) => answerWith({ content: json })
const done = (run_id: string, result: JsonMap) => answerWith({ run: { run_id, status: 'completed', result } })

async function open(first: JsonMap, start: AdStart = { contentId: 'a1' }) {
  const server = new FakeServer().on(reading, content(first))
  const definition = AiToolDefinition.fromJson({ slug: 'ad_copy_generator' })
  const state = new AdCopyScreenState(testContainer(server), definition, start)
  state.open()
  await vi.advanceTimersByTimeAsync(10)
  // The caller has already started `work` when it is passed in. Time has to move before the await,
  // or work that waits for a timer would never settle.
  const during = async (work: Promise<unknown>) => {
    await vi.advanceTimersByTimeAsync(5000)
    await work
  }
  return { server, state, during }
}

// The first answer has no wording but is still generating, so no error may show. After 3100 ms the
// ad has been read again, and its failure code becomes the error of the actions.
test('an ad that comes to nothing while it is written says why', async () => {
  const { server, state } = await open({ id: 'a1', status: 'generating' })
  expect(state.actions.state.error).toBeUndefined()
  server.on(reading, content({ id: 'a1', status: 'failed', failure_code: 'insufficient_credits' }))
  await vi.advanceTimersByTimeAsync(3100)
  expect(state.actions.state.error).toMatchObject({ code: 'insufficient_credits' })
})

// Run `r1` brings claims and `r2` only hooks, so the claims of `r1` must survive next to the new
// hooks. `r3` brings nothing usable, which gives an error and leaves `r2` in place. Opening `a2`
// then clears all three values.
test('what a run tells beside the ad stays until another ad opens, and a result that is none takes nothing away', async () => {
  const { server, state, during } = await open(ad)
  const claims = { status: 'fixed', items: [{ text: 'بهترین' }] }
  server.on(runs, done('r1', { action: 'rewrite', social: { ...ad, version: 2 }, claim_check: claims }))
  await during(state.rewrite('formal'))
  // A result with hooks alone makes the state reload the ad, so reading must already answer with
  // version 2.
  server.on(reading, content({ ...ad, version: 2 }))
  server.on(runs, done('r2', { action: 'hooks', hooks: [{ text: 'خبر خوب' }] }))
  await during(state.writeHooks())
  expect(state.state).toMatchObject({ run: { runId: 'r2' }, claimCheck: { status: 'fixed' }, hooks: [{}] })

  server.on(runs, done('r3', { action: 'failed' }))
  await during(state.writeCta())
  expect(state.actions.state.error?.code).toBe('unusable')
  expect(state.state.run?.runId).toBe('r2')

  server.on('GET /ai/social-content/a2', content({ ...ad, id: 'a2' }))
  await during(state.openContent('a2'))
  expect(state.state).toMatchObject({ run: undefined, claimCheck: undefined, hooks: undefined })
})

// The first request carries `r0` as its source. Once `from` is cleared, the second carries none,
// though the form was opened with one.
test('an ad is based on an earlier result until the user lets go of that', async () => {
  const { server, state, during } = await open(ad, { from: 'r0', prefill: 'شمع' })
  server.on(runs, done('r1', { action: 'generate', social: ad }))
  await during(state.submit())
  state.fill({ from: undefined })
  await during(state.submit())
  expect(server.received(runs).map(({ body }) => body.source_run)).toEqual(['r0', undefined])
})
