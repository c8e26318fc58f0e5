import { copyText } from '#app/theme/copy-text.ts'
import { ApiException } from '#core/api/api-exception.ts'
import type { Container } from '#core/state/providers.ts'
import { openExternalUrl, openInAppBrowser } from '#platform/external-browser.ts'
import { currentPage } from '#ui/overlays/current-page.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { accountRepositoryProvider } from '../providers.ts'

/**
 * Opens the web page where the customer proves who they are, and completes when they are back.
 * `knownLink` serves where no fresh link can be had.
 */
export async function openKycVerification(container: Container, knownLink?: string | null) {
  const page = currentPage()
  const complain = (message: string) => {
    if (page.isOpen()) showToast(copyText(message), 'danger')
  }
  let link: string
  try {
    link = await container.read(accountRepositoryProvider).requestKycVerifyLink()
  } catch (failure) {
    if (!(failure instanceof ApiException)) throw failure
    if (!knownLink) return complain(failure.message)
    link = knownLink
  }
  if (!link) return complain('صفحهٔ احراز هویت در دسترس نیست. کمی بعد دوباره تلاش کنید.')
  if (!(await openInAppBrowser(link)) && !(await openExternalUrl(link))) complain('مرورگر باز نشد.')
}
