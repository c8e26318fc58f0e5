import { expect, test } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { OrderPlacement } from '#features/orders/order-placement.ts'
import { SteamGame } from './steam-game.ts'
import { SteamGameState } from './steam-game-state.ts'

test('the account that takes a gift goes along with gifts only, is kept until then, and leaves with its user', async () => {
  const call = 'POST /games/steam/games/portal/orders'
  const server = new FakeServer().on(call, answerWith({ order: { id: 'VL-1' } }))
  const container = testContainer(server)
  const auth = container.read(authStateProvider.notifier)
  await auth.markSignedIn()
  const order = new OrderPlacement(container, () => {})
  const newPage = () => new SteamGameState(container, {} as Navigator, order, 'portal', true)
  const page = newPage()
  page.open()
  const game = SteamGame.fromJson({ keys: [{ id: 'key' }], gifts: [{ regions: [{ id: 'gift' }] }] })
  page.setInviteUrl(' https://s.team/p/a ')
  page.selectForm(false)
  await page.buy(game)
  expect(newPage().state.inviteUrl).toBe(' https://s.team/p/a ')
  page.selectForm(true)
  await page.buy(game)
  expect(newPage().state.inviteUrl).toBe('')
  expect(server.received(call).map(({ body }) => body)).toEqual([
    { offer: 'key', quantity: 1 },
    { offer: 'gift', quantity: 1, invite_url: 'https://s.team/p/a' },
  ])
  page.setInviteUrl('https://s.team/p/b')
  await auth.signOutLocally()
  expect([page, newPage()].map(({ state }) => state.inviteUrl)).toEqual(['', ''])
})
