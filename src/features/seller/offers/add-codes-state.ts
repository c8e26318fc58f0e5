import { decodeJsonMap, type JsonMap, readIntField, readStringField } from '#core/api/json.ts'
import { draftsProvider } from '#core/api/providers.ts'
import type { DraftPlace } from '#core/drafts/drafts.ts'
import type { Container } from '#core/state/container.ts'
import { type FieldErrors, SellerFormState } from '../seller-form-state.ts'
import type { SellerOffer } from '../seller-offer.ts'
import {
  invalidateSellerOffer,
  sellerOfferProvider,
  sellerOffersRepositoryProvider,
} from '../seller-offers-repository.ts'

interface CodesFields {
  /** One a line. */
  readonly codes: string
}

export const countCodes = (codes: string) => codes.split('\n').filter((line) => line.trim()).length

/** Sales move codes from one of these counts to another. */
const countStored = (offer: SellerOffer | undefined) =>
  offer ? offer.codesAvailable + offer.codesReserved + offer.codesDelivered + offer.codesQuarantined : 0

const SentCodes = {
  fromJson: (json: JsonMap) => ({
    codes: readStringField(json, 'codes'),
    /** How many the offer had before the first try. */
    storedBefore: readIntField(json, 'storedBefore'),
  }),
}

export class AddCodesState extends SellerFormState<CodesFields> {
  /** Beside the draft lies what was sent last, until it is known to be stored. */
  readonly #sentPlace: DraftPlace

  constructor(
    container: Container,
    private readonly offerId: string,
    private readonly closeSheet: (message: string) => void,
  ) {
    super(container, { codes: '' })
    const place = `seller/offers/${offerId}/codes`
    this.keepDraft(place, ({ fields }) => ({ fields }), { isSecret: true })
    this.#sentPlace = container.read(draftsProvider).open(`${place}/sent`, { isSecret: true })
  }

  submit() {
    const codes = this.state.fields.codes.trim()
    return this.save(
      () => this.#store(codes),
      (message) => this.closeSheet(message ?? ''),
    )
  }

  async #store(codes: string): Promise<string | null> {
    const offer = sellerOfferProvider(this.offerId)
    let sent = SentCodes.fromJson(decodeJsonMap(this.#sentPlace.text))
    if (sent.codes !== codes) {
      // Others, sent before without an answer, may have arrived: they must not count for these.
      const before = sent.codes ? await this.container.reload(offer) : this.container.read(offer).value
      sent = { codes, storedBefore: countStored(before) }
      this.#sentPlace.keep(JSON.stringify(sent))
    }
    const add = () => this.container.read(sellerOffersRepositoryProvider).addOfferCodes(this.offerId, codes)
    let message: string | null = null
    try {
      message = (await add().finally(() => invalidateSellerOffer(this.container, this.offerId))).message
    } catch (failure) {
      // They may be there although no answer came, and another try is then refused, as if they were somebody else's.
      const now = await this.container.load(offer).catch(() => undefined)
      if (countStored(now) - sent.storedBefore !== countCodes(codes)) throw failure
    }
    this.#sentPlace.keep(undefined)
    return message
  }

  protected override bannerFor(errors: FieldErrors, message: string) {
    return errors.get('codes') ?? message
  }
}
