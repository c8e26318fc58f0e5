import { expect, test } from 'vitest'
import { openApp } from './helpers/open-app.ts'

test('a theme holds at once and after a restart; a switch shows what the server has', async () => {
  const { page, backend } = await openApp({ path: '/settings', signedIn: true })
  const theme = () => page.locator('html').getAttribute('data-theme')
  await page.getByRole('button', { name: 'روشن' }).click()
  await expect.poll(theme).toBe('light')
  await page.reload()
  await page.getByRole('button', { name: 'روشن', pressed: true }).waitFor()
  await expect.poll(theme).toBe('light')

  const offers = page.getByRole('switch', { name: 'پیشنهادها و کمپین‌ها' })
  await offers.click()
  await expect.poll(() => offers.isChecked()).toBe(false)
  const { body } = backend.log.requests.find(({ path }) => path === '/me/notification-preferences')!
  expect(body).toEqual({ service_updates: true, promotional: false })

  backend.script.add({ path: '/me/notification-preferences', status: 500 })
  await offers.click()
  await page.getByRole('status').getByText(/\S/).first().waitFor()
  await expect.poll(() => offers.isChecked()).toBe(false)
})
