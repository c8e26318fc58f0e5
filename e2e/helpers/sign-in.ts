import type { Page } from 'playwright-core'
import type { LocalBackend } from '#backend/create-backend.ts'

/** The code that a running back end has sent to a number. */
export const sentCode = async (address: string, mobile: string): Promise<string> =>
  (await (await fetch(`${address}/backend/control/code/${mobile}`)).json()).code

/** Signs in without the sign-in pages, in a tenth of their time. The application finds the session when it starts. */
export async function signIn(page: Page, address: string, mobile: string): Promise<void> {
  await page.goto(`${address}/e2e/helpers/core-page.html`)
  await page.waitForFunction(() => window.core)
  const { challenge } = await page.evaluate((mobile) => window.core.requestCode(mobile), mobile)
  const code = await sentCode(address, mobile)
  await page.evaluate(([challenge, code]) => window.core.signIn(challenge, code), [challenge, code] as const)
  await page.evaluate((mobile) => window.core.markSignedIn(mobile), mobile)
}

/** Fills the application's own sign-in page, up to the field for the code that is sent. */
export async function askForCode(page: Page, mobile: string): Promise<void> {
  await page.getByLabel('شمارهٔ موبایل').fill(mobile)
  await page.getByRole('checkbox').check()
  await page.getByTestId('login-submit').click()
  await page.getByLabel(/کد تأیید/).waitFor()
}

/** Signs in on the application's own pages, as a guest does who has come to them. */
export async function signInByHand(page: Page, backend: LocalBackend, mobile = '09351112233'): Promise<void> {
  await askForCode(page, mobile)
  await page.getByLabel(/کد تأیید/).fill(backend.codes.latest(mobile)!)
}
