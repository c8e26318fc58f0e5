import { sampleSellerMobile } from '#backend/core/sample-customer.ts'
import { buy } from '#backend/market/buy.ts'
import type { Offer } from '#backend/market/offer.ts'
import { pretendBuyers } from '#backend/market/sample/seller-store.ts'
import type { Backend } from '#backend/parts.ts'

/** Has pretend buyers take notice of what the sample seller offers: once for each offer that can be bought. */
export function pretendBuyersFor(backend: Backend) {
  const { clock, market, payments, wallets } = backend
  const buyers = pretendBuyers(backend)
  const noticed = new Set<Offer>()

  return (offer: Offer): void => {
    const canBuy = () => offer.status === 'active' && market.canBuy(offer) && offer.stock.left >= offer.min
    if (offer.store.owner?.mobile !== sampleSellerMobile || noticed.has(offer) || !canBuy()) return
    noticed.add(offer)
    const [first, second, third] = [0, 1, 2].map((place) => buyers[(noticed.size + place) % buyers.length]!)
    const { store, product } = offer

    clock.after(60, () => {
      if (!canBuy()) return
      const order = buy(market, first!, { offer: offer.id, quantity: offer.min })
      wallets.add(first!, 'deposit', order.checkout.total)
      payments.payOrder(order.checkout, { method: 'wallet', useWallet: true })
      clock.after(180, () => {
        if (order.stage !== 'inspection' || order.review) return
        const body = 'همان چیزی بود که نوشته بودند.'
        order.review = market.reviews.add({ store, order: order.id, isPositive: true, body, at: clock.iso() })
      })
    })
    clock.after(90, () => {
      const conversation = market.conversations.start(second!, store, { product })
      if (!conversation.blockedBy)
        market.conversations.write(conversation, 'buyer', second!, 'سلام، این محصول را امشب هم تحویل می‌دهید؟')
    })
    clock.after(120, () => {
      const unitPrice = Math.round((offer.price * 0.93) / 1000) * 1000
      if (canBuy()) market.priceOffers.propose({ buyer: third!, offer, quantity: offer.min, unitPrice })
    })
  }
}
