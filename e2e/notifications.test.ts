import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { LocalBackend } from '#backend/create-backend.ts'
import { addressOf } from './helpers/address-of.ts'
import { openApp } from './helpers/open-app.ts'
import { signInByHand } from './helpers/sign-in.ts'

const tokensSent = (backend: LocalBackend) =>
  backend.log.requests.filter(({ path, status }) => path === '/me/push-token' && status === 200).length

/** Headless browsers allow no notifications: these do nothing but note their titles and wait for a tap. */
const allowNotifications = (page: Page) =>
  page.addInitScript(() => {
    const shown: string[] = []
    class FakeNotification {
      static permission = 'granted'
      onclick = () => {}
      constructor(readonly title: string) {
        shown.push(title)
        Object.assign(window, { lastNotification: this })
      }
      close() {
        shown.splice(shown.indexOf(this.title), 1)
      }
    }
    Object.assign(window, { Notification: FakeNotification, shownNotifications: shown })
  })

const shownNotifications = (page: Page) => page.evaluate('shownNotifications') as Promise<string[]>

test('the bell counts, a notification leads to its page, and the count falls', async () => {
  const { page, backend } = await openApp({ signedIn: true })
  const customer = backend.accounts.byMobile(sampleMobile)!
  const unread = backend.notifications.unreadOf(customer)
  const header = page.locator('header').first()
  await header.getByText(`${unread}`, { exact: true }).waitFor()
  await expect.poll(() => tokensSent(backend)).toBe(1)
  const order = backend.orders.of(customer).at(-1)!
  backend.push.send(customer, {
    notification: { title: 'سفارش شما آماده است', body: order.title },
    data: { type: 'order.completed', order_id: order.id, route: `/orders/${order.id}` },
  })
  await header.getByText(`${unread + 1}`, { exact: true }).waitFor()

  await page.getByRole('button', { name: 'اعلان‌ها' }).click()
  const endMark = backend.script.hold('/notifications/*')
  await page.getByText('سفارش شما آماده است').click()
  await expect.poll(() => addressOf(page)).toBe(`/orders/${order.id}`)
  await page.goBack()
  // The server doesn't know yet, but the user has read it.
  await page.getByRole('button', { name: `خوانده‌نشده (${unread})` }).click()
  await page.getByText('ورود از دستگاه تازه').waitFor()
  await expect.poll(() => page.getByRole('img', { name: 'خوانده‌نشده' }).count()).toBe(unread)
  await page.goBack()
  endMark()
  await header.getByText(`${unread}`, { exact: true }).waitFor()

  await page.getByRole('button', { name: 'اعلان‌ها' }).click()
  await page.getByTestId('read-all').click()
  await page.getByText('همهٔ اعلان‌ها خوانده شد.').waitFor()
  await page.getByTestId('read-all').waitFor({ state: 'hidden' })
  await page.goBack()
  await header.getByText(`${unread}`, { exact: true }).waitFor({ state: 'hidden' })
})

test('a tapped message opens its order once, and after the sign-out the next user gets their own', async () => {
  const { page, backend, address } = await openApp({ path: '/backend/legal/about', signedIn: true })
  await allowNotifications(page)
  await page.goto(`${address}/account`)
  await expect.poll(() => tokensSent(backend)).toBe(1)
  const customer = backend.accounts.byMobile(sampleMobile)!
  const [order] = backend.orders.of(customer)
  const message = (title: string) => ({
    notification: { title, body: order!.title },
    data: { type: 'order.completed', order_id: order!.id, route: `/orders/${order!.id}` },
  })
  backend.push.send(customer, message('تحویل شد'))
  await expect.poll(() => shownNotifications(page)).toEqual(['تحویل شد'])
  await page.evaluate('lastNotification.onclick()')
  await expect.poll(() => addressOf(page)).toBe(`/orders/${order!.id}`)
  backend.push.send(customer, message('تحویل شد'), 'opened')
  await page.waitForTimeout(300)
  await expect.poll(() => page.evaluate(() => history.state.depth)).toBe(2)

  backend.push.send(customer, message('یادآوری'))
  await expect.poll(() => shownNotifications(page)).toEqual(['یادآوری'])
  await page.goBack()
  await page.getByRole('button', { name: 'خروج از حساب' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'خروج' }).click()
  await expect.poll(() => shownNotifications(page)).toEqual([])
  backend.push.send(customer, message('برای کاربر قبلی'))

  await page.goto(`${address}/login`)
  await signInByHand(page, backend)
  await expect.poll(() => tokensSent(backend)).toBe(2)
  backend.push.send(customer, message('برای کاربر قبلی'))
  backend.push.send(backend.accounts.byMobile('09351112233')!, message('برای کاربر تازه'))
  await expect.poll(() => shownNotifications(page)).toEqual(['برای کاربر تازه'])
})
