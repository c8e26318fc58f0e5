import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { drag } from '../helpers/drag.ts'
import { openApp } from '../helpers/open-app.ts'

async function openOverlays() {
  const { page } = await openApp({ path: '/e2e/helpers/overlays-page.html' })
  await page.getByRole('heading', { name: 'home' }).waitFor()
  return page
}

const focusedName = (page: Page) =>
  page.evaluate(() => document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent)
const isFocusInside = (page: Page) =>
  page.evaluate(() => Boolean(document.activeElement?.closest('[role="dialog"], [role="alertdialog"]')))

test.each([
  ['Sheet', 'وضعیت سفارش'],
  ['Confirm', 'حذف گفت‌وگو'],
  ['Dialog', 'شارژ کیف پول'],
  ['Drawer', 'گفت‌وگوها'],
  ['Tall panel', 'گفت‌وگوها'],
  ['فیلتر', 'فیلتر سفارش‌ها'],
])('"%s" opens with a name, keeps the focus, and Escape gives it back', async (opener, name) => {
  const page = await openOverlays()
  await page.getByRole('button', { name: opener, exact: true }).first().focus()
  await page.keyboard.press('Enter')
  const dialog = page.getByRole('dialog', { name })
  await dialog.waitFor()
  await expect.poll(() => isFocusInside(page)).toBe(true)
  for (let press = 0; press < 12; press++) {
    await page.keyboard.press('Tab')
    // Past the last control it comes round in the next frame.
    await expect.poll(() => isFocusInside(page)).toBe(true)
  }
  await expect.poll(() => page.getByRole('heading', { name: 'home' }).count()).toBe(0)
  await page.keyboard.press('Escape')
  await dialog.waitFor({ state: 'detached' })
  await expect.poll(() => focusedName(page)).toBe(opener)
})

test('the back action closes one overlay after the other, then leaves the page alone', async () => {
  const page = await openOverlays()
  await page.getByRole('button', { name: 'Dialog', exact: true }).tap()
  await page.getByRole('button', { name: 'حذف' }).tap()
  const sheet = page.getByRole('dialog', { name: 'حذف گفت‌وگو' })
  await sheet.waitFor()
  await page.goBack()
  await sheet.waitFor({ state: 'detached' })
  const dialog = page.getByRole('dialog', { name: 'شارژ کیف پول' })
  await expect.poll(() => dialog.count()).toBe(1)
  await page.goBack()
  await dialog.waitFor({ state: 'detached' })
  await expect.poll(() => page.getByRole('heading', { name: 'home' }).count()).toBe(1)
})

test('a double tap opens one sheet, also while the first one still loads', async () => {
  const page = await openOverlays()
  await page.getByRole('button', { name: 'open', exact: true }).dblclick()
  await page.getByLabel('note').waitFor()
  await page.goBack()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
})

test('a sheet that can’t be drawn closes with a notice; the page and the next sheet are as always', async () => {
  const { page, errors } = await openApp({ path: '/e2e/helpers/overlays-page.html' })
  await page.getByRole('button', { name: 'open broken' }).tap()
  await page.getByText('خطایی پیش آمد').waitFor()
  await page.getByRole('button', { name: 'open', exact: true }).tap()
  await page.getByLabel('note').waitFor()
  errors.length = 0
})

test('a sheet waits under the page that it opened, with what was typed', async () => {
  const page = await openOverlays()
  await page.getByRole('button', { name: 'open', exact: true }).tap()
  await page.getByLabel('note').fill('unsent')
  await page.getByRole('button', { name: 'terms' }).tap()
  const search = page.getByLabel('search')
  await search.tap()
  await search.pressSequentially('vps')
  await page.keyboard.press('Escape')
  await expect.poll(() => search.inputValue()).toBe('vps')
  await expect.poll(() => page.getByRole('dialog').count()).toBe(0)
  await page.goBack()
  await page.getByRole('dialog', { name: 'sheet with a link' }).waitFor()
  await expect.poll(() => page.getByLabel('note').inputValue()).toBe('unsent')
  await page.goBack()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
})

test('a finger that moves in a text field leaves its sheet open, one beside it pulls the sheet down', async () => {
  const page = await openOverlays()
  await page.getByRole('button', { name: 'open', exact: true }).tap()
  const note = page.getByLabel('note')
  await note.fill('unsent')
  const pullFrom = async (place: Locator) => {
    const { y } = (await place.boundingBox())!
    await (await drag(page, 840 - y, y + 4)).letGo()
  }
  await pullFrom(note)
  await expect.poll(() => note.inputValue()).toBe('unsent')
  await pullFrom(page.getByRole('heading', { name: 'sheet with a link' }))
  await page.getByRole('dialog').waitFor({ state: 'detached' })
})

test('a pressed answer reaches the caller, and a new notice takes the place of the old one', async () => {
  const page = await openOverlays()
  await page.getByRole('button', { name: 'Danger notice' }).tap()
  await expect.poll(() => page.getByRole('status').textContent()).toContain('اتصال اینترنت')
  await page.getByRole('button', { name: 'Sheet', exact: true }).tap()
  await page.getByRole('button', { name: 'لغو شده' }).dblclick()
  await expect.poll(() => page.getByRole('status').textContent()).toBe('لغو شده')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
})

test('a code selected by hand is copied without its invisible marks', async () => {
  const page = await openOverlays()
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.getByText('AB-12').selectText()
  await page.keyboard.press('ControlOrMeta+C')
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe('کد: AB-12')
})

test('a video goes on in full size from where it stood, at its speed, and waits there meanwhile', async () => {
  const page = await openOverlays()
  const videos = () =>
    page.locator('video').evaluateAll((all: HTMLVideoElement[]) =>
      all.map(({ paused, muted, playbackRate, currentTime }) => ({
        paused,
        muted,
        playbackRate,
        second: Math.trunc(currentTime),
      })),
    )
  const waiting = { paused: true, muted: true, playbackRate: 1.5, second: 4 }
  await page.getByRole('button', { name: /سرعت پخش/ }).tap()
  await page.getByRole('dialog').getByRole('button', { name: '1.5×' }).tap()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await page.getByRole('button', { name: 'تمام‌صفحه' }).tap()
  await expect.poll(async () => (await videos())[1]?.second, { timeout: 15_000 }).toBeGreaterThan(4)
  await expect.poll(videos).toMatchObject([waiting, { paused: false, muted: false, playbackRate: 1.5 }])
  await page.getByRole('button', { name: 'بستن تمام‌صفحه' }).tap()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await expect.poll(videos).toEqual([waiting])
})
