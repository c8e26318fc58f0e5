import { mkdirSync, readdirSync, writeFileSync } from 'node:fs'
import { basename, dirname, join } from 'node:path'
import { parseArgs } from 'node:util'
import UPNG from 'upng-js'
import { homeBanners } from '#backend/pictures/home-banners.ts'
import { type StoryPicture, storyPictures, storySize } from '#backend/pictures/story-pictures.ts'
import { androidPictures } from '../assets/art-src/drawn/android-pictures.ts'
import { appIcons } from '../assets/art-src/drawn/app-icons.ts'
import { banner } from '../assets/art-src/drawn/banner.ts'
import { catalogue } from '../assets/art-src/drawn/catalogue.ts'
import type { DrawnPicture } from '../assets/art-src/drawn/drawn-picture.ts'
import { gamePictures } from '../assets/art-src/drawn/games.ts'
import { serviceBadges } from '../assets/art-src/drawn/service-badges.ts'
import { floatingArt, story } from '../assets/art-src/drawn/story.ts'
import type { ArtOrder } from '../assets/art-src/page.ts'
import { openStudio } from './setup/art-studio.ts'

const usage = `Renders the pictures that the application ships: npm run art [-- what …]
  wallet, ai_hero …   one illustration of assets/art-src/pictures/
  catalogue           product pictures
  badges              the services of virtual numbers
  icons               the application's icon for browsers and for Android
  banners             the local back end's home banners
  games               the local back end's games
  stories             the local back end's stories
  --draft             illustrations quick and small, into .cache/art/`

/** Illustrations that are shown large; the others stand in tiles and rows. */
const heights = new Map([
  ['ai_hero', 640],
  ['auth_phone', 720],
  ['auth_phone_tablet', 760],
  ['auth_code', 720],
  ['orders_empty', 760],
  ['account_guest', 600],
  ['ai_tools_hero', 400],
  ['wallet_topup_hero', 440],
])
const tileHeight = 384
const asPng = new Set(['ai_tools_hero', 'wallet_topup_hero'])

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { draft: { type: 'boolean' }, help: { type: 'boolean' } },
})
if (values.help) {
  console.log(usage)
  process.exit()
}

const illustrations = readdirSync('assets/art-src/pictures').map((file) => basename(file, '.ts'))
const all = [...illustrations, 'catalogue', 'badges', 'icons', 'banners', 'games', 'stories']
const unknown = positionals.filter((what) => !all.includes(what))
if (unknown.length > 0) {
  console.error(`Not known: ${unknown.join(', ')}. There are: ${all.join(', ')}`)
  process.exit(1)
}

const studio = await openStudio()
const wanted = positionals.length > 0 ? positionals : all
for (const what of wanted) {
  if (what === 'catalogue') await drawAll(catalogue)
  else if (what === 'badges') await drawAll(serviceBadges)
  else if (what === 'icons') await drawIcons()
  else if (what === 'banners') await drawBanners()
  else if (what === 'stories') await drawStories()
  else if (what === 'games') await drawAll(gamePictures())
  else await renderIllustration(what)
}
await studio.close()

async function renderIllustration(name: string): Promise<void> {
  const order: ArtOrder = values.draft
    ? { name, height: 300, passes: 10, type: 'image/webp' }
    : {
        name,
        height: heights.get(name) ?? tileHeight,
        passes: 48,
        type: asPng.has(name) ? 'image/png' : 'image/webp',
      }
  const ending = order.type === 'image/png' ? 'png' : 'webp'
  const folder = values.draft ? '.cache/art' : 'assets/images/art'
  save(join(folder, `${name}.${ending}`), await studio.renderArt(order))
}

async function drawAll(pictures: DrawnPicture[]): Promise<void> {
  for (const picture of pictures) save(picture.file, await studio.drawFlat(picture))
}

async function drawIcons(): Promise<void> {
  await drawAll(appIcons)
  for (const { file, text } of androidPictures) writeFileSync(file, text)
}

async function drawBanners(): Promise<void> {
  for (const entry of homeBanners) {
    const art = await studio.renderArt({ name: entry.art, height: 520, passes: 48, type: 'image/webp' })
    await drawAll([banner(entry, 'tablet', art), banner(entry, 'desktop', art)])
  }
}

async function drawStories(): Promise<void> {
  for (const entry of Object.values<StoryPicture>(storyPictures)) {
    const art = await studio.renderArt({ name: entry.art, height: 540, passes: 48, type: 'image/webp' })
    const picture = story(entry, art)
    if (!entry.isVideo) await drawAll([picture])
    else {
      const ground = await studio.drawFlat(picture)
      save(picture.file, await studio.drawFloating({ ground, art, place: floatingArt, ...storySize, seconds: 6 }))
    }
  }
}

function save(file: string, address: string): void {
  const drawn = Buffer.from(address.slice(address.indexOf(',') + 1), 'base64')
  const bytes = file.endsWith('.png') ? packedTighter(drawn) : drawn
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(file, bytes)
  console.log(`${file}  ${Math.round(bytes.length / 1024)} KB`)
}

/** Browsers pack PNGs in haste; the same picture takes a third less. */
function packedTighter(png: Buffer): Buffer {
  const picture = UPNG.decode(new Uint8Array(png).buffer)
  return Buffer.from(UPNG.encode(UPNG.toRGBA8(picture), picture.width, picture.height, 0))
}
