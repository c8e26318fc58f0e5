import type { Money } from '#core/api/money.ts'
import { provider } from '#core/state/providers.ts'
import { stripNonAlphanumeric } from '#ui/format/digits.ts'
import { groupDigits } from '#ui/format/numbers.ts'

/** A price as the user saw it before ordering. */
export interface AgreedPrice {
  /** In tomans, grouped or not. */
  readonly toman: string | null | undefined
  /** Discounts that are only known with the order may come off it. */
  readonly mayBeLess?: boolean
}

/** What users have agreed to, by order: prices change while a page is open, and an order comes to what they are then. */
class AgreedPrices {
  readonly #prices = new Map<string, AgreedPrice>()

  note(orderId: string, price: AgreedPrice | undefined) {
    if (price?.toman) this.#prices.set(orderId, price)
  }

  /** The agreed price in tomans, if the order came to another one. */
  changedFrom(orderId: string, total: Money): string | undefined {
    const { toman, mayBeLess = false } = this.#prices.get(orderId) ?? {}
    const [agreed, actual] = [toman ?? '', total.formatted].map(stripNonAlphanumeric) as [string, string]
    if (agreed === '' || agreed === actual || (mayBeLess && Number(actual) < Number(agreed))) return undefined
    return groupDigits(agreed)
  }
}

export const agreedPricesProvider = provider('agreedPrices', () => new AgreedPrices())
