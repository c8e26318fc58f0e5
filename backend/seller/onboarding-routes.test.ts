import { expect, test } from 'vitest'
import type { Json } from '#backend/core/answers.ts'
import { openTestClient } from '#backend/test-client.ts'

const profile = {
  store_name: 'پخش مهر',
  slug: 'mehr',
  tagline: '',
  about: '',
  type: 'business',
  working_hours: {},
  business_name: 'مهر گستر',
  business_national_id: '10101234567',
}

test('a company without papers is sent back, and may correct that', async () => {
  const { backend, call, signIn } = openTestClient()
  const { access_token: token } = await signIn('09351112233')
  const customer = backend.accounts.byMobile('09351112233')!
  const step = (name: string, body?: Json) => call('POST', `/market/seller/onboarding${name}`, { token, body })
  await step('')
  await step('/terms', { accept: true })
  await step('/payout-account', { iban: 'IR062960000000100324200001', holder: 'مهر گستر' })
  expect((await step('/profile', { ...profile, slug: 'arman' })).errors).toHaveProperty('slug')
  expect((await step('/profile', profile)).data.seller).toMatchObject({ type: 'business', slug: 'mehr' })
  expect((await step('/submit')).status).toBe(409)

  customer.kyc.status = 'verified'
  expect((await step('/submit')).data.seller).toMatchObject({ status: { key: 'pending_review' }, editable: false })
  expect((await step('/profile', profile)).status).toBe(409)
  backend.clock.advance(20)
  const { data } = await call('GET', '/market/seller/onboarding', { token })
  expect(data.seller).toMatchObject({ status: { key: 'rejected' }, editable: true, has_business_national_id: true })
  expect(data.seller.status_reason).toContain('مدارک')
})
