import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { preferencesProvider } from '#core/api/providers.ts'
import { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import type { MemoryPreferences } from '#platform/preferences.ts'
import { isCoolingDown, LoginPageState } from './login-page-state.ts'

const call = 'POST /auth/otp/request'

let server: FakeServer
let container: Container
let login: LoginPageState
let navigator: Navigator
beforeEach(() => {
  server = new FakeServer().on(call, answerWith({ challenge: 'c1', code_length: null }))
  const routes = [{ path: '/home', tab: 0, build: () => null }]
  navigator = new Navigator({ routes, notFound: () => null, home: '/home' })
  container = testContainer(server)
  login = new LoginPageState(container, navigator, '/wallet')
  login.open()
})
afterEach(() => vi.useRealTimers())

async function submit(mobile: string) {
  login.setMobile(mobile)
  login.setPolicyAccepted(true)
  await login.submit()
}

test.each(['09121234567', '+98 912 123-4567', '00989121234567', '989121234567', ' ۹۱۲۱۲۳۴۵۶۷ '])(
  'asks for a code for %s',
  async (mobile) => {
    await submit(mobile)
    expect(server.received(call)).toHaveLength(1)
  },
)

test.each(['', '0912123456', '08121234567', '+989121234567۸'])('refuses %j', async (mobile) => {
  await submit(mobile)
  expect(login.state.errorText).toMatch(/^شمارهٔ موبایل را درست/)
  expect(server.requests).toEqual([])
})

test('a double tap asks once, for the number as it was typed, and hands the challenge and the way back on', async () => {
  login.setMobile(' ۰۹۱۲ ۱۲۳ ۴۵۶۷ ')
  await login.submit()
  expect(login.state.errorText).toMatch(/بپذیرید/)
  login.setPolicyAccepted(true)
  await Promise.all([login.submit(), login.submit()])
  expect(server.requests.map(({ body }) => body)).toEqual([{ mobile: '0912 123 4567', policy_acceptance: true }])
  expect(server.requests[0]!.headers).not.toHaveProperty('Authorization')
  const challenge = { challenge: 'c1', codeLength: 6, resendAfterSeconds: 60, mobile: '0912 123 4567' }
  expect(navigator.current).toMatchObject({ path: '/login/code', extra: [challenge, '/wallet'] })
})

test('the number is still there when the application was ended while its user read the message', async () => {
  await submit('09121234567')
  const preferences = container.read(preferencesProvider) as MemoryPreferences
  const restarted = new LoginPageState(testContainer(server, { preferences }), navigator, '/wallet')
  expect(restarted.state).toMatchObject({ mobile: '09121234567', policyAccepted: false })
})

test.each([
  ['mobile', false],
  ['network', true],
  [null, true],
])('a pause of scope %s holds another number back: %s', async (scope, holdsOthers) => {
  vi.useFakeTimers()
  server.on(call, refuseWith('RATE_LIMITED', 429, { meta: { retry_after: 90, scope } }))
  await submit('09121234567')
  expect([isCoolingDown(login.state), login.state.errorText]).toEqual([true, null])
  login.setMobile('09121234568')
  expect(isCoolingDown(login.state)).toBe(holdsOthers)

  login.setMobile('۰۹۱۲-۱۲۳-۴۵۶۷')
  await login.submit()
  expect(server.requests).toHaveLength(1)
  vi.advanceTimersByTime(89_000)
  expect(isCoolingDown(login.state)).toBe(true)
  vi.advanceTimersByTime(1000)
  expect([isCoolingDown(login.state), login.state.cooldown?.hasExpired]).toEqual([false, true])
})

test.each([
  [{ message: 'کمی صبر کنید.', meta: { retry_after: 0 } }, 'کمی صبر کنید.'],
  [{ message: 'کمی صبر کنید.', meta: { retry_after: '90' } }, 'کمی صبر کنید.'],
  [{ message: 'نشد', errors: { policy_acceptance: ['بپذیرید'], mobile: ['درست نیست'] } }, 'درست نیست'],
])('a refusal without a pause is shown: %j', async (refusal, text) => {
  server.on(call, refuseWith('RATE_LIMITED', 429, refusal))
  await submit('09121234567')
  expect(login.state).toMatchObject({ errorText: text, cooldown: null, busy: false })
  login.setMobile('0912')
  expect(login.state.errorText).toBeNull()
})
