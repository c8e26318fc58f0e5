import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showSuccessToast, showToast } from '#ui/overlays/toast.ts'
import type { MarketOffer } from '../records/market-offer.ts'
import { priceOffersRepositoryProvider } from './price-offers-repository.ts'

interface PriceProposalValues {
  /** As it was typed, in tomans. */
  readonly price: string
  readonly quantity: number
  readonly message: string
  /** No answer has come to an earlier try: the seller may have it already. */
  readonly isUnanswered: boolean
  readonly sending: boolean
}

export class PriceProposalState extends SendingNotifier<PriceProposalValues> {
  constructor(
    container: Container,
    private readonly offer: MarketOffer,
    private readonly closeSheet: (isSent: true) => void,
  ) {
    const quantity = Math.max(offer.minQuantity, 1)
    super(container, { price: '', quantity, message: '', isUnanswered: false, sending: false })
    this.keepDraft(`market/offers/${offer.id}/proposal`, ({ sending, ...typed }) => typed)
  }

  change(change: Partial<Pick<PriceProposalValues, 'price' | 'quantity' | 'message'>>) {
    this.update(change)
  }

  submit() {
    const { quantity, isUnanswered } = this.state
    const price = this.state.price.trim()
    const message = this.state.message.trim()
    if (!price) return showToast(copyText('قیمت پیشنهادی را بنویسید.'), 'warning')
    const send = async () => {
      // The one before may have arrived although no answer came, and the seller shall not get it twice.
      if (isUnanswered && (await this.#hasArrived(price, quantity))) return null
      return this.#repository.proposePrice({ offerId: this.offer.id, price, quantity, message })
    }
    // From now on: the sheet may be closed, and opened again, before it is known.
    this.update({ isUnanswered: true })
    return this.send('sending', send, {
      endsDraft: true,
      onDone: (answer) => {
        showSuccessToast(answer, copyText('پیشنهاد شما برای فروشنده ارسال شد.'))
        this.closeSheet(true)
      },
      onRefused: (refusal) => {
        if (!refusal.isUnanswered) this.update({ isUnanswered })
        this.showFailure(refusal)
      },
    })
  }

  get #repository() {
    return this.container.read(priceOffersRepositoryProvider)
  }

  async #hasArrived(price: string, quantity: number): Promise<boolean> {
    const { items } = await this.#repository.fetchMyPriceOffers(1)
    return items.some(
      (sent) =>
        // The seller may have accepted it meanwhile.
        (sent.status.key === 'pending' || sent.usable) &&
        sent.offerId === this.offer.id &&
        sent.quantity === quantity &&
        sent.unitPrice?.formatted === price,
    )
  }
}
