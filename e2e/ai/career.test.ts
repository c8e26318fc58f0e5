import { expect, test } from 'vitest'
import { wordFile } from '#backend/documents/word/word-file.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const home = '/ai/tools/resume-builder'
const story =
  'من سارا کریمی هستم، طراح محصول. از ۱۳۹۶ تا ۱۳۹۸ در استودیو نیک‌پرداز به عنوان طراح رابط کاربری کار کردم. از خرداد ۱۳۹۸ تا الان در دیجی‌نما مدیر محصول هستم. فیگما و React بلدم.'

test('a guest tells their working life in free words, makes a resume of it, signs in and finds it', async () => {
  const { page, backend } = await openApp({ path: home })
  // There is nothing yet to make a resume of; the refusal leads to where it is told.
  await page.getByRole('button', { name: 'رزومهٔ تازه' }).click()
  await page.getByTestId('create-resume').click()
  await page.getByTestId('ai-error').getByRole('button', { name: 'پروفایل شغلی' }).click()
  await page.getByTestId('contact-email').waitFor()
  await page.goBack()
  await page.getByTestId('career-import-text').click()
  const text = page.getByTestId('career-free-text')
  await text.fill('کوتاه')
  await page.getByTestId('career-free-text-submit').click()
  await page.getByText('کمی بیشتر بنویسید').waitFor()
  await text.fill(story)
  await page.getByTestId('career-free-text-submit').click()
  backend.clock.advance(10)

  const earlier = page.getByTestId('review-experiences-0')
  await earlier.waitFor()
  await page.getByText('از خرداد ۱۳۹۸ تا الان در دیجی‌نما مدیر محصول هستم.').waitFor()
  await earlier.check()
  // What was ticked by hand is there again, even after a restart.
  await page.reload()
  await page.getByTestId('career-import-waiting').getByRole('button').click()
  await expect.poll(() => earlier.isChecked()).toBe(true)
  await page.context().setOffline(true)
  await page.getByTestId('import-merge').click()
  await page.getByText('اتصال').first().waitFor()
  await expect.poll(() => earlier.isChecked()).toBe(true)
  await page.context().setOffline(false)
  // Added, but the answer is lost: once more adds nothing.
  backend.script.add({ path: '/ai/career/imports/*', method: 'POST', drop: 'answer' })
  await page.getByTestId('import-merge').click()
  await earlier.waitFor({ state: 'detached' })
  const card = page.getByTestId('career-profile-card')
  await card.getByText('سوابق کاری:').waitFor()

  await card.click()
  await page.getByTestId('basics-name').fill('سارا کریمی')
  await page.getByTestId('basics-title').fill('طراح محصول')
  await page.getByTestId('contact-email').fill('sara@example.com')
  await page.getByTestId('step-experiences').click()
  await page.getByTestId('add-experiences').click()
  await page.getByTestId('item-save').click()
  await page.getByText('«عنوان شغلی» را بنویسید.').waitFor()
  await page.getByTestId('field-role').fill('کارآموز طراحی')
  await page.getByTestId('field-start').fill('۱۳۹۵/۴')
  await page.getByTestId('item-save').click()
  await page.getByTestId('section-experiences').getByText('1395/04').waitFor()
  await page.getByTestId('step-template').click()
  await page.getByTestId('template-accent').click()
  await page.getByTestId('step-finish').click()
  await page.getByTestId('wizard-create').click()
  await page.waitForURL(/resumes\/res/)
  await page.goBack()

  const made = page.getByText('رزومهٔ طراح محصول')
  await made.waitFor()
  await page.getByTestId('career-sign-in').getByRole('button').click()
  await signInByHand(page, backend)
  await page.getByTestId('career-import-file').waitFor()
  await made.waitFor()
})

test('what was told waits until it is in the profile, even after a restart, and then makes room; what was typed since stays', async () => {
  const { page, backend } = await openApp({ path: home, signedIn: true })
  const text = page.getByTestId('career-free-text')
  const merge = page.getByTestId('import-merge')
  const type = async (words: string) => {
    await page.getByTestId('career-import-text').click()
    await text.fill(words)
  }
  const read = async () => {
    await page.getByTestId('career-free-text-submit').click()
    backend.clock.advance(10)
    await merge.waitFor()
    await page.keyboard.press('Escape')
    await merge.waitFor({ state: 'detached' })
  }
  const takeAfterRestart = async () => {
    await page.reload()
    await page.getByTestId('career-import-waiting').getByRole('button').click()
    await merge.click()
    await merge.waitFor({ state: 'detached' })
    await page.getByTestId('career-import-text').click()
  }
  const more = `${story} سه سال هم در شیراز درس داده‌ام.`
  await type(story)
  await read()
  await type(more)
  await page.keyboard.press('Escape')
  await text.waitFor({ state: 'detached' })
  await takeAfterRestart()
  await expect.poll(() => text.inputValue()).toBe(more)
  await read()
  await takeAfterRestart()
  await expect.poll(() => text.inputValue()).toBe('')

  // Both were paid for.
  await text.fill(story)
  await read()
  await type(more)
  await read()
  await takeAfterRestart()
  await page.keyboard.press('Escape')
  await takeAfterRestart()
  expect(await page.getByTestId('career-import-waiting').count()).toBe(0)
})

test('an old resume is read while its owner looks at another one; the review waits until they are back', async () => {
  const { page, backend } = await openApp({ path: home, signedIn: true })
  const file = wordFile({
    title: 'نیلوفر رستمی',
    blocks: [
      { heading: 'سوابق کاری' },
      { paragraph: ['مربی برنامه‌نویسی، آموزشگاه نوآوران، ۱۳۹۴ – ۱۳۹۵'] },
      { heading: 'مهارت‌ها' },
      { paragraph: ['Svelte، تدریس'] },
    ],
  })
  const choosing = page.waitForEvent('filechooser')
  await page.getByTestId('career-import-file').click()
  await (await choosing).setFiles({ name: 'resume.docx', mimeType: 'application/msword', buffer: Buffer.from(file) })
  const calls = (method: string) =>
    backend.log.requests.filter((call) => call.method === method && call.path.includes('/runs')).length
  await expect.poll(() => calls('POST')).toBe(1)
  await page.getByText('رزومهٔ سال گذشته').click()
  await page.waitForURL(/resumes\/res/)
  const reads = calls('GET')
  backend.clock.advance(30)
  await expect.poll(() => calls('GET')).toBeGreaterThan(reads)
  await expect.poll(() => page.getByTestId('import-merge').count()).toBe(0)
  await page.goBack()
  await page.getByTestId('import-merge').waitFor()
  // Closed by mistake: it needn't be read, and paid, again.
  await page.keyboard.press('Escape')
  await page.getByTestId('career-import-waiting').getByRole('button').click()
  await page.getByTestId('import-discard').click()
  await page.getByRole('dialog').getByRole('button', { name: 'حذف', exact: true }).click()
  await page.getByText('کنار گذاشته شد.').waitFor()
  // Meanwhile the one that was being written is ready.
  await page.getByText('در حال ساخت').waitFor({ state: 'detached' })
})

test('somebody writes their profile on two devices over a slow network, and leaves in mid-word: nothing is lost', async () => {
  const { page, backend } = await openApp({ path: home, signedIn: true })
  const { page: other } = await openApp({ path: `${home}/profile`, signedIn: true })
  await other.getByTestId('basics-title').waitFor()
  await page.getByTestId('career-profile-card').click()
  await page.getByTestId('basics-title').fill('مدیر فنی')
  await page.getByTestId('profile-saved').getByText('ذخیره شد').waitFor()
  await other.getByTestId('step-languages').click()
  await other.getByTestId('add-awards').click()
  await other.getByTestId('field-title').fill('بهترین پایان‌نامه')
  await other.getByTestId('item-save').click()
  // The first phone has changed the profile. The form stays open, and another press saves it.
  await other.getByText('جای دیگری تغییر کرده').waitFor()
  await other.getByTestId('item-save').click()
  await other.getByTestId('section-awards').getByText('بهترین پایان‌نامه').waitFor()

  backend.script.add({ path: '/career/profile', method: 'PATCH', delay: 400 })
  await page.getByTestId('basics-name').fill('نیلوفر رستمی‌ف')
  await page.goBack()
  const card = page.getByTestId('career-profile-card')
  await card.getByText('نیلوفر رستمی‌ف').waitFor()
  await card.getByText('مدیر فنی').waitFor()
  await card.getByText('افتخارات').waitFor()
})
