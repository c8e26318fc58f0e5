import { Notifier } from '#core/state/notifier.ts'
import type { Container } from '#core/state/providers.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { accountSummaryProvider } from '../providers.ts'
import { openKycVerification } from './open-kyc-verification.ts'

/** Leads to the identity verification, and reads the account again when the customer is back from it. */
export class KycBannerState extends Notifier<{ readonly busy: boolean }> {
  #linkOpened = false
  #stopListening = () => {}

  constructor(private readonly container: Container) {
    super({ busy: false })
  }

  protected override onOpen() {
    this.#stopListening = appLifecycle.listen((state) => {
      if (state !== 'resumed') return
      this.#reloadAccount()
      this.#linkOpened = false
    })
  }

  protected override onClose() {
    this.#stopListening()
  }

  async openVerification(knownLink: string | null) {
    this.update({ busy: true })
    this.#linkOpened = true
    try {
      await openKycVerification(this.container, knownLink)
      // The page may have stood beside the application, which then was never left.
      this.#reloadAccount()
    } finally {
      this.update({ busy: false })
    }
  }

  #reloadAccount() {
    if (this.#linkOpened) this.container.invalidate(accountSummaryProvider)
  }
}
