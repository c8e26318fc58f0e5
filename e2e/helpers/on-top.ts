import type { Page } from 'playwright-core'

/** The page that shows: those beneath it stay in the document. */
export const onTop = (page: Page) => page.locator('main:visible')
