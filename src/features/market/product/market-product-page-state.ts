/*
 * Turns presses on a product's page into flows for buying, proposing a price, asking the seller,
 * wishlisting and setting alerts. Each action goes through `#run`, which hands it to `send` under
 * a key for the `running` set. The product is not held here: the methods share one detail provider
 * for the slug, read it when they need the product, and invalidate or replace its value when an
 * action may have changed it.
 */
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import type { MarketCheckout } from '../checkout/market-checkout.ts'
import { showOfferPurchase } from '../checkout/OfferPurchaseSheet.tsx'
import { marketProductLocation } from '../locations.ts'
import { productDetailProvider } from '../market-repository.ts'
import { startConversationFlow } from '../messages/start-conversation.ts'
import { showPriceOfferProposal } from '../offers/PriceOfferProposalSheet.tsx'
import { openMarketWebLink } from '../open-market-web-link.ts'
import type { MarketOffer } from '../records/market-offer.ts'
import { createPriceAlertFlow, createStockAlertFlow } from '../saved/create-alert-flow.tsx'
import { toggleWishlistFlow } from '../saved/toggle-wishlist-flow.ts'

interface ProductPageValues {
  /** The actions under way: another press on one of them would undo or repeat it. */
  readonly running: ReadonlySet<string>
}

/** What a signed-in user can do with a product and its offers. */
export class MarketProductPageState extends SendingNotifier<ProductPageValues> {
  readonly #detail

  constructor(
    container: Container,
    private readonly navigator: Navigator,
    private readonly slug: string,
  ) {
    super(container, { running: new Set() })
    this.#detail = productDetailProvider(slug)
  }

  buy(offer: MarketOffer, checkout: MarketCheckout) {
    return this.#run('buy', async () => {
      const { slug } = this
      // Read when the action runs. While the detail has no value, neither branch applies and the
      // purchase ends without opening anything.
      const detail = this.container.read(this.#detail).value
      if (detail?.purchaseOnWeb) await openMarketWebLink(this.container, marketProductLocation(slug))
      else if (detail) await showOfferPurchase(this.container, { slug, offer, product: detail.product, checkout })
    })
  }

  proposePrice(offer: MarketOffer) {
    return this.#run('propose', () =>
      showPriceOfferProposal(this.container, offer, () => this.container.invalidate(this.#detail)),
    )
  }

  ask({ id, seller }: MarketOffer) {
    return this.#run('ask', () =>
      startConversationFlow(this.container, this.navigator, { seller: seller.slug, offer: id }),
    )
  }

  toggleWishlist() {
    // Taken before the run starts, so the flow works from the mark as it stood at the press. A
    // detail without a value counts as not wishlisted.
    const wasThere = this.container.read(this.#detail).value?.wishlisted ?? false
    return this.#run(
      'wishlist',
      () => toggleWishlistFlow(this.container, this.slug, wasThere),
      (wishlisted) => {
        // The mark may be set although no answer came, and the next press would take it away.
        if (wishlisted === undefined) return this.container.invalidate(this.#detail)
        // Read again after the answer, because the detail may have been reloaded meanwhile and
        // spreading an older copy would bring back its old offers.
        const { value } = this.container.read(this.#detail)
        if (!value) return
        this.container.replace(this.#detail, { loading: false, value: { ...value, wishlisted } })
      },
    )
  }

  /**
   * Shares the key 'alert' with `createStockAlert`, so the two count as one action in `running`.
   */
  createPriceAlert() {
    return this.#run('alert', () => createPriceAlertFlow(this.container, this.slug))
  }

  createStockAlert() {
    return this.#run('alert', () => createStockAlertFlow(this.container, this.slug))
  }

  #run<Answer>(key: string, action: () => Promise<Answer>, onDone?: (answer: Answer) => void) {
    return this.send('running', action, { key, onDone })
  }
}
