import { mkdirSync } from 'node:fs'
import { parseArgs } from 'node:util'
import { openPhone } from '../e2e/support/phone.ts'
import { signIn } from '../e2e/support/sign-in.ts'
import { launchChromium } from './setup/chromium.ts'
import { startDevServer } from './setup/dev-server.ts'
import { listenFrom } from './setup/listen.ts'

const USAGE = `Pictures of pages as a phone shows them, in both themes: npm run look -- /path [/path …]
  --signed-in [--mobile 0912…]   as a customer with orders and money
  --full                         the whole page, not only the first screen
  --theme dark|light             one theme only
  --wait 500                     milliseconds before the picture
  --eval 'document.…'            runs this in the page first
  --url http://localhost:5173    uses a running server`

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    'signed-in': { type: 'boolean' },
    mobile: { type: 'string', default: '09121234567' },
    full: { type: 'boolean' },
    theme: { type: 'string' },
    wait: { type: 'string', default: '600' },
    eval: { type: 'string' },
    url: { type: 'string' },
  },
})
if (positionals.length === 0) {
  console.log(USAGE)
  process.exit(1)
}

const FOLDER = '.cache/look'
mkdirSync(FOLDER, { recursive: true })
const server = values.url
  ? undefined
  : await startDevServer({ listen: (server) => listenFrom(server, 5400), isLive: false })
const address = values.url ?? server!.address
const browser = await launchChromium()

for (const theme of ['dark', 'light'] as const) {
  if (values.theme && values.theme !== theme) continue
  const context = await openPhone(browser, { theme })
  const page = await context.newPage()
  page.on('console', (message) => message.type() === 'error' && console.log(`console: ${message.text()}`))
  page.on('pageerror', (error) => console.log(`uncaught: ${error.stack}`))
  if (values['signed-in']) await signIn(page, address, values.mobile)

  for (const path of positionals) {
    await page.goto(address + path, { waitUntil: 'load' })
    await page.waitForLoadState('networkidle', { timeout: 5000 }).catch(() => {})
    if (values.eval) await page.evaluate(values.eval)
    await page.waitForTimeout(Number(values.wait))
    const name = path.replace(/[^\w-]+/g, '-').replace(/^-|-$/g, '') || 'start'
    const file = `${FOLDER}/${name}-${theme}.png`
    await page.screenshot({ path: file, fullPage: values.full ?? false })
    console.log(file)
  }
}

await browser.close()
await server?.close()
process.exit()
