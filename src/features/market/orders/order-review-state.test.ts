import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { OrderReviewState } from './order-review-state.ts'

toastQueue.subscribe(() => {})

test.each([
  ['that got no answer counts as sent once the order takes no other one', refuseWith('SERVER_ERROR', 500), false, 1],
  ['that got no answer is still to be sent while the order takes one', refuseWith('SERVER_ERROR', 500), true, 0],
  ['that was refused was not sent', refuseWith('ACTION_NOT_ALLOWED', 409), false, 0],
])('a review %s', async (_, answer, canReview, closings) => {
  const server = new FakeServer()
    .on('GET /market/orders/M1', answerWith({ order: { id: 'M1', can_review: canReview } }))
    .on('POST /market/orders/M1/review', answer)
  const close = vi.fn()
  const review = new OrderReviewState(testContainer(server), 'M1', close)
  review.open()
  review.choose('satisfied')
  await review.submit()
  expect(close).toHaveBeenCalledTimes(closings)
})

test.each([
  { opinion: 'satisfied', canReview: false, sent: 1, isClosed: true, tone: 'success' },
  { opinion: 'unsatisfied', canReview: false, sent: 1, isClosed: false, tone: 'warning' },
  { opinion: 'unsatisfied', canReview: true, sent: 2, isClosed: true, tone: 'success' },
] as const)('after a lost answer no other review is told as given: %o', async (row) => {
  const server = new FakeServer(refuseWith('SERVER_ERROR', 500))
  const close = vi.fn()
  const review = new OrderReviewState(testContainer(server), 'M1', close)
  review.open()
  review.choose('satisfied')
  await review.submit()
  server
    .on('GET /market/orders/M1', answerWith({ order: { id: 'M1', can_review: row.canReview } }))
    .on('POST /market/orders/M1/review', answerWith({}))
  review.choose(row.opinion)
  await review.submit()
  expect(server.received('POST /market/orders/M1/review')).toHaveLength(row.sent)
  expect([close.mock.calls.length > 0, toastQueue.state.at(-1)?.tone]).toEqual([row.isClosed, row.tone])
})
