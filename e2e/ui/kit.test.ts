import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { openApp } from '../helpers/open-app.ts'
import { openDemo } from '../helpers/open-demo.ts'

/** Writes as a phone's keyboard does: the word is being composed until it is committed. */
async function compose(page: Page, steps: string[]) {
  const phone = await page.context().newCDPSession(page)
  for (const text of steps) {
    await phone.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })
  }
  return { commit: (text: string) => phone.send('Input.insertText', { text }) }
}

const rows = (page: Page) => page.getByText(/^سفارش \d+$/).and(page.locator(':not([inert] *)'))

const caretOf = (page: Page) => page.evaluate(() => (document.activeElement as HTMLInputElement | null)?.selectionStart)

test('a word that a keyboard composes is left alone until it is done', async () => {
  const page = await openDemo('AppTextField')
  const name = page.getByLabel('نام', { exact: true }).first()
  await name.fill('ab')
  await name.press('Home')
  const word = await compose(page, ['س', 'سا', 'سا۱۲'])
  await expect.poll(() => name.inputValue()).toBe('سا۱۲ab')
  await word.commit('سا۱۲')
  await expect.poll(() => name.inputValue()).toBe('سا12ab')
  await expect.poll(() => caretOf(page)).toBe(4)
})

test('digits typed inside an amount stay at the caret', async () => {
  const page = await openDemo('AppTextField')
  const amount = page.getByLabel('مبلغ (تومان)')
  await amount.fill('1250000')
  await expect.poll(() => amount.inputValue()).toBe('1,250,000')
  await amount.press('Home')
  await amount.press('ArrowRight')
  await page.keyboard.type('۹8')
  await expect.poll(() => Promise.all([amount.inputValue(), caretOf(page)])).toEqual(['198,250,000', 3])
})

test('the next digit of a code follows the others, wherever the cells are tapped', async () => {
  const page = await openDemo('AppTextField')
  const code = page.getByLabel(/کد تأیید/).first()
  await expect.poll(() => code.inputValue()).toBe('12')
  await code.tap({ position: { x: 10, y: 20 } })
  await page.keyboard.type('7')
  await expect.poll(() => code.inputValue()).toBe('127')
})

test('pasting by a button replaces the selection and passes the formatters', async () => {
  const page = await openDemo('AppTextField')
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  const key = page.getByLabel('کلید حساب')
  await key.fill('1234')
  await key.evaluate((field: HTMLInputElement) => field.setSelectionRange(1, 3))
  await page.evaluate(() => navigator.clipboard.writeText('ab-۵'))
  await page.getByRole('button', { name: 'چسباندن' }).click()
  await expect.poll(() => key.inputValue()).toBe('1AB54')
  await expect.poll(() => caretOf(page)).toBe(4)
})

test('a choice gives the focus back to its field, though the list opens on what was chosen', async () => {
  const page = await openDemo('Choices')
  const focused = page.locator(':focus')
  const field = page.getByRole('button', { name: /^زبان/ }).first()
  await field.press('Enter')
  await expect.poll(() => focused.getAttribute('aria-pressed')).toBe('true')
  await page.keyboard.press('Escape')
  await expect.poll(() => focused.getAttribute('id')).toBe(await field.getAttribute('id'))
})

test('a list follows its search field, which keeps the focus', async () => {
  const page = await openDemo('PagedListView')
  const search = page.getByPlaceholder('جست‌وجو')
  await search.pressSequentially('کارت')
  await rows(page).first().waitFor()
  await expect.poll(() => search.inputValue()).toBe('کارت')
  await expect.poll(() => search.evaluate((field) => field === document.activeElement)).toBe(true)
})

test('a list loads on while its end is near, and draws only what is near the screen', async () => {
  const page = await openDemo('PagedListView')
  await page.mouse.move(190, 500)
  await expect
    .poll(
      async () => {
        await page.mouse.wheel(0, 3000)
        return rows(page).last().textContent()
      },
      { timeout: 20_000 },
    )
    .toBe('سفارش 40')
  await expect.poll(() => rows(page).count()).toBeLessThan(20)
})

test('the rows of a list keep their distance', async () => {
  const page = await openDemo('PagedListView')
  const cards = () =>
    rows(page).evaluateAll((titles) =>
      titles.slice(0, 2).map((title) => {
        const { top, bottom } = title.closest('[style*="absolute"]')!.firstElementChild!.getBoundingClientRect()
        return { top, bottom }
      }),
    )
  const distance = async () => {
    const [first, second] = await cards()
    return first && second && second.top - first.bottom
  }
  await expect.poll(distance).toBeCloseTo(12, 0)
})

test('a clip plays to its end and is ready to be played again', async () => {
  const page = await openDemo('AudioPlayers')
  const player = page.getByTestId('speech-player').first()
  const time = player.getByTestId('speech-time')
  await expect.poll(() => time.textContent()).toBe('0:00 / 1:35')
  await player.getByLabel('پخش', { exact: true }).click()
  await player.getByLabel('توقف').waitFor()
  await expect.poll(() => time.textContent()).toMatch(/ \/ 0:12$/)
  await player.getByTestId('speech-seek').focus()
  await page.keyboard.press('End')
  await player.getByLabel('پخش', { exact: true }).waitFor()
  await expect.poll(() => time.textContent()).toBe('0:00 / 0:12')
})

test('a seek bar that a screen reader sets moves the sound', async () => {
  const page = await openDemo('AudioPlayers')
  const player = page.getByTestId('speech-player').first()
  await player.getByLabel('پخش', { exact: true }).click()
  await player.getByLabel('توقف').click()
  await player.getByTestId('speech-seek').evaluate((slider: HTMLInputElement) => {
    slider.valueAsNumber = 7000
    for (const event of ['input', 'change']) slider.dispatchEvent(new Event(event, { bubbles: true }))
  })
  await player.getByLabel('پخش', { exact: true }).click()
  await expect.poll(() => player.getByTestId('speech-time').textContent()).toMatch(/^0:0[89]/)
})

test.each(['the user', 'a microphone that goes away'])(
  'a recording keeps the focus in its field, says that the microphone is on and is ended by %s',
  async (end) => {
    const page = await openDemo('AudioInputField')
    const microphone = await page.evaluateHandle(() => {
      const context = new AudioContext()
      const microphone = context.createMediaStreamDestination()
      const tone = new OscillatorNode(context)
      tone.connect(microphone)
      tone.start()
      navigator.mediaDevices.getUserMedia = async () => microphone.stream
      return microphone.stream
    })
    const focused = page.locator('button:focus')
    await page.getByRole('button', { name: 'ضبط صدا' }).first().press('Enter')
    await page.getByRole('status').getByText('در حال ضبط').waitFor({ state: 'attached' })
    await expect.poll(() => focused.textContent()).toBe('پایان ضبط')
    await page.getByText(/^0?0:01 \//).waitFor()
    if (end === 'the user') await focused.press('Enter')
    else await microphone.evaluate((stream) => stream.getTracks()[0]?.stop())
    await expect.poll(() => focused.textContent()).toBe('تغییر')
  },
)

test('a video whose data was there before it was shown plays all the same', async () => {
  const path = '/e2e/helpers/overlays-page.html'
  const { page } = await openApp({ path })
  await page.addInitScript(() => {
    Object.defineProperty(HTMLMediaElement.prototype, 'readyState', { get: () => HTMLMediaElement.HAVE_METADATA })
    Object.defineProperty(HTMLVideoElement.prototype, 'videoHeight', { get: () => 720 })
    addEventListener('loadedmetadata', (event) => event.stopImmediatePropagation(), { capture: true })
  })
  await page.goto(new URL(path, page.url()).href)
  await page.getByTestId('video-play').first().waitFor()
})

test('parts inside isolated runs of a Persian line stand where their text does', async () => {
  const page = await openDemo('LinkifiedText')
  const order = await page.evaluate(() => {
    const line = document.createElement('p')
    line.innerHTML = 'مدل \u2066<i>A</i>\u2069 و \u2066<i>B</i>\u2069 و \u2066<i>C</i> <i>D</i>\u2069'
    document.body.append(line)
    const parts = [...line.querySelectorAll('i')]
    return parts
      .sort((a, b) => a.getBoundingClientRect().x - b.getBoundingClientRect().x)
      .map((part) => part.textContent)
  })
  expect(order).toEqual(['C', 'D', 'B', 'A'])
})

test('a growing field can send with the enter key; it keeps Persian digits and its focus', async () => {
  const page = await openDemo('AppTextField')
  const message = page.getByLabel('پیام')
  await message.fill('کد ۱۲')
  await message.press('Shift+Enter')
  await page.keyboard.type('سلام')
  await message.press('Enter')
  await page.getByText('کد ۱۲ سلام').waitFor()
  await expect.poll(() => message.inputValue()).toBe('')
  await expect.poll(() => message.evaluate((field) => field === document.activeElement)).toBe(true)
})

test('a field grows with its text where the browser doesn’t see to it', async () => {
  const page = await openDemo('AppTextField')
  await page.addStyleTag({ content: 'textarea { field-sizing: fixed !important }' })
  await page.evaluate(() => {
    CSS.supports = () => false
  })
  const story = page.getByLabel('شرح مشکل').first()
  const height = async () => (await story.boundingBox())!.height
  await story.fill('یک خط')
  const least = await height()
  await story.fill('یک\nدو\nسه\nچهار\nپنج')
  await expect.poll(height).toBeGreaterThan(least + 30)
  await story.fill('یک خط')
  await expect.poll(height).toBe(least)
})

test('a drop-down offers its options, opens at the chosen one and reports a choice', async () => {
  const page = await openDemo('Choices')
  const reason = page.getByTestId('reason')
  await reason.tap()
  await page.getByTestId('reason-late').tap()
  await expect.poll(() => reason.textContent()).toBe('سفارش به موقع تحویل نشد')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await reason.tap()
  const chosen = page.getByRole('dialog', { name: 'علت' }).getByRole('button', { pressed: true })
  await expect.poll(() => chosen.evaluate((option) => option === document.activeElement)).toBe(true)
})

test('a conversation stays at its end, and whoever reads further up is not moved', async () => {
  const page = await openDemo('ConversationScroller')
  const list = page.getByTestId('conversation')
  const press = (name: string) => page.getByRole('button', { name, exact: true }).tap()
  const position = () => list.evaluate((scroller) => Math.round(scroller.scrollTop))
  const placeOf = (message: string) =>
    list.getByText(message, { exact: true }).evaluate((text) => text.getBoundingClientRect().top)
  const scrollTo = (top: number) => list.evaluate((scroller, top) => scroller.scrollTo({ top }), top)

  await press('grow')
  await expect.poll(position).toBe(0)
  await scrollTo(-30)
  await press('new')
  await expect.poll(position).toBe(0)

  await scrollTo(-700)
  const end = page.getByRole('button', { name: 'end', exact: true })
  await end.waitFor()
  const place = await placeOf('پیام 7')
  const moved = async () => Math.abs((await placeOf('پیام 7')) - place)
  for (const change of ['grow', 'grow', 'new', 'new', 'older', 'older']) {
    await press(change)
    await expect.poll(moved).toBeLessThan(1)
  }
  await end.tap()
  await expect.poll(position).toBe(0)
  await end.waitFor({ state: 'detached' })
})
