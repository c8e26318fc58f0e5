import { expect, test } from 'vitest'
import { addressOf } from './helpers/address-of.ts'
import { openApp } from './helpers/open-app.ts'
import { signInByHand } from './helpers/sign-in.ts'

test("an invite link's code goes along with the guest's sign-up", async () => {
  const { page, backend } = await openApp({ path: '/invite/abcd12' })
  await page.getByRole('button', { name: 'ثبت‌نام' }).click()
  await signInByHand(page, backend)
  await expect.poll(() => addressOf(page)).toBe('/home')
  const verified = backend.log.requests.find(({ path }) => path === '/auth/otp/verify')
  expect(verified?.body).toMatchObject({ referral_code: 'ABCD12' })
})

test('a user copies the invitation and sees what it earned', async () => {
  const { page, backend } = await openApp({ path: '/referral', signedIn: true })
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.getByRole('button', { name: 'کپی لینک دعوت' }).click()
  await page.getByText('لینک دعوت کپی شد').waitFor()
  const copied = await page.evaluate(() => navigator.clipboard.readText())
  expect(copied).toMatch(/^https:\/\/varnelo\.example\/invite\/[A-Z0-9]{8}$/)
  const events = backend.log.requests.filter(({ path }) => path === '/referral/events')
  expect(events.map(({ body }) => body)).toEqual([{ event: 'invite_link_copied', channel: 'copy' }])

  await page.getByText('سارا محمدی').waitFor()
  await page.getByTestId('referral-list-commissions').click()
  await page.getByText('واریز شد').first().waitFor()
  await expect.poll(() => page.getByText('سارا محمدی').count()).toBe(0)
})

test('an invitation without its link offers nothing to copy or send in its place', async () => {
  const { page, backend, address } = await openApp({ signedIn: true })
  backend.script.add({ path: '/referral', data: { enabled: true, code: 'ABCD1234' } })
  await page.goto(`${address}/referral`)
  await page.getByText('ABCD1234').waitFor()
  expect(await page.getByRole('button', { name: /لینک دعوت/ }).count()).toBe(0)
})
