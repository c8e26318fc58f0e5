import type { Browser, CDPSession } from 'playwright-core'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { LocalBackend } from '#backend/create-backend.ts'
import { noteFirstContent } from '../../e2e/helpers/first-content.ts'
import { PlainPage } from './plain-page.ts'

/** A signed-in customer's phone. Each page starts in a process of its own, with nothing but the phone's storage. */
export class ColdPhone {
  private constructor(
    private readonly devtools: CDPSession,
    private readonly browserContextId: string,
    private readonly address: string,
    private readonly slowdown: number,
  ) {}

  static async open(browser: Browser, backend: LocalBackend, address: string, slowdown: number): Promise<ColdPhone> {
    const devtools = await browser.newBrowserCDPSession()
    const { browserContextId } = await devtools.send('Target.createBrowserContext')
    const page = await PlainPage.open(devtools, browserContextId)
    await page.openUntil(`${address}/e2e/helpers/core-page.html`, 'Boolean(window.core)')
    const challenge = await page.evaluate(`core.requestCode('${sampleMobile}').then(({ challenge }) => challenge)`)
    await page.evaluate(`core.signIn('${challenge}', '${backend.codes.latest(sampleMobile)}').then(() => {})`)
    await page.close()
    return new ColdPhone(devtools, browserContextId, address, slowdown)
  }

  /** Milliseconds until a page's first screen is complete. */
  async start(path: string): Promise<number> {
    const page = await PlainPage.open(this.devtools, this.browserContextId)
    const screen = { width: 390, height: 844, deviceScaleFactor: 2, mobile: true }
    await page.send('Emulation.setDeviceMetricsOverride', screen)
    await page.send('Emulation.setCPUThrottlingRate', { rate: this.slowdown })
    await page.send('Network.enable')
    await page.send('Network.setCacheDisabled', { cacheDisabled: true })
    await page.send('Page.enable')
    // tsx wraps functions in this helper, which a page does not have.
    const source = `globalThis.__name = (value) => value; (${noteFirstContent})()`
    await page.send('Page.addScriptToEvaluateOnNewDocument', { source })
    const time = await page.openUntil<number>(this.address + path, 'window.firstContentAt')
    await page.close()
    return time
  }
}
