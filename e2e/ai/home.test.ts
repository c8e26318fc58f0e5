import { expect, test } from 'vitest'
import { addressOf } from '../helpers/address-of.ts'
import { comeBack } from '../helpers/come-back.ts'
import { drag } from '../helpers/drag.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

test('a guest finds a tool from home, from the AI tab and by searching, and signs in for the chat', async () => {
  const { page, backend } = await openApp()
  await page.getByRole('button', { name: /^حل سؤال، / }).click()
  await expect.poll(() => addressOf(page)).toBe('/ai/tools/question-solver')
  await page.goBack()

  await page.getByRole('navigation').getByText('هوش مصنوعی').click()
  await page.getByRole('button', { name: /^ترجمه هوشمند، / }).click()
  await expect.poll(() => addressOf(page)).toBe('/ai/tools/translator')
  await page.goBack()
  await page.getByRole('button', { name: 'مشاهده همه ابزارها' }).click()

  const search = page.getByPlaceholder('جست‌وجو در ابزارها')
  const quiz = page.getByRole('button', { name: /^سؤال‌ساز/ })
  await quiz.waitFor()
  await search.fill('خلاصه')
  await quiz.waitFor({ state: 'detached' })
  await page.getByRole('button', { name: /^خلاصه‌ساز، / }).click()
  await expect.poll(() => addressOf(page)).toBe('/ai/tools/summarizer')
  await page.goBack()
  await expect.poll(() => search.inputValue()).toBe('خلاصه')
  await page.getByRole('button', { name: 'آموزش' }).click()
  await page.getByText('ابزاری پیدا نشد').waitFor()
  await page.goBack()

  await page.getByRole('button', { name: 'شروع گفتگو' }).click()
  await signInByHand(page, backend)
  await expect.poll(() => addressOf(page)).toBe('/ai/chat/new')
})

test('the AI home started without a network gets its tools once there is one', async () => {
  const { page, address } = await openApp()
  await page.route('**/ai/tools', (route) => route.abort())
  await page.goto(`${address}/ai`)
  const tools = page.getByRole('heading', { name: 'ابزارهای هوش مصنوعی' })
  await page.getByText('چه کاری می‌خواهید انجام دهید؟').waitFor()
  await expect.poll(() => tools.count()).toBe(0)
  await page.unroute('**/ai/tools')
  await page.context().setOffline(true)
  await page.context().setOffline(false)
  await tools.waitFor()
})

test('the catalogue stays when it fails to load again by itself, and a failed pull keeps what was searched', async () => {
  const { page, backend } = await openApp({ path: '/ai/tools' })
  await page.clock.install()
  const search = page.getByPlaceholder('جست‌وجو در ابزارها')
  const summarizer = page.getByRole('button', { name: /^خلاصه‌ساز، / })
  await search.fill('خلاصه')
  const failOnce = () =>
    backend.script.add({ path: '/ai/tools', status: 503, code: 'MAINTENANCE', message: 'در تعمیر' })
  const failures = () =>
    backend.log.requests.filter(({ path, status }) => path === '/ai/tools' && status === 503).length
  failOnce()
  await page.clock.fastForward(301_000)
  await comeBack(page)
  await expect.poll(failures).toBe(1)
  await summarizer.waitFor()

  failOnce()
  await (await drag(page, 200)).letGo()
  await page.getByText('در تعمیر').waitFor()
  await page.getByRole('button', { name: 'تلاش دوباره' }).click()
  await summarizer.waitFor()
  await expect.poll(() => search.inputValue()).toBe('خلاصه')
})
