import { mkdirSync } from 'node:fs'
import type { Server } from 'node:http'
import { parseArgs } from 'node:util'
import type { Browser, Page } from 'playwright-core'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { createBackend } from '#backend/create-backend.ts'
import { BackendHost } from '#backend/host.ts'
import { openPhone } from '../e2e/helpers/phone.ts'
import { askForCode, sentCode, signIn } from '../e2e/helpers/sign-in.ts'
import { buildForTests } from './setup/build-application.ts'
import { launchChromium } from './setup/chromium.ts'
import { startDevServer } from './setup/dev-server.ts'
import { listenFrom } from './setup/listen.ts'
import { serveBuilt } from './setup/serve-built.ts'

const usage = `Pictures of pages as a phone shows them, in both themes: npm run look -- /path [/path …]
  --signed-in [--mobile 0912…]   as a customer with orders and money
  --full                         the whole page, not only the first screen
  --theme dark|light             one theme only
  --wait 500                     milliseconds before the picture
  --eval 'document.…'            runs this in the page first
  --url http://localhost:5173    uses a running server`

const pictureFolder = '.cache/look'
/** Endless lists end here. */
const longestPicture = 5000

const { values, positionals: paths } = parseArgs({
  allowPositionals: true,
  options: {
    'signed-in': { type: 'boolean' },
    mobile: { type: 'string', default: sampleMobile },
    full: { type: 'boolean', default: false },
    theme: { type: 'string' },
    wait: { type: 'string', default: '600' },
    eval: { type: 'string' },
    url: { type: 'string' },
    help: { type: 'boolean', default: false },
  },
})
if (values.help || paths.length === 0) {
  console.log(usage)
  process.exit(values.help ? 0 : 1)
}

mkdirSync(pictureFolder, { recursive: true })
const [address, browser] = await Promise.all([values.url ?? serve(), launchChromium()])
const themes = (['dark', 'light'] as const).filter((theme) => !values.theme || values.theme === theme)
const phones: [theme: string, page: Page][] = []
// One after the other, since a code signs in once.
for (const theme of themes) phones.push([theme, await openPage(browser, theme)])
await Promise.all(phones.map(([theme, page]) => takePictures(page, theme)))
process.exit()

async function serve(): Promise<string> {
  const listen = (server: Server) => listenFrom(server, 5400)
  try {
    const folder = await buildForTests(paths.some((path) => path.startsWith('/dev.html')) ? ['dev.html'] : [])
    return await listen(serveBuilt(folder, new BackendHost(createBackend)))
  } catch (error) {
    console.log(`${error instanceof Error ? error.message : error}\nThe build failed, so modules load one by one.`)
    return (await startDevServer({ listen })).address
  }
}

async function openPage(browser: Browser, theme: 'dark' | 'light'): Promise<Page> {
  const page = await (await openPhone(browser, { theme })).newPage()
  // While a page listens for messages, its network never comes to rest.
  await page.route('**/backend/push/*', (route) => route.fulfill({ status: 204 }))
  page.on('console', (message) => {
    if (message.type() === 'error') console.log(`console: ${message.text()} ${message.location().url}`)
  })
  page.on('pageerror', (error) => console.log(`uncaught: ${error.stack}`))
  if (values['signed-in']) await (values.url ? signInOnPages(page) : signIn(page, address, values.mobile))
  return page
}

/** A server that was started for people lacks the page that signs in faster. */
async function signInOnPages(page: Page): Promise<void> {
  await page.goto(`${address}/login`)
  await askForCode(page, values.mobile)
  await page.getByLabel(/کد تأیید/).fill(await sentCode(address, values.mobile))
  await page.waitForURL(({ pathname }) => !pathname.startsWith('/login'))
}

/** Makes the phone as long as what scrolls in the middle of the page, which may load more of itself meanwhile. */
async function unroll(page: Page): Promise<void> {
  const { width, height } = page.viewportSize()!
  for (let hidden = 1, length = height; hidden > 0 && length < longestPicture; length += hidden) {
    hidden = await page.evaluate(hiddenBelow)
    await page.setViewportSize({ width, height: length + hidden })
    await page.waitForTimeout(Number(values.wait))
  }
}

function hiddenBelow(): number {
  let element = document.elementFromPoint(innerWidth / 2, innerHeight / 2)
  while (element && !/auto|scroll/.test(getComputedStyle(element).overflowY)) element = element.parentElement
  return element ? element.scrollHeight - element.clientHeight : 0
}

async function takePictures(page: Page, theme: string): Promise<void> {
  for (const path of paths) {
    await page.goto(address + path)
    await page.waitForLoadState('networkidle', { timeout: 5000 }).catch(() => {})
    if (values.eval) await page.evaluate(values.eval)
    await page.waitForTimeout(Number(values.wait))
    const name = path.replace(/[^\w-]+/g, '-').replace(/^-|-$/g, '') || 'start'
    const file = `${pictureFolder}/${name}-${theme}.png`
    const screen = page.viewportSize()!
    if (values.full) await unroll(page)
    await page.screenshot({ path: file })
    await page.setViewportSize(screen)
    console.log(file)
  }
}
