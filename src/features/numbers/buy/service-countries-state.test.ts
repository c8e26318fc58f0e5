import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { Navigator } from '#core/navigation/navigator.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { serviceCountriesProvider } from '../providers.ts'
import { ServiceCountriesState } from './service-countries-state.ts'

toastQueue.subscribe(() => {})
vi.stubGlobal('navigator', {})

const location = '/store/virtual-numbers/telegram'
const countries = [
  { id: 3, name: 'هلند' },
  { id: 4, name: 'لهستان', available: false },
]

async function openPage(countryId: number, { isSignedIn = true, isCovered = false } = {}) {
  const call = 'GET /virtual-numbers/services/telegram/countries'
  const server = new FakeServer().on(call, answerWith({ service: { id: 1, name: 'تلگرام' }, countries }))
  const container = testContainer(server)
  const auth = container.read(authStateProvider.notifier)
  if (isSignedIn) await auth.markSignedIn()
  const build = () => null
  const routes = [
    { path: '/home', tab: 0, build },
    { path: '/store/virtual-numbers/:service', build },
    { path: '/login', build },
  ]
  const navigator = new Navigator({ routes, notFound: build, home: '/home' })
  void navigator.push(location)
  const input = { pageId: navigator.current.id, serviceKey: 'telegram', countryId }
  if (isCovered) void navigator.push('/login')
  const page = new ServiceCountriesState(container, navigator, input)
  page.open()
  await container.load(serviceCountriesProvider('telegram'))
  await new Promise((resolve) => setTimeout(resolve))
  const sheets = () => overlayStack.state.filter(({ isOpen }) => isOpen)
  return { auth, container, navigator, page, sheets }
}

test('the checkout of the wanted country opens by itself, once', async () => {
  const { container, page, sheets } = await openPage(3)
  expect(sheets()).toHaveLength(1)
  sheets()[0]!.close()
  await container.reload(serviceCountriesProvider('telegram'))
  expect(sheets()).toHaveLength(0)
  page.close()
})

test('a country that is sold out, or gone, is told of', async () => {
  for (const id of [4, 5]) {
    const { page, sheets } = await openPage(id)
    expect([sheets(), toastQueue.state.at(-1)?.tone]).toEqual([[], 'warning'])
    page.close()
  }
})

test('nothing opens above another page', async () => {
  const { sheets } = await openPage(3, { isCovered: true })
  expect(sheets()).toHaveLength(0)
})

test('a guest comes back from the sign-in to the checkout', async () => {
  const { auth, navigator, sheets } = await openPage(3, { isSignedIn: false })
  expect(navigator.state.pages.map(({ location }) => location)).toEqual([
    `${location}?country=3`,
    `/login?redirect=${encodeURIComponent(`${location}?country=3`)}`,
  ])
  await auth.markSignedIn()
  navigator.pop()
  await vi.waitFor(() => expect(sheets()).toHaveLength(1))
  sheets()[0]!.close()
})
