import type { Container } from '#core/state/container.ts'
import { type FieldErrors, SellerFormState } from '../seller-form-state.ts'
import {
  type ChangedOffer,
  invalidateSellerOffer,
  sellerOffersRepositoryProvider,
} from '../seller-offers-repository.ts'

export interface CodesInput {
  readonly offerId: string
  /** What was typed before. */
  readonly initial: string
  readonly onTyped: (codes: string) => void
}

interface CodesFields {
  /** One a line. */
  readonly codes: string
}

export const countCodes = (codes: string) => codes.split('\n').filter((line) => line.trim()).length

export class AddCodesState extends SellerFormState<CodesFields> {
  constructor(
    container: Container,
    private readonly input: CodesInput,
    private readonly closeSheet: (message: string) => void,
  ) {
    super(container, { codes: input.initial })
  }

  override change(fields: CodesFields) {
    super.change(fields)
    this.input.onTyped(fields.codes)
  }

  submit() {
    const codes = this.state.fields.codes.trim()
    return this.save(
      () => this.#store(codes),
      ({ message }) => this.closeSheet(message ?? ''),
    )
  }

  async #store(codes: string): Promise<ChangedOffer> {
    const { offerId, onTyped } = this.input
    try {
      const changed = await this.container.read(sellerOffersRepositoryProvider).addOfferCodes(offerId, codes)
      // The sheet may be closed by now: opened again, it must not offer them once more.
      onTyped('')
      return changed
    } finally {
      // They may have been stored although no answer came: then they count on the page, and are refused as repeated.
      invalidateSellerOffer(this.container, offerId)
    }
  }

  protected override bannerFor(errors: FieldErrors, message: string) {
    return errors.get('codes') ?? message
  }
}
