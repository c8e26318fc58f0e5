import { expect, test } from 'vitest'
import { openApp } from '../helpers/open-app.ts'
import { typeFast } from '../helpers/type-fast.ts'

test.each([
  ['/games/steam', 'gaming-shelf-steam', 'gaming-shelf-playstation'],
  ['/games/playstation', 'gaming-shelf-playstation', 'gaming-shelf-steam'],
])('without %s the hub shows all the rest', async (path, missing, shown) => {
  const { page, backend, address } = await openApp()
  backend.script.add({ path, status: 403, code: 'FEATURE_DISABLED', times: 100 })
  await page.goto(`${address}/store/gaming`)
  await page.getByTestId('gaming-shelf-gift-cards').waitFor()
  await page.getByTestId(shown).waitFor()
  await page.getByTestId(missing).waitFor({ state: 'detached' })
})

test('from the hub one searches all places at once and opens what was found', async () => {
  const { page, backend } = await openApp({ path: '/store/gaming' })
  await page.getByTestId('gaming-search-door').click()
  const search = page.getByTestId('gaming-search')
  await typeFast(search, 'steam')
  await page.getByTestId('product-steam').last().waitFor()
  await search.fill('elden')
  await page.getByTestId('steam-hit-elden-ring').waitFor()
  expect(backend.log.requests.filter(({ path }) => path === '/games/steam/search')).toHaveLength(2)

  await page.getByTestId('gaming-scope-playstation').click()
  await page.getByTestId('steam-hit-elden-ring').waitFor({ state: 'detached' })
  await page.getByTestId('ps-game-elden-ring').last().click()
  await page.getByTestId('ps-hero').waitFor()
  await page.goBack()
  await page.getByTestId('gaming-search-clear').click()
  await page.getByText('دنبال چه بازی‌ای هستید؟').waitFor()
})
