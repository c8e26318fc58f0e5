import { expect, test } from 'vitest'
import { ApiException } from './api-exception.ts'
import { unlessDone } from './unless-done.ts'

const lost = new ApiException('NETWORK', '')
const refused = new ApiException('ACTION_NOT_ALLOWED', '', { isNamed: true })

test.each([
  ['a lost answer to what was done', lost, async () => true, null],
  ["a proxy's page after what was done", new ApiException('MAINTENANCE', '', { status: 503 }), async () => true, null],
  ['a lost answer to what was not done', lost, async () => false, lost],
  ['a lost answer while nobody can look', lost, () => Promise.reject(lost), lost],
  ['a refusal, though it looks done', refused, async () => true, refused],
])('%s', async (_, failure, isDone, expected) => {
  const outcome = await unlessDone(Promise.reject(failure), isDone).catch((thrown: unknown) => thrown)
  expect(outcome).toBe(expected)
})
