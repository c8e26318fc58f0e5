import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { OrderReviewState } from './order-review-state.ts'

toastQueue.subscribe(() => {})

const reviewCall = 'POST /market/orders/M1/review'
const orderWith = (canReview: boolean) => answerWith({ order: { id: 'M1', can_review: canReview } })
const noAnswer = refuseWith('SERVER_ERROR', 500)

test.each([
  ['that got no answer counts as sent once the order takes no other one', noAnswer, [true, false], 1],
  ['that got no answer is still to be sent while the order takes one', noAnswer, [true, true], 0],
  ['that got no answer is not the one given before on a second phone', noAnswer, [false, false], 0],
  ['that was refused was not sent', refuseWith('ACTION_NOT_ALLOWED', 409), [true, false], 0],
] as const)('a review %s', async (_, answer, [before, after], closings) => {
  const server = new FakeServer().on(reviewCall, answer)
  server.on('GET /market/orders/M1', () => orderWith(server.received(reviewCall).length === 0 ? before : after))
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
  const server = new FakeServer(noAnswer).on('GET /market/orders/M1', orderWith(true))
  const close = vi.fn()
  const review = new OrderReviewState(testContainer(server), 'M1', close)
  review.open()
  review.choose('satisfied')
  await review.submit()
  server.on('GET /market/orders/M1', orderWith(row.canReview)).on(reviewCall, answerWith({}))
  review.choose(row.opinion)
  await review.submit()
  expect(server.received(reviewCall)).toHaveLength(row.sent)
  expect([close.mock.calls.length > 0, toastQueue.state.at(-1)?.tone]).toEqual([row.isClosed, row.tone])
})

test('a review that arrives only while it is sent again is told as given', async () => {
  const server = new FakeServer()
  const tries = () => server.received(reviewCall).length
  server
    .on('GET /market/orders/M1', () => orderWith(tries() < 2))
    .on(reviewCall, () => (tries() < 2 ? noAnswer : refuseWith('ACTION_NOT_ALLOWED', 409)))
  const close = vi.fn()
  const review = new OrderReviewState(testContainer(server), 'M1', close)
  review.open()
  review.choose('satisfied')
  await review.submit()
  await review.submit()
  expect([tries(), close.mock.calls.length]).toEqual([2, 1])
})
