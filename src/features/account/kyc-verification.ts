import { ApiException } from '#core/api/api-exception.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier, notifierProvider } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { openExternalUrl, openInAppBrowser, withPageAhead } from '#platform/external-browser.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { currentPage } from '#ui/overlays/current-page.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { accountRepositoryProvider, accountSummaryProvider } from './providers.ts'

/** What shows until the page has come. */
export const identityPageNote = () => copyText('در حال رفتن به صفحهٔ احراز هویت…')

/**
 * Leads to the web page where customers prove who they are, and reads the account again once they are back.
 * Its state tells whether that is under way.
 */
class KycVerification extends Notifier<boolean> {
  constructor(private readonly container: Container) {
    super(false)
  }

  async openVerification(knownLink: string | null | undefined) {
    if (this.state) return
    this.state = true
    try {
      await withPageAhead(identityPageNote(), () => this.#openPage(knownLink))
    } finally {
      this.state = false
    }
  }

  async #openPage(knownLink: string | null | undefined) {
    const page = currentPage()
    const isSameUser = sameSession(this.container)
    const complain = (message: string) => {
      if (page.isOpen()) showToast(copyText(message), 'danger')
    }
    let link: string
    try {
      link = await this.container.read(accountRepositoryProvider).requestKycVerifyLink()
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      if (!knownLink) return complain(failure.message)
      link = knownLink
    }
    if (!isSameUser()) return
    if (!link) complain('صفحهٔ احراز هویت در دسترس نیست. کمی بعد دوباره تلاش کنید.')
    else if (await openInAppBrowser(link)) this.#reloadAccount()
    else if (await openExternalUrl(link)) this.#reloadAccountOnReturn()
    else complain('مرورگر باز نشد.')
  }

  #reloadAccount() {
    this.container.invalidate(accountSummaryProvider)
  }

  #reloadAccountOnReturn() {
    const stop = appLifecycle.listen((state) => {
      if (state !== 'resumed') return
      stop()
      this.#reloadAccount()
    })
  }
}

export const kycVerificationProvider = notifierProvider('kycVerification', (ref) => new KycVerification(ref.container))

/** `knownLink` serves where no fresh link can be had. */
export const openKycVerification = (container: Container, knownLink?: string | null) =>
  container.read(kycVerificationProvider.notifier).openVerification(knownLink)
