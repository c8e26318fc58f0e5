import type { Page } from 'playwright-core'
import { createBackend } from '#backend/create-backend.ts'
import { BackendHost } from '#backend/host.ts'
import { fingerOn } from '../e2e/helpers/finger-on.ts'
import { gzippedSize, scriptsUntilContent } from '../e2e/helpers/first-content.ts'
import { openPhone } from '../e2e/helpers/phone.ts'
import { ColdPhone } from './bench/cold-phone.ts'
import { computerTime } from './bench/computer-time.ts'
import { type TapTimes, timeFirstTaps } from './bench/first-taps.ts'
import { type ReplyTimes, timeGrowingReply } from './bench/growing-reply.ts'
import { buildForTests } from './setup/build-application.ts'
import { launchChromium } from './setup/chromium.ts'
import { listenFrom } from './setup/listen.ts'
import { serveBuilt } from './setup/serve-built.ts'

const rounds = 16
/** A cheap phone is about this much slower than a desk computer. */
const slowdown = 4
/** What such a phone needs for the work of `computerTime`, in milliseconds. */
const phoneTime = 40
const frameTime = 1000 / 60

const folder = await buildForTests(['dev.html', 'scripts/bench/bare.html'])
const host = new BackendHost(createBackend)
const address = await listenFrom(serveBuilt(folder, host), 5400)
const browser = await launchChromium()

const phone = await ColdPhone.open(browser, host.current, address, slowdown)
const bare: number[] = []
const home: number[] = []
// In turns, so that whatever else the computer does slows both alike.
for (let round = 0; round < rounds; round += 1) {
  bare.push(await phone.start('/scripts/bench/bare.html'))
  home.push(await phone.start('/'))
}
// Plain React with home's own elements, styles and two requests comes to 1.2; the application's scripts, encrypted store
// and components make 2.2 to 2.4 of it. More is a start that has grown, or a busy computer.
report('Home, against the same content in nothing but React', quickest(home) / quickest(bare), 2.5)

const scripts = await onPhone((page) => scriptsUntilContent(page, address))
report('Scripts before home, against 160 KB', gzippedSize(folder, scripts) / 160, 1)

const tabs: number[] = []
// A computer that shares its processor can take twice as long at one moment as at the next: the phone would do so too.
while (tabs.length < 8) {
  const time = await computerTime(browser)
  const longest = await onPhone(visitAllTabs, phoneTime / time)
  if (Math.abs((await computerTime(browser)) / time - 1) < 0.15) tabs.push(longest)
}
report('Longest frame while all tabs are visited first, against a 60th of a second', quickest(tabs), 3)

const taps: TapTimes[] = []
for (let round = 0; round < 4; round += 1) taps.push(await onPhone((page) => timeFirstTaps(page, address)))
const [product, tab] = [taps.map(({ product }) => product), taps.flatMap(({ tabs }) => tabs)].map(quickest)
report("A product's page from the first tap on, against a tab's", product! / tab!, 1.5)

const rows = await onPhone(async (page) => {
  await page.goto(`${address}/dev.html?demo=PagedListView&theme=dark`)
  await page.getByRole('button', { name: '10,000 rows' }).click()
  await page.getByText('سفارش 1', { exact: true }).and(page.locator(':not([inert] *)')).waitFor()
  const phone = await page.context().newCDPSession(page)
  return longestFrame(page, async () => {
    // As fast as a thumb can throw it.
    await phone.send('Input.synthesizeScrollGesture', {
      x: 190,
      y: 600,
      yDistance: -20_000,
      speed: 10_000,
      gestureSourceType: 'touch',
      preventFling: true,
    })
  })
})
report('Longest frame while scrolling 10,000 rows, against a 60th of a second', rows)

const replies: ReplyTimes[] = []
for (let round = 0; round < 4; round += 1) replies.push(await onPhone((page) => timeGrowingReply(page, address)))
const timeOf = (part: keyof ReplyTimes) => quickest(replies.map((times) => times[part]))
report('The last tenth of a long AI reply, against its first', timeOf('last') / timeOf('first'), 2)
report('The step that ends it, against a usual one', timeOf('end') / timeOf('last'), 3)
process.exit()

async function onPhone<Result>(use: (page: Page) => Promise<Result>, rate = slowdown): Promise<Result> {
  const context = await openPhone(browser, { reducedMotion: false })
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate })
  const result = await use(page)
  await context.close()
  return result
}

async function visitAllTabs(page: Page): Promise<number> {
  await scriptsUntilContent(page, address)
  const buttons = await page.getByRole('navigation').getByRole('button').all()
  const taps = await Promise.all(buttons.map(fingerOn))
  // Home has drawn its lower end by then.
  await page.waitForTimeout(2500)
  return longestFrame(page, async () => {
    // At the pace of somebody who looks at the pages; a thumb rests on a button for about this long.
    for (const tap of taps) {
      await tap(0, 70)
      await page.waitForTimeout(1000)
    }
  })
}

/** In frames that a phone would have drawn meanwhile. */
async function longestFrame(page: Page, act: () => Promise<void>): Promise<number> {
  const frames = await page.evaluateHandle(() => {
    const seen = { longest: 0 }
    let last = performance.now()
    const follow = (now: number) => {
      seen.longest = Math.max(seen.longest, now - last)
      last = now
      requestAnimationFrame(follow)
    }
    requestAnimationFrame(follow)
    return seen
  })
  await act()
  return Math.round((await frames.jsonValue()).longest / frameTime)
}

/** The time that a quarter of the runs stays below: other programs only ever add to one. */
function quickest(times: number[]): number {
  return times.toSorted((a, b) => a - b)[Math.floor(times.length / 4)]!
}

function report(figure: string, ratio: number, limit?: number): void {
  const verdict =
    limit === undefined ? '' : ratio <= limit ? ` (at most ${limit}: good)` : ` (at most ${limit}: TOO MUCH)`
  console.log(`${figure}: ${ratio.toFixed(2)}${verdict}`)
}
