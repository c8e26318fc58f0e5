import { mkdirSync } from 'node:fs'
import type { Browser, Page } from 'playwright-core'
import { expect, inject, onTestFinished } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { createBackend, type LocalBackend } from '#backend/create-backend.ts'
import { BackendHost } from '#backend/host.ts'
import { launchChromium } from '../../scripts/setup/chromium.ts'
import { serveBuilt } from '../../scripts/setup/serve-built.ts'
import { openPhone, type PhoneOptions } from './phone.ts'
import { signIn } from './sign-in.ts'

interface OpenOptions extends PhoneOptions {
  path?: string
  /** As the sample customer, or as the customer with this mobile number. */
  signedIn?: boolean | string
  /** Only `backend.clock.advance` moves the time: for what the back end would have done before a slow phone shows it. */
  isTimeFrozen?: boolean
}

interface OpenedApp {
  page: Page
  /** The test's own back end: fill it, question it, script its answers. */
  backend: LocalBackend
  address: string
  /** What went wrong in the page unhandled. Whatever is left here at the end fails the test. */
  errors: string[]
}

/** Something hums into the phone's microphone, and nobody is asked whether it may be heard. */
const microphone = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream']

const host = new BackendHost(createBackend)
/** For all files of a worker: both end with its process. */
let running: Promise<{ address: string; browser: Browser }> | undefined
/** The test that the present back end belongs to. */
let owner: string | undefined

/** Opens the application on a phone of its own. A second call in the same test is a second phone with the same back end. */
export async function openApp({ path = '/', signedIn, isTimeFrozen, ...phone }: OpenOptions = {}): Promise<OpenedApp> {
  running ??= start()
  const { address, browser } = await running
  const test = expect.getState().currentTestName
  if (owner !== test) host.reset()
  if (isTimeFrozen) host.current.clock.freeze()
  owner = test

  const context = await openPhone(browser, phone)
  await context.addInitScript(unnameSkeletons)
  context.setDefaultTimeout(15_000)
  const page = await context.newPage()
  const errors: string[] = []
  onTestFinished(async ({ task }) => {
    owner = undefined
    if (task.result?.state === 'fail') await savePicture(page, task.name)
    // Answers that a journey changes on their way may still be under way.
    await page.unrouteAll({ behavior: 'ignoreErrors' })
    // A request that closing cuts off looks like a faulty one.
    const faults = [...host.current.faults]
    await context.close()
    expect(errors, 'errors of the page').toEqual([])
    expect(faults, 'requests that the back end refuses').toEqual([])
  })

  if (signedIn) await signIn(page, address, signedIn === true ? sampleMobile : signedIn)
  collectErrors(page, errors)
  await page.goto(address + path)
  return { page, backend: host.current, address, errors }
}

/** Runs in the page. What a skeleton shows goes at any moment: no journey should find it under the name of the real thing. */
function unnameSkeletons(): void {
  const unname = () => {
    for (const bone of document.querySelectorAll('[data-awaited] > [inert] [data-testid]')) {
      bone.removeAttribute('data-testid')
    }
  }
  new MutationObserver(unname).observe(document, { childList: true, subtree: true })
}

async function start() {
  const server = serveBuilt(inject('application'), host)
  await new Promise<void>((resolve) => server.listen(0, 'localhost', resolve))
  const { port } = server.address() as { port: number }
  const browser = await launchChromium(...microphone)
  return { address: `http://localhost:${port}`, browser }
}

function collectErrors(page: Page, errors: string[]): void {
  page.on('pageerror', (error) => errors.push(String(error.stack ?? error)))
  page.on('console', (message) => {
    // The browser itself notes every refused call; the application's answer to it is what journeys look at.
    const ofCall =
      message.text().startsWith('Failed to load resource') && /\/(api\/v1|backend\/push)\//.test(message.location().url)
    const isOffline = message.text().includes('ERR_INTERNET_DISCONNECTED')
    // What this file adds to each page has no place in a frame without scripts.
    const isInStillFrame = message.text().startsWith("Blocked script execution in 'about:srcdoc'")
    if (message.type() === 'error' && !ofCall && !isOffline && !isInStillFrame) errors.push(message.text())
  })
}

async function savePicture(page: Page, test: string): Promise<void> {
  mkdirSync('.cache/failed', { recursive: true })
  const path = `.cache/failed/${test.replace(/\W+/g, '-')}.png`
  await page.screenshot({ path }).then(
    () => console.log(`Picture of the failed journey: ${path}`),
    () => {},
  )
}
