import { appLinkPath } from '#core/navigation/app-link-path.ts'
import { navigateTo } from '#core/navigation/navigate-to.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { openExternalUrl, openInAppBrowser } from '#platform/external-browser.ts'

/** Their links open in the messenger itself. */
const telegramHosts = ['t.me', 'telegram.me']

/** Opens an address that the user tapped in a text: here when it leads to one of our pages, else outside. */
export async function openMessageLink(navigator: Navigator, siteUrl: string, address: string): Promise<void> {
  if (!URL.canParse(address)) return
  const path = appLinkPath(address, siteUrl)
  if (path) return void navigateTo(navigator, path)
  if (telegramHosts.includes(new URL(address).hostname) && (await openExternalUrl(address))) return
  if (!(await openInAppBrowser(address))) await openExternalUrl(address)
}
