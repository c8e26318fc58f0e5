import type { Page } from 'playwright-core'

interface Call {
  /** "Security.copy" */
  readonly name: string
  readonly options?: Record<string, unknown>
}

declare global {
  interface Window {
    notePhoneCall: (call: Call) => Promise<void>
    tellPage: (event: string, value?: unknown) => void
  }
}

/**
 * Has the pages to come run as in the Android package, with a stand-in for its plugins. It keeps what it is given over a
 * new start, and `started` tells what that start was for.
 */
export async function runInPackage(page: Page, { started }: { started?: [event: string, value: unknown] } = {}) {
  const called: Call[] = []
  await page.exposeFunction('notePhoneCall', (call: Call) => void called.push(call))
  await page.addInitScript(standIn, started)
  return {
    /** The options of all calls to that method so far, in all starts. */
    calls: (name: string) => called.filter((call) => call.name === name).map(({ options }) => options),
    tell: (event: string, value?: unknown) =>
      page.evaluate(([event, value]) => window.tellPage(event, value), [event, value] as const),
    /** What lies in the phone's encrypted store. */
    stored: () => page.evaluate(() => localStorage.getItem('stand-in.store') ?? ''),
  }
}

/** Runs in the page. */
function standIn(started?: [event: string, value: unknown]) {
  const listeners = new Map<string, (value: unknown) => void>()
  // Like the phone, it keeps an event until somebody listens.
  const waiting = new Map(started && [started])
  window.tellPage = (event, value) => {
    const listener = listeners.get(event)
    if (listener) listener(value)
    else waiting.set(event, value)
  }
  const answers: Record<string, (options: Record<string, string>) => unknown> = {
    'Phone.describe': () => ({
      version: '3.1.0',
      build: '30100',
      manufacturer: 'Xiaomi',
      model: 'Redmi 9',
      androidRelease: '12',
    }),
    'Network.getStatus': () => ({ connected: true }),
    'Notices.hasMessaging': () => ({ value: true }),
    'Security.readStore': () => ({ text: localStorage.getItem('stand-in.store') ?? undefined }),
    'Security.writeStore': ({ text }) => localStorage.setItem('stand-in.store', text!),
    'Files.append': ({ folder, name }) => ({ path: `/cache/outgoing/${folder}/${name}` }),
    'Saving.save': () => ({ isSaved: true }),
    'Share.share': () => Promise.reject(new Error('Share canceled')),
  }
  const addListener = (event: string, listener: (value: unknown) => void) => {
    listeners.set(event, listener)
    if (waiting.has(event)) setTimeout(listener, 0, waiting.get(event))
    waiting.delete(event)
    return { remove: () => listeners.delete(event) }
  }
  const pluginNamed = (plugin: string) =>
    new Proxy(
      {},
      {
        get(_, method: string) {
          if (method === 'addListener') return addListener
          const name = `${plugin}.${method}`
          return async (options: Record<string, string>) => {
            await window.notePhoneCall({ name, options })
            return answers[name]?.(options)
          }
        },
      },
    )
  Object.assign(window, { Capacitor: { Plugins: new Proxy({}, { get: (_, name: string) => pluginNamed(name) }) } })
}
