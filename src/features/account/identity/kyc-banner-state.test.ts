import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { externalBrowser } from '#platform/external-browser.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { accountSummaryProvider } from '../providers.ts'
import { KycBannerState } from './kyc-banner-state.ts'

function leaveAndReturn() {
  appLifecycle.change('paused')
  appLifecycle.change('resumed')
}

const opened: string[] = []
vi.spyOn(externalBrowser, 'openOutside').mockImplementation(async (url) => opened.push(`outside ${url}`) > 0)
vi.spyOn(externalBrowser, 'openOver').mockImplementation(async (url) => {
  leaveAndReturn()
  return opened.push(`page ${url}`) > 0
})

async function openVerification(answer: ReturnType<typeof answerWith>) {
  opened.length = 0
  const server = new FakeServer().on('GET /me', answerWith({})).on('POST /me/kyc/verify-link', answer)
  const container = testContainer(server)
  container.listen(accountSummaryProvider, () => {})
  await container.load(accountSummaryProvider)
  const banner = new KycBannerState(container)
  banner.open()
  await banner.openVerification('https://id.test/known')
  expect(banner.state.busy).toBe(false)
  return { server, container, banner }
}

test.each([
  [answerWith({ url: 'https://id.test/new' }), ['page https://id.test/new']],
  [answerWith({ url: 'market://id' }), ['outside market://id']],
  [answerWith({ url: 'javascript:alert(1)' }), []],
  [answerWith({}), []],
  [refuseWith('SERVER_ERROR', 500), ['page https://id.test/known']],
])('the answer %j opens %j', async (answer, expected) => {
  const { banner } = await openVerification(answer)
  banner.close()
  expect(opened).toEqual(expected)
})

test('only the first return reads the account again', async () => {
  const { server, container, banner } = await openVerification(answerWith({ url: 'https://id.test' }))
  await container.load(accountSummaryProvider)
  leaveAndReturn()
  await container.load(accountSummaryProvider)
  banner.close()
  expect(server.received('GET /me')).toHaveLength(2)
})
