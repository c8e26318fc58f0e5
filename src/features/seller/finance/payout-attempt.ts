import { isRefusal } from '#core/api/is-refusal.ts'
import { decodeJsonMap, type JsonMap, readBoolField, readStringField, readStringList } from '#core/api/json.ts'
import { draftsProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import type { DraftPlace } from '#core/drafts/drafts.ts'
import type { AsyncValue, Container } from '#core/state/container.ts'
import type { PayoutRequest, SellerPayouts } from './seller-finance.ts'

export type Asked = ReturnType<typeof Asked.fromJson>

const Asked = {
  fromJson: (json: JsonMap) => ({
    /** The idempotency key. */
    key: readStringField(json, 'key'),
    request: readStringField(json, 'request'),
    /** The list was there, so it is known which payouts are older. */
    knowsEarlier: readBoolField(json, 'knowsEarlier'),
    /** Their ids. */
    earlier: readStringList(json, 'earlier'),
    /** It may have been made although nobody said so. */
    isUnanswered: readBoolField(json, 'isUnanswered'),
  }),
}

/** A payout that is asked for once, however often the seller has to try: also from another page and after a restart. */
export class PayoutAttempt {
  readonly #place: DraftPlace

  constructor(container: Container) {
    this.#place = container.read(draftsProvider).open('seller/payout')
  }

  /** What was asked for last, and whose answer was lost or is still on its way. */
  get asked(): Asked | undefined {
    return this.#place.text === undefined ? undefined : Asked.fromJson(decodeJsonMap(this.#place.text))
  }

  /** Gives the idempotency key. `amount` in tomans, digits only; the list is that of the payouts so far. */
  ask(amount: string, destination: string, { loading, error, value }: AsyncValue<SellerPayouts>): string {
    const request = `${amount} ${destination}`
    const asked = this.asked
    if (asked?.request === request) return asked.key
    const known = loading || error !== undefined ? undefined : value?.payouts
    const earlier = known?.map(({ id }) => id) ?? []
    const key = newRequestId()
    this.#keep({ key, request, knowsEarlier: known !== undefined, earlier, isUnanswered: false })
    return key
  }

  /** False where `takeArrived` has found it before its answer came: then it has been told. */
  isAwaited(key: string): boolean {
    return this.asked?.key === key
  }

  succeeded(key: string) {
    if (this.isAwaited(key)) this.#keep(undefined)
  }

  /** After a refusal the next one is another, unless an answer was lost before: then only the key tells that it is the same. */
  failed(key: string, failure: unknown) {
    const asked = this.asked
    if (asked?.key !== key) return
    if (!isRefusal(failure)) this.#keep({ ...asked, isUnanswered: true })
    else if (!asked.isUnanswered) this.#keep(undefined)
  }

  /** Whether asking for this sends `before` once more, with its key. */
  isRepeated({ key, request }: Asked, amount: string, destination: string): boolean {
    return this.isAwaited(key) && request === `${amount} ${destination}`
  }

  /** The payout whose answer has not come, as it stands in the list: once, for the next one is another. */
  takeArrived(payouts: readonly PayoutRequest[], asked = this.asked): PayoutRequest | undefined {
    if (!asked?.knowsEarlier) return undefined
    const isAsked = ({ id, amount, destination }: PayoutRequest) =>
      !asked.earlier.includes(id) && `${amount?.formatted.replaceAll(',', '')} ${destination}` === asked.request
    const arrived = payouts.find(isAsked)
    if (arrived) this.#keep(undefined)
    return arrived
  }

  #keep(asked: Asked | undefined) {
    this.#place.keep(asked && JSON.stringify(asked))
  }
}
