import { expect, test } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { comeBack } from '../helpers/come-back.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'
import { whenReachable } from '../helpers/when-reachable.ts'

test('a message sent during a slow reload stays, and the next user finds nothing of the conversation', async () => {
  const { page, backend } = await openApp({ path: '/market/messages', signedIn: true })
  backend.clock.freeze()
  const unread = page.locator('[data-testid^="conversation-cnv"]').filter({ hasText: 'آرمان دیجیتال' })
  await unread.getByText('2', { exact: true }).waitFor()
  await unread.click()
  const own = page.getByTestId('message-own')
  await own.getByText('پرداخت کردم').waitFor()

  const path = new URL(page.url()).pathname
  const asked = () => backend.log.requests.filter((request) => request.path === path && request.method === 'GET').length
  const release = backend.script.hold(path, 'answer')
  const before = asked()
  await comeBack(page)
  await expect.poll(asked).toBeGreaterThan(before)
  await page.getByTestId('conversation-text').fill('ایمیلم را همین‌جا بنویسم؟')
  await page.getByTestId('conversation-send').click()
  await own.getByText('ایمیلم را همین‌جا بنویسم؟').waitFor()
  release()
  await page.waitForTimeout(300)
  await expect.poll(() => own.count()).toBe(2)
  await expect.poll(() => page.getByTestId('conversation-text').inputValue()).toBe('')
  const answers = page.getByTestId('message-other')
  const answersSoFar = await answers.count()
  await whenReachable(backend)
  backend.clock.advance(10)
  await expect.poll(() => answers.count()).toBe(answersSoFar + 1)

  await page.getByTestId('conversation-text').fill('رمز حسابم')
  await page.getByRole('button', { name: /پلاس/ }).click()
  await expect.poll(() => new URL(page.url()).pathname).toBe('/market/products/chatgpt-plus-1')
  backend.accounts.endSessions(() => true)
  await comeBack(page)
  await page.goBack()
  await signInByHand(page, backend)
  await page.getByText('این گفت‌وگو پیدا نشد').waitFor()
  await expect.poll(() => page.getByText(/پرداخت کردم|رمز حسابم|آرمان دیجیتال/).count()).toBe(0)
})

test('a conversation can be blocked, though the answer is lost, and opened again; one blocked by the seller cannot', async () => {
  const { page, backend } = await openApp({ path: '/market/messages', signedIn: true })
  await page.getByText('نوا کارت').click()
  await page.getByTestId('conversation-block').click()
  backend.script.add({ path: '/market/messages/*', method: 'POST', drop: 'answer', times: 100 })
  await page.getByRole('button', { name: 'مسدود کن', exact: true }).click()
  await page.getByText('شما این گفت‌وگو را مسدود کرده‌اید.').waitFor()
  await expect.poll(() => page.getByTestId('conversation-text').count()).toBe(0)
  backend.script.clear()
  await page.getByTitle('رفع مسدودی').click()
  await page.getByTestId('conversation-text').waitFor()
  await page.goBack()
  await page.getByText('توربو شارژ').click()
  await page.getByText('این گفت‌وگو مسدود شده است.').waitFor()
  await expect.poll(() => page.getByTestId('conversation-block').count()).toBe(0)
})

test('a seller finds the question of a buyer, answers it, and it is no news any more', async () => {
  const { page, backend, address } = await openApp({ signedIn: '09351112233' })
  const { accounts, market } = backend
  const store = market.store('arman')
  store.owner = accounts.byMobile('09351112233')!
  const buyer = accounts.byMobile(sampleMobile)!
  market.conversations.write(market.conversations.start(buyer, store), 'buyer', buyer, 'سلام، امشب هم تحویل می‌دهید؟')

  await page.goto(`${address}/market/seller/messages`)
  const unread = page.locator('[data-testid^="conversation-cnv"]').filter({ hasText: /^1/ })
  await unread.click()
  await page.getByTestId('message-other').getByText('امشب هم تحویل می‌دهید؟').waitFor()
  await page.getByTestId('conversation-text').fill('بله، تا نیمه‌شب.')
  await page.getByTestId('conversation-send').click()
  await page.getByTestId('message-own').getByText('بله، تا نیمه‌شب.').waitFor()
  await page.goBack()
  await page.getByText('پیام‌های خریداران').waitFor()
  await expect.poll(() => unread.count()).toBe(0)
})
