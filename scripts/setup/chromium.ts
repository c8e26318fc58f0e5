import { spawnSync } from 'node:child_process'
import { existsSync, mkdirSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { delimiter, join } from 'node:path'
import { chromium } from 'playwright-core'

/** The headless shell starts in half the time. */
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']
const otherPlaces = [
  chromium.executablePath(),
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
]

function findChromium(): string | undefined {
  const onPath = (process.env.PATH ?? '').split(delimiter).flatMap((folder) => names.map((name) => join(folder, name)))
  return [process.env.CHROMIUM ?? '', ...onPath, ...otherPlaces].find((path) => path !== '' && existsSync(path))
}

/** Chromium's path, installed by the system's package manager when that is allowed; ends the program without one. */
export function requireChromium(): string {
  const found = findChromium() ?? (installWithApt() ? findChromium() : undefined)
  if (found) return found
  console.error(
    'No Chromium found. Install Chromium or Google Chrome (Debian, Ubuntu: sudo apt-get install chromium), or name one: CHROMIUM=/path/to/chrome',
  )
  process.exit(1)
}

function installWithApt(): boolean {
  const root = process.getuid?.() === 0
  const run = (...args: string[]) => {
    const [command, ...rest] = root ? args : ['sudo', '-n', ...args]
    return (
      spawnSync(command!, rest, { stdio: 'ignore', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } })
        .status === 0
    )
  }
  if (!run('apt-get', '--version')) return false
  console.log('Installing Chromium …')
  run('apt-get', 'update')
  // Flags are drawn with the emoji font.
  const install = (browser: string) => run('apt-get', 'install', '-y', browser, 'fonts-noto-color-emoji')
  return install('chromium-headless-shell') || install('chromium')
}

export function launchChromium(...args: string[]) {
  // Its files lie there, and not every system has made the folder that it names.
  mkdirSync(tmpdir(), { recursive: true })
  // Containers give little shared memory.
  return chromium.launch({ executablePath: requireChromium(), args: ['--disable-dev-shm-usage', ...args] })
}
