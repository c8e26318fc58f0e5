import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const openConversations = (page: Page) => page.getByTitle('گفت‌وگوها').click()
const conversations = (page: Page) => page.getByTestId(/^conversation-/)

test('a new reply is found among the conversations, on later pages or by a word; whoever signs in next finds none', async () => {
  const { page, backend, address } = await openApp({ path: '/ai', signedIn: true })
  await openConversations(page)
  const unread = conversations(page).filter({ hasText: 'پاسخ تازه' })
  await unread.waitFor()
  const oldest = page.getByText('مطالعهٔ هفتگی')
  await conversations(page).nth(8).scrollIntoViewIfNeeded()
  await oldest.waitFor()
  const search = page.getByTestId('ai-drawer-search')
  await search.fill('زبان باستانی')
  await page.getByText('گفت‌وگویی پیدا نشد').waitFor()
  await search.fill('زبان')
  await oldest.waitFor()
  await expect.poll(() => conversations(page).count()).toBe(1)
  await page.getByTestId('ai-drawer-search-clear').click()

  await unread.click()
  await page.getByTestId('ai-chat-input').waitFor()
  await page.goBack()
  await openConversations(page)
  await conversations(page).first().waitFor()
  await expect.poll(() => unread.count()).toBe(0)

  await page.goto(`${address}/account`)
  await page.getByText('خروج از حساب').click()
  await page.getByRole('dialog').getByRole('button', { name: 'خروج' }).click()
  await page.goto(`${address}/login?redirect=/ai`)
  await signInByHand(page, backend)
  await openConversations(page)
  await page.getByText('هنوز گفت‌وگویی ندارید').waitFor()
})
