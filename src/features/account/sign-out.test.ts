import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { SignOut } from './sign-out.ts'

test.each([
  ['confirmSignOut', true, ['POST /auth/logout']],
  ['signOutEverywhereAction', true, ['POST /auth/logout-all']],
  ['signOutEverywhereAction', false, []],
] as const)('%s, confirmed: %s, calls %j', async (action, isConfirmed, calls) => {
  const server = new FakeServer().on('POST /auth/logout', answerWith({})).on('POST /auth/logout-all', answerWith({}))
  const container = testContainer(server)
  await container.read(authStateProvider.notifier).markSignedIn()
  const ending = new SignOut(container)[action]()
  const question = await vi.waitFor(() => overlayStack.state.findLast(({ isOpen }) => isOpen) ?? expect.fail())
  question.close(isConfirmed)
  await ending
  expect(server.requests.map(({ call }) => call)).toEqual(calls)
  expect(container.read(authStateProvider)).toBe(isConfirmed ? 'signedOut' : 'signedIn')
})
