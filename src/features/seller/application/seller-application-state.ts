/*
 * Runs the actions of the application that need no form: starting it, proving one's identity and
 * submitting it. Each goes through send under its own flag and through takeStep, which also
 * refreshes the record. Identifying and submitting first ask the user in a sheet, and go on only
 * with a yes and while the notifier is still open.
 */
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { identityPageNote, openKycVerification } from '#features/account/kyc-verification.ts'
import { withPageAhead } from '#platform/external-browser.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showSuccessToast, showToast } from '#ui/overlays/toast.ts'
import { showIdentityPanel } from './IdentityPanel.tsx'
import { refreshSellerOnboarding } from './onboarding-repository.ts'
import { takeStep } from './take-step.ts'

interface SellerApplicationValues {
  readonly starting: boolean
  readonly identifying: boolean
  readonly submitting: boolean
}

/** What the parts of the page get. */
export interface ApplicationProps {
  readonly state: SellerApplicationValues
  readonly page: SellerApplicationState
}

/** What the application does without a form: to begin, to prove who one is, to have it reviewed. */
export class SellerApplicationState extends SendingNotifier<SellerApplicationValues> {
  constructor(container: Container) {
    super(container, { starting: false, identifying: false, submitting: false })
  }

  start() {
    return this.send('starting', () => takeStep(this.container, ''), {
      onDone: ({ message }) => showSuccessToast(message, copyText('درخواست شما ساخته شد.')),
    })
  }

  async identify(status: string) {
    const isGoingOn = await showIdentityPanel(this.container, status)
    if (!isGoingOn || !this.isOpen) return
    await withPageAhead(identityPageNote(), async () => {
      // onDone starts the visit without waiting for it, so the promise is kept here and awaited
      // after send; otherwise the withPageAhead callback would end while the identity page is
      // still being dealt with. It stays undefined when the answer asks for no page, and awaiting
      // that just goes on.
      let visit: Promise<void> | undefined
      await this.send('identifying', () => takeStep(this.container, '/identity'), {
        onDone: ({ onboarding, message }) => {
          if (onboarding.next === 'kyc_verify_link') visit = this.#openIdentityPage()
          else if (message) showToast(message, 'success')
        },
      })
      await visit
    })
  }

  async #openIdentityPage() {
    await openKycVerification(this.container)
    // takeStep refreshed the record before the identity page was opened, so a second refresh is
    // needed to pick up what changed during the visit.
    refreshSellerOnboarding(this.container)
  }

  async submit() {
    const isSure = await showConfirmSheet({
      title: copyText('ارسال درخواست'),
      message: copyText('پس از ارسال، تا پایان بررسی نمی‌توانید اطلاعات را تغییر دهید. ارسال شود؟'),
      confirmLabel: copyText('ارسال'),
    })
    if (!isSure || !this.isOpen) return
    await this.send('submitting', () => takeStep(this.container, '/submit'), {
      onDone: ({ message }) => showSuccessToast(message, copyText('درخواست شما برای بررسی ارسال شد.')),
    })
  }
}
