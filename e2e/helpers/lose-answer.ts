import type { Page } from 'playwright-core'

/**
 * The next request to a path is done, but its answer lost. A browser repeats a request whose connection breaks: here it
 * hears of the failure at once.
 */
export const loseAnswer = (page: Page, path: string) =>
  page.route(
    `**/api/v1${path}`,
    async (route) => {
      await route.fetch()
      await route.abort('connectionreset')
    },
    { times: 1 },
  )
