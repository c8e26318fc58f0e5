import type { Locator, Page } from 'playwright-core'

/** Presses a button that opens another page, such as the bank's, and gives that. */
export async function pageOpenedBy(button: Locator): Promise<Page> {
  const [opened] = await Promise.all([button.page().context().waitForEvent('page'), button.click()])
  return opened
}
