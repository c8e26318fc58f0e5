import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { longConversation } from '#backend/ai/chat/sample-conversations.ts'
import type { LocalBackend } from '#backend/create-backend.ts'
import { fingerOn } from '../helpers/finger-on.ts'
import { giveCredits } from '../helpers/give-credits.ts'
import { openApp } from '../helpers/open-app.ts'

const shopQuestion = 'چطور یک فروشگاه اینترنتی راه بیندازم؟'
/** How the reply to it begins and ends. */
const firstWords = 'راه‌انداختن یک فروشگاه'
const lastWords = 'کسی جواب پیام‌هایش را نمی‌دهد'
const dinnerQuestion = 'برای شام با مرغ و سیب‌زمینی چه بپزم؟'
const phoneQuestion = 'آیفون 16 بخرم یا Galaxy S25؟'

const mainButton = (page: Page, name: string) =>
  page.getByTestId('ai-composer').getByRole('button', { name, exact: true })

async function ask(page: Page, question: string) {
  await page.getByTestId('ai-chat-input').fill(question)
  await mainButton(page, 'ارسال').tap()
}

/** Those that have arrived, and are being answered. */
const questions = (backend: LocalBackend) =>
  backend.log.requests.filter(({ path, status }) => path === '/ai/chat' && status === 200)

/** Has a back end whose time stands still write half of the reply: a slow phone might see it only when it is whole. */
async function writeHalf(page: Page, backend: LocalBackend) {
  await expect.poll(() => questions(backend).length).toBe(1)
  backend.clock.advance(1.2)
  await page.getByText(firstWords).waitFor()
  backend.clock.advance(1.2)
}

test('a new chat: a reply is stopped and comes complete later, another is asked for, and a reload finds it all', async () => {
  const { page, backend } = await openApp({ path: '/ai/chat/new', signedIn: true, isTimeFrozen: true })
  await page.getByTestId('ai-chat-input').fill(shopQuestion)
  // The second tap of an impatient finger must not stop the reply.
  const tap = await fingerOn(mainButton(page, 'ارسال'))
  await tap(0)
  await tap(0.1)
  await writeHalf(page, backend)
  await page.getByRole('heading', { name: 'نقشهٔ راه' }).waitFor()
  await mainButton(page, 'توقف نمایش پاسخ').click()
  await page.getByText('نمایش پاسخ متوقف شد').waitFor()
  backend.clock.advance(60)
  await page.getByText(lastWords).waitFor()

  await page.getByRole('button', { name: 'پاسخ دوباره' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'پاسخ تازه بده' }).click()
  await expect.poll(() => questions(backend).length).toBe(2)
  backend.clock.advance(0.5)
  await page.getByText('در حال فکر کردن…').waitFor()
  backend.clock.advance(60)
  await page.getByText('نسخهٔ 2 از 2').waitFor()

  await page.reload()
  await page.getByTestId('ai-messages').getByText(shopQuestion).waitFor()
  await page.getByText(lastWords).waitFor()
  await page.getByText('نسخهٔ 2 از 2').waitFor()
  await expect.poll(() => page.getByTestId('ai-chat-input').inputValue()).toBe('')

  await page.getByRole('button', { name: 'گفت‌وگوی جدید' }).click()
  await page.getByText('چه کمکی از من برمی‌آید؟').waitFor()
  expect(new URL(page.url()).pathname).toBe('/ai/chat/new')
})

test('on a small phone the keyboard leaves a long message its button to send', async () => {
  const { page } = await openApp({ path: '/ai/chat/new', signedIn: true })
  await page.getByTestId('ai-chat-input').fill('یک خط از پیام\n'.repeat(12))
  // What a keyboard leaves of 320 x 568.
  await page.setViewportSize({ width: 320, height: 300 })
  const lowerEdge = async () => {
    const box = await mainButton(page, 'ارسال').boundingBox()
    return box && box.y + box.height
  }
  await expect.poll(lowerEdge).toBeLessThan(300)
})

test('without credits the message returns to the composer, and whoever buys some comes back to it', async () => {
  const { page, backend } = await openApp({ path: `/ai/chat/new?prompt=${shopQuestion}`, signedIn: '09351112233' })
  await mainButton(page, 'ارسال').click()
  await page.getByRole('alert').getByRole('button', { name: 'خرید اعتبار یا اشتراک' }).waitFor()
  const field = page.getByTestId('ai-chat-input')
  await expect.poll(() => field.inputValue()).toBe(shopQuestion)
  await page.getByText('چه کمکی از من برمی‌آید؟').waitFor()
  await field.pressSequentially(' ')
  await page.getByRole('alert').waitFor({ state: 'detached' })

  await mainButton(page, 'ارسال').click()
  await page.getByRole('alert').getByRole('button', { name: 'خرید اعتبار یا اشتراک' }).click()
  backend.wallets.add(backend.accounts.byMobile('09351112233')!, 'deposit', 1_000_000)
  await page.getByTestId('ai-package-credits_300').getByRole('button', { name: 'خرید' }).click()
  await page.getByTestId('ai-purchase-order').click()
  await page.getByTestId('pay-go').click()
  await page.getByTestId('payment-success').waitFor()
  await page.getByTestId('payment-primary').click()
  await page.getByRole('alert').waitFor({ state: 'detached' })
  await expect.poll(() => field.inputValue()).toBe(shopQuestion)
})

test('a question that another page handed over is not there again once it has been sent', async () => {
  const path = `/ai/chat/${longConversation}?prompt=${shopQuestion}`
  const { page } = await openApp({ path, signedIn: true })
  await mainButton(page, 'ارسال').click()
  await page.getByRole('heading', { name: 'نقشهٔ راه' }).waitFor()
  await page.reload()
  await page.getByTestId('ai-messages').getByText(shopQuestion).waitFor()
  await expect.poll(() => page.getByTestId('ai-chat-input').inputValue()).toBe('')
})

test('a connection cut in mid-reply brings the rest all the same', async () => {
  const { page, backend } = await openApp({ path: '/ai/chat/new', signedIn: true, isTimeFrozen: true })
  backend.script.add({ path: '/ai/chat', cut: { events: 12, inLetter: true } })
  await ask(page, shopQuestion)
  await writeHalf(page, backend)
  await page.getByText('پاسخ در حال تکمیل است…').waitFor()
  backend.clock.advance(60)
  await page.getByText(lastWords).waitFor()
  await expect.poll(() => page.getByTestId('ai-messages').getByText(shopQuestion).count()).toBe(1)
})

test('whoever reads further up is not moved, neither by a growing reply nor by older messages', async () => {
  const { page, backend } = await openApp({ path: `/ai/chat/${longConversation}`, signedIn: true })
  const place = async () => (await page.getByText('confident', { exact: true }).boundingBox())!.y
  /** Lines lie between whole pixels, and the browser holds them in place by whole ones. */
  const expectAt = async (before: number) => expect(Math.abs((await place()) - before)).toBeLessThan(1)
  const scrollTo = (hidden: number) =>
    page.getByTestId('ai-messages').evaluate((list, top) => list.scrollTo({ top, behavior: 'instant' }), -hidden)

  await ask(page, shopQuestion)
  await page.getByRole('heading', { name: 'نقشهٔ راه' }).waitFor()
  await scrollTo(500)
  const lesson = await place()
  backend.clock.advance(60)
  await page.getByText(lastWords).waitFor({ state: 'attached' })
  await expectAt(lesson)

  // The first try fails; nobody moves, and it is made again.
  backend.script.add({ path: `/ai/conversations/${longConversation}/messages`, status: 500 })
  const release = backend.script.hold(`/ai/conversations/${longConversation}/messages`)
  await scrollTo(100_000)
  await expect.poll(() => page.getByTestId('ai-jump').isVisible()).toBe(true)
  const before = await place()
  const count = await page.getByRole('article').count()
  release()
  await expect.poll(() => page.getByRole('article').count()).toBeGreaterThan(count)
  await expectAt(before)
})

test('a reply cut for five minutes arrives whole when the network is back', async () => {
  const { page, backend } = await openApp({ path: '/ai/chat/new', signedIn: true, isTimeFrozen: true })
  await page.clock.install()
  backend.script.add({ path: '/ai/chat', cut: { events: 12 } })
  await ask(page, shopQuestion)
  await writeHalf(page, backend)
  await page.getByText('پاسخ در حال تکمیل است…').waitFor()
  await page.context().setOffline(true)
  await page.clock.fastForward(300_000)
  backend.clock.advance(300)
  await expect.poll(() => page.getByText(lastWords).count()).toBe(0)
  await page.context().setOffline(false)
  await page.getByText(lastWords).waitFor()
})

test('whoever waits long learns that they needn’t, and a text that stands still doesn’t pass for the whole reply', async () => {
  const { page, backend } = await openApp({ path: '/ai/chat/new', signedIn: true, isTimeFrozen: true })
  await page.clock.install()
  await ask(page, shopQuestion)
  await expect.poll(() => questions(backend).length).toBe(1)
  backend.clock.advance(0.5)
  await page.getByText('در حال فکر کردن…').waitFor()
  await page.clock.fastForward(20_000)
  await page.getByText('می‌توانید از این صفحه بیرون بروید').waitFor()
  await writeHalf(page, backend)
  await page.getByText('در حال نوشتن…').waitFor()
  backend.clock.advance(60)
  await page.getByText(lastWords).waitFor()
  await page.getByText('در حال نوشتن…').waitFor({ state: 'detached' })
})

test('a message is sent although its page was left before the network took it', async () => {
  const { page, backend } = await openApp({ path: '/ai', signedIn: true })
  await page.clock.install()
  await page.getByRole('button', { name: 'شروع گفتگو' }).click()
  let takeRequest = () => {}
  const network = new Promise<void>((resolve) => {
    takeRequest = resolve
  })
  await page.route('**/ai/chat', async (route) => {
    await network
    await route.continue()
  })
  const isAsked = page.waitForRequest('**/ai/chat')
  await ask(page, shopQuestion)
  await isAsked
  await page.goBack()
  await page.clock.fastForward(15_000)
  takeRequest()
  await expect.poll(() => backend.log.requests.some(({ path }) => path === '/ai/chat')).toBe(true)
  await page.getByTitle('گفت‌وگوها').click()
  await page
    .getByTestId(/^conversation-/)
    .filter({ hasText: 'فروشگاه' })
    .first()
    .waitFor()
})

test('a message whose answer got lost, and that was changed then, is paid once and stands there once', async () => {
  const mobile = '09351112233'
  const { page, backend } = await openApp({ path: '/ai/chat/new', signedIn: mobile })
  const left = giveCredits(backend, mobile)
  const paid = () => 50 - left()
  const field = page.getByTestId('ai-chat-input')
  const talk = page.getByTestId('ai-messages')
  const alert = page.getByRole('alert')
  const askInVain = async (question: string, drop: 'request' | 'answer') => {
    backend.script.add({ path: '/ai/chat', drop, times: 99 })
    await ask(page, question)
    await alert.getByText('اتصال برقرار نشد').waitFor()
    backend.script.clear()
  }
  await askInVain(shopQuestion, 'answer')
  await ask(page, dinnerQuestion)
  await alert.getByText('پیام قبلی شما رسیده بود').waitFor()
  backend.clock.advance(60)
  await talk.getByText(lastWords).waitFor()
  const price = paid()
  expect(price).toBeGreaterThan(0)
  await expect.poll(() => field.inputValue()).toBe(dinnerQuestion)
  await expect.poll(() => talk.getByText(shopQuestion).count()).toBe(1)
  await expect.poll(() => talk.getByText(dinnerQuestion).count()).toBe(0)

  // One that has never arrived is in nobody's way.
  await askInVain(dinnerQuestion, 'request')
  await ask(page, phoneQuestion)
  await talk.getByText(phoneQuestion).waitFor()
  backend.clock.advance(60)
  await expect.poll(paid).toBeCloseTo(2 * price)
  await mainButton(page, 'گفت‌وگوی زنده').waitFor()

  // Whoever opens the chat anew finds there what has arrived, and no longer in the composer.
  await askInVain(dinnerQuestion, 'answer')
  await expect.poll(() => field.inputValue()).toBe(dinnerQuestion)
  await page.reload()
  await talk.getByText(dinnerQuestion).waitFor()
  await expect.poll(() => field.inputValue()).toBe('')
  backend.clock.advance(60)
  await ask(page, shopQuestion)
  await expect.poll(() => talk.getByText(shopQuestion).count()).toBe(2)
  backend.clock.advance(60)
  await expect.poll(paid).toBeCloseTo(4 * price)
})
