/*
 * Tests dictation from the tap on the button to the inserted text, against a fake server, a mocked
 * recorder and fake timers. Each test drives the controller through its public methods and then
 * looks at the inserted text, the requests, the toasts or the state. The container outlives a
 * closed controller, which is how a test can open a second one that finds the draft of the first.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import { sessionCounterProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { recorder } from '#platform/recorder.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { VoiceDictationController } from './voice-dictation-controller.ts'

const transcribe = 'POST /ai/voice/v1/transcribe'

let server: FakeServer
let container: Container
let dictation: VoiceDictationController
const insert = vi.fn()
/**
 * Ending a recording gives this small file. It must not be empty, as the controller drops a file
 * without bytes.
 */
const microphone = { stop: vi.fn(async () => new File(['sound'], 'recording.m4a', { type: 'audio/mp4' })) }

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('navigator', {})
  // The insert and microphone mocks are shared by all tests, so their calls would otherwise be
  // counted into the next one.
  vi.clearAllMocks()
  vi.spyOn(recorder, 'start').mockResolvedValue(microphone)
  toastQueue.subscribe(() => {})
  server = new FakeServer()
    .on('POST /ai/voice', answerWith({ file: { id: 'v1' } }))
    .on(transcribe, answerWith({ transcript: ' سلام \u2066Luna\u2069 ' }))
  container = testContainer(server)
  dictation = new VoiceDictationController(container, insert)
  // A recording is wanted only while the controller is open; without this, the microphone would be
  // let go as soon as it started.
  dictation.open()
})

afterEach(() => {
  dictation.close()
  vi.useRealTimers()
})

/**
 * Leaves the recording running. The start is awaited first, so that the time that passes counts as
 * recorded.
 */
async function speakFor(milliseconds: number) {
  await dictation.start()
  await vi.advanceTimersByTimeAsync(milliseconds)
}

const shownToast = () => toastQueue.state.at(-1)?.message

test('two taps start one recording, and two more send it once', async () => {
  await Promise.all([dictation.toggleDictation(), dictation.toggleDictation()])
  expect(recorder.start).toHaveBeenCalledTimes(1)
  await vi.advanceTimersByTimeAsync(3000)
  expect(dictation.state).toMatchObject({ recording: true, elapsed: 3000 })
  await Promise.all([dictation.toggleDictation(), dictation.toggleDictation()])
  // The server's answer has spaces around it and direction marks around the Latin name; both are
  // gone from what is inserted.
  expect(insert.mock.calls).toEqual([['سلام Luna']])
  expect(server.received(transcribe)).toHaveLength(1)
})

test('what was said until the longest recording ended by itself is inserted, too', async () => {
  // Exactly the longest length, at which the recording stops itself; nothing here calls stop.
  await speakFor(170_000)
  await vi.waitFor(() => expect(insert).toHaveBeenCalledTimes(1))
  expect(dictation.state).toMatchObject({ recording: false, transcribing: false })
})

test('a recording under a second is not sent', async () => {
  // 800 ms is below the shortest length of 1000, so the file is dropped, no request goes out, and
  // the empty result shows the warning.
  await speakFor(800)
  await dictation.stopAndTranscribe()
  expect([server.requests, shownToast()]).toEqual([[], 'صدایی تشخیص داده نشد.'])
})

test('nothing is transcribed for whoever has left while it was sent', async () => {
  // Closing inside the answer to the upload hits the moment between the two requests: the upload
  // has happened, the transcription must not follow.
  server.on('POST /ai/voice', () => {
    dictation.close()
    return answerWith({ file: { id: 'v1' } })
  })
  await speakFor(2000)
  await dictation.stopAndTranscribe()
  expect([server.received('POST /ai/voice').length, server.received(transcribe).length]).toEqual([1, 0])
})

test.each([
  ['got lost', () => Promise.reject(new TransportFailure('TIMEOUT')), 1],
  ['was refused', refuseWith('PROVIDER_UNAVAILABLE', 503), 2],
])('a dictation whose answer %s is written at the next try, also by a page opened later', async (_, answer, keys) => {
  server.on(transcribe, answer)
  await speakFor(2000)
  await dictation.stopAndTranscribe()
  expect([insert.mock.calls, dictation.state.spoken !== null]).toEqual([[], true])
  expect(toastQueue.state.at(-1)?.action?.label).toBe('دوباره')
  dictation.close()
  dictation = new VoiceDictationController(container, insert)
  dictation.open()
  server.on(transcribe, answerWith({ transcript: 'سلام' }))
  await dictation.toggleDictation()
  expect([insert.mock.calls, dictation.state.spoken]).toEqual([[['سلام']], null])
  // A lost answer keeps its key, so both tries carry one and the same. A refusal gives the
  // recording a new key, which makes two.
  expect(new Set(server.received(transcribe).map(({ body }) => body.idempotency_key)).size).toBe(keys)
  await dictation.toggleDictation()
  expect(dictation.state.recording).toBe(true)
})

test('what can’t be written makes room for another dictation, what was said when the page closed is kept', async () => {
  server.on(transcribe, refuseWith('VALIDATION_FAILED', 422, { message: 'صدا خراب است.' }))
  await speakFor(2000)
  await dictation.stopAndTranscribe()
  expect([shownToast(), dictation.state.spoken]).toEqual(['صدا خراب است.', null])
  await speakFor(2000)
  dictation.close()
  // Closing doesn't wait for the recording to end. This lets the pending promises finish, so that
  // the file is in the state before the page opens again.
  await vi.advanceTimersByTimeAsync(0)
  dictation.open()
  expect(dictation.state.spoken).not.toBeNull()
})

test('what was said is thrown away only once the user has confirmed it', async () => {
  await speakFor(2000)
  const cancel = async (isConfirmed: boolean) => {
    const cancelling = dictation.cancelDictation()
    // The question must be answered between the call and its await: cancelling waits for the
    // dialog, so awaiting it first would never end.
    overlayStack.state.at(-1)?.close(isConfirmed)
    await cancelling
  }
  await cancel(false)
  expect(dictation.state.recording).toBe(true)
  await cancel(true)
  expect(dictation.state).toMatchObject({ recording: false, spoken: null })
})

test.each([
  ['the page closes', () => dictation.close()],
  ['another user signs in', () => container.read(sessionCounterProvider.notifier).incrementSessionCounter()],
])('the microphone is let go when %s, also while it is only being opened', async (_, leave) => {
  const starting = dictation.start()
  // Leaves before the microphone has been opened. The start then finds that it is no longer wanted
  // and stops it, which is the first of the two stops.
  leave()
  await starting
  expect(microphone.stop).toHaveBeenCalledTimes(1)
  // Another user signing in doesn't close the controller, so only the closed one has to be opened
  // again for the second round.
  if (!dictation.isOpen) dictation.open()
  await speakFor(2000)
  leave()
  await vi.advanceTimersByTimeAsync(0)
  expect(microphone.stop).toHaveBeenCalledTimes(2)
  expect([dictation.state.recording, server.requests]).toEqual([false, []])
})
