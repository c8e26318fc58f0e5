import { randomUUID } from 'node:crypto'
import { expect, test } from 'vitest'
import type {} from '../helpers/core-page.ts'
import { letPass } from '../helpers/let-pass.ts'
import { openApp } from '../helpers/open-app.ts'

const corePage = '/e2e/helpers/core-page.html'

test('a document is uploaded, waits in the queue and comes back as its summary', async () => {
  const { page, backend } = await openApp({ path: corePage, signedIn: true })
  await page.clock.install()
  await page.waitForFunction(() => window.core)
  const uploading = page.evaluate(() =>
    window.core.uploadDocument(
      'یادداشت.txt',
      'خواب کافی تمرکز را بهتر می‌کند. بزرگسالان هفت تا نه ساعت خواب لازم دارند. هوا امروز کمی ابری بود. چای هم خوب بود. گوشی را نیم ساعت پیش از خواب کنار بگذارید. پارسال همه خیلی خسته بودیم.',
    ),
  )
  await expect.poll(() => backend.log.requests.some(({ path }) => path === '/ai/documents')).toBe(true)
  await letPass(page, backend, 10)
  const document = await uploading

  const running = page.evaluate(
    (id) =>
      window.core.runAiTool('summarizer', {
        text: null,
        input_type: 'file',
        document_id: id,
        idempotency_key: crypto.randomUUID(),
      }),
    document.id,
  )
  await expect.poll(() => backend.log.requests.some(({ path }) => path === '/ai/tools/summarizer/runs')).toBe(true)
  await letPass(page, backend, 20)
  expect(await running).toEqual({
    stages: ['در صف'],
    status: 'completed',
    output: expect.stringMatching(/^خواب کافی /),
  })
})

test('a text grows word by word; a connection cut within a letter keeps what had come', async () => {
  const { page, backend } = await openApp({ path: corePage })
  await page.waitForFunction(() => window.core)
  const stream = () =>
    page.evaluate(
      (key) => window.core.streamAiTool('persian_spell_checker', { text: 'من می روم خانه', idempotency_key: key }),
      randomUUID(),
    )
  const whole = await stream()
  expect(whole.map(({ name }) => name)).toEqual(['delta', 'delta', 'delta', 'done'])
  expect(whole.at(-1)!.data).toMatchObject({ output: 'من می‌روم خانه', guest: { remaining: 2 } })
  backend.script.add({ path: '/ai/tools/persian_spell_checker/runs', cut: { events: 2, inLetter: true } })
  expect(await stream()).toEqual(whole.slice(0, 2))
})

test('a tool offers another try whatever went wrong, and says when the application is too old for it', async () => {
  const { page, backend, address } = await openApp({ path: '/home' })
  backend.script.add({
    path: '/ai/tools/summarizer',
    status: 503,
    code: 'FEATURE_DISABLED',
    message: 'در حال تعمیر است.',
  })
  const tool = { slug: 'summarizer', name: 'خلاصه‌ساز', availability: { available: false, reason: 'update_required' } }
  backend.script.add({ path: '/ai/tools/summarizer', data: { tool } })
  await page.goto(`${address}/ai/tools/summarizer`)
  await page.getByText('در حال تعمیر است.').waitFor()
  await page.getByRole('button', { name: 'تلاش دوباره' }).click()
  await page.getByTestId('ai-tool-update-required').waitFor()
  await page.getByRole('heading', { name: 'خلاصه‌ساز' }).waitFor()
})
