import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type HistoryEntry, HistoryMirror, type HistoryPort } from './history-mirror.ts'
import { Navigator } from './navigator.ts'
import type { Route } from './route-table.ts'

const route = (path: string, rest: Partial<Route> = {}): Route => ({ path, build: () => null, ...rest })

const routes = [
  route('/home', { tab: 0 }),
  route('/orders', { tab: 1, children: [route(':id')] }),
  route('/login', { children: [route('code')] }),
  route('/wallet', { children: [route('top-up')] }),
  route('/tool', { identity: ({ query }) => `${query.get('run')}` }),
  route('/market', { children: [route('new'), route(':id', { children: [route('edit')] })] }),
]

function open({ signedIn = true } = {}) {
  const user = { signedIn }
  const navigator = new Navigator({
    routes,
    notFound: () => null,
    home: '/home',
    redirect: (location) =>
      location.startsWith('/wallet') && !user.signedIn ? `/login?to=${encodeURIComponent(location)}` : undefined,
  })
  return { navigator, user }
}

const shown = ({ state: { tab, pages } }: Navigator) => [tab, ...pages].map(({ location }) => location).join(' ')

test.each([
  ['/orders?family=vps', '/orders?family=vps'],
  ['/orders/5?pay=1', '/orders /orders/5?pay=1'],
  ['/wallet/top-up?amount=5', '/home /wallet /wallet/top-up?amount=5'],
  ['/market/new', '/home /market /market/new'],
  ['/market/7/edit', '/home /market /market/7 /market/7/edit'],
])('replacing with %s shows its parents beneath it', (location, expected) => {
  const { navigator } = open()
  void navigator.push('/tool')
  navigator.replace(location)
  expect(shown(navigator)).toBe(expected)
})

test.each([
  '/Home',
  '/home/',
  '/orders/',
  '/market/7/edit/x',
  '/orders/%zz',
  '//orders',
  '/\\orders',
  'orders',
  '/a\nb',
  '',
])('%j is not found', (location) => {
  const { navigator } = open()
  void navigator.push(location)
  expect(navigator.current.route.path).toBe('/*')
  expect(new URL(navigator.current.location, 'https://app.test').host).toBe('app.test')
})

test('a push completes with the result of its page, and without one when the page is taken away', async () => {
  const { navigator } = open()
  const paid = navigator.push('/orders/5')
  navigator.pop('paid')
  const left = navigator.push('/orders/5')
  const covered = navigator.push('/wallet')
  navigator.replace('/home')
  expect(await Promise.all([paid, left, covered, navigator.push('/orders')])).toEqual([
    'paid',
    undefined,
    undefined,
    undefined,
  ])
})

test('a push whose page was replaced completes when the one in its place is closed', async () => {
  const { navigator } = open()
  const closed = vi.fn()
  const topUp = navigator.push('/wallet/top-up').then(closed)
  navigator.replaceTop('/orders/5')
  await Promise.resolve()
  expect(closed).not.toHaveBeenCalled()
  navigator.pop('paid')
  await topUp
  expect(closed).toHaveBeenCalledWith('paid')
})

test('a page keeps its state when it is opened again in place as the same one', () => {
  const { navigator } = open()
  const idOf = (location: string) => {
    navigator.replaceTop(location)
    return navigator.current.id
  }
  void navigator.push('/tool?run=a')
  const first = navigator.current.id
  expect([idOf('/tool?run=a&x=1') === first, idOf('/tool?run=b') === first]).toEqual([true, false])
})

test('a page that gets a location of its own stays the same one, also beneath another', () => {
  const { navigator } = open()
  void navigator.push('/market/new')
  const { id } = navigator.current
  void navigator.push('/tool')
  navigator.rename(id, '/market/7')
  expect(shown(navigator)).toBe('/home /market/7 /tool')
  navigator.pop()
  expect(navigator.current).toMatchObject({ id, params: { id: '7' } })
})

test('a tab is shown as it was left, and returns to its root when it is selected again', () => {
  const { navigator } = open()
  navigator.replace('/orders?family=vps')
  const orders = navigator.current.id
  navigator.selectTab(0)
  navigator.selectTab(1)
  expect([shown(navigator), navigator.current.id]).toEqual(['/orders?family=vps', orders])
  navigator.selectTab(1)
  expect([shown(navigator), navigator.current.id]).toEqual(['/orders', orders])
})

test('after signing out no page of the user is left, wherever it lies', () => {
  const { navigator, user } = open()
  for (const location of ['/wallet', '/market', '/wallet/top-up?a=1']) void navigator.push(location)
  user.signedIn = false
  navigator.refresh()
  expect(shown(navigator)).toBe('/home /market /login?to=%2Fwallet%2Ftop-up%3Fa%3D1')

  user.signedIn = true
  for (const location of ['/wallet', '/market']) void navigator.push(location)
  user.signedIn = false
  navigator.refresh()
  navigator.back()
  expect(shown(navigator)).toBe('/home /market /login?to=%2Fwallet%2Ftop-up%3Fa%3D1 /login?to=%2Fwallet')
})

test('back closes what is open on the page, then the pages, then shows home, then leaves', () => {
  const { navigator } = open()
  const closed: string[] = []
  let isBusy = true
  navigator.replace('/orders/5')
  navigator.openOverlay(() => closed.push('sheet'))
  navigator.openOverlay(() => (isBusy ? false : closed.push('dialog')))
  void navigator.push('/wallet')
  const steps = [navigator.depth]
  while (navigator.back()) {
    steps.push(navigator.depth)
    if (steps.length === 4) isBusy = false
  }
  expect(closed).toEqual(['dialog', 'sheet'])
  expect(steps).toEqual([5, 4, 4, 4, 3, 2, 1, 0])
})

test('what is open on a page goes with the page', () => {
  const { navigator } = open()
  void navigator.push('/market')
  const close = vi.fn()
  const release = navigator.openOverlay(close)
  navigator.replace('/orders')
  release()
  expect([close.mock.calls.length, navigator.depth]).toEqual([1, 1])
})

/** A browser's history whose traversals take a moment. */
function fakeHistory(address: string, state: unknown = null) {
  const entries = [{ state, address }]
  let at = 0
  let listener = () => {}
  const port = {
    get state() {
      return entries[at]!.state
    },
    get location() {
      return entries[at]!.address
    },
    push: (state, address) => void entries.splice(++at, Number.POSITIVE_INFINITY, { state, address }),
    replace: (state, address) => void (entries[at] = { state, address }),
    go: (steps) =>
      void setTimeout(() => {
        if (!entries[at + steps]) return
        at += steps
        listener()
      }),
    onMove: (onMove) => void (listener = onMove),
  } satisfies HistoryPort
  return { port, depth: () => at }
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())
const settled = () => vi.advanceTimersByTimeAsync(50)

test('the browser follows a burst of operations and its back button takes the same steps', async () => {
  const { navigator } = open()
  const history = fakeHistory('/')
  new HistoryMirror(navigator, history.port)
  for (const location of ['/wallet', '/market', '/market/7', '/tool']) void navigator.push(location)
  navigator.pop()
  navigator.pop()
  void navigator.push('/orders/5')
  navigator.openOverlay(() => {})
  await settled()
  expect([history.port.location, history.depth()]).toEqual(['/orders/5', 4])

  history.port.go(-2)
  await settled()
  expect([shown(navigator), history.port.location, history.depth()]).toEqual(['/home /wallet /market', '/market', 2])

  history.port.go(1)
  await settled()
  expect([shown(navigator), history.depth()]).toEqual(['/home /wallet /market', 2])

  navigator.replace('/home')
  void navigator.push('/tool')
  await settled()
  expect([history.port.location, history.depth()]).toEqual(['/tool', 1])
})

test('a reload opens the same pages again, and their way back', async () => {
  const before = open().navigator
  const history = fakeHistory('/orders/5?pay=1')
  new HistoryMirror(before, history.port)
  void before.push('/tool', { text: 'handed over in memory' })
  await settled()

  const after = open().navigator
  new HistoryMirror(after, history.port)
  await settled()
  expect(shown(after)).toBe('/orders /orders/5?pay=1 /tool')
  history.port.go(-1)
  await settled()
  expect([shown(after), (history.port.state as HistoryEntry).depth]).toEqual(['/orders /orders/5?pay=1', 2])

  history.port.go(-2)
  await settled()
  expect([shown(after), history.port.location, history.depth()]).toEqual(['/home', '/home', 0])
})

test('a stack deeper than what browsers remember still closes page by page', async () => {
  const { navigator } = open()
  const history = fakeHistory('/')
  new HistoryMirror(navigator, history.port)
  for (let id = 1; id <= 60; id++) void navigator.push(`/orders/${id}`)
  await settled()
  expect(history.depth()).toBeLessThan(50)
  history.port.go(-1)
  await settled()
  expect([history.port.location, navigator.state.pages.length]).toEqual(['/orders/59', 59])
})

test('a page stays when its user leaves, but without what it was handed', () => {
  const { navigator } = open()
  void navigator.push('/tool?run=1&text=secret', 'متن')
  const { id } = navigator.current
  navigator.forgetHandOffs()
  expect(navigator.current).toMatchObject({ id, extra: undefined, location: '/tool?run=1' })
})
