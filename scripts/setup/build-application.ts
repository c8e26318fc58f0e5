import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdirSync, mkdtempSync, readdirSync, rmSync } from 'node:fs'
import { build } from 'vite'

/** In a process of its own, whose memory is free again afterwards. False when it fails. */
export async function buildApplication(folder: string): Promise<boolean> {
  const options = ['--outDir', folder, '--logLevel', 'warn']
  const build = spawn(process.execPath, ['node_modules/vite/bin/vite.js', 'build', ...options], { stdio: 'inherit' })
  process.once('exit', () => build.kill())
  const [status] = await once(build, 'exit')
  return status === 0
}

/**
 * The application with the helping pages of `e2e/helpers`, in a folder of its own that goes when the program ends.
 * Each further page is built by itself: pages built together share files, and the application would not be what ships.
 */
export async function buildForTests(furtherPages: string[] = []): Promise<string> {
  mkdirSync('.cache', { recursive: true })
  const folder = mkdtempSync('.cache/built-')
  // A build that is interrupted still writes for a moment.
  process.once('exit', () => rmSync(folder, { recursive: true, force: true, maxRetries: 9 }))
  const helpers = readdirSync('e2e/helpers').filter((file) => file.endsWith('.html'))

  // Under vitest this is "test", and the build would hold React's slow and large development version.
  const nodeEnv = process.env.NODE_ENV ?? ''
  process.env.NODE_ENV = 'production'
  try {
    const groups = [['index.html'], helpers.map((file) => `e2e/helpers/${file}`), ...furtherPages.map((page) => [page])]
    await Promise.all(groups.map((pages) => buildPages(folder, pages)))
  } finally {
    process.env.NODE_ENV = nodeEnv
  }
  return folder
}

async function buildPages(folder: string, pages: string[]): Promise<void> {
  const isApplication = pages[0] === 'index.html'
  await build({
    logLevel: 'warn',
    build: {
      outDir: folder,
      emptyOutDir: false,
      copyPublicDir: isApplication,
      rolldownOptions: {
        input: pages,
        // Pages built together would otherwise start each other's scripts.
        ...(!isApplication && { output: { codeSplitting: true } }),
      },
    },
  })
}
