import { draftsProvider } from '#core/api/providers.ts'
import { clamp } from '#core/clamp.ts'
import { DraftNotifier } from '#core/drafts/draft-notifier.ts'
import type { DraftPlace } from '#core/drafts/drafts.ts'
import type { Container } from '#core/state/container.ts'
import { stripNonAlphanumeric } from '#ui/format/digits.ts'
import type { MarketOffer } from '../records/market-offer.ts'
import type { MarketCheckout } from './market-checkout.ts'
import { purchaseQuantity } from './purchase-quantity.ts'

interface OfferPurchaseValues {
  readonly quantity: number
  /** None until the buyer says that there is one. */
  readonly coupon?: string | undefined
}

/** What a buyer says of a purchase before it is ordered. */
export class OfferPurchaseState extends DraftNotifier<OfferPurchaseValues> {
  /** Never on the disk: who taps through the sheet days later would buy as many as they had thought of then. */
  readonly #chosenQuantity: DraftPlace

  constructor(
    container: Container,
    private readonly offer: MarketOffer,
    private readonly checkout: MarketCheckout,
    private readonly closeSheet: () => void,
  ) {
    const { first, max } = purchaseQuantity(offer)
    super(container, { quantity: first })
    const place = `market/offers/${offer.id}/purchase`
    this.keepDraft(place, ({ coupon }) => (coupon ? { coupon } : {}))
    this.#chosenQuantity = container.read(draftsProvider).open(`${place}/quantity`, { isSecret: true })
    // There may be fewer by now.
    this.update({ quantity: clamp(Number(this.#chosenQuantity.text ?? first), first, max) })
  }

  setQuantity(quantity: number) {
    this.#chosenQuantity.keep(String(quantity))
    this.update({ quantity })
  }

  setCoupon(coupon: string) {
    this.update({ coupon })
  }

  /** `price` is what one costs now. */
  async order(price: MarketOffer['price']) {
    const sent = this.state
    const { quantity, coupon } = sent
    const toman = String(Number(stripNonAlphanumeric(price?.formatted ?? '')) * quantity)
    const purchase = { offerId: this.offer.id, quantity, ...(coupon && { coupon }) }
    const outcome = await this.checkout.buy(purchase, { toman, mayBeLess: true })
    if (outcome !== 'ordered') return
    this.endDraft(sent)
    this.#chosenQuantity.keep(undefined)
    this.closeSheet()
  }
}
