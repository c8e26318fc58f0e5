import type { Page } from 'playwright-core'
import type { LocalBackend } from '#backend/create-backend.ts'

/**
 * Lets time go by, for the back end and for a page that asks it now and then. To be called on a page whose clock the
 * test has taken over before the waiting began: `await page.clock.install()`.
 */
export async function letPass(page: Page, backend: LocalBackend, seconds: number): Promise<void> {
  backend.clock.advance(seconds)
  await page.clock.fastForward(seconds * 1000)
}
