/*
 * Drives the caption, script and ad tools through a browser page, with a backend that the tests
 * can reach into. Each test gets both from openApp, acts through test ids and visible Persian
 * text, and waits for what the page shows before it goes on. Lost answers, refusals and delays are
 * set up through page routes or backend.script, and they must be in place before the press that is
 * to meet them. Where the page can't prove the outcome, the tests look at the backend's stored
 * brands or its log of requests.
 */
import type { Page, Route } from 'playwright-core'
import { expect, test, vi } from 'vitest'
import { endSessionWith } from '../helpers/end-session-with.ts'
import { giveCredits } from '../helpers/give-credits.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const mobile = '09351112233'
const captions = '/ai/tools/instagram-caption'
const scripts = '/ai/tools/reels-script'
const ads = '/ai/tools/ad-copy-generator'
const request = 'شمع دست‌ساز با رایحهٔ وانیل، ۱۸۰ هزار تومان، ارسال رایگان'

/**
 * Returns once the result sheet is visible, so callers can act on the result straight away. A
 * sheet that is already open would meet that wait at once, which is why it is called where none is
 * shown yet.
 */
async function write(page: Page, text: string) {
  await page.getByTestId('social-text').fill(text)
  await page.getByTestId('social-generate').click()
  await page.getByTestId('result-sheet').waitFor()
}

/**
 * The ids of texts aren't known beforehand, so the row is found by the prefix of its test id, and
 * the first one is taken. It doesn't wait for the text to open: callers wait for the element they
 * need.
 */
async function openLatest(page: Page) {
  await page.getByTestId('social-history').click()
  await page.locator('[data-testid^="history-"]').first().click()
}

async function startNew(page: Page) {
  await page.getByTestId('social-menu').click()
  await page.getByTestId('social-new').click()
}

test('a guest’s caption goes over to their account, and the next one keeps to the brand that they describe', async () => {
  const { page, backend } = await openApp({ path: captions })
  // The test reads the clipboard inside the page, which the browser refuses without these
  // permissions.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  giveCredits(backend, mobile)
  await write(page, request)
  await page.getByTestId('result-copy').click()
  // Copying is asynchronous, so the notice is awaited before the clipboard is read. Otherwise the
  // old content could come back.
  await page.getByText('کپی شد').waitFor()
  const copied = await page.evaluate(() => navigator.clipboard.readText())
  expect(copied).toContain('شمع دست‌ساز')
  // The s flag lets the dot match line breaks too, so the hashtags may stand several lines below
  // the price, but not above it.
  expect(copied).toMatch(/۱۸۰ هزار تومان.*#/s)

  await page.getByTestId('social-sign-in').getByRole('button').click()
  await signInByHand(page, backend, mobile)
  await page.getByTestId('result-sheet').getByText('۱۸۰ هزار تومان').waitFor()
  await page.getByTestId('social-history').click()
  const rows = page.locator('[data-testid^="history-"]')
  await rows.first().waitFor()
  // A count doesn't wait for anything, hence the wait for a first row and then the poll. Exactly
  // one row means that the guest's caption was taken over and not stored a second time.
  await expect.poll(() => rows.count()).toBe(1)
  await page.keyboard.press('Escape')

  await startNew(page)
  await page.getByTestId('social-brands').click()
  await page.getByTestId('brand-new').click()
  // Pressed with no name on purpose: the form has to ask for one and stay open for the fields
  // below.
  await page.getByTestId('brand-save').click()
  await page.getByText('نام برند را بنویسید.').waitFor()
  await page.getByTestId('brand-name').fill('شمع ماه')
  // A Persian comma, spaces and a line break separate the two words. The backend must end up with
  // a list of two, without the spaces around them.
  await page.getByTestId('brand-forbiddenWords').fill('رایگان، \n ارزان')
  // The first save with a name fails for want of a connection. The form keeps what was typed,
  // since the next press sends it without any field being filled again.
  await page.context().setOffline(true)
  await page.getByTestId('brand-save').click()
  await page.getByText('اتصال').first().waitFor()
  await page.context().setOffline(false)
  // Stored, but the answer is lost: there is one brand all the same.
  const loseAnswer = async (route: Route) => {
    // Reading the brands uses the same path, so everything except a POST is passed on untouched.
    if (route.request().method() !== 'POST') return route.fallback()
    // The request really reaches the backend, which stores the brand. Only then is it aborted, so
    // the page sees nothing but a broken connection.
    await route.fetch()
    await route.abort()
  }
  await page.route('**/ai/brand-profiles', loseAnswer)
  await page.getByTestId('brand-save').click()
  // The route is still in place, so a repeated POST would lose its answer as well. The form has to
  // close all the same.
  await page.getByTestId('brand-save').waitFor({ state: 'detached' })
  const [brand, ...others] = backend.brands.of(backend.accounts.byMobile(mobile)!)
  // A brand that was stored twice would turn up in the rest of the list, which must be empty.
  expect([brand?.forbidden_words, others]).toEqual([['رایگان', 'ارزان'], []])
  await page.goBack()

  // Nobody has typed the request again since the new text was begun: it has to be in the field
  // after the way back, with the new brand already chosen.
  await expect.poll(() => page.getByTestId('social-text').inputValue()).toBe(request)
  await page.getByTestId('social-brand').getByText('شمع ماه').waitFor()
  await page.getByTestId('social-generate').click()
  await page.getByTestId('result-sheet').waitFor()
  await page.getByTestId('result-sheet').getByText('شمع ماه').first().waitFor()

  // Set up before the rewrite, because asking for new hashtags sends a request to this path. Once
  // the session has ended, neither the account's text nor its history button may remain on the
  // page.
  endSessionWith(backend, '/ai/tools/instagram_caption_generator/runs')
  await page.getByTestId('social-rewrite').click()
  await page.getByTestId('caption-newHashtags').click()
  await page.getByTestId('social-generate').waitFor()
  await expect.poll(() => page.getByTestId('social-text').inputValue()).toBe('')
  await expect.poll(() => page.getByTestId('social-history').count()).toBe(0)
})

test('where guests have used up their day, the button leads to the sign-in and back to their text', async () => {
  const { page, backend, address } = await openApp()
  // The app was opened without a path so that this route is in place before the tool asks how much
  // is left.
  await page.route('**/api/v1/ai/tools/instagram*', async (route) => {
    const answer = await route.fetch()
    // The backend's own answer is kept apart from one number: "remaining":3, say, becomes
    // "remaining":0. The pattern has no g flag, so only the first match changes.
    await route.fulfill({ response: answer, body: (await answer.text()).replace(/"remaining":\d+/, '"remaining":0') })
  })
  await page.goto(address + captions)
  await page.getByTestId('social-text').fill(request)
  await page.getByTestId('social-generate').click()
  // The press leads to the sign-in and not to a result, so write() can't be used in this test: it
  // would wait for a sheet.
  await signInByHand(page, backend, mobile)
  await expect.poll(() => page.getByTestId('social-text').inputValue()).toBe(request)
})

test('a guest goes on from a script to a caption and to an ad, though it is longer than what guests may type', async () => {
  const { page } = await openApp({ path: scripts })
  await write(page, request)
  await page.getByTestId('handoff-instagram_caption_generator').click()
  // The script arrives as the source of the caption, so the next press works without a word being
  // typed.
  await page.getByText('متن نتیجهٔ قبلی شما منبع این محتوا است.').waitFor()
  await page.getByTestId('social-generate').click()
  await page.getByTestId('part-body').getByText('۱۸۰ هزار تومان').waitFor()
  // Back to the script's own result, so that the ad too is made from the script and not from the
  // caption.
  await page.goBack()
  await page.getByTestId('handoff-ad_copy_generator').click()
  await page.getByTestId('ad-submit').click()
  await page.getByTestId('ad-text-sheet').getByText('۱۸۰ هزار تومان').first().waitFor()
})

test('a caption takes another wording, first line and invitation; new hashtags can be undone', async () => {
  const { page, backend } = await openApp({ path: captions, signedIn: true })
  await openLatest(page)
  const sheet = page.getByTestId('result-sheet')
  await page.getByTestId('variant-v2').click()
  // The choice must have taken effect before anything is rewritten. It is also the first of the
  // four edits that are compared at the end.
  await page.locator('[data-testid="variant-v2"][aria-pressed="true"]').waitFor()

  const rewrite = async (action: string) => {
    await page.getByTestId('social-rewrite').click()
    await page.getByTestId(`caption-${action}`).click()
  }
  await rewrite('moreHooks')
  // A locator is looked up anew at each use, so this one reads the first hook before and after
  // more are asked for. That is why the old wording is kept in a variable.
  const hook = page.getByTestId('hook-0').last()
  const earlier = await hook.innerText()
  await page.getByTestId('hooks-more').click()
  await expect.poll(() => hook.innerText()).not.toBe(earlier)
  // The button can hold more than the hook itself. Its first line is what must appear in the
  // caption, as an exact match.
  const [firstLine = ''] = (await hook.innerText()).split('\n')
  await hook.click()
  await page.getByText('هوک جایگزین شد').waitFor()
  await sheet.getByText(firstLine, { exact: true }).waitFor()

  await rewrite('newCta')
  const alternative = page.getByTestId('cta-alternative-0')
  const invitation = await alternative.innerText()
  await alternative.click()
  await sheet.getByText(invitation).waitFor()

  const hashtags = page.getByTestId('part-text-hashtags')
  // Read before the rewrite, as the undo has to bring back exactly this text.
  const before = await hashtags.innerText()
  await rewrite('newHashtags')
  await page.getByRole('button', { name: 'برگردان' }).click()
  await page.getByText('بازگردانده شد').waitFor()
  await expect.poll(() => hashtags.innerText()).toBe(before)
  const edits = backend.log.requests.filter(({ method }) => method === 'PATCH').map(({ body }) => body)
  // The lists must be equally long, so a fifth edit would fail here too. The undone hashtags show
  // up as a restore, after the variant, the hook and the invitation.
  expect(edits).toMatchObject(['select_variant', 'use_hook', 'update_part', 'restore'].map((op) => ({ op })))
})

test('a script loses no word when its text changes elsewhere; a paid fix can be undone and is checked again', async () => {
  const { page, backend } = await openApp({ path: scripts, signedIn: true })
  await write(page, 'بهترین کیک شکلاتی شهر، سفارش از یک روز قبل، تلفن ۰۹۱۲۰۰۰۱۱۲۲')
  await page.getByTestId('result-edit').click()
  await page.getByTestId('scene-edit-1').click()
  const typed = 'کیک شکلاتی ما را دیده‌اید؟'
  await page.getByTestId('scene-spokenText').fill(typed)
  // Swiped away before it was stored.
  await page.keyboard.press('Escape')
  // Without this wait, the next lines could read the editor that is still closing and not one that
  // was opened afresh.
  await page.getByTestId('scene-spokenText').waitFor({ state: 'detached' })
  await page.getByTestId('scene-edit-1').click()
  await expect.poll(() => page.getByTestId('scene-spokenText').inputValue()).toBe(typed)
  const conflict = { status: 409, code: 'CONFLICT', meta: { tool_code: 'conflict' } }
  // Only the first save meets this conflict. The editor must stay open with the typed words, so
  // that the second press can store them.
  backend.script.add({ path: '/ai/social-content/*', method: 'PATCH', ...conflict })
  await page.getByTestId('scene-save').click()
  await page.getByText('جای دیگری تغییر کرده بود').waitFor()
  await expect.poll(() => page.getByTestId('scene-spokenText').inputValue()).toBe(typed)
  await page.getByTestId('scene-save').click()
  await page.getByTestId('scene-1').getByText(typed).waitFor()
  await page.getByTestId('scene-edit-1').click()
  await page.getByTestId('scene-notes').fill('نه، این نه')
  // The note was never saved, so after the reload it can come only from a draft that the browser
  // has kept.
  await page.reload()
  await openLatest(page)
  await page.getByTestId('result-edit').click()
  await page.getByTestId('scene-edit-1').click()
  await expect.poll(() => page.getByTestId('scene-notes').inputValue()).toBe('نه، این نه')
  // The button beside the draft throws it away, and the one in the next step brings it back. It is
  // thrown away once more at the end, so that no draft is left for the steps below.
  await page.getByTestId('editor-draft').getByRole('button').click()
  await expect.poll(() => page.getByTestId('scene-notes').inputValue()).not.toBe('نه، این نه')
  await page.getByRole('button', { name: 'بازگردانی' }).click()
  await expect.poll(() => page.getByTestId('scene-notes').inputValue()).toBe('نه، این نه')
  await page.getByTestId('editor-draft').getByRole('button').click()
  await page.keyboard.press('Escape')
  // The note never went out, so the last edit in the log is the second save of the spoken text.
  const sent = backend.log.requests.findLast(({ method }) => method === 'PATCH')
  expect(sent?.body).toMatchObject({ part: 'scene', scene: 1, value: { spoken_text: typed } })

  const editPart = async (part: string, text: string) => {
    await page.getByTestId(`part-edit-${part}`).click()
    await page.getByTestId('part-editor').fill(text)
    await page.getByTestId('part-editor-save').click()
    // The next round presses an edit button again, which is only possible once this editor is
    // gone.
    await page.getByTestId('part-editor').waitFor({ state: 'detached' })
  }
  // Emptied parts can be filled again.
  for (const [part, text] of [
    ['hashtags', ''],
    ['caption', ''],
    ['caption', typed],
  ] as const) {
    // The caption is emptied in the second round and filled in the third, so its edit button has
    // to outlast the empty text.
    await editPart(part, text)
  }
  await page.getByTestId('reel-post').getByText(typed).waitFor()

  await page.getByTestId('publish-check').click()
  const phone = page.locator('[data-testid^="notice-privacy-"]')
  const fix = phone.first().getByRole('button', { name: 'اصلاح پیشنهادی' })
  await fix.waitFor()
  // Counted only after a fix is on offer, when the check has surely brought its notices. The undo
  // must lead back to the same number.
  const before = await phone.count()
  await fix.click()
  await page.getByRole('button', { name: 'اصلاح کن' }).click()
  await page.getByTestId('fix-undo').click()
  await page.getByText('بازگردانده شد').waitFor()
  await expect.poll(() => phone.count()).toBe(before)

  // Paid for and mended: it is gone, though nobody could look again.
  backend.script.add({ path: '/ai/social-content/*', method: 'POST', status: 500 })
  await fix.click()
  await page.getByRole('button', { name: 'اصلاح کن' }).click()
  await page.getByTestId('fix-keep').click()
  await page.getByRole('button', { name: 'تلاش دوباره' }).waitFor()
  // The new check has failed, as the button to try again shows, yet the mended notice is already
  // off the list: with two before, one is left.
  await expect.poll(() => phone.count()).toBe(before - 1)
  await page.getByRole('button', { name: 'تلاش دوباره' }).click()
  await page.getByRole('button', { name: 'تلاش دوباره' }).waitFor({ state: 'detached' })
  // The second look succeeds and must not bring the mended notice back.
  await expect.poll(() => phone.count()).toBe(before - 1)
})

test('a check takes as long as the model needs, and the fix that it leads to can be called off', async () => {
  const { page, backend } = await openApp({ path: scripts, signedIn: true })
  await write(page, 'کیک شکلاتی، تلفن ۰۹۱۲۰۰۰۱۱۲۲')
  // Installed after the text has been written, so from here on the page's time can be moved by
  // hand.
  await page.clock.install()
  // Holds back the answer to the check until the returned function is called.
  const answer = backend.script.hold('/ai/social-content/*')
  await page.getByTestId('publish-check').click()
  const sheet = page.getByRole('dialog')
  await sheet.getByText('در حال خواندن متن').waitFor()
  // 200 seconds pass on the page while the request is open. If the page gave up by itself in that
  // time, the late answer would find nobody waiting and no fix would appear.
  await page.clock.fastForward(200_000)
  answer()
  const fix = sheet.getByRole('button', { name: 'اصلاح پیشنهادی' }).first()
  await fix.waitFor()

  // With the backend's time standing still, the fix can't be finished before it is called off.
  backend.clock.freeze()
  await fix.click()
  await page.getByRole('button', { name: 'اصلاح کن' }).click()
  await page.getByTestId('tool-progress').waitFor()
  await page.clock.fastForward(20_000)
  await sheet.getByTestId('tool-call-off').click()
  await expect.poll(() => sheet.getByTestId('tool-call-off').count()).toBe(0)
  // Once it is called off, the same fix can be ordered again.
  await expect.poll(() => fix.isEnabled()).toBe(true)
})

test('what a check has found is counted on its button; a fix whose answer got lost is not offered again', async () => {
  const { page, backend } = await openApp({ path: captions, signedIn: true })
  await write(page, 'بهترین شمع شهر، تلفن ۰۹۱۲۰۰۰۱۱۲۲')
  const check = page.getByTestId('publish-check')
  // The phone number is counted before anyone has pressed the button.
  await check.getByText('(1)').waitFor()
  const remarks = { claims: ['بهترین'], restricted: [], contest: [] }
  // Replaces the model's answer for one call only, so it must be set before the press that starts
  // the check. Together with the phone number, the one claim makes 2.
  vi.spyOn(backend.model, 'write').mockResolvedValueOnce(remarks)
  await check.click()
  const claim = page.locator('[data-testid^="notice-claims-"]')
  await claim.waitFor()
  await page.keyboard.press('Escape')
  await check.getByText('(2)').waitFor()

  await check.click()
  const phone = page.locator('[data-testid^="notice-privacy-"]')
  const fix = phone.getByRole('button', { name: 'اصلاح پیشنهادی' })
  // The answer is lost every time, also when the request is repeated, so the page never learns how
  // the fix went.
  backend.script.add({ path: '/ai/tools/instagram_caption_generator/runs', drop: 'answer', times: 99 })
  await fix.click()
  await page.getByRole('button', { name: 'اصلاح کن' }).click()
  await phone.waitFor({ state: 'detached' })
  await page.getByRole('dialog').getByText('اطلاعات شخصی').waitFor()
})

test('a script that is still being written becomes ready by itself; a link to a text finds its tool', async () => {
  const { page, backend } = await openApp({ path: scripts, signedIn: true })
  await openLatest(page)
  await page.getByTestId('tool-progress').waitFor()
  // Nothing is pressed after this: the page itself has to notice that the script is done.
  backend.clock.advance(60)
  await page.getByTestId('result-sheet').getByText('کارگاه دم‌آوری').first().waitFor()

  const go = (path: string) => page.goto(new URL(path, page.url()).href)
  const pathOf = () => new URL(page.url()).pathname
  const idInHistory = async (button: string) => {
    await page.getByTestId(button).click()
    const id = await page.locator('[data-testid^="history-"]').first().getAttribute('data-testid')
    // The test id is the prefix and the id in one: history-abc gives abc.
    return id!.replace('history-', '')
  }
  await go(captions)
  // The id is read before the page is left, as arguments are worked out before the call. This link
  // doesn't say which tool the text belongs to.
  await go(`/ai/social-content/${await idInHistory('social-history')}`)
  await page.getByTestId('result-sheet').waitFor()
  expect(pathOf()).toBe(captions)
  await go(ads)
  // An ad's id under the caption tool's path, on purpose: the page has to move on to the ad tool
  // by itself.
  await go(`${captions}?c=${await idInHistory('ad-history')}`)
  await page.getByTestId('ad-text-sheet').waitFor()
  expect(pathOf()).toBe(ads)
})
