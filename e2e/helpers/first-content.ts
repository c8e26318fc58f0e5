import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import type { Page } from 'playwright-core'

declare global {
  interface Window {
    firstContentAt?: number
  }
}

/**
 * To be run in a page when it begins. Notes when the first screen is complete: a banner is there, no skeleton any more,
 * all its pictures have come, and the frame with them has been drawn.
 */
export function noteFirstContent() {
  const isOnScreen = (element: Element) => {
    const { top, left, right } = element.getBoundingClientRect()
    return top < innerHeight && left < innerWidth && right > 0
  }
  const isComplete = () =>
    document.querySelector('#root img:not([alt=""])') &&
    !document.querySelector('[role=status] > [inert]') &&
    [...document.images].every((picture) => picture.complete || !isOnScreen(picture))
  const note = () => {
    window.firstContentAt = performance.now()
  }
  const look = () => {
    if (isComplete()) requestAnimationFrame(() => setTimeout(note))
    else setTimeout(look, 5)
  }
  look()
}

/** Opens a page and gives the paths of the scripts that it has asked for until its first screen is complete. */
export async function scriptsUntilContent(page: Page, address: string): Promise<string[]> {
  await page.addInitScript(noteFirstContent)
  await page.goto(address)
  await page.waitForFunction(() => window.firstContentAt)
  return page.evaluate(() => {
    const loaded = performance
      .getEntriesByType('resource')
      .filter(({ startTime }) => startTime < window.firstContentAt!)
    const paths = loaded.map(({ name }) => new URL(name).pathname)
    return [...new Set(paths.filter((path) => path.endsWith('.js')))]
  })
}

/** What the scripts weigh on their way to a phone, in KB. */
export function gzippedSize(folder: string, scripts: string[]): number {
  return scripts.reduce((sum, path) => sum + gzipSync(readFileSync(folder + path)).length, 0) / 1000
}
