import { isRefusal } from '#core/api/is-refusal.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showSuccessToast, showToast } from '#ui/overlays/toast.ts'
import type { MarketOffer } from '../records/market-offer.ts'
import type { PriceOffer } from '../records/price-offer.ts'
import { priceOffersRepositoryProvider } from './price-offers-repository.ts'

interface Proposal {
  /** As it was typed, in tomans. */
  readonly price: string
  readonly quantity: number
  readonly message: string
}

interface Try extends Proposal {
  /** The proposals that were there before. */
  readonly known: readonly string[]
}

interface PriceProposalValues extends Proposal {
  /** What was sent without an answer: the seller may have it already. */
  readonly tried: Try | null
  readonly sending: boolean
}

export class PriceProposalState extends SendingNotifier<PriceProposalValues> {
  constructor(
    container: Container,
    private readonly offer: MarketOffer,
    private readonly closeSheet: (isSent: true) => void,
  ) {
    const quantity = Math.max(offer.minQuantity, 1)
    super(container, { price: '', quantity, message: '', tried: null, sending: false })
    this.keepDraft(`market/offers/${offer.id}/proposal`, ({ sending, ...typed }) => typed)
  }

  change(change: Partial<Proposal>) {
    this.update(change)
  }

  submit() {
    const { quantity } = this.state
    const price = this.state.price.trim()
    const message = this.state.message.trim()
    if (!price) return showToast(copyText('قیمت پیشنهادی را بنویسید.'), 'warning')
    return this.send('sending', () => this.#proposeOnce({ price, quantity, message }), {
      onDone: (tell) => {
        tell()
        this.closeSheet(true)
      },
    })
  }

  get #repository() {
    return this.container.read(priceOffersRepositoryProvider)
  }

  /** Gives what there is to say of it. */
  async #proposeOnce({ price, quantity, message }: Proposal): Promise<() => void> {
    this.holdDraft()
    const { tried } = this.state
    const { items } = await this.#repository.fetchMyPriceOffers(1)
    // The one before may have arrived although no answer came, and the seller shall not get two.
    const arrived = tried && items.find((sent) => this.#isOf(tried, sent))
    const isChanged = tried?.price !== price || tried.quantity !== quantity || tried.message !== message
    if (arrived && (!isChanged || arrived.usable)) {
      this.endDraft()
      return isChanged ? tellAccepted : () => tellSent(null)
    }
    if (arrived?.cancellable) await this.#repository.cancelPriceOffer(arrived.id)
    // From now on: the sheet may be closed, and opened again, before it is known.
    const now = { price, quantity, message, known: items.map(({ id }) => id) }
    this.update({ tried: now })
    const hasArrived = async () =>
      (await this.#repository.fetchMyPriceOffers(1)).items.some((sent) => this.#isOf(now, sent))
    const propose = () => this.#repository.proposePrice({ offerId: this.offer.id, price, quantity, message })
    try {
      const answer = await unlessDone(propose(), hasArrived)
      this.endDraft()
      return () => tellSent(answer)
    } catch (failure) {
      if (isRefusal(failure)) this.update({ tried })
      throw failure
    }
  }

  /** The user may have proposed another price on a second phone. */
  #isOf({ price, quantity, known }: Try, sent: PriceOffer): boolean {
    const isNew = sent.offerId === this.offer.id && !known.includes(sent.id) && sent.status.key !== 'cancelled'
    return isNew && sent.quantity === quantity && sent.unitPrice?.formatted === price
  }
}

const tellSent = (answer: string | null) => showSuccessToast(answer, copyText('پیشنهاد شما برای فروشنده ارسال شد.'))

const tellAccepted = () =>
  showToast(copyText('فروشنده پیشنهاد قبلی شما را پذیرفته است؛ تغییر تازه فرستاده نشد.'), 'warning')
