import { asIs } from '#core/api/json.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showSuccessToast, showToast } from '#ui/overlays/toast.ts'
import type { MarketOffer } from '../records/market-offer.ts'

interface PriceProposalValues {
  /** As it was typed, in tomans. */
  readonly price: string
  readonly quantity: number
  readonly message: string
  readonly sending: boolean
}

export class PriceProposalState extends SendingNotifier<PriceProposalValues> {
  constructor(
    container: Container,
    private readonly offer: MarketOffer,
    private readonly closeSheet: (isSent: true) => void,
  ) {
    super(container, { price: '', quantity: Math.max(offer.minQuantity, 1), message: '', sending: false })
  }

  change(change: Partial<Omit<PriceProposalValues, 'sending'>>) {
    this.update(change)
  }

  submit() {
    const { quantity } = this.state
    const price = this.state.price.trim()
    const message = this.state.message.trim()
    if (!price) return showToast(copyText('قیمت پیشنهادی را بنویسید.'), 'warning')
    const body = { unit_toman: price, quantity, ...(message && { message }) }
    const path = apiPath`/market/offers/${this.offer.id}/price-offers`
    return this.send('sending', () => this.container.read(apiClientProvider).post(path, asIs, { body }), {
      onDone: (answer) => {
        showSuccessToast(answer.message, copyText('پیشنهاد شما برای فروشنده ارسال شد.'))
        this.closeSheet(true)
      },
    })
  }
}
