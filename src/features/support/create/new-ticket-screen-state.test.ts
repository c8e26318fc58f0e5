import { expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { SupportOverview } from '../support-overview.ts'
import { NewTicketScreenState } from './new-ticket-screen-state.ts'
import { composeSubject } from './ticket-draft.ts'

toastQueue.subscribe(() => {})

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
  const server = new FakeServer().on('POST /support/tickets', refuseWith(code, 422, { message: 'صبر کنید', errors }))
  const ticket = new NewTicketScreenState(testContainer(server), {} as Navigator, { pageId: 1, order: 'VL-1' })
  ticket.open()
  ticket.setBody('کد خطا می‌دهد')
  await ticket.submit(SupportOverview.fromJson({}))
  expect(Object.fromEntries(ticket.state.errors)).toEqual(shown)
  expect(toastQueue.current?.message).toBe(notice)
  if (toastQueue.current) toastQueue.remove(toastQueue.current.id)
  ticket.setBody('کد باز هم خطا می‌دهد')
  expect(ticket.state.errors.has('body')).toBe(false)
})

/** The user has gone on to another page. */
const elsewhere = { current: { id: 2 }, keepPages: () => {} } as unknown as Navigator

test.each([
  { hasArrived: true, isReopened: false },
  { hasArrived: true, isReopened: true },
  { hasArrived: false, isReopened: true },
])('a ticket whose answer got lost is sent anew only if it never arrived: %o', async ({ hasArrived, isReopened }) => {
  const server = new FakeServer().on('POST /support/tickets', refuseWith('SERVER_ERROR', 500))
  const container = testContainer(server)
  const openForm = () => {
    const form = new NewTicketScreenState(container, elsewhere, { pageId: 1, order: 'VL-1' })
    form.open()
    return form
  }
  let ticket = openForm()
  ticket.setBody('کد خطا می‌دهد')
  const overview = SupportOverview.fromJson({})
  const sending = ticket.submit(overview)
  if (isReopened) ticket.close()
  await sending
  if (isReopened) ticket = openForm()
  const subject = composeSubject(ticket.state, overview)
  const older = { id: 'TK-0', subject, created_at: '2020-01-01T00:00:00Z' }
  const newer = { id: 'TK-1', subject, created_at: new Date().toISOString() }
  server.on('GET /support/tickets', answerWith({ tickets: hasArrived ? [newer, older] : [older] }))
  server.on('GET /support/tickets/TK-1', answerWith({ ticket: { id: 'TK-1' } }))
  await ticket.submit(overview)
  expect(server.received('POST /support/tickets')).toHaveLength(hasArrived ? 1 : 2)
  ticket.close()
})
