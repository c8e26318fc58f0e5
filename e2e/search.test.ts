import { expect, test } from 'vitest'
import { addressOf } from './helpers/address-of.ts'
import { openApp } from './helpers/open-app.ts'
import { typeFast } from './helpers/type-fast.ts'

test('from the first letters to the product, and back to what was found', async () => {
  const { page, backend } = await openApp()
  await page.getByRole('button', { name: 'جست‌وجو' }).click()
  const field = page.getByTestId('global-search-field')
  await page.getByText('پرطرفدارها').waitFor()
  await typeFast(field, 'استیم')
  await page.getByRole('heading', { name: 'محصولات' }).waitFor()
  const asked = backend.log.requests.filter(({ path }) => path === '/search/suggest').map(({ query }) => query.q)
  expect(asked).toEqual(['', 'استیم'])

  const steam = page.getByRole('button', { name: /گیفت کارت استیم/ })
  await steam.dispatchEvent('touchmove')
  await expect.poll(() => field.evaluate((element) => element === document.activeElement)).toBe(false)
  await steam.click()
  await expect.poll(() => addressOf(page)).toBe('/store/gift-cards/steam')
  await page.goBack()
  await expect.poll(() => field.inputValue()).toBe('استیم')
  await page.getByRole('heading', { name: 'محصولات' }).waitFor()
})

test('an AI tool is found however its name is written', async () => {
  const { page } = await openApp({ path: '/store/search?q=خلاصه ساز' })
  await page.getByRole('button', { name: /خلاصه‌ساز/ }).click()
  await expect.poll(() => addressOf(page)).toBe('/ai/tools/summarizer')
})

test('a link with a question is answered at once; after a failure the user asks again', async () => {
  const { page, backend } = await openApp({ path: '/backend/legal/about' })
  backend.script.add({ path: '/search/suggest', status: 500 })
  await page.goto(new URL('/store/search?q=نیست که نیست', page.url()).href)
  await page.getByRole('button', { name: 'تلاش دوباره' }).click()
  await page.getByText('نتیجه‌ای پیدا نشد').waitFor()
})
