import { failureMessageOrOffline } from '#core/api/failures.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import { invalidateSellerOffer, sellerOffersRepositoryProvider } from '../seller-offers-repository.ts'

export interface CodesInput {
  readonly offerId: string
  /** What was typed before. */
  readonly initial: string
  readonly onTyped: (codes: string) => void
}

interface AddCodesValues {
  /** One a line. */
  readonly codes: string
  readonly error: string | null
  readonly busy: boolean
}

export const countCodes = (codes: string) => codes.split('\n').filter((line) => line.trim()).length

export class AddCodesState extends SendingNotifier<AddCodesValues> {
  constructor(
    container: Container,
    private readonly input: CodesInput,
    private readonly closeSheet: (message: string) => void,
  ) {
    super(container, { codes: input.initial, error: null, busy: false })
  }

  write(codes: string) {
    this.update({ codes })
    this.input.onTyped(codes)
  }

  submit() {
    const { offerId } = this.input
    const codes = withoutDirectionMarks(this.state.codes).trim()
    this.update({ error: null })
    return this.send('busy', () => this.container.read(sellerOffersRepositoryProvider).addOfferCodes(offerId, codes), {
      onDone: ({ message }) => {
        invalidateSellerOffer(this.container, offerId)
        this.closeSheet(message ?? '')
      },
      onRefused: (refusal) => {
        this.update({ error: copyText(refusal.fieldMessage('codes') ?? failureMessageOrOffline(refusal)) })
        // They may have been stored although no answer came: then they count on the page, and are refused as repeated.
        invalidateSellerOffer(this.container, offerId)
      },
    })
  }
}
