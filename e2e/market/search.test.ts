import { expect, test } from 'vitest'
import { comeBack } from '../helpers/come-back.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

test('a search survives signing in, and is gone for whoever uses the phone next', async () => {
  const { page, backend } = await openApp({ path: '/market/search' })
  const field = page.getByTestId('market-search')
  await field.fill('ویندوز')
  await page.getByTestId('market-product-windows-11-pro').click()
  await page.getByTestId('offer-buy').first().click()
  await signInByHand(page, backend)
  await page.getByTestId('offer-buy').first().waitFor()
  await page.goBack()
  await expect.poll(() => field.inputValue()).toBe('ویندوز')

  await page.getByTestId('market-product-windows-11-pro').click()
  backend.accounts.endSessions(() => true)
  await comeBack(page)
  await page.goBack()
  await expect.poll(() => field.inputValue()).toBe('')
  await page.getByTestId('market-product-steam-10-us').waitFor()
})
