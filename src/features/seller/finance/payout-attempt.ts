import { AttemptKey } from '#core/api/attempt-key.ts'
import type { AsyncValue } from '#core/state/container.ts'
import type { PayoutRequest, SellerPayouts } from './seller-finance.ts'

interface Asked {
  readonly key: string
  readonly request: string
  /** The ids of the payouts that were there before, if that was known for certain. */
  readonly earlier: ReadonlySet<string> | undefined
}

/** A payout that is asked for once, however often the seller has to try. */
export class PayoutAttempt extends AttemptKey {
  #asked: Asked | undefined

  /** Gives the idempotency key. `amount` in tomans, digits only; the list is that of the payouts so far. */
  ask(amount: string, destination: string, { loading, error, value }: AsyncValue<SellerPayouts>): string {
    const request = `${amount} ${destination}`
    const key = this.keyFor(request)
    const known = loading || error !== undefined ? undefined : value?.payouts
    if (this.#asked?.key !== key) this.#asked = { key, request, earlier: known && new Set(known.map(({ id }) => id)) }
    return key
  }

  /** Another one was asked for whose answer was lost. */
  hasOther(amount: string, destination: string): boolean {
    return this.isPending && this.#asked?.request !== `${amount} ${destination}`
  }

  /** The payout whose answer was lost, as it stands in the list: once, for the next one is another. */
  takeArrived(payouts: readonly PayoutRequest[]): PayoutRequest | undefined {
    const { earlier, request } = this.#asked ?? {}
    if (!this.isPending || !earlier) return undefined
    const isAsked = ({ id, amount, destination }: PayoutRequest) =>
      !earlier.has(id) && `${amount?.formatted.replaceAll(',', '')} ${destination}` === request
    const arrived = payouts.find(isAsked)
    if (arrived) this.succeeded()
    return arrived
  }
}
