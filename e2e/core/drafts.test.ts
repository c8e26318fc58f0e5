import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { sampleSellerMobile } from '#backend/core/sample-customer.ts'
import { endSessionWith } from '../helpers/end-session-with.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const mobile = '09351112233'
const text = 'سلام، ۲ روز است که منتظر پاسخ شما هستم.'

test.each([
  ['message', { path: '/ai/chat/new', field: 'ai-chat-input', send: 'ai-chat-main', call: '/ai/chat' }],
  [
    'ticket',
    { path: '/support/new?order=ORD-1', field: 'ticket-body', send: 'ticket-submit', call: '/support/tickets' },
  ],
  [
    'quiz',
    {
      path: '/ai/tools/quiz-generator',
      field: 'quiz-topic',
      send: 'quiz-submit',
      call: '/ai/tools/quiz_generator/runs',
    },
  ],
  [
    'letter',
    {
      path: '/ai/tools/letter-writer',
      field: 'communication-instruction',
      send: 'communication-submit',
      call: '/ai/tools/letter_writer/runs',
    },
  ],
])('a half-written %s outlives a restart and an ended session, and only its writer finds it', async (_, place) => {
  const { page, backend, address } = await openApp({ path: place.path, signedIn: mobile })
  const field = page.getByTestId(place.field)
  const notice = page.getByText('از این دستگاه خارج شده‌اید')
  const restart = () => page.goto(`${address}/login?redirect=${encodeURIComponent(place.path)}`)
  await field.fill(text)
  await page.reload()
  await expect.poll(() => field.inputValue()).toBe(text)

  endSessionWith(backend, place.call)
  await page.getByTestId(place.send).click()
  await notice.waitFor()
  await restart()
  await signInByHand(page, backend, mobile)
  await expect.poll(() => field.inputValue()).toBe(text)

  backend.accounts.endSessions(() => true)
  await restart()
  await notice.waitFor()
  await signInByHand(page, backend, '09121112233')
  await field.waitFor()
  await expect.poll(() => field.inputValue()).toBe('')
})

const tap = (page: Page, testId: string) => page.getByTestId(testId).first().click()

test.each<[string, { path: string; open: (page: Page) => Promise<void>; field: string; typed: string }]>([
  ['amount for the wallet', { path: '/wallet/top-up', open: async () => {}, field: 'top-up-amount', typed: '123000' }],
  [
    'price to hear of',
    {
      path: '/market/products/elden-ring',
      open: async (page) => {
        await tap(page, 'product-menu')
        await page.getByRole('button', { name: 'خبرم کن وقتی ارزان شد' }).click()
      },
      field: 'price-alert-target',
      typed: '7,000,000',
    },
  ],
  [
    'coupon',
    {
      path: '/market/products/steam-10-us',
      open: async (page) => {
        await tap(page, 'offer-buy')
        await page.getByTestId('purchase-continue').waitFor()
        const button = page.getByTestId('purchase-coupon-open')
        if (await button.isVisible()) await button.click()
      },
      field: 'purchase-coupon',
      typed: 'ARMAN10',
    },
  ],
  [
    'payout',
    {
      path: '/market/seller/finance',
      open: (page) => tap(page, 'payout-open'),
      field: 'payout-amount',
      typed: '300,000',
    },
  ],
])('the %s that was typed is there again after "back" and after a restart', async (_, { path, open, field, typed }) => {
  const { page, address } = await openApp({ path, signedIn: sampleSellerMobile })
  const value = () => page.getByTestId(field).inputValue()
  await open(page)
  await page.getByTestId(field).fill(typed)
  await page.goBack()
  await page.getByTestId(field).waitFor({ state: 'detached' })
  await page.goto(address + path)
  await open(page)
  await expect.poll(value).toBe(typed)
})
