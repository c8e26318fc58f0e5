/*
 * Runs AiChatController against a fake server and checks the rows, the failures and the requests
 * that result. `reply` scripts a streamed answer, while the GET of a conversation's messages plays
 * what the server has stored. Many tests change an answer midway with `server.on`, so the order of
 * these calls and of the sends is what makes up the scenario.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import type { JsonMap } from '#core/api/json.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { AiChatController } from './ai-chat-controller.ts'

toastQueue.subscribe(() => {})

const send = 'POST /ai/chat'
/**
 * The server's ids for one exchange: number 2 gives question q2 and reply a2, in the same
 * conversation c.
 */
const ids = (number: number) => ({
  conversation_id: 'c',
  user_message_id: `q${number}`,
  assistant_message_id: `a${number}`,
})

/**
 * Writes the events in the format of server-sent events, where a blank line ends each one. A list
 * without `done` plays a stream that breaks off.
 */
function reply(...events: [name: string, data: JsonMap][]): FakeAnswer {
  const body = events.map(([name, data]) => `event: ${name}\ndata: ${JSON.stringify(data)}\n\n`).join('')
  return { status: 200, body, headers: { 'Content-Type': 'text/event-stream' } }
}

let server: FakeServer
let chat: AiChatController
beforeEach(() => {
  server = new FakeServer().on(send, reply(['accepted', ids(1)], ['delta', { text: 'پاسخ' }], ['done', {}]))
  // Null stands for a chat that has no conversation yet; the first accepted message gives it one.
  chat = new AiChatController(testContainer(server), null)
  chat.open()
})

/**
 * Local row id, server id and text: the first must stay the same while the second arrives.
 */
const shownRows = () => chat.state.messages.map(({ id, serverId, text }) => [id, serverId, text])

test('a new chat gets its id with the first reply, whose row stays the same one from the first word on', async () => {
  const growing: (string | null)[] = []
  chat.subscribe(() => growing.push(chat.state.growingRowId))
  const sending = chat.send({ text: 'سؤال' })
  // The first send has set `sending` before its first await, so this one is turned away without a
  // request.
  expect(await chat.send({ text: 'سؤال' })).toBe(false)
  expect(await sending).toBe(true)
  expect(chat.state).toMatchObject({ conversationId: 'c', sending: false, sendFailure: null })
  // Row ids are counted up for each chat: the question takes local-0 and its reply local-1.
  expect(shownRows()).toEqual([
    ['local-0', 'q1', 'سؤال'],
    ['local-1', 'a1', 'پاسخ'],
  ])
  // The id of the growing row is either that of the reply or null, so the row is never swapped for
  // another while the text comes in.
  expect(new Set(growing)).toEqual(new Set(['local-1', null]))
  expect(server.received(send)).toHaveLength(1)
})

test('a refused message leaves no trace in the chat and can be had back', async () => {
  // The second action has no label and is expected to be left out.
  const actions = [{ type: 'buy', label: 'خرید' }, { type: 'x' }]
  server.on(send, refuseWith('INSUFFICIENT_BALANCE', 402, { message: 'کم است', meta: { actions } }))
  // The question's row was shown while sending; the refusal takes it out and keeps its request in
  // `unsent`.
  expect(await chat.send({ text: 'سؤال' })).toBe(false)
  expect(chat.state).toMatchObject({
    messages: [],
    sendFailure: { kind: 'credits', message: 'کم است', actions: [{ label: 'خرید' }] },
    unsent: { text: 'سؤال' },
  })
  chat.clearFailure()
  expect([chat.state.sendFailure, chat.state.unsent]).toEqual([null, null])
})

test('a message whose answer got lost is sent again with its key, also by a page opened later; then it has another', async () => {
  const container = testContainer(server)
  const ask = async () => {
    // Each round opens a new page on the same container, so the key can't come from the memory of
    // the controller.
    const page = new AiChatController(container, null)
    page.open()
    await page.send({ text: 'سؤال' })
    return server.received(send).at(-1)!.body.idempotency_key
  }
  const answer = reply(['accepted', ids(1)], ['done', {}])
  const keys: unknown[] = []
  // The first try is lost, the second is accepted and the third is a new message with the same
  // text.
  for (const next of [() => Promise.reject(new TransportFailure('TIMEOUT')), answer, answer]) {
    server.on(send, next)
    keys.push(await ask())
  }
  // Once the second round was accepted its key is forgotten, so the third must differ, or the
  // server could take it for a repetition.
  expect(keys).toEqual([keys[0], keys[0], expect.not.stringMatching(String(keys[0]))])
})

/**
 * A timeout leaves open whether the server has the message, unlike a refusal.
 */
const lose = () => Promise.reject(new TransportFailure('TIMEOUT'))
const minute = 60_000

// The columns are: what became of the earlier message, when the stored one was written relative to
// the first try, how the lookup answers, and which texts go out afterwards.
test.each([
  ['stands there', 0, answerWith, []],
  ['was said long before', -30 * minute, answerWith, ['تازه']],
  ['can’t be looked for', 0, lose, []],
])(
  'a message is changed after its answer got lost twice: if the one before %s, these go out: %4$j',
  async (_, sentAt, answer, sent) => {
    // Only the date is faked, so that five minutes can pass between the tries while timers run as
    // usual.
    vi.useFakeTimers({ toFake: ['Date'] })
    onTestFinished(() => void vi.useRealTimers())
    await chat.send({ text: 'سؤال' })
    // Dated from the first try. In the second row it is 30 minutes older, so it has the same text
    // but is another message.
    const asked = { id: 'q2', role: 'user', text: 'قبلی', created_at: new Date(Date.now() + sentAt).toISOString() }
    server.on(send, lose)
    await chat.send({ text: 'قبلی' })
    vi.setSystemTime(Date.now() + 5 * minute)
    // The second try comes five minutes later. A message that arrived with the first one is
    // therefore older than the latest try and must still be found.
    await chat.send({ text: 'قبلی' })
    // What is tapped meanwhile is another matter.
    server.on(send, reply(['accepted', ids(3)], ['done', {}]))
    // A tapped suggestion has its own record, so its success must not make the chat forget the
    // lost message.
    await chat.send({ suggestion: { id: 's', label: 'پیشنهاد', type: 'action', requiresConfirmation: false } })
    // Counted here so that the requests made up to now stay out of the comparison.
    const before = server.received(send).length
    server.on('GET /ai/conversations/c/messages', () => answer({ messages: [asked] }))
    // With the lost message found, or the lookup failed, the new one is held back; only where it
    // is known to be missing does the new one go out.
    expect(await chat.send({ text: 'تازه' })).toBe(sent.length > 0)
    expect(
      server
        .received(send)
        .slice(before)
        .map(({ body }) => body.message),
    ).toEqual(sent)
    // A text that was held back is there to be sent again.
    expect(chat.state.unsent?.text).toBe(sent.length > 0 ? undefined : 'تازه')
  },
)

test('a reply that can’t be had again stays as it was', async () => {
  await chat.send({ text: 'سؤال' })
  const before = shownRows()
  server.on(send, refuseWith('RESTRICTED', 403))
  // Reply a1 leaves the rows while another is asked for, and the refusal puts it back. There is no
  // typed text to return, so `unsent` is null.
  expect(await chat.send({ regenerateOf: 'a1' }, 'regenerate')).toBe(false)
  expect(shownRows()).toEqual(before)
  expect(chat.state).toMatchObject({ sendFailure: { kind: 'restricted' }, unsent: null })
})

test('another try asks for a reply that the server knows again, and sends anew what it doesn’t know', async () => {
  // Accepted and then failed. The ids in `data` decide whether the chat can name the reply to the
  // server afterwards.
  const failed = (data: JsonMap) => reply(['accepted', data], ['error', { code: 'generation_failed' }])
  server.on(send, failed(ids(1)))
  await chat.send({ text: 'سؤال' })
  await chat.retry()
  // The reply has an id and a failure, so the retry names it and sends no text.
  expect(server.received(send)[1]!.body).toMatchObject({ message: null, regenerate_of: 'a1', conversation_id: 'c' })

  chat = new AiChatController(testContainer(server), null)
  chat.open()
  // No ids come with the acceptance: the chat still has no conversation and no reply to name, so
  // the last request is sent anew.
  server.on(send, failed({}))
  await chat.send({ text: 'سؤال' })
  server.on(send, reply(['accepted', ids(2)], ['done', {}]))
  await chat.retry()
  // Both chats use the same server: two requests came from the first one, so index 3 is the retry
  // of the second.
  expect(server.received(send)[3]!.body).toMatchObject({ message: 'سؤال', conversation_id: null })
  // The retry removes the unconfirmed question and its failed reply first, otherwise they would
  // stand beside q2 and a2.
  expect(shownRows().map(([, serverId]) => serverId)).toEqual(['q2', 'a2'])
})

// In the first row the new reply breaks down after it was accepted and a toast says that the
// earlier one stays; in the second the request itself is refused and no toast is checked.
test.each([
  ['failed', reply(['accepted', ids(2)], ['error', { code: 'generation_failed' }]), 'پاسخ قبلی سر جایش ماند'],
  ['was had on another phone', refuseWith('NOT_FOUND', 404), undefined],
])(
  'where another reply %s, the one that the server has now is there to be asked for again',
  async (_, next, notice) => {
    await chat.send({ text: 'سؤال' })
    // The stored reply has another id than the a1 that the chat knew, so a later request has to
    // name a0.
    const stored = { id: 'a0', role: 'assistant', text: 'پاسخ', status: 'complete' }
    server.on('GET /ai/conversations/c/messages', answerWith({ messages: [{ id: 'q1', role: 'user' }, stored] }))
    server.on(send, next)
    await chat.send({ regenerateOf: 'a1' }, 'regenerate')
    // Both ways end in polling, which brings the stored page; the chat takes over its reply in
    // place of its own.
    await vi.waitFor(() => expect(shownRows().map(([, serverId]) => serverId)).toEqual(['q1', 'a0']))
    if (notice) expect(toastQueue.state.at(-1)?.message).toContain(notice)
  },
)

test('a message sent after the first page has failed brings that page, too', async () => {
  chat = new AiChatController(testContainer(server), 'c')
  chat.open()
  // The page has no answer on the server yet, so loading it fails and the error has to be there
  // before the message is sent.
  await vi.waitFor(() => expect(chat.state.loadError).not.toBeNull())
  const stored = ['q0', 'a0', 'q1', 'a1'].map((id) => ({ id, role: id.startsWith('q') ? 'user' : 'assistant' }))
  server.on('GET /ai/conversations/c/messages', answerWith({ messages: stored }))
  await chat.send({ text: 'سؤال' })
  // The page holds q1 and a1 as well. They are merged with the rows already shown, which keep
  // their local ids, and only q0 and a0 are added.
  await vi.waitFor(() => expect(shownRows().map(([id]) => id)).toEqual(['q0', 'a0', 'local-0', 'local-1']))
})

test.each([
  ['answered', reply(['accepted', ids(2)], ['done', {}])],
  ['refused', refuseWith('INSUFFICIENT_BALANCE', 402)],
])('a stopped reply comes complete after the next question was %s', async (_, next) => {
  // While the stored reply is still streaming it can't complete the stopped one; the test switches
  // it to complete later.
  const stored = (status: string) => answerWith({ messages: [{ id: 'a1', role: 'assistant', text: 'همه', status }] })
  server.on('GET /ai/conversations/c/messages', stored('streaming'))
  server.on(send, reply(['accepted', ids(1)], ['delta', { text: 'پا' }]))
  // Stops as soon as the conversation has its id, in the middle of the reply.
  const stopListening = chat.subscribe(() => chat.state.conversationId && chat.stop())
  await chat.send({ text: 'سؤال' })
  // Without this the next reply would be stopped, too.
  stopListening()
  expect(chat.state.messages.at(-1)).toMatchObject({ serverId: 'a1', stopped: true })
  server.on('GET /ai/conversations/c/messages', stored('complete'))
  server.on(send, next)
  // Sending ends the polling for the stopped reply. It has to start again whether this question is
  // answered or refused, or a1 would keep its partial text.
  await chat.send({ text: 'سؤال بعدی' })
  await vi.waitFor(() => expect(chat.state.messages.find(({ serverId }) => serverId === 'a1')?.text).toBe('همه'))
})

test('a reply whose connection broke comes whole when the network is back, however late', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const container = testContainer(server)
  chat = new AiChatController(container, null)
  chat.open()
  // The stream ends without `done`, which the chat takes for a lost connection.
  server.on(send, reply(['accepted', ids(1)], ['delta', { text: 'پا' }]))
  server.on('GET /ai/conversations/c/messages', () => {
    throw new TransportFailure('NETWORK')
  })
  await chat.send({ text: 'سؤال' })
  // One hour, in which each lookup fails. The partial text must still stand there afterwards,
  // marked as cut off.
  await vi.advanceTimersByTimeAsync(3_600_000)
  expect(chat.state.messages.at(-1)).toMatchObject({ text: 'پا', failureCode: 'connection_lost' })
  const stored = { id: 'a1', role: 'assistant', text: 'پاسخ کامل', status: 'complete' }
  server.on('GET /ai/conversations/c/messages', answerWith({ messages: [stored] }))
  // Plays the return of the network. The clock is then advanced by 0 ms, so it is this event and
  // not a waiting timer that brings the whole reply.
  container.read(appEventBusProvider).emit(new ChangeEvent('all'))
  await vi.advanceTimersByTimeAsync(0)
  expect(chat.state.messages.at(-1)).toMatchObject({ text: 'پاسخ کامل', failureCode: null })
  chat.close()
  // A closed chat must leave no timer behind that would go on asking the server.
  expect(vi.getTimerCount()).toBe(0)
})
