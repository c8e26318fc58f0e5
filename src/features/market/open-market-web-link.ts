import { sameSession } from '#core/api/session/same-session.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { openExternalUrl, openInAppBrowser } from '#platform/external-browser.ts'
import { currentPage } from '#ui/overlays/current-page.ts'
import { NoticeWrapper } from '#ui/overlays/notice-wrapper.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { marketRepositoryProvider } from './market-repository.ts'

/** How often a page of the web site was asked for: after two taps only one opens. */
let taps = 0

/** Opens a part of the marketplace that only the web site has, such as "/market/buy-requests". */
export async function openMarketWebLink(container: Container, path: string): Promise<void> {
  const tap = ++taps
  const complain = complainOnThisPage()
  const isSameUser = sameSession(container)
  const address = await NoticeWrapper.run(() => container.read(marketRepositoryProvider).createWebLink(path))
  if (address === undefined || !isSameUser() || tap !== taps) return
  if (!(await openInAppBrowser(address)) && !(await openExternalUrl(address))) complain()
}

/** Opens an address that is known already, such as that of the marketplace's rules. */
export async function openBrowserLink(address: string | null): Promise<void> {
  const complain = complainOnThisPage()
  if (address && !(await openInAppBrowser(address))) complain()
}

function complainOnThisPage(): () => void {
  const page = currentPage()
  return () => {
    if (page.isOpen()) showToast(copyText('مرورگر باز نشد.'), 'danger')
  }
}
