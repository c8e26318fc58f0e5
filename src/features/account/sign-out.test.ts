/*
 * Runs both ways of signing out against a fake server and answers the confirmation through the
 * overlay stack, as a tap would. The table follows each answer to its requests, the auth state and
 * the toast; the second test reads the message of the question itself, under fake timers. Both
 * first mark the user as signed in.
 */
import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { unsavedWorkProvider } from '#core/api/session/unsaved-work.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { SignOut } from './sign-out.ts'

toastQueue.subscribe(() => {})

// A refused request still ends signed out here; only signing out everywhere then warns, as other
// devices may still be in.
test.each([
  ['confirmSignOut', true, ['POST /auth/logout'], answerWith({}), undefined],
  ['signOutEverywhereAction', true, ['POST /auth/logout-all'], answerWith({}), undefined],
  ['signOutEverywhereAction', false, [], answerWith({}), undefined],
  ['confirmSignOut', true, ['POST /auth/logout'], refuseWith('SERVER_ERROR', 500), undefined],
  ['signOutEverywhereAction', true, ['POST /auth/logout-all'], refuseWith('SERVER_ERROR', 500), 'danger'],
] as const)('%s, confirmed: %s, calls %j and, answered with %j, tells %s', async (...given) => {
  const [action, isConfirmed, calls, answer, told] = given
  const server = new FakeServer().on('POST /auth/logout', answer).on('POST /auth/logout-all', answer)
  const container = testContainer(server)
  await container.read(authStateProvider.notifier).markSignedIn()
  // Not awaited yet: it stays pending until the question is closed.
  const ending = new SignOut(container)[action]()
  // The question opens only after unsaved work was dealt with, so this polls; the throwing
  // `expect.fail()` makes `waitFor` try again.
  const question = await vi.waitFor(() => overlayStack.state.findLast(({ isOpen }) => isOpen) ?? expect.fail())
  question.close(isConfirmed)
  await ending
  expect(server.requests.map(({ call }) => call)).toEqual(calls)
  expect(container.read(authStateProvider)).toBe(isConfirmed ? 'signedOut' : 'signedIn')
  // The queue outlives a row, so the row that raises a toast stands last.
  expect(toastQueue.current?.tone).toBe(told)
})

test.each(['confirmSignOut', 'signOutEverywhereAction'] as const)(
  '%s first stores what is unsaved, and says so where that takes too long',
  async (action) => {
    vi.useFakeTimers()
    const container = testContainer()
    await container.read(authStateProvider.notifier).markSignedIn()
    const unsaved = container.read(unsavedWorkProvider)
    const ask = async (store: () => Promise<unknown>) => {
      unsaved.add(store)
      const ending = new SignOut(container)[action]()
      // Long enough for the wait on a store that never settles to be given up.
      await vi.advanceTimersByTimeAsync(3000)
      const { frame, close } = overlayStack.state.at(-1)!
      close(false)
      await ending
      return frame.kind === 'sheet' && frame.message
    }
    const clear = async () => unsaved.clear()
    expect(await ask(clear)).not.toContain('ذخیره نشده')
    expect(await ask(() => new Promise(() => {}))).toContain('ذخیره نشده')
    vi.useRealTimers()
  },
)
