/*
 * Runs the state of a single video's page against a fake server and fake timers, so that the waits
 * between reads cost no real time. The helper sets the first answer and opens the page; each test
 * then changes what the server says about the video and looks at what the page holds afterwards.
 * One test deletes the video elsewhere, the other lets it be finished just before the user deletes
 * it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { VideoDetailState } from './video-detail-state.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const video = 'GET /ai/video/generations/v1'
const inWork = answerWith({ generation: { id: 'v1', status: 'processing' } })
const finished = answerWith({
  generation: { id: 'v1', status: 'completed', video: { id: 'c1', url: 'https://a/1.mp4' } },
})

async function open(first: typeof inWork) {
  const server = new FakeServer().on(video, first).on('DELETE /ai/video/generations/v1', answerWith({}))
  const container = testContainer(server)
  const page = new VideoDetailState(container, 'v1')
  page.open()
  // Gives the first read time to settle, so that the page already holds the video when the test
  // changes the answer.
  await vi.advanceTimersByTimeAsync(10)
  return { server, container, page }
}

test.each([
  ['in work', inWork],
  ['finished', finished],
])('a video that was %s and is deleted on another phone is here no longer', async (_, first) => {
  const { server, container, page } = await open(first)
  server.on(video, refuseWith('NOT_FOUND', 404))
  container.read(appEventBusProvider).emit(new ChangeEvent('all'))
  // Eleven seconds outlast the ten-second interval, so a video in work is read again by then. A
  // finished one is not followed any more and learns of the deletion through the change event
  // alone.
  await vi.advanceTimersByTimeAsync(11_000)
  expect(page.state).toMatchObject({ generation: undefined, error: { kind: 'NOT_FOUND' } })
  page.close()
})

test.each([
  ['is still in work', inWork, 1],
  ['has been finished and paid meanwhile', finished, 0],
])('who deletes a video in work that %s loses nothing unseen', async (_, now, deletions) => {
  vi.spyOn(overlayStack, 'show').mockResolvedValue(true)
  const { server, page } = await open(inWork)
  // The read that `deleteVideo` makes before the DELETE gets this answer.
  server.on(video, now)
  await page.deleteVideo()
  expect(server.received('DELETE /ai/video/generations/v1')).toHaveLength(deletions)
  // A deleted video keeps its last known status in the state; a held-back deletion leaves
  // `isDeleted` unset but brings in the finished video.
  expect([page.state.isDeleted ?? false, page.state.generation?.status]).toEqual(
    deletions ? [true, 'processing'] : [false, 'completed'],
  )
  page.close()
})
