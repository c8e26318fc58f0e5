import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { externalBrowser } from '#platform/external-browser.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { kycVerificationProvider, openKycVerification } from './kyc-verification.ts'
import { accountSummaryProvider } from './providers.ts'

const opened: string[] = []
vi.spyOn(externalBrowser, 'openOutside').mockImplementation(async (url) => opened.push(`outside ${url}`) > 0)
vi.spyOn(externalBrowser, 'openOver').mockImplementation(async (url) => opened.push(`page ${url}`) > 0)

function leaveAndReturn() {
  appLifecycle.change('paused')
  appLifecycle.change('resumed')
}

async function prepare(answer: ReturnType<typeof answerWith>) {
  opened.length = 0
  const server = new FakeServer().on('GET /me', answerWith({ customer: {} })).on('POST /me/kyc/verify-link', answer)
  const container = testContainer(server)
  container.read(authStateProvider)
  container.listen(accountSummaryProvider, () => {})
  await container.load(accountSummaryProvider)
  return { server, container }
}

test.each([
  [answerWith({ url: 'https://id.test/new' }), ['page https://id.test/new']],
  [answerWith({ url: 'market://id' }), ['outside market://id']],
  [answerWith({ url: 'javascript:alert(1)' }), []],
  [answerWith({}), []],
  [refuseWith('SERVER_ERROR', 500), ['page https://id.test/known']],
  [refuseWith('SESSION_REVOKED', 401), []],
])('the answer %j opens %j', async (answer, expected) => {
  const { container } = await prepare(answer)
  await openKycVerification(container, 'https://id.test/known')
  expect([opened, container.read(kycVerificationProvider)]).toEqual([expected, false])
})

test('a double tap opens one page', async () => {
  const { server, container } = await prepare(answerWith({ url: 'https://id.test' }))
  await Promise.all([openKycVerification(container), openKycVerification(container)])
  expect([server.received('POST /me/kyc/verify-link').length, opened.length]).toEqual([1, 1])
})

test.each(['https://id.test', 'market://id'])('the account is read again once after %s', async (url) => {
  const { server, container } = await prepare(answerWith({ url }))
  await openKycVerification(container)
  for (let time = 0; time < 2; time++) {
    leaveAndReturn()
    await container.load(accountSummaryProvider)
  }
  expect(server.received('GET /me')).toHaveLength(2)
})
