/*
 * Runs the controller between a fake server and a fake line. Events of the provider go in as JSON
 * text, and the tests look at three things: the call's state, the events sent back over the line,
 * and the reports that reached the server. Each test starts with a fresh server, line and opened
 * controller. Several replace an answer of the server midway, to see what happens to words whose
 * report was refused or lost.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import type { JsonMap } from '#core/api/json.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { CallReports } from './call-reports.ts'
import { LiveVoiceController } from './live-voice-controller.ts'

const sessions = '/ai/live-voice/sessions'
const session = { id: 'S1', warning_thresholds_seconds: [300, 120, 60] }
const opened = answerWith({ session, ticket: { secret: 's' } })

/** A line whose other end is the test. */
class FakeConnection {
  readonly sent: JsonMap[] = []
  connectRealtimeVoice = vi.fn(async () => {})
  closeRealtimeConnection = vi.fn()
  setLocalAudioEnabled = vi.fn()
  /**
   * `push` gives the new length, which is at least 1, so each send counts as successful.
   */
  sendRealtimeEvent = (event: JsonMap) => this.sent.push(event) > 0
}

let server: FakeServer
let line: FakeConnection
let call: LiveVoiceController

// A later `on` for the same route replaces the answer given here. The 900 seconds left lie above
// all the warning thresholds, so this answer sets off no warning.
beforeEach(() => {
  server = new FakeServer()
    .on(`POST ${sessions}`, opened)
    .on(`POST ${sessions}/S1/usage`, answerWith({ session, remaining_seconds: 900 }))
    .on(`POST ${sessions}/S1/end`, answerWith({ conversation_id: 'C1' }))
  line = new FakeConnection()
  call = new LiveVoiceController(testContainer(server), line)
  call.open()
})

const tell = (type: string, details: JsonMap = {}) => call.handleProviderEvent(JSON.stringify({ type, ...details }))
/**
 * Gives a finished transcript without any speech events before it, so the length of the speech is
 * unknown and the text has to decide.
 */
const hear = (item_id: string, transcript: string) =>
  tell('conversation.item.input_audio_transcription.completed', { item_id, transcript })
/**
 * Bodies of the reports that reached the server, including tries that it refused or whose answer
 * was lost.
 */
const reported = (report: string) => server.received(`POST ${sessions}/S1/${report}`).map(({ body }) => body)

test('only what wants an answer gets one, once', async () => {
  await call.start(null, 'female')
  expect(server.received(`POST ${sessions}`)[0]!.body).toEqual({ voice: 'female' })
  // Not a meaningful turn: the item is deleted at the provider, and nothing enters the transcript.
  hear('i1', '[noise] hmm')
  expect(call.state).toMatchObject({ state: 'listening', items: [] })
  hear('i2', ' سلام ')
  // The same item id again: it is already accepted, so there is neither a second turn nor a second
  // `response.create`.
  hear('i2', 'سلام')
  expect(call.state).toMatchObject({ state: 'thinking', items: [{ role: 'user', text: 'سلام' }] })
  tell('response.created')
  // One answer was asked for, and the first `response.created` used it up. The second finds none
  // awaited and is cancelled.
  tell('response.created')
  expect(line.sent).toEqual([
    { type: 'conversation.item.delete', item_id: 'i1' },
    { type: 'response.create' },
    { type: 'response.cancel' },
  ])
})

test('an answer that the user cuts short is kept as far as it came, and once', async () => {
  await call.start(null, 'female')
  hear('i1', 'سلام')
  tell('response.output_audio_transcript.delta', { item_id: 'a1', delta: 'سلام! چه ' })
  tell('input_audio_buffer.speech_started')
  // The first event has closed the answer with the text so far, trimmed. The second finds no text
  // and adds nothing.
  tell('input_audio_buffer.speech_started')
  // Item `a1` is remembered as finished, so neither this late piece nor the whole text after it
  // changes what was kept.
  tell('response.output_audio_transcript.delta', { item_id: 'a1', delta: 'کمکی' })
  tell('response.output_audio_transcript.done', { item_id: 'a1', transcript: 'سلام! چه کمکی' })
  await call.end()
  expect(reported('end')).toEqual([
    {
      reason: 'customer_ended',
      transcript: [
        { role: 'user', text: 'سلام' },
        { role: 'assistant', text: 'سلام! چه' },
      ],
    },
  ])
  expect(call.state).toMatchObject({ state: 'ended', conversationId: 'C1' })
})

test('what a lost report held goes with the end, which waits for it', async () => {
  await call.start(null, 'female')
  let lose = () => {}
  const lost = new Promise<void>((resolve) => {
    lose = resolve
  })
  // Holds the answer back until `lose()` is called, so that the test can look while the usage
  // report is still under way.
  server.on(`POST ${sessions}/S1/usage`, async () => {
    await lost
    return refuseWith('SERVER_ERROR', 500)
  })
  hear('i1', 'سلام')
  tell('response.done', { response: { usage: { total_tokens: 7 } } })
  // Not awaited yet: the end has to queue behind the usage report, which cannot finish before
  // `lose()`.
  const end = call.end()
  await vi.waitFor(() => expect(reported('usage')).toHaveLength(1))
  expect(reported('end')).toEqual([])
  lose()
  await end
  expect(reported('usage')[0]).toMatchObject({ usage: { total_tokens: 7 } })
  // The server did answer, though with an error, so the usage report is dropped and its words go
  // back to the pending ones, where the end picks them up.
  expect(reported('end')).toMatchObject([{ transcript: [{ text: 'سلام' }] }])
})

test('a report whose answer got lost is sent again as it was: the chat says nothing twice', async () => {
  await call.start(null, 'female')
  // No answer at all, unlike a refusal: the server may have taken the report, so it has to be
  // repeated unchanged.
  server.on(`POST ${sessions}/S1/usage`, () => {
    throw new TransportFailure('NETWORK')
  })
  hear('i1', 'سلام')
  tell('response.done')
  await vi.waitFor(() => expect(reported('usage')).toHaveLength(1))
  // Said after the first try, so it must not slip into the repeated report, whose words are
  // already fixed; it goes with the end.
  hear('i2', 'خداحافظ')
  server.on(`POST ${sessions}/S1/usage`, answerWith({ session, remaining_seconds: 900 }))
  await call.end()
  const keys = server.received(`POST ${sessions}/S1/usage`).map(({ headers }) => headers['Idempotency-Key'])
  // Two sends with one distinct key: the repetition can be recognised as the same report.
  expect([keys.length, new Set(keys).size]).toEqual([2, 1])
  // The first usage body is the lost try, so it is left out before the words are compared.
  const texts = [...reported('usage').slice(1), ...reported('end')].map(({ transcript }) => transcript)
  expect(texts).toMatchObject([[{ text: 'سلام' }], [{ text: 'خداحافظ' }]])
})

test('the report of the end is sent again until it arrives, with all that was said and the same key', async () => {
  vi.useFakeTimers()
  // Runs even when the test fails, so the fake clock does not leak into the next one.
  onTestFinished(() => void vi.useRealTimers())
  await call.start(null, 'female')
  hear('i1', 'سلام')
  server.on(`POST ${sessions}/S1/end`, () => {
    throw new TransportFailure('NETWORK')
  })
  await call.end()
  // Closing the controller must not stop the repeating, which belongs to the reports.
  call.close()
  await vi.advanceTimersByTimeAsync(60_000)
  server.on(`POST ${sessions}/S1/end`, answerWith({ conversation_id: 'C1' }))
  // Waits between tries grow to 30 seconds at most, so another try falls within these two minutes.
  await vi.advanceTimersByTimeAsync(120_000)
  expect(call.state.conversationId).toBe('C1')
  const sent = server.received(`POST ${sessions}/S1/end`)
  expect(sent.at(-1)!.body).toMatchObject({ transcript: [{ text: 'سلام' }] })
  expect(new Set(sent.map(({ headers }) => headers['Idempotency-Key'])).size).toBe(1)
  // No timer is left, so the repeating has stopped after the delivery.
  expect(vi.getTimerCount()).toBe(0)
})

test('what was said when the session or the application ended is told once its user is back', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  // Shared by the containers below, it plays the storage that outlives a restart.
  const preferences = new MemoryPreferences()
  const startApp = async () => {
    const container = testContainer(server, { preferences })
    await container.read(authStateProvider.notifier).markSignedIn('sara')
    return container
  }
  const container = await startApp()
  call = new LiveVoiceController(container, line)
  call.open()
  await call.start(null, 'female')
  hear('i1', 'سلام')
  // A refusal for the session keeps the report with its words, instead of putting them back or
  // dropping it.
  server.on(`POST ${sessions}/S1/usage`, refuseWith('SESSION_REVOKED', 401))
  tell('response.done', { response: { usage: { total_tokens: 7 } } })
  await vi.advanceTimersByTimeAsync(100)
  hear('i2', 'هنوز هستی؟')
  await container.read(authStateProvider.notifier).signOutLocally()
  call.close()
  await vi.advanceTimersByTimeAsync(300_000)
  // Five minutes after signing out, still nothing was sent: reports go out only while the user who
  // made the call is signed in.
  expect(reported('end')).toEqual([])

  server.on(`POST ${sessions}/S1/usage`, answerWith({ session, remaining_seconds: 900 }))
  const later = await startApp()
  CallReports.endLeft(later)
  await vi.advanceTimersByTimeAsync(100)
  // The last one, because the refused try was received as well. It carries only the words fixed at
  // that first try; the later ones come with the end.
  expect(reported('usage').at(-1)).toEqual({ usage: { total_tokens: 7 }, transcript: [{ role: 'user', text: 'سلام' }] })
  expect(reported('end')).toMatchObject([{ transcript: [{ text: 'هنوز هستی؟' }] }])
  // Once all is delivered, the kept draft is cleared, so another start finds no call to end.
  CallReports.endLeft(await startApp())
  await vi.advanceTimersByTimeAsync(100)
  expect(reported('end')).toHaveLength(1)
})

test('who leaves while the call is being granted is not connected, and the server hears of it', async () => {
  // Not awaited, so that `close()` comes while the request for a session is still open.
  const starting = call.start('C9', 'male')
  call.close()
  await starting
  expect(line.connectRealtimeVoice).not.toHaveBeenCalled()
  expect(line.closeRealtimeConnection).toHaveBeenCalled()
  // The session was granted all the same, so its end is reported, with an empty transcript.
  expect(reported('end')).toEqual([{ reason: 'customer_ended', transcript: [] }])
})

test('the user is warned once for each threshold, and the server can end the call', async () => {
  await call.start(null, 'female')
  // Has the server answer the next usage report with the given seconds, then sets off that report
  // with `response.done`.
  const leave = async (remaining_seconds: number, rest: JsonMap = {}) => {
    server.on(`POST ${sessions}/S1/usage`, answerWith({ session, remaining_seconds, ...rest }))
    const before = reported('usage').length
    tell('response.done')
    await vi.waitFor(() => expect(reported('usage')).toHaveLength(before + 1))
    // The wait above ends when the request arrives; this extra turn of the event loop lets the
    // controller take in the answer.
    await new Promise((resolve) => setTimeout(resolve))
    return call.state.warnedSeconds
  }
  // With thresholds 300, 120 and 60: 400 is above them all; 100 passes two at once and warns with
  // 100; 90 passes no new one, so 100 stays; 60 reaches the last, which counts as passed.
  expect([await leave(400), await leave(100), await leave(90), await leave(60)]).toEqual([null, 100, 100, 60])
  await leave(0, { terminate: 'limit_reached', message: 'وقت تمام شد.' })
  await vi.waitFor(() => expect(call.state).toMatchObject({ state: 'ended', endMessage: 'وقت تمام شد.' }))
  // The server's reason for ending comes back to it as the reason in the report.
  expect(reported('end')).toEqual([{ reason: 'limit_reached', transcript: [] }])
})

test('a refused call says why, in the server’s words', async () => {
  server.on(`POST ${sessions}`, refuseWith('INSUFFICIENT_BALANCE', 402, { message: 'اعتبار شما کافی نیست.' }))
  await call.start(null, 'female')
  expect(call.state).toMatchObject({ state: 'failed', endMessage: 'اعتبار شما کافی نیست.' })
  // No session came about, so there is none whose end could be reported.
  expect(reported('end')).toEqual([])
})

test('a line that cannot be opened, or breaks for good, fails the call', async () => {
  // Fails just one connection; the session already exists by then, which is why its end is
  // reported.
  line.connectRealtimeVoice.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  await call.start(null, 'female')
  expect(call.state.state).toBe('failed')
  expect(line.closeRealtimeConnection).toHaveBeenCalled()
  expect(reported('end')).toEqual([{ reason: 'provider_error', transcript: [] }])

  const other = new LiveVoiceController(testContainer(server), new FakeConnection())
  await other.start(null, 'female')
  // In this order, as each step starts from the state before: a lost connection can recover, a
  // failed one finishes the call.
  for (const [connection, state] of [
    ['disconnected', 'reconnecting'],
    ['connected', 'listening'],
    ['failed', 'failed'],
  ] as const) {
    other.handleConnectionState(connection)
    expect(other.state.state).toBe(state)
  }
  await other.end()
  // One end for each of the two calls: `end()` on a call that has already failed adds no further
  // report.
  expect(reported('end')).toHaveLength(2)
})
