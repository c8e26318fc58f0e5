import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { addressOf } from './helpers/address-of.ts'
import { comeBack } from './helpers/come-back.ts'
import { openApp } from './helpers/open-app.ts'
import { signInByHand } from './helpers/sign-in.ts'
import { whenReachable } from './helpers/when-reachable.ts'

const picture = {
  name: 'خطا.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
}

async function attachPicture(page: Page) {
  const chooser = page.waitForEvent('filechooser')
  await page.getByTestId('ticket-attach').click()
  await page.getByText('افزودن فایل').click()
  await (await chooser).setFiles(picture)
  await page.getByTitle('حذف خطا.png').waitFor()
}

async function reply(page: Page, text: string) {
  await page.getByTestId('ticket-text').fill(text)
  await page.getByTestId('ticket-send').click()
}

const ownMessages = (page: Page) => page.getByTestId('message-customer')

test('a customer writes about an order, support answers by itself, and the closed ticket is in the list', async () => {
  const { page, backend, address } = await openApp({ path: '/orders', signedIn: true })
  const [order] = backend.orders.of(backend.accounts.byMobile(sampleMobile)!)
  await page.getByTestId(`order-${order!.id}`).click()
  await page.getByRole('button', { name: 'تماس با پشتیبانی' }).click()
  await page.getByTestId('ticket-order').getByText(order!.id).waitFor()
  await page.getByTestId('ticket-body').fill('سلام، کدی که خریدم خطا می‌دهد.')
  await attachPicture(page)
  await page.getByTestId('ticket-submit').click()
  const number = await page.getByTestId('ticket-created-number').textContent()
  await page.getByTestId('ticket-created-open').click()
  await page.getByTestId('ticket-header').getByText(number!).waitFor()
  await ownMessages(page)
    .getByRole('button', { name: 'نمایش تصویر پیوست' })
    .and(page.locator('[aria-busy=false]'))
    .waitFor()

  await whenReachable(backend)
  backend.clock.advance(10)
  await page.getByTestId('message-support').getByText('بررسی آن را شروع کردم').waitFor()

  const path = `/support/tickets/${number!.slice(1)}`
  const release = backend.script.hold(path, 'answer')
  await page.getByTitle('به‌روزرسانی').click()
  await expect.poll(() => backend.log.requests.filter((request) => request.path === path).length).toBeGreaterThan(1)
  await reply(page, 'ممنون، منتظرم.')
  await ownMessages(page).getByText('ممنون، منتظرم.').waitFor()
  release()
  await page.waitForTimeout(300)
  await expect.poll(() => ownMessages(page).count()).toBe(2)

  await page.getByTestId('ticket-close').click()
  await page.getByRole('button', { name: 'بله، تیکت بسته شود' }).click()
  await page.getByText('این تیکت بسته شده و پاسخ تازه نمی‌پذیرد').waitFor()
  await page.goBack()
  await page.getByRole('button', { name: 'تماس با پشتیبانی' }).waitFor()
  await page.goto(`${address}/support`)
  await page.getByTestId('support-count-closed').click()
  await page
    .getByTestId(`ticket-${number!.slice(1)}`)
    .getByText('بسته‌شده')
    .waitFor()
})

test('a reply whose answer got lost is sent once, and what was read is no news any more', async () => {
  const { page, backend } = await openApp({ path: '/support', signedIn: true })
  const unread = page.locator('[data-testid^="ticket-TK"]').filter({ hasText: 'پیام تازه' })
  await unread.click()
  await page.getByRole('link', { name: /account\/orders/ }).click()
  await page.getByText('جزئیات سفارش').waitFor()
  await page.goBack()

  backend.script.add({ path: '/support/tickets/*', method: 'POST', drop: 'answer', times: 100 })
  await reply(page, 'کد تازه هم خطا داد.')
  await ownMessages(page).getByText('کد تازه هم خطا داد.').first().waitFor()
  await expect.poll(() => page.getByTestId('ticket-text').inputValue()).toBe('')
  backend.script.clear()
  await page.goBack()
  await expect.poll(() => unread.count()).toBe(0)
})

test('a half-written reply outlives "back", and its closed ticket hands it to a new one, photo and all', async () => {
  const { page, address } = await openApp({ path: '/support', signedIn: true })
  const ticket = page.locator('[data-testid^="ticket-TK"]').filter({ hasText: 'پیام تازه' })
  const id = (await ticket.getAttribute('data-testid'))!
  await ticket.click()
  await page.getByTestId('ticket-text').fill('کد دوم هم خطا داد.')
  await attachPicture(page)
  await page.goBack()
  await page.getByTestId(id).click()
  await expect.poll(() => page.getByTestId('ticket-text').inputValue()).toBe('کد دوم هم خطا داد.')
  await page.getByTitle('حذف خطا.png').waitFor()
  await page.reload()
  await page.getByText('پیوست‌ها پاک شدند').waitFor()
  await expect.poll(() => page.getByTestId('ticket-text').inputValue()).toBe('کد دوم هم خطا داد.')
  await attachPicture(page)
  await page.getByTestId('ticket-close').click()
  await page.getByRole('button', { name: 'بله، تیکت بسته شود' }).click()
  await page.getByTestId('unsent-text').getByText('کد دوم هم خطا داد.').waitFor()
  await page.getByRole('button', { name: 'تیکت جدید' }).click()
  await expect.poll(() => page.getByTestId('ticket-body').inputValue()).toBe('کد دوم هم خطا داد.')
  await page.getByTestId('ticket-topic').click()
  await page.getByTestId('topic-2').click()
  await page.getByTestId('topic-confirm').click()
  await page.getByTestId('ticket-submit').click()
  await page.getByTestId('ticket-created-open').click()
  await ownMessages(page).getByRole('button', { name: 'نمایش تصویر پیوست' }).waitFor()

  // What has arrived is offered no second time.
  const closed = page.getByText('این تیکت بسته شده و پاسخ تازه نمی‌پذیرد').filter({ visible: true })
  await page.goBack()
  await closed.waitFor()
  await expect.poll(() => page.getByTestId('unsent-text').count()).toBe(0)
  await page.goto(`${address}/support/tickets/${id.replace('ticket-', '')}`)
  await closed.waitFor()
  await expect.poll(() => page.getByTestId('unsent-text').count()).toBe(0)
})

test('the last ticket allowed can be opened too; then its form is closed', async () => {
  const { page } = await openApp({ path: '/support', signedIn: true })
  await page.getByTestId('new-ticket').click()
  await page.getByTestId('ticket-body').fill('موجودی کیف پولم کم شده است.')
  await page.getByTestId('ticket-submit').click()
  await page.getByText('موضوع تیکت را انتخاب کنید.').waitFor()
  await page.getByTestId('ticket-topic').click()
  await page.getByTestId('topic-2').click()
  await page.getByTestId('topic-confirm').click()
  await page.getByTestId('ticket-submit').click()
  await page.getByTestId('ticket-created-open').click()
  await ownMessages(page).getByText('موجودی کیف پولم کم شده است.').waitFor()
  await page.goBack()
  await page.getByTestId('new-ticket').click()
  await page.getByRole('dialog').getByText('فعلاً امکان تیکت جدید نیست').waitFor()
})

test('the pictures of a long conversation load as one comes near them', async () => {
  const { page, backend } = await openApp({ path: '/support', signedIn: true })
  await page.locator('[data-testid^="ticket-TK"]').filter({ hasText: 'پیام تازه' }).click()
  const pictures = page.getByRole('button', { name: 'نمایش تصویر پیوست' })
  await pictures.last().and(page.locator('[aria-busy=false]')).waitFor()
  const asked = backend.log.requests.filter(({ path }) => path.startsWith('/support/attachments/')).length
  expect(asked).toBeLessThan(await pictures.count())
  await pictures.first().scrollIntoViewIfNeeded()
  await pictures.first().and(page.locator('[aria-busy=false]')).waitFor()
})

test('a half-written ticket is not there for the next user', async () => {
  const shop = '/market/products/chatgpt-plus-1'
  const { page, backend } = await openApp({ path: '/support/new', signedIn: true })
  await page.getByTestId('ticket-body').fill('رمز حسابم را عوض کنید')
  const customer = backend.accounts.byMobile(sampleMobile)!
  const message = { notification: { title: 'تخفیف', body: '' }, data: { type: 'promotion', route: shop } }
  await whenReachable(backend)
  backend.push.send(customer, message, 'opened')
  await expect.poll(() => addressOf(page)).toBe(shop)
  backend.accounts.endSessions(() => true)
  await comeBack(page)
  await page.getByRole('button', { name: 'علاقه‌مندی' }).click()
  await signInByHand(page, backend)
  await expect.poll(() => addressOf(page)).toBe(shop)
  await page.goBack()
  await expect.poll(() => page.getByTestId('ticket-body').inputValue()).toBe('')
})

test('search and counts keep their place while the list loads, and tickets wait for what comes above them', async () => {
  const { page, backend, address } = await openApp({ signedIn: true })
  const releaseOverview = backend.script.hold('/support/overview')
  const releaseTickets = backend.script.hold('/support/tickets')
  await page.goto(`${address}/support`)
  const box = async (part: Locator) => (await part.boundingBox())!
  const kept = await box(page.locator('[data-awaited]:has([aria-pressed])'))
  releaseTickets()
  const counts = page.getByTestId('support-count-all')
  await counts.getByText('12').waitFor()
  const { y, height } = await box(counts)
  expect([(await box(page.getByTestId('support-filter'))).y, y + height]).toEqual([kept.y, kept.y + kept.height])
  const ticket = page.locator('[data-testid^=ticket-TK]').first()
  await expect.poll(() => ticket.count()).toBe(0)
  releaseOverview()
  await ticket.waitFor()
  expect((await box(counts)).y).toBe(y)
})

test('a link to the form for an order reaches the one that is open, and what was typed there is kept', async () => {
  const { page, backend, address } = await openApp({ path: '/support/new', signedIn: true })
  await page.getByTestId('ticket-body').fill('سؤالی دربارهٔ کیف پول')
  await whenReachable(backend)
  const message = {
    notification: { title: 'سفارش', body: '' },
    data: { type: 'order', route: '/support/new?order=VL-1' },
  }
  backend.push.send(backend.accounts.byMobile(sampleMobile)!, message, 'opened')
  await page.getByTestId('ticket-order').getByText('VL-1').waitFor()
  await page.goto(`${address}/support/new`)
  await expect.poll(() => page.getByTestId('ticket-body').inputValue()).toBe('سؤالی دربارهٔ کیف پول')
})
