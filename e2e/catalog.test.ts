import { expect, test } from 'vitest'
import { endSessionWith } from './helpers/end-session-with.ts'
import { fingerOn } from './helpers/finger-on.ts'
import { onTop } from './helpers/on-top.ts'
import { openApp } from './helpers/open-app.ts'
import { signInByHand } from './helpers/sign-in.ts'

const mobile = '09351112233'

test('a guest finds a gift card, signs in on the way, comes back to the same choice, pays and sees the code', async () => {
  const { page, backend } = await openApp({ path: '/store' })
  backend.clock.freeze()
  await page.getByRole('button', { name: 'مشاهدهٔ همه' }).click()
  await page.getByTestId('catalog-search').fill('apple gift')
  // The store lies beneath with a tile of its own.
  await page.getByTestId('product-apple-gift-card').filter({ visible: true }).click()
  await page.getByTestId('region-GB').click()
  await page.getByTestId('variant-apple-gift-card-gb-25').click()
  await page.getByTestId('product-quote').click()
  const price = await page.getByTestId('quote-total').textContent()
  await page.getByTestId('quote-sign-in').click()
  await signInByHand(page, backend, mobile)

  const quote = page.getByRole('dialog')
  await quote.getByText('پوند، انگلستان').waitFor()
  const priceAgain = await page.getByTestId('quote-total').textContent()
  const customer = backend.accounts.byMobile(mobile)!
  backend.wallets.add(customer, 'deposit', 10_000_000)
  await page.getByTestId('quote-confirm').click()
  const asked = await page.getByTestId('pay-total').textContent()
  const total = backend.orders.of(customer)[0]!.total.toLocaleString('en')
  for (const shown of [price, priceAgain, asked]) expect(shown).toContain(total)
  await page.getByTestId('pay-go').click()
  await page.getByTestId('payment-success').waitFor()
  await page.getByTestId('payment-primary').click()
  await onTop(page).getByText('در حال پردازش').waitFor()
  backend.clock.advance(5)
  await page.getByRole('button', { name: 'نمایش کد' }).click()
  await expect.poll(() => page.getByTestId('delivery-code-0').textContent()).toMatch(/(\w{4}-){3}\w{4}/)
})

test('a guest who tapped another card while the price was on its way pays what they accepted', async () => {
  const { page, backend } = await openApp({ path: '/store/gift-cards/apple-gift-card' })
  const cards = page.locator('[data-testid^="variant-"]')
  const letThrough = backend.script.hold('/catalog/quotes')
  await cards.first().click()
  await page.getByTestId('product-quote').click()
  await cards.last().click()
  letThrough()
  const accepted = await page.getByTestId('quote-total').textContent()
  await page.getByTestId('quote-sign-in').click()
  await signInByHand(page, backend, mobile)
  await page.getByTestId('quote-confirm').waitFor()
  const price = (text: string | null) => /[\d,]{5,}/.exec(text ?? '')?.[0]
  expect(price(await page.getByTestId('quote-total').textContent())).toBe(price(accepted))
})

test('when the session ends, the sheet with the price and its recipient closes and says so', async () => {
  const { page, backend } = await openApp({ path: '/store/gift-cards/steam', signedIn: mobile })
  await page.getByTestId('product-quote').click()
  await page.getByTestId('quote-confirm').waitFor()
  endSessionWith(backend, '/catalog/orders')
  await page.getByTestId('quote-confirm').click()
  await page.getByText('از این دستگاه خارج شده‌اید').waitFor()
  await page.getByTestId('quote-total').waitFor({ state: 'detached' })
})

test('a price that has run out can be asked again', async () => {
  const { page, backend } = await openApp({ path: '/store/gift-cards/steam', signedIn: mobile })
  await page.getByTestId('product-quote').click()
  await page.getByTestId('quote-confirm').waitFor()
  backend.clock.advance(121)
  await page.getByTestId('quote-confirm').click()
  await page.getByText('اعتبار این قیمت تمام شده است').waitFor()
  await page.getByTestId('quote-total').waitFor({ state: 'detached' })
  await page.getByTestId('product-quote').click()
  await page.getByTestId('quote-confirm').click()
  await page.getByTestId('pay-go').waitFor()
  expect(backend.orders.of(backend.accounts.byMobile(mobile)!)).toHaveLength(1)
})

test('without a connection the store shows what it last had', async () => {
  const { page, backend } = await openApp({ path: '/store/gift-cards' })
  const apple = page.getByTestId('product-apple-gift-card')
  await apple.waitFor()
  backend.script.add({ path: '/catalog/*', drop: 'answer', times: 100 })
  await page.reload()
  await apple.click()
  await page.getByText('اتصال اینترنت برقرار نیست').first().waitFor()
  backend.script.clear()
  await page.getByRole('button', { name: 'تلاش دوباره' }).click()
  await page.getByTestId('product-hero').waitFor()
})

test('a refused form shows what is missing, wherever the page stands', async () => {
  const { page } = await openApp({ path: '/store/gift-cards/utopia-top-up' })
  await page.getByTestId('product-quote').click()
  const error = page.getByText('مقدار را وارد کنید.')
  const isInView = () => error.evaluate((element) => element.getBoundingClientRect().bottom < innerHeight - 80)
  await expect.poll(isInView).toBe(true)
})

test('a double tap beside a sheet closes it and leaves the amount behind it alone', async () => {
  const { page } = await openApp({ path: '/store/gift-cards/steam', signedIn: mobile })
  const amount = page.locator('[data-testid^="variant-"][aria-pressed="false"]').first()
  // Before the rest of the page has come there is nowhere to scroll to.
  const distanceFromTop = () =>
    amount.evaluate((element) => {
      element.scrollIntoView()
      return element.getBoundingClientRect().top
    })
  await expect.poll(distanceFromTop).toBeLessThan(200)
  const chosen = await amount.getAttribute('data-testid')
  const isChosen = () => page.getByTestId(chosen!).getAttribute('aria-pressed')
  await page.getByTestId('product-quote').click()
  await page.getByTestId('quote-confirm').waitFor()

  const tap = await fingerOn(page.getByTestId(chosen!))
  await tap(0)
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await tap(0.3)
  await expect.poll(isChosen).toBe('false')
  await tap(1)
  await expect.poll(isChosen).toBe('true')
})
