/*
 * Checks the notifier of the new ticket form against a fake server, without rendering anything.
 * The cases cover where a refusal is shown, and what happens when the answer to a sent ticket is
 * lost: it must not be created twice, and later edits must reach it as a reply. Forms that share a
 * container also share the kept draft, which is how leaving and reopening is played out. Toasts
 * and the requests received serve as evidence.
 */
import { expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, formTexts, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { AttachmentPicker } from '#ui/attachments/attachment-picker.ts'
import { TicketReplyState } from '../conversation/ticket-reply-state.ts'
import { SupportOverview } from '../support-overview.ts'
import { NewTicketScreenState } from './new-ticket-screen-state.ts'
import { composeSubject } from './ticket-draft.ts'

toastQueue.subscribe(() => {})

// The columns are the refusal code, the server's field errors, the errors expected in the state
// and the expected toast. In the first row both `attachments.1` and `attachments.2` fall on the
// one attachments field, where the first message stays. In the second, `order_id` has no field, so
// its message goes to the toast.
test.each<[string, object, object, string | undefined]>([
  [
    'VALIDATION_FAILED',
    { 'attachments.1': ['بزرگ است'], 'attachments.2': ['خراب است'], body: ['کوتاه است'] },
    { attachments: 'بزرگ است', body: 'کوتاه است' },
    undefined,
  ],
  ['VALIDATION_FAILED', { order_id: ['این سفارش نیست'] }, {}, 'این سفارش نیست'],
  ['RATE_LIMITED', {}, {}, 'صبر کنید'],
])('%s with %j shows under the fields or, where there is none, in a notice', async (code, errors, shown, notice) => {
  // The list needs an answer too, because the first try reads the ids of the existing tickets
  // before it posts.
  const server = new FakeServer()
    .on('GET /support/tickets', answerWith({ tickets: [] }))
    .on('POST /support/tickets', refuseWith(code, 422, { message: 'صبر کنید', errors }))
  // An empty navigator is enough, since a refused ticket leads nowhere. The order supplies the
  // subject, so only the body has to be typed.
  const ticket = new NewTicketScreenState(testContainer(server), {} as Navigator, { pageId: 1, order: 'VL-1' })
  ticket.open()
  ticket.setBody('کد خطا می‌دهد')
  await ticket.submit(SupportOverview.fromJson({}))
  expect(Object.fromEntries(ticket.state.errors)).toEqual(shown)
  expect(toastQueue.current?.message).toBe(notice)
  // The queue is shared by the whole module, so a toast left here would be `current` in the next
  // row.
  if (toastQueue.current) toastQueue.remove(toastQueue.current.id)
  ticket.setBody('کد باز هم خطا می‌دهد')
  expect(ticket.state.errors.has('body')).toBe(false)
})

/** The user has gone on to another page. */
const elsewhere = { current: { id: 2 }, keepPages: () => {} } as unknown as Navigator

/**
 * Holds a line break on purpose: the server's copy below has it as `\r\n`, and the ticket must
 * still be recognised.
 */
const first = 'پول از حسابم کم شد ولی سفارش پرداخت‌نشده مانده است.\nلطفاً پیگیری کنید.'

// `now` is the body at the second submit, `arrived` the body of the ticket the server turns out to
// have, `created` the number of creating requests in all and `replies` what is sent into TK-1.
// Text added at the end goes alone as the reply, while a rewritten message goes whole. In the
// fifth row the ticket found says more than was sent, so it is a different one and a second is
// created.
test.each([
  { now: first, arrived: first, created: 1, replies: [] },
  { now: first, arrived: first, isReopened: true, created: 1, replies: [] },
  { now: `${first} شمارهٔ پیگیری: 8841`, arrived: first, created: 1, replies: ['شمارهٔ پیگیری: 8841'] },
  { now: 'اشتباه از من بود.', arrived: first, created: 1, replies: ['اشتباه از من بود.'] },
  { now: first, arrived: `${first} این بار برای سفارش دیگر.`, created: 2, replies: [] },
  { now: first, arrived: undefined, isReopened: true, created: 2, replies: [] },
])('a ticket whose answer got lost arrives once, with what was changed since: %o', async (row) => {
  const server = new FakeServer()
  const container = testContainer(server)
  const overview = SupportOverview.fromJson({})
  const openForm = () => {
    const form = new NewTicketScreenState(container, elsewhere, { pageId: 1, order: 'VL-1' })
    form.open()
    return form
  }
  let ticket = openForm()
  ticket.setBody(first)
  const subject = composeSubject(ticket.state, overview)
  // Same subject and body as the new ticket, but listed before the first send. It must never be
  // taken for the one that arrived, as the last row shows.
  const older = { id: 'TK-0', subject, messages: [{ author: 'customer', body: first }] }
  server.on('GET /support/tickets', answerWith({ tickets: [older] }))
  server.on('GET /support/tickets/TK-0', answerWith({ ticket: older }))
  server.on('POST /support/tickets', refuseWith('SERVER_ERROR', 500))
  const sending = ticket.submit(overview)
  // Closes the form while the request is still running. The form opened afterwards can know of
  // that try only through the draft in the container.
  if (row.isReopened) ticket.close()
  await sending
  if (row.isReopened) ticket = openForm()

  if (row.arrived) {
    const newer = { id: 'TK-1', subject, messages: [{ author: 'customer', body: row.arrived.replace('\n', '\r\n') }] }
    server.on('GET /support/tickets', answerWith({ tickets: [newer, older] }))
    server.on('GET /support/tickets/TK-1', answerWith({ ticket: newer }))
    server.on('POST /support/tickets/TK-1/replies', answerWith({ ticket: newer }))
  }
  ticket.setBody(row.now)
  await ticket.submit(overview)
  expect(server.received('POST /support/tickets')).toHaveLength(row.created)
  expect(await formTexts(server.received('POST /support/tickets/TK-1/replies'), 'body')).toEqual(row.replies)
  ticket.close()
})

// Here a single submit suffices: the list is empty until the creating request was received, then
// holds the ticket. The lookup after the failed request finds it, and the toast reports success.
test('a ticket that is there is told as sent, though its answer got lost', async () => {
  const server = new FakeServer().on('POST /support/tickets', refuseWith('SERVER_ERROR', 500))
  const ticket = new NewTicketScreenState(testContainer(server), elsewhere, { pageId: 1, order: 'VL-1' })
  ticket.open()
  ticket.setBody(first)
  const overview = SupportOverview.fromJson({})
  const arrived = { id: 'TK-1', subject: composeSubject(ticket.state, overview), messages: [{ body: first }] }
  const tickets = () => (server.received('POST /support/tickets').length > 0 ? [arrived] : [])
  server
    .on('GET /support/tickets', () => answerWith({ tickets: tickets() }))
    .on('GET /support/tickets/TK-1', answerWith({ ticket: arrived }))
  await ticket.submit(overview)
  expect(toastQueue.state.at(-1)?.tone).toBe('success')
})

test('what was typed since the form was left stays, though the ticket sent before is refused', async () => {
  // Replaced by the resolver of the pending request, so the test decides when the refusal arrives.
  let refuse = (_: FakeAnswer) => {}
  const server = new FakeServer()
    .on('GET /support/tickets', answerWith({ tickets: [] }))
    .on('POST /support/tickets', () => new Promise((resolve) => (refuse = resolve)))
  const container = testContainer(server)
  const openForm = () => {
    const form = new NewTicketScreenState(container, elsewhere, { pageId: 1, order: 'VL-1' })
    form.open()
    return form
  }
  const left = openForm()
  left.setBody(first)
  const sending = left.submit(SupportOverview.fromJson({}))
  // The list is fetched first, so the creating request goes out only after some steps. Without
  // this wait `refuse` could still be the empty function.
  await vi.waitFor(() => expect(server.received('POST /support/tickets')).toHaveLength(1))
  left.close()
  // A second form types into the same draft while the first is still sending. The refusal of the
  // first must not put the old text back, which a third form then checks.
  openForm().setBody('اشتباه از من بود.')
  refuse(refuseWith('ACTION_NOT_ALLOWED', 409))
  await sending
  expect(openForm().state.body).toBe('اشتباه از من بود.')
})

test('a ticket that never left the phone is no older one that begins alike', async () => {
  // Every request fails, the list included, so the first submit ends before anything is posted.
  const server = new FakeServer(refuseWith('SERVER_ERROR', 500))
  const ticket = new NewTicketScreenState(testContainer(server), elsewhere, { pageId: 1, order: 'VL-1' })
  ticket.open()
  ticket.setBody(first)
  const overview = SupportOverview.fromJson({})
  await ticket.submit(overview)
  const older = { id: 'TK-0', subject: composeSubject(ticket.state, overview), created_at: new Date().toISOString() }
  server.on('GET /support/tickets', answerWith({ tickets: [older] }))
  await ticket.submit(overview)
  // The one request is from the second submit. Had the first left a try behind, the older ticket
  // could have passed for its result and the count would be 0.
  expect(server.received('POST /support/tickets')).toHaveLength(1)
})

test('what was added to a ticket that had arrived, and finds no way there, waits in its conversation with its photo', async () => {
  const server = new FakeServer().on('POST /support/tickets', refuseWith('SERVER_ERROR', 500))
  const container = testContainer(server)
  const ticket = new NewTicketScreenState(container, elsewhere, { pageId: 1, order: 'VL-1' })
  ticket.open()
  ticket.setBody(first)
  const overview = SupportOverview.fromJson({})
  const arrived = { id: 'TK-1', subject: composeSubject(ticket.state, overview), messages: [{ body: first }] }
  // An empty list makes the first try record no known tickets, so TK-1 counts as new at the second
  // submit.
  server.on('GET /support/tickets', answerWith({ tickets: [] }))
  await ticket.submit(overview)
  server
    .on('GET /support/tickets', answerWith({ tickets: [arrived] }))
    .on('GET /support/tickets/TK-1', answerWith({ ticket: arrived }))
    .on('POST /support/tickets/TK-1/replies', refuseWith('SERVER_ERROR', 500))
  const photo = new File(['2'], 'second.jpg')
  vi.spyOn(AttachmentPicker, 'pick').mockResolvedValueOnce([photo])
  await ticket.pickAttachments(overview)
  ticket.setBody(`${first} کد پیگیری: 8841`)
  await ticket.submit(overview)
  expect(toastQueue.state.at(-1)?.message).toMatch(/در کادر پیام مانده است\.$/)
  // A fresh reply state for the same ticket reads what was kept: only the added words, and the
  // photo, whose name was not among the files of the first try.
  expect(new TicketReplyState(container, 'TK-1').state).toMatchObject({ text: 'کد پیگیری: 8841', files: [photo] })
})
