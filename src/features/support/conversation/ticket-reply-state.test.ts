import { beforeEach, expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { Container } from '#core/state/container.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { ticketDetailProvider } from '../providers.ts'
import { TicketReplyState } from './ticket-reply-state.ts'

toastQueue.subscribe(() => {})

const detail = ticketDetailProvider('T1')
const ticketWith = (...bodies: string[]) =>
  answerWith({
    ticket: { id: 'T1', messages: bodies.map((body, index) => ({ id: index + 1, author: 'customer', body })) },
  })

let server: FakeServer
let container: Container
let reply: TicketReplyState

beforeEach(async () => {
  server = new FakeServer().on('GET /support/tickets/T1', ticketWith('سؤال'))
  container = testContainer(server)
  container.listen(detail, () => {})
  await container.load(detail)
  reply = new TicketReplyState(container, 'T1')
  reply.open()
  reply.setText(' پاسخ ')
})

const shown = () => container.read(detail).value?.messages.map(({ body }) => body)

/** Keeps an answer back until it is given. */
function hold(call: string): (answer: FakeAnswer) => void {
  let give = (_: FakeAnswer) => {}
  const answer = new Promise<FakeAnswer>((resolve) => {
    give = resolve
  })
  server.on(call, () => answer)
  return give
}

test('an older reload that arrives late takes no reply away', async () => {
  const giveOlder = hold('GET /support/tickets/T1')
  const reload = container.reload(detail)
  server.on('POST /support/tickets/T1/replies', ticketWith('سؤال', 'پاسخ'))
  await reply.sendMessage()
  giveOlder(ticketWith('سؤال'))
  await reload
  await vi.waitFor(() => expect(container.read(detail).loading).toBe(false))
  expect([shown(), reply.state.text]).toEqual([['سؤال', 'پاسخ'], ''])
})

test('an answer that arrives late takes away nothing that support has written since', async () => {
  const give = hold('POST /support/tickets/T1/replies')
  const sending = reply.sendMessage()
  server.on('GET /support/tickets/T1', ticketWith('سؤال', 'پاسخ', 'ممنون'))
  await container.reload(detail)
  give(ticketWith('سؤال', 'پاسخ'))
  await sending
  expect([shown(), reply.state.text]).toEqual([['سؤال', 'پاسخ', 'ممنون'], ''])
})

test('a reply stays while it has not arrived, and says what is wrong with it', async () => {
  const files = [new File(['x'], 'a.png')]
  Object.assign(reply.state, { files })
  server.on('POST /support/tickets/T1/replies', refuseWith('SERVER_ERROR', 500))
  await reply.sendMessage()
  expect(reply.state).toMatchObject({ text: ' پاسخ ', files, error: null, sending: false })

  server.on(
    'POST /support/tickets/T1/replies',
    refuseWith('VALIDATION_FAILED', 422, { errors: { body: ['کوتاه است'] } }),
  )
  await reply.sendMessage()
  expect(reply.state.error).toBe('کوتاه است')
})

test('a reply of two letters is not sent', async () => {
  reply.setText('ok')
  await reply.sendMessage()
  expect([reply.state.error, server.requests.length]).toEqual(['متن پاسخ را بنویسید.', 1])
})

test.each([
  [false, 'تیکت دوباره باز شد.'],
  [true, expect.stringContaining('خطا')],
])('a reopening without an answer is told as the ticket says: can_reopen %s', async (canReopen, notice) => {
  server.on('POST /support/tickets/T1/reopen', refuseWith('SERVER_ERROR', 500, { message: 'خطا' }))
  server.on('GET /support/tickets/T1', answerWith({ ticket: { id: 'T1', can_reopen: canReopen } }))
  await reply.reopenTicket()
  expect(toastQueue.current?.message).toEqual(notice)
})
