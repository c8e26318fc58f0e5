/*
 * Checks how long a stored plan catalogue stands in for a failed call, by moving a fake clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { vpsRepositoryProvider } from './providers.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('without an answer, plans of the last three days show, older ones don’t', async () => {
  const server = new FakeServer().on('GET /vps/plans', answerWith({ plans: [{ id: 'p1' }] }))
  const servers = testContainer(server).read(vpsRepositoryProvider)
  await servers.fetchPlanCatalogue()
  server.on('GET /vps/plans', refuseWith('FEATURE_DISABLED', 403))
  // 71 hours is still within the repository's limit of 72.
  vi.advanceTimersByTime(71 * 3_600_000)
  expect((await servers.fetchPlanCatalogue()).plans).toHaveLength(1)
  // Now 73 hours have passed since the catalogue was fetched. The failed call in between did not
  // renew its age, so the refusal comes through.
  vi.advanceTimersByTime(2 * 3_600_000)
  await expect(servers.fetchPlanCatalogue()).rejects.toMatchObject({ kind: 'FEATURE_DISABLED' })
})
