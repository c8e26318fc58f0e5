/*
 * Passes a rejected call to `unlessDone` and compares what comes out: null, or the failure thrown
 * on. The `catch` turns a thrown failure into a plain value, so that one check by identity covers
 * both, and a copied or wrapped exception would not pass.
 */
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

// An `undefined` in the last column becomes the failure itself through the parameter's default,
// while null stays null. For the revoked session `isDone` would say true, yet its category rules
// out looking.
test.each([
  ['is done, by an earlier press for instance', refused, true, null],
  ['is not done', refused, false, refused],
  ['nobody may look at any more', new ApiException('SESSION_REVOKED', '', { isNamed: true }), true, undefined],
])('a refusal of what can be done only once and %s', async (_, failure, isDone, expected = failure) => {
  const call = unlessDone(Promise.reject(failure), async () => isDone, { onlyOnce: true })
  expect(await call.catch((thrown: unknown) => thrown)).toBe(expected)
})
