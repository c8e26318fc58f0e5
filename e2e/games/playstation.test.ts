import { expect, test } from 'vitest'
import { openApp } from '../helpers/open-app.ts'
import { pageOpenedBy } from '../helpers/page-opened-by.ts'
import { signInByHand } from '../helpers/sign-in.ts'

test('a guest finds a game, signs in on the way and orders the chosen capacity once, however often they try', async () => {
  const { page, backend } = await openApp({ path: '/store/playstation' })
  await page.getByTestId('ps-cap-filter-c2').click()
  await page.getByTestId('segment-PS4').click()
  await page.getByTestId('ps-search').fill('elden')
  await page.getByTestId('ps-game-gta-v').waitFor({ state: 'detached' })
  await page.getByTestId('ps-game-elden-ring').click()

  await page.getByTestId('ps-console-PS4').click()
  const buy = page.getByTestId('game-buy')
  await expect.poll(() => page.getByTestId('game-buy-caption').textContent()).toBe('ظرفیت ۲')
  await page.getByText('کدام ظرفیت برای من مناسب است؟').click()
  await page.getByTestId('ps-helper-offline').click()
  await page.getByTestId('ps-helper-price').click()
  await page.getByTestId('ps-helper-pick').click()
  await buy.click()
  await signInByHand(page, backend)

  await page.getByRole('button', { name: 'خرید ظرفیت ۱' }).click()
  await page.getByText('لطفاً نکات مهم قبل از خرید').waitFor()
  await page.getByTestId('ps-accept').check()
  const offer = await page.getByTestId('game-buy-caption').locator('..').textContent()
  // The order is made, but the phone doesn't hear of it; the browser itself sends it again.
  backend.script.add({ path: '/games/*', method: 'POST', drop: 'answer', times: 100 })
  await buy.click()
  await page.getByTestId('game-buy-error').waitFor()
  backend.script.clear()
  await buy.click()
  await page.getByTestId('pay-go').waitFor()
  const orders = backend.orders.all.filter(({ title }) => title.includes('Elden Ring'))
  expect(orders.map(({ items }) => items[0]?.description)).toEqual(['PS4، Standard Edition، ظرفیت ۱'])
  expect(offer).toContain(orders[0]!.total.toLocaleString('en'))
})

test('a capacity that has just sold out is no longer offered, and another one can be ordered', async () => {
  const { page, backend } = await openApp({ path: '/store/playstation/games/elden-ring', signedIn: true })
  await page.getByTestId('ps-capacity-c1').click()
  await page.getByTestId('ps-accept').check()
  await page.route('**/games/playstation/games/elden-ring', async (route) => {
    const answer = await (await route.fetch()).json()
    for (const { capacities } of answer.data.game.editions) {
      for (const option of capacities) if (option.capacity === 'c1') option.available = false
    }
    await route.fulfill({ json: answer })
  })
  const message = 'این ظرفیت همین حالا تمام شد.'
  backend.script.add({ path: '/games/*', method: 'POST', status: 409, code: 'PRODUCT_UNAVAILABLE', message })
  await page.getByRole('button', { name: 'خرید ظرفیت ۱' }).click()
  await page.getByText(message).waitFor()
  await page.getByRole('button', { name: 'خرید ظرفیت ۲' }).click()
  await page.getByTestId('pay-go').waitFor()
})

test("a heading keeps the game's name on one line", async () => {
  const { page } = await openApp({ path: '/store/playstation/games/elden-ring' })
  const name = page.getByTestId('ps-hero').getByText(/^\W*Elden Ring\W*$/)
  expect((await name.boundingBox())?.height).toBeLessThan(40)
})

test('with large text the capacities still stand side by side', async () => {
  const { page } = await openApp({ path: '/store/playstation/games/elden-ring' })
  await page.addStyleTag({ content: 'html { font-size: 160% !important }' })
  const placeOf = async (capacity: string) => (await page.getByTestId(`ps-capacity-${capacity}`).boundingBox())!
  const [first, second] = [await placeOf('c1'), await placeOf('c2')]
  expect(second.x + second.width).toBeLessThan(first.x)
})

test('where the games are not sold in the application, it leads to the web site', async () => {
  const { page, backend, address } = await openApp()
  await page.context().route('https://varnelo.example/**', (route) => route.fulfill({ body: 'site' }))
  backend.script.add({ path: '/games/playstation', status: 403, code: 'FEATURE_DISABLED' })
  await page.goto(`${address}/store/playstation?platform=ps4`)
  const site = await pageOpenedBy(page.getByRole('button', { name: 'مشاهده در سایت' }))
  await expect.poll(() => site.url()).toBe('https://varnelo.example/playstation/ps4')
})
