/*
 * Keeps what the user types into a price proposal and turns it into one price offer for the
 * seller, even when an earlier attempt ended without an answer. The submit step trims and checks
 * the input, then passes a set of callbacks to sendOnce: what to remember before sending, how to
 * look for an offer that arrived unnoticed, and how to send. The remembered attempt lives in the
 * same state as the typed values, so a later submit can compare the two. Each successful path ends
 * in a function that shows the fitting toast, which runs just before the owner is told.
 */
import { sendOnce } from '#core/api/send-once.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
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

/**
 * The mutable state joins the current input with the last unanswered attempt, and the two may
 * differ once the user edits the input after a failed send.
 */
interface PriceProposalValues extends Proposal {
  /** What was sent without an answer: the seller may have it already. */
  readonly tried: Try | null
  readonly sending: boolean
}

export class PriceProposalState extends SendingNotifier<PriceProposalValues> {
  protected override readonly isSheet = true

  constructor(
    container: Container,
    private readonly offer: MarketOffer,
    private readonly onSent: () => void,
  ) {
    // The starting quantity is at least 1, even for an offer whose minimum is 0. It is also the
    // floor of the clamp below: with a minimum of 3, a quantity of 10 against a maximum of 6
    // becomes 6, and against a maximum of 2 it becomes 3.
    const quantity = Math.max(offer.minQuantity, 1)
    super(container, { price: '', quantity, message: '', tried: null, sending: false })
    // The flag for a running send is taken out of the draft, while the unanswered attempt stays in
    // it along with the typed values.
    this.keepDraft(`market/offers/${offer.id}/proposal`, ({ sending, ...typed }) => typed)
    // The seller may give fewer by now.
    this.change({ quantity: Math.min(this.state.quantity, Math.max(offer.maxQuantity, quantity)) })
  }

  change(change: Partial<Proposal>) {
    this.update(change)
  }

  submit() {
    // This snapshot is used again after the send, so the draft is closed with the values as they
    // stood at submit, not with later edits.
    const sent = this.state
    const { quantity } = sent
    const price = sent.price.trim()
    const message = sent.message.trim()
    // A price of spaces trims to an empty string and stops here, before any request.
    if (!price) return showToast(copyText('قیمت پیشنهادی را بنویسید.'), 'warning')
    return this.send('sending', () => this.#proposeOnce({ price, quantity, message }, sent), {
      onDone: (tell) => {
        tell()
        this.onSent()
      },
    })
  }

  get #repository() {
    return this.container.read(priceOffersRepositoryProvider)
  }

  /** Gives what there is to say of it. */
  async #proposeOnce(proposal: Proposal, sent: PriceProposalValues): Promise<() => void> {
    this.holdDraft()
    const tell = await sendOnce<Try, () => void>(this, {
      last: this.state.tried,
      // The ids are read before sending, so that an offer found later under a new id can be told
      // from the older ones.
      next: async () => ({ ...proposal, known: (await this.#fetchSent()).map(({ id }) => id) }),
      keep: (tried) => this.update({ tried }),
      find: (tried) => this.#findArrived(tried, proposal),
      send: async () => {
        const answer = await this.#repository.proposePrice({ offerId: this.offer.id, ...proposal })
        return () => tellSent(answer)
      },
    })
    // The attempt is read from the state again because the callbacks above may have changed it
    // since the snapshot.
    this.endDraft({ ...sent, tried: this.state.tried })
    return tell
  }

  async #fetchSent(): Promise<readonly PriceOffer[]> {
    return (await this.#repository.fetchMyPriceOffers(1)).items
  }

  /** One that says something else gives way to what is wanted now, unless the seller has accepted it. */
  async #findArrived(tried: Try, { price, quantity, message }: Proposal): Promise<(() => void) | undefined> {
    const arrived = (await this.#fetchSent()).find((sent) => this.#isOf(tried, sent))
    if (!arrived) return undefined
    // An attempt for 2 pieces compared with a wish for 3 is not the same: the arrived offer is
    // then cancelled if it can be, and undefined is returned.
    const isSame = tried.price === price && tried.quantity === quantity && tried.message === message
    if (isSame) return () => tellSent(null)
    if (arrived.usable) return tellAccepted
    if (arrived.cancellable) await this.#repository.cancelPriceOffer(arrived.id)
    return undefined
  }

  /** The user may have proposed another price on a second phone. */
  #isOf({ price, quantity, known }: Try, sent: PriceOffer): boolean {
    // Three things rule an offer out before its terms are compared: another market offer, an id
    // listed before the attempt, or a cancelled status.
    const isNew = sent.offerId === this.offer.id && !known.includes(sent.id) && sent.status.key !== 'cancelled'
    return isNew && sent.quantity === quantity && sent.unitPrice?.formatted === price
  }
}

const tellSent = (answer: string | null) => showSuccessToast(answer, copyText('پیشنهاد شما برای فروشنده ارسال شد.'))

const tellAccepted = () =>
  showToast(copyText('فروشنده پیشنهاد قبلی شما را پذیرفته است؛ تغییر تازه فرستاده نشد.'), 'warning')
