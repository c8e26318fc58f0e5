import type { Page } from 'playwright-core'
import { openApp } from './open-app.ts'

/** Opens a component's examples. */
export async function openDemo(name: string): Promise<Page> {
  const { page } = await openApp({ path: `/dev.html?demo=${name}&theme=dark` })
  await page.locator('section').waitFor()
  return page
}
