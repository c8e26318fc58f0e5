import { join } from 'node:path'
import { createServer } from 'vite'
import type { DrawnPicture } from '../../assets/art-src/drawn/drawn-picture.ts'
import type { FloatingOrder } from '../../assets/art-src/floating-video.ts'
import type { ArtOrder } from '../../assets/art-src/page.ts'
import { launchChromium } from './chromium.ts'

/** A browser page that renders pictures, without a graphics card. */
export async function openStudio() {
  const server = await createServer({
    root: 'assets/art-src',
    configFile: false,
    cacheDir: join(process.cwd(), 'node_modules/.vite-art'),
    logLevel: 'warn',
    optimizeDeps: { include: ['three', 'three/examples/jsm/geometries/RoundedBoxGeometry.js'] },
    server: { port: 0, hmr: false, watch: null },
  })
  await server.listen()
  const browser = await launchChromium(
    '--use-angle=swiftshader',
    '--enable-unsafe-swiftshader',
    '--ignore-gpu-blocklist',
  )
  const page = await browser.newPage()
  page.on('pageerror', (error) => console.error(error))
  await page.goto(server.resolvedUrls!.local[0]!)
  await page.waitForFunction(() => 'renderArt' in window)
  return {
    renderArt: (order: ArtOrder) => page.evaluate((order) => window.renderArt(order), order),
    drawFlat: (picture: DrawnPicture) => page.evaluate((picture) => window.drawFlat(picture), picture),
    drawFloating: (order: FloatingOrder) => page.evaluate((order) => window.drawFloating(order), order),
    async close() {
      await browser.close()
      await server.close()
    },
  }
}
