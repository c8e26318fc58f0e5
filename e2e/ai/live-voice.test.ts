import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { addressOf } from '../helpers/address-of.ts'
import { openApp } from '../helpers/open-app.ts'

declare global {
  interface Window {
    lines: RTCPeerConnection[]
    microphones: MediaStreamTrack[]
  }
}

/** Notes what the page opens, so that a test can listen in. */
function noteLines() {
  window.lines = []
  window.microphones = []
  const { RTCPeerConnection: Line } = window
  window.RTCPeerConnection = class extends Line {
    constructor() {
      super()
      window.lines.push(this)
    }
  }
  const { mediaDevices } = navigator
  const open = mediaDevices.getUserMedia.bind(mediaDevices)
  mediaDevices.getUserMedia = async (wanted) => {
    const stream = await open(wanted)
    window.microphones.push(...stream.getTracks())
    return stream
  }
}

async function openLiveVoice() {
  const { page, backend } = await openApp({ path: '/ai', signedIn: true })
  await page.addInitScript(noteLines)
  await page.reload()
  await page.getByRole('button', { name: 'گفت‌وگوی زنده' }).first().tap()
  const start = page.getByTestId('live-voice-start')
  await start.waitFor()
  const reports = (call: string) => backend.log.requests.filter(({ path }) => path.endsWith(call))
  return { page, backend, start, reports }
}

const openMicrophones = (page: Page) =>
  page.evaluate(() => window.microphones.filter(({ readyState }) => readyState === 'live').length)

/** How much of the assistant's voice has been played. */
const heardVoice = (page: Page) =>
  page.evaluate(async () => {
    const stats = [...(await window.lines[0]!.getStats()).values()]
    return stats.find(({ type }) => type === 'inbound-rtp')?.totalAudioEnergy ?? 0
  })

test('a call is heard on both sides; ended by its button, it opens its conversation', async () => {
  const { page, start } = await openLiveVoice()
  await page.getByTestId('live-voice-male').tap()
  await start.tap()
  // The provider hears the test browser's microphone beep, and hums an answer.
  await page.getByText('سلام، برای تولد برادرم').waitFor()
  await page.getByText('این گفت‌وگو نمونه است').waitFor()
  await page.getByText('چقدر می‌خواهید خرج کنید؟').waitFor()
  await expect.poll(() => heardVoice(page)).toBeGreaterThan(0)

  await page.getByTestId('live-voice-end').tap()
  await page.getByText('گفت‌وگو پایان یافت').waitFor()
  await expect.poll(() => openMicrophones(page)).toBe(0)
  await page.getByRole('button', { name: 'متن گفت‌وگو' }).click()
  await expect.poll(() => addressOf(page)).toMatch(/^\/ai\/chat\/chat/)
  await page.getByText('چقدر می‌خواهید خرج کنید؟').filter({ visible: true }).waitFor()
})

test('the back key ends a call and keeps what was said', async () => {
  const { page, start } = await openLiveVoice()
  await start.tap()
  await page.getByText('سلام، برای تولد برادرم').waitFor()
  await page.goBack()
  await expect.poll(() => addressOf(page)).toBe('/ai')
  await page.getByRole('button', { name: 'گفت‌وگوها' }).tap()
  await page.getByText('سلام، برای تولد برادرم').waitFor()
})

test('a call that gives way to one in another tab tells itself what was said, once', async () => {
  const { page, start, reports } = await openLiveVoice()
  await start.tap()
  await page.getByText('سلام، برای تولد برادرم').waitFor()
  const tab = await page.context().newPage()
  await tab.goto(page.url())
  await tab.getByTestId('live-voice-start').tap()
  await page.getByText('گفت‌وگو پایان یافت').waitFor()
  const [end] = reports('/end')
  const call = end!.path.replace('/end', '')
  const told = [...reports('/usage'), ...reports('/end')].filter(({ path }) => path.startsWith(call))
  const said = told.flatMap(({ body }) => (body as { transcript: { text: string }[] }).transcript)
  expect(end!.body).toMatchObject({ reason: 'ended_elsewhere' })
  expect(said.filter(({ text }) => text.startsWith('سلام، برای تولد برادرم'))).toHaveLength(1)
})

test('who leaves while the call connects leaves no microphone open and no call behind', async () => {
  const { page, backend, start, reports } = await openLiveVoice()
  const answer = backend.script.hold('/ai/live-voice/sessions')
  await start.tap()
  await page.getByText('در حال اتصال…').waitFor()
  await page.goBack()
  await expect.poll(() => addressOf(page)).toBe('/ai')
  answer()
  await expect
    .poll(() => reports('/end').map(({ body }) => body))
    .toEqual([{ reason: 'customer_ended', transcript: [] }])
  await expect.poll(() => openMicrophones(page)).toBe(0)
})

test('two quick taps start one call, and a microphone that is muted before it opens stays mute', async () => {
  const { page, backend, start, reports } = await openLiveVoice()
  const answer = backend.script.hold('/ai/live-voice/sessions')
  await start.evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })
  await page.getByTestId('live-voice-mute').tap()
  answer()
  await page.getByText('میکروفون خاموش است').waitFor()
  expect(reports('/sessions')).toHaveLength(1)
  const [line, ...others] = await page.evaluate(() =>
    window.lines.map((each) => each.getSenders().map(({ track }) => track?.enabled)),
  )
  expect([line, others]).toEqual([[false], []])
})

test('who writes during a call ends it and goes on in its chat', async () => {
  const { page, start } = await openLiveVoice()
  const message = page.getByTestId('live-voice-text')
  await message.fill('قیمت‌ها را بنویس')
  await page.reload()
  await start.tap()
  await page.getByText('سلام، برای تولد برادرم').waitFor()
  await expect.poll(() => message.inputValue()).toBe('قیمت‌ها را بنویس')
  await page.getByTestId('live-voice-text-send').tap()
  await expect.poll(() => addressOf(page)).toMatch(/^\/ai\/chat\/chat/)
  await expect.poll(() => page.getByTestId('ai-chat-input').inputValue()).toBe('قیمت‌ها را بنویس')
  await page.getByText('هدیه می‌گردم').filter({ visible: true }).waitFor()
  await expect.poll(() => openMicrophones(page)).toBe(0)
})
