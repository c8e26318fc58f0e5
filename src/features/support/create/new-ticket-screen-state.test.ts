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

test('a ticket whose answer got lost is opened once, though sent again; one that never arrived is sent anew', async () => {
  for (const hasArrived of [true, false]) {
    const server = new FakeServer().on('POST /support/tickets', refuseWith('SERVER_ERROR', 500))
    const ticket = new NewTicketScreenState(testContainer(server), elsewhere, { pageId: 1, order: 'VL-1' })
    ticket.open()
    ticket.setBody('کد خطا می‌دهد')
    const overview = SupportOverview.fromJson({})
    await ticket.submit(overview)
    const subject = composeSubject(ticket.state, overview)
    server.on('GET /support/tickets', answerWith({ tickets: hasArrived ? [{ id: 'TK-1', subject }] : [] }))
    server.on('GET /support/tickets/TK-1', answerWith({ ticket: { id: 'TK-1' } }))
    await ticket.submit(overview)
    expect(server.received('POST /support/tickets')).toHaveLength(hasArrived ? 1 : 2)
    ticket.close()
  }
})
