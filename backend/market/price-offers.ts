import type { Customer } from '#backend/core/accounts.ts'
import { fail } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import type { Push } from '#backend/core/push.ts'
import type { Offer } from './offer.ts'

/** A lower price that a buyer proposes for an offer. */
export interface PriceOffer {
  id: string
  buyer: Customer
  offer: Offer
  quantity: number
  /** In tomans, for one unit. */
  unitPrice: number
  /** What one unit cost then. */
  listPrice: number
  message?: string
  status: 'pending' | 'accepted' | 'rejected' | 'cancelled'
  at: string
  /** Until then the seller can answer. */
  expiresAt: string
  /** Until then the accepted price holds. */
  acceptedUntil?: string
  /** An order at this price is paid, or may still be. */
  isUsed?: boolean
}

const answerSeconds = 24 * 3600
const acceptedSeconds = 2 * 3600
const pretendAnswerSeconds = 15
/** Pretend sellers accept what is at least this part of their price. */
const acceptableShare = 0.85

const sellerRoute = '/market/seller/price-offers'

export class PriceOffers {
  /** Newest first. */
  readonly all: PriceOffer[] = []

  constructor(
    private readonly clock: Clock,
    private readonly push: Push,
  ) {}

  find(id: string, isTheirs: (priceOffer: PriceOffer) => boolean): PriceOffer {
    return (
      this.all.find((priceOffer) => priceOffer.id === id && isTheirs(priceOffer)) ??
      fail('NOT_FOUND', 404, 'این پیشنهاد پیدا نشد.')
    )
  }

  propose(draft: Pick<PriceOffer, 'buyer' | 'offer' | 'quantity' | 'unitPrice' | 'message'>): PriceOffer {
    const priceOffer: PriceOffer = {
      ...draft,
      id: newId('prp'),
      listPrice: draft.offer.price,
      status: 'pending',
      at: this.clock.iso(),
      expiresAt: this.clock.iso(answerSeconds),
    }
    this.all.unshift(priceOffer)
    const { owner } = draft.offer.store
    if (owner) this.#tell(owner, priceOffer, 'پیشنهاد قیمت تازه‌ای دارید', sellerRoute)
    else this.clock.after(pretendAnswerSeconds, () => this.#answerPretended(priceOffer))
    return priceOffer
  }

  canDecide = ({ status, expiresAt }: PriceOffer) => status === 'pending' && this.clock.iso() < expiresAt

  /** The buyer can place an order at this price. */
  isUsable = ({ status, acceptedUntil = '', isUsed }: PriceOffer) =>
    status === 'accepted' && !isUsed && this.clock.iso() < acceptedUntil

  decide(priceOffer: PriceOffer, decision: 'accept' | 'reject'): void {
    if (!this.canDecide(priceOffer)) fail('ACTION_NOT_ALLOWED', 409, 'این پیشنهاد دیگر در انتظار پاسخ نیست.')
    const isAccepted = decision === 'accept'
    priceOffer.status = isAccepted ? 'accepted' : 'rejected'
    if (isAccepted) priceOffer.acceptedUntil = this.clock.iso(acceptedSeconds)
    const title = isAccepted ? 'پیشنهاد قیمت شما پذیرفته شد' : 'پیشنهاد قیمت شما پذیرفته نشد'
    this.#tell(priceOffer.buyer, priceOffer, title, '/market/price-offers')
  }

  cancel(priceOffer: PriceOffer): void {
    if (!this.canDecide(priceOffer)) fail('ACTION_NOT_ALLOWED', 409, 'این پیشنهاد دیگر قابل لغو نیست.')
    priceOffer.status = 'cancelled'
    const { owner } = priceOffer.offer.store
    // Without words: open pages load again.
    if (owner) this.push.send(owner, { data: { type: 'market.price_offer', route: sellerRoute } })
  }

  #answerPretended(priceOffer: PriceOffer): void {
    if (!this.canDecide(priceOffer)) return
    this.decide(priceOffer, priceOffer.unitPrice >= priceOffer.listPrice * acceptableShare ? 'accept' : 'reject')
  }

  #tell(customer: Customer, { offer }: PriceOffer, title: string, route: string): void {
    const notification = { title, body: offer.product.title }
    this.push.send(customer, { notification, data: { type: 'market.price_offer', route } })
  }
}
