import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showSuccessToast } from '#ui/overlays/toast.ts'
import { invalidateSellerHub } from '../hub/providers.ts'
import { type Decision, repliesRepositoryProvider } from './replies-repository.ts'

interface PriceOfferDecisionValues {
  readonly deciding: boolean
  readonly decidingId: string | null
}

const texts = {
  accept: {
    title: 'پذیرش پیشنهاد',
    message: 'خریدار میتواند تا مدت محدودی با همین قیمت خرید کند. پیشنهاد پذیرفته شود؟',
    confirm: 'پذیرش',
    done: 'پیشنهاد پذیرفته شد.',
  },
  reject: {
    title: 'رد پیشنهاد',
    message: 'خریدار از رد پیشنهادش باخبر میشود. رد شود؟',
    confirm: 'رد',
    done: 'پیشنهاد رد شد.',
  },
}

/** The seller's answer to one proposal at a time. */
export class PriceOfferDecisionState extends SendingNotifier<PriceOfferDecisionValues> {
  constructor(
    container: Container,
    private readonly refreshList: () => unknown,
  ) {
    super(container, { deciding: false, decidingId: null })
  }

  async decide(id: string, decision: Decision) {
    const { title, message, confirm, done } = texts[decision]
    const isSure = await showConfirmSheet({
      title: copyText(title),
      message: copyText(message),
      confirmLabel: copyText(confirm),
      danger: decision === 'reject',
    })
    if (!isSure || !this.isOpen) return
    this.update({ decidingId: id })
    await this.send('deciding', () => this.container.read(repliesRepositoryProvider).decidePriceOffer(id, decision), {
      onDone: (answer) => {
        showSuccessToast(answer, copyText(done))
        invalidateSellerHub(this.container)
        void this.refreshList()
      },
      onRefused: (refusal) => {
        this.showFailure(refusal)
        void this.refreshList()
      },
    })
  }
}
