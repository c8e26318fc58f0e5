import { withoutDirectionMarks } from './direction-marks.ts'
import { phone } from './phone.ts'

/** Opens addresses outside the application. Each call tells whether something opened. */
interface ExternalBrowser {
  /** Hands the address to another application: a browser, a dialler, a store. */
  openOutside(address: URL): Promise<boolean>
  /** Shows a web page over the application and resolves when the user is back. */
  openOver(address: URL): Promise<boolean>
  /** As `withPageAhead` needs it: gives what closes the page again if no address has come. */
  openAhead(note: string): () => void
}

const backCheckInterval = 500

/** A page of ours can be hidden by the new tab or stand beside it, so both its closing and our return count. */
function untilBack(tab: Window): Promise<void> {
  return new Promise((resolve) => {
    const finish = () => {
      clearInterval(timer)
      document.removeEventListener('visibilitychange', look)
      resolve()
    }
    const look = () => document.visibilityState === 'visible' && finish()
    // A tab that has cut its ties to us says "closed" from the start; while it hides us, that tells nothing.
    const timer = setInterval(() => tab.closed && look(), backCheckInterval)
    document.addEventListener('visibilitychange', look)
  })
}

/** What the phone shows over the page hides it, and is gone when the page is seen again, whichever way the user came. */
function untilShownAgain(): Promise<void> {
  return new Promise((resolve) => {
    const look = () => {
      if (document.visibilityState !== 'visible') return
      document.removeEventListener('visibilitychange', look)
      resolve()
    }
    document.addEventListener('visibilitychange', look)
  })
}

/** Opened ahead of its address. */
let tabAhead: Window | null = null

export const externalBrowser: ExternalBrowser = {
  async openOutside(address) {
    if (phone) return (await phone.Phone.openOutside({ address: address.href })).isOpen
    if (isWebAddress(address)) return openTab(address) !== null
    location.assign(address)
    return true
  },
  async openOver(address) {
    if (phone) {
      const back = untilShownAgain()
      const hasOpened = await phone.Browser.open({ url: address.href }).then(
        () => true,
        () => false,
      )
      if (hasOpened) await back
      return hasOpened
    }
    const tab = openTab(address)
    if (tab) await untilBack(tab)
    return tab !== null
  },
  openAhead(note) {
    // Only Safari's engine knows this event, and only there a press is over once a request has begun.
    if (phone || tabAhead || !('GestureEvent' in globalThis)) return () => {}
    const tab = window.open('', '_blank')
    tab?.document.write(`<!doctype html><meta name="viewport" content="width=device-width">
<meta name="color-scheme" content="light dark"><body dir="rtl" style="font-family:sans-serif;text-align:center;padding-top:40vh">`)
    tab?.document.body.append(note)
    tabAhead = tab
    return () => {
      if (tabAhead !== tab) return
      tab?.close()
      tabAhead = null
    }
  },
}

/** Nothing when the browser has blocked it. The page learns nothing of ours. */
function openTab(address: URL): Window | null {
  const ahead = tabAhead?.closed === false ? tabAhead : null
  tabAhead = null
  ahead?.location.replace(address)
  const tab = ahead ?? window.open(address, '_blank')
  if (tab) tab.opener = null
  return tab
}

/**
 * Runs, right in the press, what opens a page once a request has brought its address: by then some browsers open none any
 * more. They show `note` until the address has come.
 */
export async function withPageAhead<Result>(note: string, work: () => Promise<Result>): Promise<Result> {
  const closeUnused = externalBrowser.openAhead(note)
  try {
    return await work()
  } finally {
    closeUnused()
  }
}

/** These would run script inside the application, reach its own files, or start any part of any other application. */
const refusedSchemes = new Set([
  'javascript:',
  'data:',
  'blob:',
  'file:',
  'content:',
  'about:',
  'intent:',
  'android-app:',
])

const isWebAddress = (address: URL) => address.protocol === 'https:' || address.protocol === 'http:'

const parseAddress = (text: string) => {
  const clean = withoutDirectionMarks(text).trim()
  return URL.canParse(clean) ? new URL(clean) : undefined
}

/** Opens an address in another application; false when it is none or may not be opened. */
export async function openExternalUrl(text: string): Promise<boolean> {
  const address = parseAddress(text)
  if (!address || refusedSchemes.has(address.protocol)) return false
  return externalBrowser.openOutside(address)
}

/** Whether a source's address is that of a web page; all others stay plain text. */
export const isOpenableSourceUrl = (text: string | null): text is string =>
  text !== null && /^https?:\/\/[^/]/.test(text) && URL.canParse(text)

/** Opens a web page and resolves when the user is back; false when nothing opened. */
export async function openInAppBrowser(text: string): Promise<boolean> {
  const address = parseAddress(text)
  if (!address || !isWebAddress(address)) return false
  return externalBrowser.openOver(address)
}
