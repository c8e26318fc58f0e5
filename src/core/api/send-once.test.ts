import { expect, test, vi } from 'vitest'
import { testContainer } from './fake-server.ts'
import { authStateProvider } from './providers.ts'
import { sendOnce } from './send-once.ts'

test('what one user sends never goes out in the name of the next', async () => {
  const container = testContainer()
  const auth = container.read(authStateProvider.notifier)
  await auth.markSignedIn('sara')
  const send = vi.fn()
  const sending = sendOnce(
    { container, isOpen: false },
    {
      last: null,
      next: async () => {
        await auth.signOutLocally()
        await auth.markSignedIn('reza')
      },
      keep: () => {},
      find: async () => undefined,
      send,
    },
  )
  await expect(sending).rejects.toMatchObject({ kind: 'CANCELLED' })
  expect(send).not.toHaveBeenCalled()
})
