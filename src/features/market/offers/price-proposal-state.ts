import { asIs } from '#core/api/json.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showSuccessToast, showToast } from '#ui/overlays/toast.ts'
import type { MarketOffer } from '../records/market-offer.ts'
import { fetchMyPriceOffers } from './fetch-my-price-offers.ts'

interface PriceProposalValues {
  /** As it was typed, in tomans. */
  readonly price: string
  readonly quantity: number
  readonly message: string
  readonly sending: boolean
}

export class PriceProposalState extends SendingNotifier<PriceProposalValues> {
  #isUnanswered = false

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
    const send = async () => {
      // The one before may have arrived although no answer came, and the seller shall not get it twice.
      if (this.#isUnanswered && (await this.#hasArrived(price, quantity))) return null
      const body = { unit_toman: price, quantity, ...(message && { message }) }
      const path = apiPath`/market/offers/${this.offer.id}/price-offers`
      return (await this.container.read(apiClientProvider).post(path, asIs, { body })).message
    }
    return this.send('sending', send, {
      onDone: (answer) => {
        showSuccessToast(answer, copyText('پیشنهاد شما برای فروشنده ارسال شد.'))
        this.closeSheet(true)
      },
      onRefused: (refusal) => {
        this.#isUnanswered ||= refusal.isTransient
        this.showFailure(refusal)
      },
    })
  }

  async #hasArrived(price: string, quantity: number): Promise<boolean> {
    const { items } = await fetchMyPriceOffers(this.container, 1)
    return items.some(
      (sent) =>
        sent.status.key === 'pending' &&
        sent.offerId === this.offer.id &&
        sent.quantity === quantity &&
        sent.unitPrice?.formatted === price,
    )
  }
}
