import { expect, test } from 'vitest'
import { sampleMobile, sampleSellerMobile } from '#backend/core/sample-customer.ts'
import type { LocalBackend } from '#backend/create-backend.ts'
import { solarDate } from '#backend/market/store.ts'
import { openApp } from '../helpers/open-app.ts'

/** Hands a store that sells well over to the sample customer. */
function takeOverStore({ accounts, market }: LocalBackend) {
  const store = market.store('arman')
  store.owner = accounts.byMobile(sampleMobile)!
  return store
}

async function openFinance() {
  const { page, backend, address } = await openApp({ signedIn: true })
  const store = takeOverStore(backend)
  await page.goto(`${address}/market/seller/finance`)
  const ask = async (amount: string) => {
    await page.getByTestId('payout-amount').fill(amount)
    await page.getByTestId('payout-send').click()
  }
  return { page, backend, ask, onItsWay: () => backend.market.ledger.balance(store, 'payout') }
}

test('a payout whose answer was lost is made once, and the next one of the same amount is another', async () => {
  const { page, backend, ask, onItsWay } = await openFinance()
  await page.getByTestId('payout-open').click()
  await ask('50000')
  await page.getByText('این مبلغ از حداقل مبلغ برداشت کمتر است.').waitFor()

  // Neither the payout's answer nor the list arrives.
  backend.script.add({ path: '/market/seller/payouts', drop: 'answer', times: 100 })
  await ask('500000')
  const failure = page.getByRole('alert').getByText(/اینترنت/)
  await failure.waitFor()
  backend.script.clear()
  await ask('500000')
  const done = page.getByText(/درخواست برداشت [\d,]+ تومان ثبت شد/)
  await done.waitFor()
  expect(onItsWay()).toBe(500_000)

  // The list tells what its answer did not.
  backend.script.add({ path: '/market/seller/payouts', method: 'POST', drop: 'answer', times: 100 })
  await done.waitFor({ state: 'detached' })
  await page.getByTestId('payout-open').click()
  await ask('500000')
  await done.waitFor()
  await page.getByTestId('payout-send').waitFor({ state: 'detached' })
  expect(onItsWay()).toBe(1_000_000)

  backend.script.clear()
  const callOff = async () => {
    await page.getByText('لغو', { exact: true }).first().click()
    await page.getByText('لغو درخواست', { exact: true }).click()
  }
  await callOff()
  await page.getByText('درخواست برداشت لغو شد.').waitFor()
  expect(onItsWay()).toBe(500_000)

  backend.script.add({ path: '/market/seller/payouts/*', drop: 'answer', times: 100 })
  await callOff()
  await page.getByText('وضعیت این برداشت: لغو شد').waitFor()
  expect(onItsWay()).toBe(0)
})

test('the panel of a suspended store leads to support, and back', async () => {
  const { page, backend, address } = await openApp({ signedIn: sampleSellerMobile })
  backend.market.storeOf(backend.accounts.byMobile(sampleSellerMobile)!)!.status = 'suspended'
  await page.goto(`${address}/market/seller`)
  await page.getByRole('button', { name: 'تماس با پشتیبانی' }).click()
  await page.getByText('موضوع تیکت').waitFor()
  await page.goBack()
  await page.getByText('فروشگاه شما معلق شده است').waitFor()
})

test('earnings that a seller takes into the wallet stand on home, also where no messages arrive', async () => {
  const { page, backend, address } = await openApp({ signedIn: sampleSellerMobile })
  await page.route('**/backend/push/*', (route) => route.abort())
  const store = backend.market.storeOf(backend.accounts.byMobile(sampleSellerMobile)!)!
  backend.market.ledger.move(store, { label: 'فروش', to: 'available', amount: 300_000 })
  await page.goto(`${address}/home`)
  const wallet = page.getByRole('button', { name: 'موجودی کیف پول' })
  await wallet.waitFor()
  await page.getByRole('navigation').getByText('حساب').click()
  await page.getByText('پرونده‌ها و پنل فروشنده').click()
  // It invites to sell until the store is known.
  await page.getByTestId('seller-entry').filter({ hasText: 'پنل فروشنده' }).click()
  await page.getByText('امور مالی و برداشت').click()
  await page.getByTestId('payout-open').click()
  await page.getByTestId('payout-amount').fill('300000')
  await page.getByTestId('payout-to-wallet').click()
  await page.getByTestId('payout-send').click()
  await page.getByText(/درخواست برداشت [\d,]+ تومان ثبت شد/).waitFor()
  for (let pages = 3; pages > 0; pages--) await page.goBack()
  await page.getByRole('navigation').getByText('خانه').click()
  await wallet.and(page.getByRole('button', { name: '298,000' })).waitFor()
})

test('a vacation that ends together with a new picture is over: the products are back', async () => {
  const { page, backend, address } = await openApp({ signedIn: true })
  const store = takeOverStore(backend)
  store.vacationUntil = solarDate(backend.clock, 9)
  const { avatar } = store
  const offer = backend.market.offers.find((candidate) => candidate.store === store)!
  expect(backend.market.canBuy(offer)).toBe(false)

  await page.goto(`${address}/market/seller/settings`)
  await page.getByText('فروشگاه شما اکنون در مرخصی است.').waitFor()
  await page.getByTitle('پاک کردن').click()
  await page.getByTestId('settings-notify-reviews').check()
  const chooser = page.waitForEvent('filechooser')
  await page.getByTestId('settings-picture').click()
  await page.getByText('افزودن فایل').click()
  await (await chooser).setFiles({ name: 'sign.png', mimeType: 'image/png', buffer: Buffer.from('picture') })
  await page.getByTestId('settings-save').click()
  await page.getByText('تنظیمات فروشگاه ذخیره شد.').waitFor()

  expect(backend.market.canBuy(offer)).toBe(true)
  expect(store.avatar).not.toBe(avatar)
  expect(Object.keys(store.workingHours)).toHaveLength(6)
  await page.getByText('فروشگاه شما اکنون در مرخصی است.').waitFor({ state: 'detached' })
})
