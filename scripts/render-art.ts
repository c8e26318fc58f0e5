import { mkdirSync, readdirSync, writeFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import { parseArgs } from 'node:util'
import { chromium } from 'playwright-core'
import { createServer } from 'vite'
import type { Order } from '../assets/art-src/page.ts'
import { requireChromium } from './setup/chromium.ts'

const USAGE = `Renders the illustrations of assets/art-src/pictures/: npm run art [-- name …]
  --draft   quick and small, into .cache/art/`

const SOURCES = 'assets/art-src'

/** Pictures that are shown large; the others stand in tiles and rows. */
const HEIGHTS = new Map([
  ['ai_hero', 640],
  ['auth_phone', 720],
  ['auth_phone_tablet', 760],
  ['auth_code', 720],
  ['orders_empty', 760],
  ['account_guest', 600],
  ['ai_tools_hero', 440],
  ['wallet_topup_hero', 500],
])
const TILE_HEIGHT = 384

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { draft: { type: 'boolean' }, help: { type: 'boolean' } },
})
if (values.help) {
  console.log(USAGE)
  process.exit()
}

const folder = values.draft ? '.cache/art' : 'assets/images/art'
mkdirSync(folder, { recursive: true })
const all = readdirSync(join(SOURCES, 'pictures')).map((file) => basename(file, '.ts'))

const server = await createServer({
  root: SOURCES,
  configFile: false,
  cacheDir: join(process.cwd(), 'node_modules/.vite-art'),
  logLevel: 'warn',
  optimizeDeps: { include: ['three', 'three/examples/jsm/geometries/RoundedBoxGeometry.js'] },
  server: { port: 0, hmr: false, watch: null },
})
await server.listen()
const browser = await chromium.launch({
  executablePath: requireChromium(),
  chromiumSandbox: process.getuid?.() !== 0,
  args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'],
})
const page = await browser.newPage()
page.on('pageerror', (error) => console.error(error))
await page.goto(server.resolvedUrls!.local[0]!)
await page.waitForFunction(() => 'renderArt' in window)

for (const name of positionals.length ? positionals : all) {
  const order: Order = values.draft
    ? { name, height: 300, passes: 10, type: 'image/webp' }
    : { name, height: HEIGHTS.get(name) ?? TILE_HEIGHT, passes: 48, ...format(name) }
  const address = await page.evaluate((order) => window.renderArt(order), order)
  const bytes = Buffer.from(address.slice(address.indexOf(',') + 1), 'base64')
  const file = join(folder, `${name}.${order.type === 'image/png' ? 'png' : 'webp'}`)
  writeFileSync(file, bytes)
  console.log(`${file}  ${Math.round(bytes.length / 1024)} KB`)
}
await browser.close()
await server.close()

function format(name: string): Pick<Order, 'type' | 'quality'> {
  return name.endsWith('_hero') && name !== 'ai_hero' ? { type: 'image/png' } : { type: 'image/webp', quality: 0.84 }
}
