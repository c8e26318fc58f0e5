/*
 * Keeps the price typed into the alert sheet and sends it through `createAlert`. On success it
 * shows a toast and closes the sheet.
 */
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showSuccessToast } from '#ui/overlays/toast.ts'
import { createAlert } from './create-alert.ts'

interface PriceAlertValues {
  /** As it stands in the field, in tomans. */
  readonly target: string
  readonly saving: boolean
}

export class PriceAlertState extends SendingNotifier<PriceAlertValues> {
  protected override readonly isSheet = true

  constructor(
    container: Container,
    private readonly productSlug: string,
    private readonly closeSheet: () => void,
  ) {
    super(container, { target: '', saving: false })
    // The slug in the key gives each product its own draft. Just `target` is kept, so a draft
    // cannot carry a `saving` flag.
    this.keepDraft(`market/products/${productSlug}/alert`, ({ target }) => ({ target }))
  }

  setTarget(target: string) {
    this.update({ target })
  }

  submit() {
    const { productSlug } = this
    // Trimmed before the check, so a target of nothing but spaces sends no request.
    const target = this.state.target.trim()
    if (!target) return
    return this.send('saving', () => createAlert(this.container, { productSlug, type: 'price', target }), {
      endsDraft: true,
      onDone: (message) => {
        showSuccessToast(message, copyText('هشدار ثبت شد.'))
        this.closeSheet()
      },
    })
  }
}
