import type { Browser } from 'playwright-core'

/** How long the computer needs for a fixed piece of a page's work right now, in milliseconds. */
export async function computerTime(browser: Browser): Promise<number> {
  const page = await browser.newPage()
  const time = await page.evaluate(() => {
    const times = Array.from({ length: 25 }, () => {
      const start = performance.now()
      const rows = document.createElement('div')
      rows.innerHTML = '<div style="display: flex; padding: 4px"><b>وارنلو</b><span>1234</span></div>'.repeat(300)
      document.body.append(rows)
      rows.getBoundingClientRect()
      rows.remove()
      return performance.now() - start
    })
    return times.toSorted((a, b) => a - b)[12]!
  })
  await page.close()
  return time
}
