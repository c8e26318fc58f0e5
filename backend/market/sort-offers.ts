import type { Offer } from './offer.ts'

const ranks = {
  price: ({ price }: Offer) => price,
  /** Who has sold most, and content buyers most of all. */
  trust: ({ store: { level, ratings } }: Offer) => -level.value - ratings.positive / (ratings.all || 1),
  speed: ({ delivery, etaMinutes = 60 }: Offer) => (delivery === 'instant' ? 0 : etaMinutes),
}

/** What is sold out comes last. */
export function sortOffers(offers: readonly Offer[], sort: keyof typeof ranks): Offer[] {
  const isGone = ({ stock }: Offer) => Number(stock.left === 0)
  return [...offers].sort((a, b) => isGone(a) - isGone(b) || ranks[sort](a) - ranks[sort](b) || a.price - b.price)
}
