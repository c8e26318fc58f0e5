import { expect, test } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { OrderPlacement } from '#features/orders/order-placement.ts'
import { SteamGame } from './steam-game.ts'
import { SteamGameState } from './steam-game-state.ts'

test('the account that takes a gift goes along with gifts only, and leaves the page with its user', async () => {
  const call = 'POST /games/steam/games/portal/orders'
  const server = new FakeServer().on(call, answerWith({ order: { id: 'VL-1' } }))
  const container = testContainer(server)
  const auth = container.read(authStateProvider.notifier)
  await auth.markSignedIn()
  const page = new SteamGameState(container, {} as Navigator, new OrderPlacement(container, () => {}), 'portal', true)
  page.open()
  const game = SteamGame.fromJson({ keys: [{ id: 'key' }], gifts: [{ regions: [{ id: 'gift' }] }] })
  page.setInviteUrl(' https://s.team/p/a ')
  await page.buy(game)
  page.selectForm(false)
  await page.buy(game)
  expect(server.received(call).map(({ body }) => body)).toEqual([
    { offer: 'gift', quantity: 1, invite_url: 'https://s.team/p/a' },
    { offer: 'key', quantity: 1 },
  ])
  await auth.signOutLocally()
  expect(page.state.inviteUrl).toBe('')
})
