import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { remainingSeconds } from '#core/api/countdown.ts'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import { authStateProvider, preferencesProvider } from '#core/api/providers.ts'
import { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { haptics } from '#platform/haptics.ts'
import { MemorySecureStore } from '#platform/secure-store.ts'
import { pendingReferralProvider } from '../pending-referral.ts'
import { OtpChallenge } from './otp-challenge.ts'
import { OtpVerificationState } from './otp-verification-state.ts'

vi.spyOn(haptics, 'mediumImpact').mockReturnValue()

const session = { access_token: 'a', refresh_token: 'r', access_expires_at: '2099-01-01T00:00:00Z' }
const signedIn = answerWith({ tokens: session, customer: {}, is_new_customer: true })
const challenge = OtpChallenge.fromJson({ challenge: 'c1', code_length: 4, code_reused: 'true' }, '0912 1234567')
const verifyCall = 'POST /auth/otp/verify'
const requestCall = 'POST /auth/otp/request'

let server: FakeServer
let secureStore: MemorySecureStore
let container: Container
let navigator: Navigator
let page: OtpVerificationState
beforeEach(async () => {
  vi.useFakeTimers()
  server = new FakeServer().on(verifyCall, signedIn)
  secureStore = new MemorySecureStore()
  container = testContainer(server, { secureStore })
  await vi.waitUntil(() => container.read(authStateProvider) === 'signedOut')
  navigator = new Navigator({
    routes: [{ path: '/home', tab: 0, build: () => null }],
    notFound: () => null,
    home: '/home',
  })
  for (const location of ['/login', '/login/code']) void navigator.push(location)
  page = new OtpVerificationState(container, navigator, { challenge, redirect: '/wallet' })
  page.open()
})
afterEach(() => vi.useRealTimers())

const enter = async (code: string) => {
  page.setCode(code)
  await page.verify()
}

test('the right code signs in once, takes the invite along and leads back', async () => {
  await container.read(pendingReferralProvider.notifier).savePendingReferralCode('abcd12')
  page.setCode('1234')
  await Promise.all([page.verify(), page.verify()])
  expect(server.received(verifyCall).map(({ body }) => body)).toEqual([
    { challenge: 'c1', code: '1234', referral_code: 'ABCD12' },
  ])
  expect(container.read(pendingReferralProvider)).toBeNull()
  expect(container.read(preferencesProvider).keys()).not.toContain('vl.pending_referral')
  expect([container.read(authStateProvider), secureStore.entries.get('vl.access')]).toEqual(['signedIn', 'a'])
  expect(navigator.state.pages.map(({ location }) => location)).toEqual(['/wallet'])
})

test('a code that is verified after the page has closed signs in and opens no page', async () => {
  page.close()
  await enter('1234')
  expect(server.received(verifyCall)[0]!.body).toEqual({ challenge: 'c1', code: '1234' })
  expect([container.read(authStateProvider), secureStore.entries.get('vl.access')]).toEqual(['signedIn', 'a'])
  expect(navigator.current.path).toBe('/login/code')
})

test('whoever went back to the number before the answer came is led on all the same', async () => {
  navigator.pop()
  page.close()
  await enter('1234')
  expect(navigator.state.pages.map(({ location }) => location)).toEqual(['/wallet'])
})

test('a late answer does not put its account in the place of the one signed in since', async () => {
  let answerFirst = () => {}
  server.on(verifyCall, () => new Promise((resolve) => (answerFirst = () => resolve(signedIn))))
  const turnedAway = enter('1234')
  await vi.waitUntil(() => server.received(verifyCall).length === 1)
  page.close()
  const tokens = { ...session, access_token: 'b' }
  server.on(verifyCall, answerWith({ tokens, customer: {}, is_new_customer: false }))
  const next = new OtpVerificationState(container, navigator, { challenge })
  next.open()
  next.setCode('5678')
  await next.verify()
  answerFirst()
  await turnedAway
  expect([container.read(authStateProvider), secureStore.entries.get('vl.access')]).toEqual(['signedIn', 'b'])
})

test.each([
  ['nothing', () => Promise.reject(new TransportFailure('NETWORK'))],
  ["a gateway's page", { status: 504, body: '<html>' }],
])('after %s in place of an answer the code stays; was it taken, another one comes at once', async (_, answer) => {
  server.on(verifyCall, answer)
  await enter('1234')
  expect(page.state).toMatchObject({ code: '1234', busy: false })
  server.on(verifyCall, refuseWith('OTP_EXPIRED', 422)).on(requestCall, answerWith({ challenge: 'c2', code_length: 4 }))
  await page.verify()
  expect(server.received(requestCall).map(({ body }) => body)).toEqual([
    { mobile: '0912 1234567', policy_acceptance: true },
  ])
  expect(page.state).toMatchObject({ code: '', errorText: null, challenge: { challenge: 'c2' } })
})

test('a wrong code goes, with the reason, and nothing else changes', async () => {
  await container.read(pendingReferralProvider.notifier).savePendingReferralCode('abcd12')
  server.on(verifyCall, refuseWith('OTP_INVALID', 422, { message: 'نشد', errors: { code: ['درست نیست'] } }))
  await enter('1234')
  expect(page.state).toMatchObject({ code: '', errorText: 'درست نیست', busy: false })
  page.setCode('1')
  expect(page.state.errorText).toBe('درست نیست')
  expect([container.read(pendingReferralProvider), secureStore.entries.size]).toEqual(['ABCD12', 0])
})

test('an answer without readable tokens signs nobody in', async () => {
  server.on(verifyCall, answerWith({ tokens: { access_token: 'a' }, customer: {} }))
  await enter('1234')
  expect([page.state.busy, secureStore.entries.size]).toEqual([false, 0])
  expect(page.state.errorText).toBe('خطایی پیش آمد. دوباره تلاش کنید.')
})

test('another code can be had after the pause, once, and may be of another length', async () => {
  server.on(requestCall, answerWith({ challenge: 'c2', code_length: 5.9, resend_after_seconds: 30 }))
  page.setCode('12')
  vi.advanceTimersByTime(59_001)
  await page.resend()
  expect(server.requests).toHaveLength(0)
  vi.advanceTimersByTime(999)
  await Promise.all([page.resend(), page.resend()])
  expect(server.received(requestCall).map(({ body }) => body)).toEqual([{ challenge: 'c1' }])
  expect(page.state).toMatchObject({ code: '', challenge: { codeLength: 5, mobile: '0912 1234567' } })
  expect(remainingSeconds(page.state.resendPause)).toBe(30)
})

test('for a code that was used on another phone another one comes, without the way back to the number', async () => {
  server.on(verifyCall, refuseWith('OTP_EXPIRED', 422)).on(requestCall, answerWith({ challenge: 'c2' }))
  await enter('1234')
  vi.advanceTimersByTime(60_000)
  await page.resend()
  expect(server.received(requestCall).map(({ body }) => body)).toEqual([
    { mobile: '0912 1234567', policy_acceptance: true },
  ])
})

test.each([
  ['a limit starts the pause anew', refuseWith('RATE_LIMITED', 429, { meta: { retry_after: 90.5 } }), 90, null, 2],
  ['an expired sign-in goes back to the number', refuseWith('OTP_EXPIRED', 422), 0, null, 1],
  ['anything else is shown', refuseWith('SERVER_ERROR', 500, { message: 'نشد' }), 0, 'نشد', 2],
])('when no other code can be had, %s', async (_, refusal, pause, errorText, pages) => {
  server.on(requestCall, refusal)
  vi.advanceTimersByTime(60_000)
  await page.resend()
  expect(remainingSeconds(page.state.resendPause)).toBe(pause)
  expect([page.state.errorText, navigator.state.pages.length]).toEqual([errorText, pages])
})
