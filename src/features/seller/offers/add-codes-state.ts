import type { Container } from '#core/state/container.ts'
import { type FieldErrors, SellerFormState } from '../seller-form-state.ts'
import {
  type ChangedOffer,
  invalidateSellerOffer,
  sellerOffersRepositoryProvider,
} from '../seller-offers-repository.ts'

interface CodesFields {
  /** One a line. */
  readonly codes: string
}

export const countCodes = (codes: string) => codes.split('\n').filter((line) => line.trim()).length

export class AddCodesState extends SellerFormState<CodesFields> {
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
      ({ message }) => this.closeSheet(message ?? ''),
    )
  }

  async #store(codes: string): Promise<ChangedOffer> {
    try {
      return await this.container.read(sellerOffersRepositoryProvider).addOfferCodes(this.offerId, codes)
    } finally {
      // They may have been stored although no answer came: then they count on the page, and are refused as repeated.
      invalidateSellerOffer(this.container, this.offerId)
    }
  }

  protected override bannerFor(errors: FieldErrors, message: string) {
    return errors.get('codes') ?? message
  }
}
