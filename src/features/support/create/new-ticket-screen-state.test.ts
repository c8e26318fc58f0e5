import { expect, test } from 'vitest'
import { FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { SupportOverview } from '../support-overview.ts'
import { NewTicketScreenState } from './new-ticket-screen-state.ts'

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
})
