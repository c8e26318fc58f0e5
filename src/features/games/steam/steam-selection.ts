import type { SteamGame } from './steam-game.ts'

/** What the buyer tapped. It holds as far as the game has it. */
export interface SteamChoice {
  readonly isGift: boolean
  readonly offerId: string | null
  readonly quantity: number
}

/** What is for sale under a choice, and what of it is selected. */
export function steamSelection({ keyOffers, giftOffers }: SteamGame, choice: SteamChoice) {
  const isGift = giftOffers.length > 0 && (choice.isGift || keyOffers.length === 0)
  const offers = isGift ? giftOffers : keyOffers
  const offer = offers.find(({ id }) => id === choice.offerId) ?? offers[0]
  const quantity = isGift || !offer ? 1 : Math.max(Math.min(choice.quantity, offer.max), offer.min)
  return { isGift, offers, offer, quantity, total: totalOf(offer?.price ?? null, quantity) }
}

const totalOf = (price: string | null, quantity: number) =>
  price !== null && /^\d+$/.test(price) ? String(Number(price) * quantity) : price
