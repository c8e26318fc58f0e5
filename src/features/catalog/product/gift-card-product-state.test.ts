import { expect, test, vi } from 'vitest'
import { defaultErrorMessage } from '#core/api/api-errors.ts'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { Navigator } from '#core/navigation/navigator.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { GiftCardProductState, type ProductPageInput } from './gift-card-product-state.ts'

toastQueue.subscribe(() => {})
vi.stubGlobal('navigator', {})

const email = { key: 'email', type: 'email' }
const key = { key: 'account', type: 'utopia_public_key' }
const product = {
  regions: [{ code: 'US' }, { code: 'GB' }],
  variants: [
    { id: 'us10', region: { code: 'US' }, face_amount: '10', in_stock: true },
    { id: 'us5', region: { code: 'US' }, face_amount: '5', in_stock: false },
    { id: 'gb', region: { code: 'GB' }, in_stock: true, required_fields: [email, key] },
  ],
}
const publicKey = 'AB12'.repeat(16)

async function openPage(input: Partial<ProductPageInput> = {}, { signedIn = false } = {}) {
  const server = new FakeServer()
    .on('GET /catalog/products/apple', answerWith({ product }))
    .on('POST /catalog/quotes', answerWith({ quote: { id: 'qt_1', total: { formatted: '825,000' } } }))
  const container = testContainer(server)
  if (signedIn) container.read(authStateProvider.notifier).markSignedIn('sara')
  const route = (path: string, tab?: number) => ({ path, build: () => null, ...(tab !== undefined && { tab }) })
  const navigator = new Navigator({
    routes: [route('/home', 0), route('/store/gift-cards/:slug'), route('/login'), route('/orders/:id')],
    notFound: () => null,
    home: '/home',
  })
  void navigator.push('/store/gift-cards/apple')
  const fixed = { slug: 'apple', fieldPrefill: new Map(), autoQuote: false }
  const newPage = (input: Partial<ProductPageInput> = {}) =>
    new GiftCardProductState(container, navigator, navigator.current.id, { ...fixed, ...input })
  const page = newPage(input)
  page.open()
  await vi.waitFor(() => expect(server.received('GET /catalog/products/apple')).toHaveLength(1))
  await new Promise((resolve) => setTimeout(resolve))
  const quotes = () => server.received('POST /catalog/quotes').map(({ body }) => body)
  const sheet = () => vi.waitFor(() => overlayStack.state.findLast(({ isOpen }) => isOpen) ?? expect.fail())
  return { server, container, navigator, page, newPage, quotes, sheet }
}

test('the price is asked only for what can be right', async () => {
  const { page, quotes, sheet } = await openPage()
  page.selectRegion('GB')
  // The value of the card before stays as a suggestion.
  expect(page.state.amount).toBe('10')
  page.setAmount(' ')
  await page.requestQuote()
  expect(page.state.amountError).not.toBeNull()
  page.setAmount('۱۲.۵ ')
  page.setField('account', '4111111111111111')
  await page.requestQuote()
  expect([...page.state.fieldErrors.keys()]).toEqual(['account'])
  expect(quotes()).toEqual([])

  // What was wrong with one choice is not said of another.
  page.selectRegion('US')
  expect(page.state.fieldErrors.size).toBe(0)
  page.selectRegion('GB')
  page.setAmount('12.5')

  page.setField('account', publicKey.toLowerCase())
  page.setField('email', ' a@b.co ')
  const asking = page.requestQuote()
  await page.requestQuote()
  expect(page.state.busy).toBe(true)
  ;(await sheet()).close()
  expect(quotes()).toEqual([{ variant: 'gb', amount: '12.5', fields: { email: 'a@b.co', account: publicKey } }])
  await asking
  expect(page.state.busy).toBe(false)
})

test.each<[string, FakeAnswer, object]>([
  [
    'under what they are about',
    refuseWith('VALIDATION_FAILED', 422, { errors: { 'fields.email': ['ایمیل؟'], amount: ['مبلغ؟'] } }),
    { fields: ['ایمیل؟'], amount: 'مبلغ؟' },
  ],
  ['in a notice', refuseWith('PRODUCT_UNAVAILABLE', 409, { message: 'تمام شد' }), { toast: 'تمام شد' }],
  ['in a notice, also for an answer without a quote', answerWith({}), { toast: defaultErrorMessage('UNKNOWN') }],
  ['and for a quote without a price', answerWith({ quote: { id: 'qt_1' } }), { toast: defaultErrorMessage('UNKNOWN') }],
])("the server's refusals stand %s", async (_where, refusal, shown) => {
  const { server, page } = await openPage({ variantId: 'gb', amount: '5' })
  page.setField('account', publicKey)
  server.on('POST /catalog/quotes', refusal)
  await page.requestQuote()
  const { fieldErrors, amountError, busy } = page.state
  const notice = toastQueue.state.find(({ isLeaving }) => !isLeaving)
  expect({
    ...(fieldErrors.size > 0 && { fields: [...fieldErrors.values()] }),
    ...(amountError && { amount: amountError }),
    ...(notice && { toast: notice.message }),
  }).toEqual(shown)
  expect(busy).toBe(false)
})

test('a card that sold out meanwhile is no longer offered', async () => {
  const { server, page, quotes } = await openPage({ variantId: 'us10' })
  server
    .on('POST /catalog/quotes', refuseWith('PRODUCT_UNAVAILABLE', 409))
    .on('GET /catalog/products/apple', answerWith({ product: { regions: product.regions, variants: [] } }))
  await page.requestQuote()
  await vi.waitFor(() => expect(server.received('GET /catalog/products/apple')).toHaveLength(2))
  await new Promise((resolve) => setTimeout(resolve))
  await page.requestQuote()
  expect(quotes()).toHaveLength(1)
})

test.each([
  [{ variantId: 'us10', autoQuote: true }, true, 1],
  [{ variantId: 'us10', autoQuote: true }, false, 0],
  [{ variantId: 'us5', autoQuote: true }, true, 0],
  [{ variantId: 'gone', amount: '7', autoQuote: true }, true, 0],
  [{ variantId: 'us10', autoQuote: true, direction: 'sell' }, true, 0],
])('opened with %j, signed in: %s, it asks %i quotes by itself', async (input, signedIn, count) => {
  const { page, quotes, sheet } = await openPage(input, { signedIn })
  expect(quotes()).toHaveLength(count)
  expect(page.state.amount).toBe('')
  if (count > 0) (await sheet()).close()
})

test('a link fills in what the product asks, but never the account that a transfer goes to', async () => {
  const fieldPrefill = new Map([
    ['account', publicKey],
    ['email', 'a@b.co'],
  ])
  const { page } = await openPage({ variantId: 'gb', amount: '5', fieldPrefill })
  expect([...page.state.fields]).toEqual([['email', 'a@b.co']])
})

test('the account that a transfer goes to is there again after "back", but leaves the page with its user', async () => {
  const { container, page, newPage } = await openPage({ variantId: 'gb' }, { signedIn: true })
  const auth = container.read(authStateProvider.notifier)
  page.setAmount('5')
  page.setField('account', publicKey)
  expect(newPage().state.fields.get('account')).toBe(publicKey)
  await auth.signOutLocally()
  expect([page, newPage()].map(({ state }) => state.fields.size)).toEqual([0, 0])
  // The server had ended the session.
  await auth.markSignedIn('sara')
  expect([page.state.amount, page.state.fields.get('account')]).toEqual(['5', publicKey])
})

test.each([
  ['another page lies above', (navigator: Navigator) => void navigator.push('/store/gift-cards/other')],
  ['the sell side is shown', (_: Navigator, page: GiftCardProductState) => page.setDirection('sell')],
])('a price that arrives while %s is not shown there', async (_, turnAway) => {
  const { navigator, page, quotes } = await openPage({ variantId: 'us10' })
  const asking = page.requestQuote()
  turnAway(navigator, page)
  await asking
  expect(quotes()).toHaveLength(1)
  expect(overlayStack.state.some(({ isOpen }) => isOpen)).toBe(false)
})

test('a guest signs in above the page and gets a price for the account; nothing private is in an address', async () => {
  const { container, navigator, page, quotes, sheet } = await openPage({ variantId: 'gb', amount: '5' })
  page.setField('account', publicKey)
  page.setField('email', 'a@b.co')
  void page.requestQuote()
  // Another card, tapped while the price of the first one is on its way.
  page.selectRegion('US')
  ;(await sheet()).close('signIn')
  await vi.waitFor(() => expect(navigator.current.path).toBe('/login'))
  const target = '/store/gift-cards/apple?variant=gb&amount=5&quote=1'
  expect(navigator.state.pages.map(({ location }) => location)).toEqual([
    target,
    `/login?redirect=${encodeURIComponent(target)}`,
  ])
  container.read(authStateProvider.notifier).markSignedIn()
  navigator.pop()
  ;(await sheet()).close({ orderId: 'VL-7' })
  await vi.waitFor(() => expect(navigator.current.location).toBe('/orders/VL-7?pay=1'))
  expect(quotes()).toHaveLength(2)
  expect(quotes()[1]).toEqual(quotes()[0])
})
