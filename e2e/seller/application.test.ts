import { expect, test } from 'vitest'
import { comeBack } from '../helpers/come-back.ts'
import { openApp } from '../helpers/open-app.ts'
import { pageOpenedBy } from '../helpers/page-opened-by.ts'

const mobile = '09351112233'

test('a customer applies, proves who they are and is approved', async () => {
  const { page, backend } = await openApp({ path: '/market/seller/orders', signedIn: mobile })
  backend.clock.freeze()
  const customer = backend.accounts.byMobile(mobile)!
  // The page is for sellers, and leads to where one becomes one.
  await page.getByRole('button', { name: 'پنل فروشنده' }).click()
  await page.getByTestId('seller-start').click()
  await page.getByTestId('application-start').click()

  await page.getByTestId('step-terms').click()
  await page.getByTestId('terms-accept').check()
  await page.getByTestId('terms-send').click()
  await page.getByText('پذیرفته شد').waitFor()

  await page.getByTestId('step-profile').click()
  await page.getByTestId('profile-name').fill('کارت‌سرای مهر')
  await page.getByTestId('profile-slug').fill('Arman')
  await page.getByText('varnelo.com/market/sellers/arman').waitFor()
  await page.getByTestId('profile-save').click()
  await page.getByText('این آدرس را فروشگاه دیگری گرفته است.').waitFor()
  await page.getByTestId('profile-slug').fill('mehr card')
  await page.getByTestId('hours-sat-to').click()
  await page.getByTestId('hours-sat-to-17:00').click()
  await page.getByTestId('profile-save').click()
  await page.getByText('اطلاعات فروشگاه ذخیره شد.').waitFor()
  expect(backend.market.storeOf(customer)).toMatchObject({
    slug: 'mehr-card',
    workingHours: { sat: { from: '09:00', to: '17:00' } },
  })

  await page.getByTestId('step-payout').click()
  await page.getByTestId('account-holder').fill('سارا مهرابی')
  await page.getByTestId('account-iban').fill('IR06 2960 0000 0010 0324 2000 02')
  await page.getByTestId('account-save').click()
  await page.getByText('شمارهٔ شبا باید IR و 24 رقم درست باشد.').waitFor()
  // Closed by mistake, the sheet still has what was typed.
  await page.goBack()
  await page.getByTestId('step-payout').click()
  await expect.poll(() => page.getByTestId('account-holder').inputValue()).toBe('سارا مهرابی')
  await page.getByTestId('account-iban').fill('IR06 2960 0000 0010 0324 2000 01')
  await page.getByTestId('account-save').click()
  await page.getByText('IR•• •••• 0001').waitFor()

  await page.getByTestId('step-identity').click()
  const site = await pageOpenedBy(page.getByTestId('identity-start'))
  await site.getByText('ارسال مدارک').click()
  await expect.poll(() => customer.kyc.status).toBe('submitted')
  await site.close()
  await page.getByTestId('step-identity').getByText('در انتظار بررسی').waitFor()
  backend.clock.advance(20)
  await comeBack(page)

  await page.getByTestId('application-submit').click()
  await page.getByText('ارسال', { exact: true }).click()
  await page.getByText('درخواست شما در حال بررسی است', { exact: true }).waitFor()
  backend.clock.advance(20)
  await comeBack(page)
  await page.getByText('رفتن به پنل فروشنده').click()
  await page.getByTestId('seller-store').getByText('کارت‌سرای مهر').waitFor()
})
