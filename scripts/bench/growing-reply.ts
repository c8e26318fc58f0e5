import type { Page } from 'playwright-core'

export interface ReplyTimes {
  /** Milliseconds that a few more words take at the beginning of a long reply and near its end. */
  readonly first: number
  readonly last: number
  /** What the step takes that turns it into a stored one. */
  readonly end: number
}

/** Lets the demo page's reply of 10,000 characters grow, and times the page's work for each step. */
export async function timeGrowingReply(page: Page, address: string): Promise<ReplyTimes> {
  await page.goto(`${address}/dev.html?demo=GrowingReply&theme=dark`)
  const button = await page.getByRole('button', { name: 'Next words' }).elementHandle()
  const times = await button!.evaluate(async (button) => {
    const times: number[] = []
    while (!(button as HTMLButtonElement).disabled) {
      const start = performance.now()
      ;(button as HTMLButtonElement).click()
      // React draws once the click is over; the height is known when all is laid out.
      await Promise.resolve()
      document.querySelector('article')!.getBoundingClientRect()
      times.push(performance.now() - start)
      await new Promise((resolve) => setTimeout(resolve))
    }
    return times
  })
  const tenth = Math.floor(times.length / 10)
  return { first: median(times.slice(0, tenth)), last: median(times.slice(-tenth - 1, -1)), end: times.at(-1)! }
}

const median = (times: readonly number[]) => times.toSorted((a, b) => a - b)[Math.floor(times.length / 2)]!
