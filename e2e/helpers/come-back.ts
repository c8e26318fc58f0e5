import type { Page } from 'playwright-core'

/** Leaves the application for another one. */
export const leave = (page: Page) => turn(page, 'hidden')

/** Leaves the application for another one, and returns. */
export const comeBack = (page: Page) => turn(page, 'hidden', 'visible')

const turn = (page: Page, ...states: DocumentVisibilityState[]) =>
  page.evaluate((states) => {
    for (const value of states) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }
  }, states)
