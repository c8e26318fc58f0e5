import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { pushMessagingProvider, pushServiceProvider } from '#app/push/push-service.ts'
import { appRouterProvider, historyPortProvider } from '#app/router/router.ts'
import { authStateProvider, environmentConfigProvider, preferencesProvider } from '#core/api/providers.ts'
import type { AuthState } from '#core/api/session/auth-state.ts'
import { Container } from '#core/state/container.ts'
import { aiToolCatalogueProvider } from '#features/ai/hub/tools/providers.ts'
import { waitForBankPage } from '#features/payments/bank-page.ts'
import type { AppLinks } from '#platform/app-links.ts'
import { externalBrowser } from '#platform/external-browser.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import type { PushMessaging } from '#platform/push.ts'
import type { SharedItem, SharedItems } from '#platform/shared-items.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { DeepLinkHandler, deepLinkHandlerProvider } from './deep-link-handler.ts'
import { sharedItemsProvider } from './share-intake.ts'
import { startIntake } from './start-intake.ts'

/** The phone's side: what started the application and what arrives later. */
class FakePhone implements AppLinks {
  link: string | undefined
  message: string | undefined
  shared: SharedItem[] = []
  #onLink = (_: string) => {}
  #onShare = (_: SharedItem[]) => {}

  readInitial = async () => {
    await new Promise((resolve) => setTimeout(resolve, 5))
    return this.link
  }
  listen = (listener: (link: string) => void) => {
    this.#onLink = listener
    return () => {}
  }
  open = (link: string) => this.#onLink(link)
  share = (item: SharedItem) => this.#onShare([item])

  readonly items: SharedItems = {
    readInitial: async () => this.shared,
    forgetInitial: async () => void (this.shared = []),
    listen: (listener) => {
      this.#onShare = listener
      return () => {}
    },
  }
}

const messageTo = (route: string) => JSON.stringify({ data: { route } })

const offered = (...slugs: string[]) => ({
  loading: false,
  value: slugs.map((slug) => ({ slug, path: '', resultKind: '' })),
})

function start(phone: FakePhone, tools: object = { loading: false, error: new Error('offline') }) {
  const preferences = new MemoryPreferences()
  const links = new DeepLinkHandler(phone, 'https://shop.test')
  links.start()
  const messaging: PushMessaging = {
    connect: async () => (phone.message ? messageTo(phone.message) : null),
    register: async () => {},
    unregister: async () => {},
    show() {},
  }
  const container = new Container()
    .override(environmentConfigProvider, {
      stage: 'development',
      apiBaseUrl: '',
      siteUrl: 'https://shop.test',
      serviceSettings: { project: 'test' },
      tokenPrefixes: [],
    })
    .override(authStateProvider, 'signedIn' as AuthState)
    .override(preferencesProvider, preferences)
    .override(deepLinkHandlerProvider, links)
    .override(pushMessagingProvider, messaging)
    .override(sharedItemsProvider, phone.items)
    .override(aiToolCatalogueProvider, tools as never)
    .override(historyPortProvider, {
      state: null,
      location: '/',
      push() {},
      replace() {},
      go() {},
      onMove() {},
    })
  startIntake(container)
  const navigator = container.read(appRouterProvider)
  return { navigator, preferences, push: container.read(pushServiceProvider), shown: () => navigator.current.location }
}

/** The choice of tools loads when it is first needed, which takes a while on a busy computer. */
const loading = { timeout: 10_000 }

const settled = () => new Promise((resolve) => setTimeout(resolve, 30))

beforeEach(() => overlayStack.dropAll())
afterEach(() => void vi.useRealTimers())

test.each([
  ['varnelo://orders/ABC123', '/wallet', '/orders/ABC123'],
  [undefined, '/wallet', '/wallet'],
  ['https://elsewhere.test/steam', '//elsewhere.test', '/home'],
  [undefined, 'wallet', '/home'],
])('started by link %s and message %s it opens %s', async (link, message, location) => {
  const phone = Object.assign(new FakePhone(), { link, message })
  const { navigator, shown } = start(phone)
  await settled()
  expect([shown(), navigator.state.pages.length]).toEqual([location, location === '/home' ? 0 : 1])
})

test('a link that comes before the pages can be seen opens with them, in place of the first', async () => {
  const phone = Object.assign(new FakePhone(), { link: 'varnelo://wallet' })
  const links = new DeepLinkHandler(phone, 'https://shop.test')
  links.start()
  phone.open('varnelo://orders/ABC123')
  expect([await links.takePending(), await links.takePending()]).toEqual(['/orders/ABC123', undefined])
})

test('later links open, an invitation is kept, and a payment already showing is not opened twice', async () => {
  const phone = new FakePhone()
  const { navigator, shown, preferences } = start(phone)
  for (const link of [
    'varnelo://invite/abcd12',
    'varnelo://payments/pay_12345',
    'https://shop.test/payments/pay_12345/return',
  ]) {
    phone.open(link)
    await settled()
  }
  expect(navigator.state.pages.map(({ location }) => location)).toEqual(['/invite/abcd12', '/payments/pay_12345'])
  expect(preferences.get('vl.pending_referral')).toBe('ABCD12')
  phone.open('https://shop.test/account/transactions')
  await settled()
  expect(shown()).toBe('/orders')
})

test('a tapped message opens its page, and no second one over what is typed there', async () => {
  const { navigator, push } = start(new FakePhone())
  // Before anybody listens, the latest one counts.
  push.handleOpenedMessage(messageTo('/wallet'))
  push.handleOpenedMessage(messageTo('/support/tickets/3'))
  await settled()
  const [opened] = navigator.state.pages
  push.handleOpenedMessage(messageTo('/support/tickets/3'))
  push.handleOpenedMessage(messageTo('https://shop.test/wallet'))
  await settled()
  expect(navigator.state.pages.map(({ id, location }) => [id, location])).toEqual([[opened!.id, '/support/tickets/3']])
})

test('a link that asks for something else on the open page opens it anew, once', async () => {
  const phone = new FakePhone()
  const { navigator } = start(phone)
  for (const path of ['playstation/ps5', 'playstation/ps4', 'playstation/ps4', 'playstation']) {
    phone.open(`https://shop.test/${path}`)
    await settled()
  }
  const opened = navigator.state.pages.map(({ location }) => location)
  expect(opened).toEqual(['/store/playstation?platform=PS5', '/store/playstation'])
})

test('a link to a story begins anew where the viewer has moved on', async () => {
  const phone = new FakePhone()
  const { navigator } = start(phone)
  await settled()
  const open = async () => {
    phone.open('https://shop.test/stories/01KDGAMES00000000000000000')
    await settled()
    return navigator.state.pages.map(({ id }) => id)
  }
  const [first, second] = [await open(), await open()]
  expect([first.length, second.length]).toEqual([1, 1])
  expect(second).not.toEqual(first)
})

test.each([
  ['only ends the wait for its page', true, '/home'],
  ['opens the result when nobody waits for it any more', false, '/payments/pay_12345'],
])("the bank's return link %s", async (_, isOpen, location) => {
  vi.spyOn(externalBrowser, 'openOver').mockReturnValueOnce(new Promise(() => {}))
  const phone = new FakePhone()
  const { shown } = start(phone)
  await settled()
  const wait = waitForBankPage({ id: 'pay_12345', checkoutUrl: 'https://bank.test/1' }, { isOpen })
  phone.open('https://shop.test/payments/pay_12345/return')
  expect(await wait).toBe(true)
  expect(shown()).toBe(location)
})

const picture: SharedItem = { kind: 'image', value: '/tmp/a/Photo.HEIC' }
const photo = { name: 'Photo.HEIC', path: '/tmp/a/Photo.HEIC' }

test.each<[SharedItem, object, string, object]>([
  [
    { kind: 'file', value: '/tmp/a.WEBM' },
    offered(),
    'speech-to-text',
    { sharedFile: { name: 'a.WEBM', path: '/tmp/a.WEBM' } },
  ],
  [picture, offered('question-solver'), 'question-solver', { sharedImage: photo }],
  [picture, offered('image-upscaler'), 'image-upscaler', { sharedImage: photo }],
  [picture, offered(), 'question-solver', { sharedImage: photo }],
  [
    { kind: 'text', value: ' https://a.test/x ' },
    offered('summarizer'),
    'summarizer',
    { sharedUrl: 'https://a.test/x' },
  ],
  [
    { kind: 'url', value: 'https://a.test' },
    offered('resume-builder'),
    'resume-builder/job',
    { sharedUrl: 'https://a.test', share: true },
  ],
])('%j with few tools opens one at once', async (item, tools, tool, extra) => {
  const phone = Object.assign(new FakePhone(), { shared: [item] })
  const { navigator } = start(phone, tools)
  await vi.waitFor(() => expect(navigator.current.location).toBe(`/ai/tools/${tool}`), loading)
  expect(navigator.current.extra).toEqual(extra)
})

test('what is shared on a slow network does not wait for the list of tools', async () => {
  vi.useFakeTimers()
  const phone = new FakePhone()
  start(phone, { loading: true })
  await vi.advanceTimersByTimeAsync(30)
  phone.share({ kind: 'text', value: 'hi' })
  await vi.waitFor(async () => {
    await vi.advanceTimersByTimeAsync(3000)
    expect(overlayStack.state).toHaveLength(1)
  }, loading)
})

test('a text that several tools take opens none until the user has chosen', async () => {
  const phone = new FakePhone()
  const { navigator, shown } = start(phone)
  await settled()
  phone.share({ kind: 'video', value: '/tmp/clip.mp4' })
  phone.share({ kind: 'text', value: 'see https://a.test' })
  await vi.waitFor(() => expect(overlayStack.state).toHaveLength(1), loading)
  overlayStack.state[0]!.close()
  await settled()
  expect(shown()).toBe('/home')

  phone.share({ kind: 'text', value: 'hi' })
  await vi.waitFor(() => expect(overlayStack.state.filter(({ isOpen }) => isOpen)).toHaveLength(1), loading)
  overlayStack.state.at(-1)!.close({ route: '/ai/tools/translator', extra: { autorun: true } })
  await vi.waitFor(() => expect(shown()).toBe('/ai/tools/translator'), loading)
  expect(navigator.current.extra).toEqual({ prefill: 'hi', autorun: true })
})
