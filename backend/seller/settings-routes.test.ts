import { expect, test } from 'vitest'
import { sampleSellerMobile } from '#backend/core/sample-customer.ts'
import { openTestClient } from '#backend/test-client.ts'

test.each([
  ['image/png', 200],
  ['image/svg+xml', 422],
  ['text/html', 422],
])('a store picture of type %s is answered with %i', async (type, status) => {
  const { backend, call, signIn } = openTestClient()
  const { access_token: token } = await signIn(sampleSellerMobile)
  const body = new FormData()
  body.append('avatar', new File(['<svg/>'], 'a.png', { type }))
  expect((await call('POST', '/market/seller/settings', { token, body })).status).toBe(status)
  backend.stop()
})
