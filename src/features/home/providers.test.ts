/*
 * Tests homeDataProvider against a fake server: which events make it load again, what it keeps
 * when the server fails, and what sign-out removes. Each test first loads a balance of 100, then
 * changes the server's reply and looks at what the provider holds.
 */
import { expect, test, vi } from 'vitest'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { appEventBusProvider, authStateProvider } from '#core/api/providers.ts'
import { homeDataProvider } from './providers.ts'

const balance = (formatted: string) => answerWith({ account: { wallet: { formatted, unit: 'تومان' } } })

test('home loads again after what it shows has changed, and survives a lost connection', async () => {
  const server = new FakeServer().on('GET /home', balance('100'))
  const container = testContainer(server)
  const shown = () => container.read(homeDataProvider).value?.wallet?.formatted
  // Stands in for a mounted screen, so the provider is in use when the events arrive.
  container.listen(homeDataProvider, () => {})
  await vi.waitFor(() => expect(shown()).toBe('100'))

  const bus = container.read(appEventBusProvider)
  server.on('GET /home', balance('90'))
  // 'support' is not among the events that home reloads on, 'wallet' is. The count of 2 below is
  // therefore the first load plus one reload.
  bus.emit(new ChangeEvent('support'))
  bus.emit(new ChangeEvent('wallet'))
  await vi.waitFor(() => expect(shown()).toBe('90'))
  expect(server.received('GET /home')).toHaveLength(2)

  server.on('GET /home', refuseWith('SERVER_ERROR', 500))
  // The reload does not reject though the server refuses: it falls back to the last stored answer,
  // with 90.
  expect((await container.reload(homeDataProvider)).wallet?.formatted).toBe('90')
})

test('a guest sees nothing of the user before, online or not', async () => {
  const server = new FakeServer().on('GET /home', balance('100'))
  const container = testContainer(server)
  container.listen(homeDataProvider, () => {})
  await container.load(homeDataProvider)

  server.on('GET /home', refuseWith('SERVER_ERROR', 500))
  await container.read(authStateProvider.notifier).signOut()
  expect(container.read(homeDataProvider).value).toBeUndefined()
  // The balance of 100 was stored before sign-out, yet the failure comes through instead of that
  // copy.
  await expect(container.load(homeDataProvider)).rejects.toMatchObject({ kind: 'SERVER_ERROR' })
})
