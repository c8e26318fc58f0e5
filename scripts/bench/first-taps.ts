import type { Locator, Page } from 'playwright-core'
import { fingerOn } from '../../e2e/helpers/finger-on.ts'

export interface TapTimes {
  /** Of each tab. */
  readonly tabs: number[]
  readonly product: number
}

/** Milliseconds until a page stands there that is opened for the first time. */
export async function timeFirstTaps(page: Page, address: string): Promise<TapTimes> {
  await page.goto(`${address}/store/gift-cards`)
  const product = page.getByTestId('product-steam').and(page.locator(':not([inert] *)'))
  await product.waitFor()
  const times = { product: await timeTap(page, product), tabs: [] as number[] }
  await page.goto(address)
  const tabs = page.getByRole('navigation').getByRole('button')
  await tabs.first().waitFor()
  // The first one shows already.
  for (const tab of (await tabs.all()).slice(1)) times.tabs.push(await timeTap(page, tab))
  return times
}

async function timeTap(page: Page, place: Locator): Promise<number> {
  // Whoever looks at a page before they tap gives it the time to complete.
  await page.waitForTimeout(2500)
  const tap = await fingerOn(place)
  const opening = await page.evaluateHandle(() => {
    const topPage = () => [...document.querySelectorAll('[data-shown]')].at(-1)!
    const left = topPage()
    const time = new Promise<number>((resolve) => {
      const follow = ({ timeStamp }: Event) => {
        const look = () => {
          const isThere = topPage() !== left && !topPage().querySelector('[data-awaited] > [inert]')
          if (isThere) resolve(performance.now() - timeStamp)
          else requestAnimationFrame(look)
        }
        look()
      }
      addEventListener('pointerdown', follow, { capture: true, once: true })
    })
    return { time }
  })
  await tap(0, 70)
  return opening.evaluate(({ time }) => time)
}
