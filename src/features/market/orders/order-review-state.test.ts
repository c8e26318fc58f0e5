import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { OrderReviewState } from './order-review-state.ts'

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
