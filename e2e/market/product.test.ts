import { expect, test } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { openApp } from '../helpers/open-app.ts'
import { whenReachable } from '../helpers/when-reachable.ts'

test('other offers load below a head that stays, and offers in another order are never passed off as them', async () => {
  const { page, backend } = await openApp({ path: '/market/products/telegram-premium-3' })
  const offers = page.locator('[data-testid^=offer-ofr]')
  const head = page.getByRole('main').getByRole('heading', { level: 2 }).first()
  const sellers = () => offers.evaluateAll((cards) => cards.map(({ dataset }) => dataset.testid?.split('-').at(-1)))
  await expect.poll(sellers).toEqual(['nova', 'arman', 'mahtab'])

  const answer = backend.script.hold('/market/products/*')
  await page.getByTestId('offer-sort-trust').click()
  await page.getByRole('status', { name: 'در حال بارگذاری' }).waitFor()
  await expect.poll(() => head.isVisible()).toBe(true)
  answer()
  await expect.poll(sellers).toEqual(['arman', 'mahtab', 'nova'])

  backend.script.add({ path: '/market/products/*', status: 500, times: 100 })
  await page.getByTestId('offer-sort-speed').click()
  await page.getByRole('alert').waitFor()
  await expect.poll(() => Promise.all([head.isVisible(), offers.count()])).toEqual([true, 0])
  backend.script.clear()
  await page.getByRole('button', { name: 'تلاش دوباره' }).click()
  await offers.first().waitFor()
})

test('who may not trade is told so and can only ask; a seller on vacation takes proposals', async () => {
  const { page, backend } = await openApp({ path: '/market/products/telegram-premium-3', signedIn: '09351112233' })
  const away = page.getByTestId('offer-ofr-telegram-premium-3-mahtab')
  await away.waitFor()
  const enabled = () =>
    Promise.all(['buy', 'propose', 'ask'].map((action) => away.getByTestId(`offer-${action}`).isEnabled()))
  await expect.poll(enabled).toEqual([false, true, true])
  backend.accounts.byMobile('09351112233')!.restrictions.push({ message: '', scope_label: 'بازار' })
  await page.reload()
  await page.getByText('خرید از بازار هنوز برای حساب شما فعال نشده است.').waitFor()
  await expect.poll(enabled).toEqual([false, false, true])
})

test('a price that has changed meanwhile is the one above the button that buys', async () => {
  const { page, backend } = await openApp({ path: '/market/products/steam-10-us', signedIn: true })
  await page.getByTestId('offer-ofr-steam-10-us-arman').getByTestId('offer-buy').click()
  const sheet = page.getByRole('dialog')
  await sheet.getByText('1,643,000').waitFor()
  backend.market.offer('ofr-steam-10-us-arman').price = 1_801_000
  backend.script.add({
    path: '/market/orders',
    method: 'POST',
    status: 409,
    code: 'PRICE_CHANGED',
    message: 'قیمت تغییر کرد.',
  })
  await page.getByTestId('purchase-continue').click()
  await sheet.getByText('1,801,000').waitFor()
})

test('a price that has come down shows on the page that is open when the alert comes', async () => {
  const { page, backend } = await openApp({ path: '/market/products/steam-10-us', signedIn: true })
  const offer = page.getByTestId('offer-ofr-steam-10-us-arman')
  await offer.getByText('1,643,000').waitFor()
  await whenReachable(backend)
  backend.market.offer('ofr-steam-10-us-arman').price = 1_501_000
  const data = { type: 'market.alert', route: '/market/products/steam-10-us' }
  backend.push.send(backend.accounts.byMobile(sampleMobile)!, { data })
  await offer.getByText('1,501,000').waitFor()
})

test('who puts off the payment is back at the product, without the sheet and with the stock of now', async () => {
  const { page } = await openApp({ path: '/market/products/steam-10-us', signedIn: true })
  const offer = page.getByTestId('offer-ofr-steam-10-us-arman')
  await offer.getByText('موجودی: 23').waitFor()
  await offer.getByTestId('offer-buy').click()
  await page.getByTestId('purchase-continue').click()
  await page.getByTestId('pay-go').waitFor()
  await page.goBack()
  await page.goBack()
  await offer.getByText('موجودی: 22').waitFor()
  await expect.poll(() => page.getByRole('dialog').count()).toBe(0)
})
