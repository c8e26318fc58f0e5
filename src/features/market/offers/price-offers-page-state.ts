import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { findInPages } from '#ui/lists/find-in-pages.ts'
import type { PagedListController } from '#ui/lists/paged-list-controller.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import type { MarketCheckout, PurchaseOutcome } from '../checkout/market-checkout.ts'
import { priceOffersLocation } from '../locations.ts'
import { marketHomeProvider } from '../market-repository.ts'
import { openMarketWebLink } from '../open-market-web-link.ts'
import type { PriceOffer } from '../records/price-offer.ts'
import { priceOffersRepositoryProvider } from './price-offers-repository.ts'

interface PriceOffersPageValues {
  /** The ids of the proposals with which something is done. */
  readonly running: ReadonlySet<string>
  /** Those whose order may be there already although no answer came: buying once more leads to it. */
  readonly unanswered: ReadonlySet<string>
}

/** What buyers do with the prices that they have proposed. */
export class PriceOffersPageState extends SendingNotifier<PriceOffersPageValues> {
  constructor(
    container: Container,
    private readonly list: PagedListController<PriceOffer>,
    private readonly checkout: MarketCheckout,
  ) {
    super(container, { running: new Set(), unanswered: new Set() })
  }

  buy({ id, offerId, quantity, total }: PriceOffer) {
    if (offerId === null) return
    const order = async (isWanted: () => boolean) => {
      // Whoever comes here from a push message has not seen the home yet.
      const home = await this.container.load(marketHomeProvider).catch(() => undefined)
      if (!isWanted()) return
      if (home?.purchaseOnWeb) await openMarketWebLink(this.container, priceOffersLocation)
      else {
        const price = { toman: total?.formatted }
        this.#mark(id, await this.checkout.buy({ offerId, quantity, priceOfferId: id }, price))
      }
    }
    return this.send('running', order, { key: id })
  }

  async cancel({ id }: PriceOffer) {
    const isSure = await showConfirmSheet({
      title: copyText('لغو پیشنهاد قیمت'),
      message: copyText('فروشنده دیگر این پیشنهاد را نمی‌بیند. لغو شود؟'),
      confirmLabel: copyText('لغو پیشنهاد'),
      danger: true,
    })
    if (!isSure || !this.isOpen) return
    const repository = this.container.read(priceOffersRepositoryProvider)
    const isCancelled = async () => {
      const offer = await findInPages(
        (page) => repository.fetchMyPriceOffers(page),
        ({ id: other }) => other === id,
      )
      return offer?.status.key === 'cancelled'
    }
    const cancel = () => unlessDone(repository.cancelPriceOffer(id), isCancelled, { onlyOnce: true })
    // A refusal, too, says that the list is out of date.
    await this.send('running', () => cancel().finally(() => void this.list.reload()), {
      key: id,
      onDone: () => showToast(copyText('پیشنهاد لغو شد.'), 'success'),
    })
  }

  #mark(id: string, outcome: PurchaseOutcome) {
    const others = [...this.state.unanswered].filter((other) => other !== id)
    this.update({ unanswered: new Set(outcome === 'unanswered' ? [...others, id] : others) })
  }
}
