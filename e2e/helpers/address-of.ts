import type { Page } from 'playwright-core'

/** The path that the application shows. */
export const addressOf = (page: Page): string => new URL(page.url()).pathname
