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

export class AddCodesState extends SellerFormState<CodesFields> {
  /** What was sent last, and how many codes the offer had before the first try. */
  #sent: { codes: string; storedBefore: number } | undefined

  constructor(
    container: Container,
    private readonly offerId: string,
    private readonly closeSheet: (message: string) => void,
  ) {
    super(container, { codes: '' })
    this.keepDraft(`seller/offers/${offerId}/codes`, ({ fields }) => ({ fields }), { isSecret: true })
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
    if (this.#sent?.codes !== codes) {
      // Others, sent before without an answer, may have arrived: they must not count for these.
      const before = this.#sent ? await this.container.reload(offer) : this.container.read(offer).value
      this.#sent = { codes, storedBefore: countStored(before) }
    }
    const { storedBefore } = this.#sent
    const add = () => this.container.read(sellerOffersRepositoryProvider).addOfferCodes(this.offerId, codes)
    try {
      return (await add().finally(() => invalidateSellerOffer(this.container, this.offerId))).message
    } catch (failure) {
      // They may be there although no answer came, and another try is then refused, as if they were somebody else's.
      const now = await this.container.load(offer).catch(() => undefined)
      if (countStored(now) - storedBefore === countCodes(codes)) return null
      throw failure
    }
  }

  protected override bannerFor(errors: FieldErrors, message: string) {
    return errors.get('codes') ?? message
  }
}
