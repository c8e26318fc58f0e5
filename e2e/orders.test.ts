import { expect, test } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { endSessionWith } from './helpers/end-session-with.ts'
import { onTop } from './helpers/on-top.ts'
import { openApp } from './helpers/open-app.ts'
import { signInByHand } from './helpers/sign-in.ts'

test('orders are found by state, kind and words, and the search keeps its focus while the list loads', async () => {
  const { page, backend } = await openApp({ path: '/orders', signedIn: true })
  const rows = page.locator('[data-testid^="order-VL"]')
  await page.getByTestId('orders-count-cancelled').click()
  await expect.poll(() => rows.count()).toBeGreaterThan(0)
  await expect
    .poll(async () => (await rows.allTextContents()).every((text) => /لغوشده|منقضی‌شده|بازگشت وجه/.test(text)))
    .toBe(true)
  await page.getByTestId('orders-count-cancelled').click()

  await page.getByTestId('orders-filter').click()
  await page.getByTestId('orders-filter-gaming').click()
  await expect.poll(() => rows.first().textContent()).toContain('پلی‌استیشن')

  const search = page.getByTestId('orders-search')
  await search.pressSequentially('استیم', { delay: 200 })
  await expect.poll(() => rows.first().textContent()).toContain('شارژ کیف پول استیم')
  await search.pressSequentially(' zz')
  await expect.poll(() => search.inputValue()).toBe('استیم zz')
  await page.getByText('سفارشی با این جست‌وجو پیدا نشد').waitFor()
  await page.getByRole('button', { name: 'همهٔ سفارش‌ها' }).click()
  await expect.poll(() => rows.count()).toBeGreaterThan(4)
  await expect.poll(() => search.inputValue()).toBe('')
  expect(backend.log.requests.filter(({ path }) => path === '/diagnostics/errors')).toEqual([])
})

test('the orders of before outlive an answer without any data', async () => {
  const { page, backend } = await openApp({ path: '/orders', signedIn: true })
  const rows = page.locator('[data-testid^="order-VL"]')
  await rows.first().waitFor()
  const asked = () => backend.log.requests.filter(({ path }) => path === '/orders').length
  const before = asked()
  backend.script.add({ path: '/orders', text: '{"success":true,"data":null}' })
  await page.reload()
  await expect.poll(asked).toBe(before + 1)
  backend.script.add({ path: '/orders', drop: 'answer', times: 100 })
  await page.reload()
  await rows.first().waitFor()
})

test('the date of an order can be read on the narrowest phone', async () => {
  const { page } = await openApp({ path: '/orders', signedIn: true })
  await page.setViewportSize({ width: 320, height: 640 })
  const dates = page.locator('[data-testid^="order-VL"]').getByText(/^\d{4}\/\d\d\/\d\d {2}\d\d:\d\d$/)
  await dates.first().waitFor()
  const shares = await dates.evaluateAll((texts) =>
    texts.map((text) => text.getBoundingClientRect().width / text.scrollWidth),
  )
  expect(Math.min(...shares)).toBeGreaterThan(0.95)
})

test('when another user signs in, neither orders nor filters of the one before are there', async () => {
  const { page, backend } = await openApp({ path: '/orders', signedIn: true })
  await page.getByTestId('orders-count-cancelled').click()
  await page.locator('[data-testid^="order-VL"]').first().waitFor()
  endSessionWith(backend, '/orders', 'GET')
  await page.getByTestId('orders-count-active').click()

  await page.getByTestId('orders-sign-in').click()
  await signInByHand(page, backend)
  await page.getByTestId('orders-empty').waitFor()
  await expect.poll(() => page.locator('[data-testid^="order-VL"]').count()).toBe(0)
  const asked = backend.log.requests.filter(({ path }) => path === '/orders').at(-1)
  expect(asked?.query).toMatchObject({ filter: 'all' })
})

test('an order is cancelled only after the question', async () => {
  const { page, backend } = await openApp({ path: '/orders', signedIn: true })
  await page.getByText('ایکس‌باکس').click()
  const cancel = page.getByRole('main').getByRole('button', { name: 'لغو سفارش' })
  await cancel.click()
  await page.getByRole('button', { name: 'انصراف' }).click()
  await cancel.click()
  await page.getByRole('dialog').getByRole('button', { name: 'لغو سفارش' }).click()
  await page.getByText('درخواست ثبت شد.').waitFor()
  await page.locator('main:visible').getByText('لغوشده').waitFor()
  expect(backend.log.requests.filter(({ path }) => path.endsWith('/cancel'))).toHaveLength(1)
})

test('a phone that gets no messages, nor the answer, shows a cancelled order as such everywhere', async () => {
  const { page, backend, address } = await openApp({ signedIn: true })
  await page.route('**/backend/push/*', (route) => route.abort())
  const items = [{ title: 'گیفت کارت', subtotal: 300_000 }]
  const title = 'گیفت کارت تازه'
  const order = backend.orders.create(backend.accounts.byMobile(sampleMobile)!, { family: 'gift_card', title, items })
  await page.goto(`${address}/home`)
  await page.getByRole('navigation').getByText('سفارش‌ها').click()
  const row = onTop(page).getByTestId(`order-${order.id}`)
  await row.click()
  await onTop(page).getByRole('button', { name: 'لغو سفارش' }).click()
  // The browser itself sends it again, on each connection that it had kept open.
  backend.script.add({ path: `/orders/${order.id}/cancel`, drop: 'answer', times: 100 })
  await page.getByRole('dialog').getByRole('button', { name: 'لغو سفارش' }).click()
  await page.getByText('درخواست ثبت شد.').waitFor()
  await onTop(page).getByText('لغوشده').waitFor()
  await page.goBack()
  await row.getByText('لغوشده').waitFor()
  await page.getByRole('navigation').getByText('خانه').click()
  await page.getByText('سفارش‌های اخیر').waitFor()
  await row.getByText('لغوشده').waitFor()
})

test('a transfer of credit is followed to its receipt', async () => {
  const { page, backend } = await openApp({ path: '/orders', signedIn: true })
  await page.getByText('یوتوپیا').click()
  await page.getByTestId('topup-stage').waitFor()
  backend.clock.advance(45)
  await page.getByTestId('topup-receipt').getByText('20 UUSD').waitFor()
  await page.getByRole('main').getByText('تکمیل‌شده').last().waitFor()
})

test("a bank card's number shows only when asked for", async () => {
  const { page } = await openApp({ path: '/orders', signedIn: true })
  await page.getByTestId('orders-search').fill('ویزا کارت')
  await page.getByText('ویزا کارت').click()
  await page.getByRole('button', { name: 'اطلاعات تحویل' }).click()
  const number = page.getByTestId('delivery-card-number')
  await expect.poll(() => number.textContent()).toContain('•••• •••• •••• 1111')
  await expect.poll(() => number.getByRole('button').count()).toBe(0)
  await page.getByTestId('delivery-card-toggle').click()
  await expect.poll(() => number.textContent()).toContain('4111 1111 1111 1111')
  await page.getByTestId('delivery-card-toggle').click()
  await expect.poll(() => number.textContent()).not.toContain('4111')
})

test('a code that is wider than the phone leaves its copy button on the screen, which copies all of it', async () => {
  const { page, backend, address } = await openApp({ signedIn: true })
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  const code = 'https://redeem.example/gift?code=XK7M-42QD-9RTL-VB3N'
  const content = { kind: 'codes', codes: [{ code }] }
  const order = backend.orders.create(backend.accounts.byMobile(sampleMobile)!, {
    family: 'gift_card',
    title: 'گیفت کارت',
    items: [],
    deliver: () => [{ id: 'ful1', state: 'delivered', stateLabel: 'تحویل شد', content }],
  })
  backend.orders.markPaid(order)
  backend.clock.advance(5)
  await page.goto(`${address}/orders/${order.id}`)
  await page.getByRole('button', { name: 'نمایش کد' }).click()
  const copy = page.getByTestId('delivery-code-0').getByRole('button')
  expect((await copy.boundingBox())?.x).toBeGreaterThan(0)
  await copy.click()
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe(code)
})

test.each([
  ['gift card', '/store/gift-cards/steam', 'product-quote', 'quote-confirm', '/catalog/orders'],
  ['number', '/store/virtual-numbers/telegram', 'country-6', 'number-buy', '/virtual-numbers/orders'],
  ['server', '/store/vps/de-1', 'server-buy', 'server-order', '/vps/orders'],
])(
  'a %s whose order got no answer is ordered once, also by whoever closes the sheet and begins anew',
  async (...row) => {
    const [, path, open, confirm, call] = row
    const mobile = '09351112233'
    const { page, backend } = await openApp({ path, signedIn: mobile })
    const orders = () => backend.orders.of(backend.accounts.byMobile(mobile)!)
    if (open === 'server-buy') await page.getByTestId('os-debian-12').click()
    await page.getByTestId(open).click()
    // The browser itself sends it again, on each connection that it had kept open.
    backend.script.add({ path: call, drop: 'answer', times: 100 })
    await page.getByTestId(confirm).click()
    await page.getByText('اتصال اینترنت برقرار نیست').waitFor()
    backend.script.clear()
    await page.goBack()
    await page.getByTestId(confirm).waitFor({ state: 'detached' })

    await page.getByTestId(open).click()
    await page.getByTestId(confirm).click()
    await page.getByTestId('pay-go').waitFor()
    expect(orders()).toHaveLength(1)

    // What is ordered after that is another one.
    await page.goBack()
    await page.goBack()
    await page.getByTestId(open).click()
    await page.getByTestId(confirm).click()
    await page.getByTestId('pay-go').waitFor()
    expect(orders()).toHaveLength(2)
  },
)

test('on a phone whose clock is an hour fast an order can be paid as long as the shop says', async () => {
  const { page, backend, address } = await openApp({ signedIn: true })
  const items = [{ title: 'گیفت کارت', subtotal: 300_000 }]
  const customer = backend.accounts.byMobile(sampleMobile)!
  const { id } = backend.orders.create(customer, { family: 'gift_card', title: 'گیفت کارت', items })
  await page.clock.install({ time: Date.now() + 3_600_000 })
  await page.goto(`${address}/orders/${id}`)
  await page.getByText(/مهلت پرداخت: (29|30):\d\d/).waitFor()
})
