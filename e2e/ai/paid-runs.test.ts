import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { addressOf } from '../helpers/address-of.ts'
import { giveCredits } from '../helpers/give-credits.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const mobile = '09351112233'
const checker = '/ai/tools/persian-spell-checker'

const press = (page: Page) => page.getByTestId('tool-run').click()

test('a research goes on after a restart and an ended session; who opens the tool sees it, and has paid once', async () => {
  const research = '/ai/tools/research-writer'
  const { page, backend, address } = await openApp({ path: research, signedIn: mobile, isTimeFrozen: true })
  const left = giveCredits(backend, mobile, 200)
  await page.getByTestId('writing-topic').fill('دورکاری در سال ۱۴۰۵')
  await page.getByTestId('writing-start').click()
  await page.getByTestId('research-stages').waitFor()
  await page.goto(`${address}/home`)
  await page.goto(address + research)
  await page.getByTestId('research-stages').waitFor()
  backend.accounts.endSessions(() => true)
  await page.getByText('از این دستگاه خارج شده‌اید').waitFor()
  await page.goto(`${address}/login?redirect=${research}`)
  await signInByHand(page, backend, mobile)
  await page.getByTestId('research-stages').waitFor()
  backend.clock.advance(60)
  await page.getByTestId('document-title').waitFor()
  const paid = 200 - left()
  expect(paid).toBeGreaterThan(0)

  // Seen once, it makes room for the next one, which can also be left to itself.
  await page.goto(address + research)
  const topic = page.getByTestId('writing-topic')
  await topic.waitFor()
  await expect.poll(() => topic.inputValue()).toBe('')
  await topic.fill('دورکاری در شهرهای کوچک')
  await page.getByTestId('writing-start').click()
  await page.getByTestId('research-stages').waitFor()
  await page.getByTestId('writing-menu').click()
  await page.getByTestId('writing-new').click()
  await page.getByTestId('research-stages').waitFor({ state: 'detached' })
  backend.clock.advance(60)
  expect(200 - left()).toBe(2 * paid)
  await expect.poll(() => page.getByTestId('document-title').count()).toBe(0)
})

test('a stream that is cut and asked for again costs one run, another text another', async () => {
  const { page, backend } = await openApp({ path: checker, signedIn: mobile })
  const left = giveCredits(backend, mobile)
  await page.getByTestId('tool-text').fill('من می روم ، لطفن صبر کنید')
  backend.script.add({ path: '/ai/tools/persian_spell_checker/runs', cut: { events: 2 } })
  await press(page)
  await page.getByTestId('ai-error').getByText('ارتباط قطع شد').waitFor()
  await press(page)
  await page.getByTestId('run-credits').waitFor()
  const paid = 50 - left()
  // Nobody waits for the end of this one, but its result is there when the tool is opened again.
  backend.script.hold('/ai/tools/persian_spell_checker/runs', 'answer')
  await page.getByTestId('tool-text').fill('او می رود ، لطفن صبر کنید')
  await press(page)
  await expect.poll(() => 50 - left()).toBe(2 * paid)
  await page.reload()
  await page.getByTestId('run-credits').waitFor()
  expect(50 - left()).toBe(2 * paid)
})

test('a research whose answer got lost, and whose topic was changed then, is paid once', async () => {
  const research = '/ai/tools/research-writer'
  const { page, backend, address } = await openApp({ path: research, signedIn: mobile, isTimeFrozen: true })
  const left = giveCredits(backend, mobile, 200)
  const topic = page.getByTestId('writing-topic')
  const error = page.getByTestId('ai-error')
  const ask = async (text: string) => {
    await topic.fill(text)
    await page.getByTestId('writing-start').click()
  }
  const askInVain = async (text: string) => {
    backend.script.add({ path: '/ai/tools/research_writer/runs', drop: 'answer', times: 99 })
    await ask(text)
    await error.getByText('اتصال اینترنت').waitFor()
    backend.script.clear()
  }
  // It still runs when another one is wanted.
  await askInVain('دورکاری در سال ۱۴۰۵')
  await ask('دورکاری در شهرهای کوچک')
  await page.getByTestId('research-stages').waitFor()
  backend.clock.advance(60)
  await page.getByTestId('document-title').waitFor()
  const price = 200 - left()
  await page.getByTestId('writing-menu').click()
  await page.getByTestId('writing-new').click()

  // It has finished by then.
  await askInVain('بازار قهوه')
  backend.clock.advance(60)
  expect(200 - left()).toBe(2 * price)
  await ask('بازار چای')
  await error.getByRole('button', { name: 'گرفتن نتیجه' }).click()
  await page.getByTestId('document-title').getByText('قهوه').waitFor()
  expect(200 - left()).toBe(2 * price)
  await page.goto(address + research)
  await expect.poll(() => topic.inputValue()).toBe('بازار چای')
})

test('a letter whose request got lost is not written for money after another one was typed, unless it is still wanted', async () => {
  const { page, backend } = await openApp({ path: '/ai/tools/email-writer', signedIn: mobile })
  const left = giveCredits(backend, mobile)
  const request = page.getByTestId('communication-instruction')
  await request.fill('به آقای رضایی بگو از شنبه سه روز مرخصی می‌خواهم')
  backend.script.add({ path: '/ai/tools/email_writer/runs', drop: 'request', times: 99 })
  await page.getByTestId('communication-submit').click()
  await page.getByTestId('ai-error').waitFor()
  await request.fill('به خانم کریمی بگو فردا نمی‌آیم')
  backend.script.clear()
  await page.reload()
  const again = page.getByTestId('ai-error').getByRole('button', { name: 'گرفتن نتیجه' })
  await again.waitFor()
  expect(left()).toBe(50)
  await again.click()
  await page.getByTestId('part-text-body').getByText('مرخصی').waitFor()
  expect(left()).toBeLessThan(50)
})

test('credits that a half-filled tool lacks are bought from there, and every way out leads back to the text', async () => {
  const { page, backend } = await openApp({ path: checker, signedIn: mobile })
  const customer = backend.accounts.byMobile(mobile)!
  const left = () => backend.credits.available(customer)
  const text = 'من می روم ، لطفن صبر کنید'
  const error = page.getByTestId('ai-error')
  await page.getByTestId('tool-text').fill(text)
  await press(page)
  await error.getByRole('button', { name: 'خرید اعتبار' }).waitFor()
  await page.getByTestId('ai-error-gift').click()
  await error.waitFor({ state: 'detached' })

  backend.credits.charge(backend.credits.reserve(customer, left()))
  backend.wallets.add(customer, 'deposit', 1_000_000)
  const pressed = (name: string) => () => page.getByRole('button', { name }).click()
  for (const leave of [pressed('بازگشت و ادامه'), pressed('بستن'), () => page.goBack()]) {
    await press(page)
    await error.getByRole('button', { name: 'خرید اعتبار' }).click()
    await page.getByTestId('ai-package-credits_300').getByRole('button', { name: 'خرید' }).click()
    await page.getByTestId('ai-purchase-order').click()
    await page.getByTestId('pay-go').click()
    await page.getByTestId('payment-success').waitFor()
    await leave()
    await expect.poll(() => addressOf(page)).toBe(checker)
    await error.waitFor({ state: 'detached' })
    await expect.poll(() => page.getByTestId('tool-text').inputValue()).toBe(text)
    backend.credits.charge(backend.credits.reserve(customer, left()))
  }
})
