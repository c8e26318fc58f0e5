import type { Browser, BrowserContext } from 'playwright-core'

export interface PhoneOptions {
  theme?: 'dark' | 'light'
  /** Animations run only when this is false. */
  reducedMotion?: boolean
}

/** A browser window of its own that behaves like a phone. */
export async function openPhone(browser: Browser, options: PhoneOptions = {}): Promise<BrowserContext> {
  const { theme = 'dark', reducedMotion = true } = options
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'fa-IR',
    timezoneId: 'Asia/Tehran',
    colorScheme: theme,
    reducedMotion: reducedMotion ? 'reduce' : 'no-preference',
  })
  // tsx wraps named functions in this helper, which a page does not have.
  await context.addInitScript('globalThis.__name = (value) => value')
  await context.addInitScript((mode) => {
    if (localStorage.getItem('vl.theme_mode') === null) localStorage.setItem('vl.theme_mode', mode)
  }, theme)
  return context
}
