/*
 * Drives the notification routes through a test client and checks that three different answers
 * report the same unread count. Pushes are sent straight through the backend, then read back over
 * the API by their owner and by a second customer.
 */
import { expect, test } from 'vitest'
import { openTestClient } from '#backend/test-client.ts'

const mobile = '09351112233'

test('what a push says stays as news until its owner has read it, and every count agrees', async () => {
  const { backend, call, signIn } = openTestClient()
  const { access_token: token } = await signIn(mobile)
  const { access_token: stranger } = await signIn('09351112244')
  const customer = backend.accounts.byMobile(mobile)!
  // Carries data but no notification, so it leaves no news: three pushes are sent and the counts
  // below are 2.
  backend.push.send(customer, { data: { type: 'ticket.replied' } })
  for (const title of ['یک', 'دو']) backend.push.send(customer, { notification: { title, body: '' }, data: {} })

  const counts = async () => {
    const answers = ['/home', '/me', '/notifications?filter=unread'].map((path) => call('GET', path, { token }))
    const [home, me, list] = await Promise.all(answers)
    return [home!.data.account.unread_notifications, me!.data.unread_notifications, list!.meta.unread_count]
  }
  expect(await counts()).toEqual([2, 2, 2])
  const { data } = await call('GET', '/notifications?filter=all', { token })
  const [{ id }] = data.notifications
  // Another customer's id gets the same answer as an unknown one, and the owner's count must not
  // move because of it: it goes from 2 to 1 only through the next call.
  expect((await call('POST', `/notifications/${id}/read`, { token: stranger })).code).toBe('NOT_FOUND')
  await call('POST', `/notifications/${id}/read`, { token })
  expect(await counts()).toEqual([1, 1, 1])
})
