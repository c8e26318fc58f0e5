import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import type { Page } from 'playwright-core'

declare global {
  interface Window {
    firstContentAt?: number
  }
}

interface FirstContent {
  /** Milliseconds from the start of the navigation. */
  time: number
  /** Paths of the scripts that were asked for until then. */
  scripts: string[]
}

/** Opens a page and waits for the first frame with a heading that is no skeleton's. */
export async function openUntilContent(page: Page, address: string): Promise<FirstContent> {
  await page.addInitScript(() => {
    const look = () => {
      const shows =
        document.querySelector('#root :is(h1, h2):not([inert] *)') && !document.querySelector('[role=status] > [inert]')
      if (shows) window.firstContentAt ??= performance.now()
      else requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
  })
  await page.goto(address)
  await page.waitForFunction(() => window.firstContentAt)
  return page.evaluate(() => {
    const time = window.firstContentAt!
    const loaded = performance.getEntriesByType('resource').filter((entry) => entry.startTime < time)
    const paths = loaded.map((entry) => new URL(entry.name).pathname)
    return { time, scripts: [...new Set(paths.filter((path) => path.endsWith('.js')))] }
  })
}

/** What the scripts weigh on their way to a phone, in KB. */
export function gzippedSize(folder: string, scripts: string[]): number {
  return scripts.reduce((sum, path) => sum + gzipSync(readFileSync(folder + path)).length, 0) / 1000
}
