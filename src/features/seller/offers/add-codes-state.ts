/*
 * Holds the text of the sheet where a seller adds codes to an offer, and sends it so that a lost
 * answer does not lead to storing the codes twice. Before sending, the ids already in the offer's
 * list are noted in `tried`, which lives in the draft beside the text. A later submit of the same
 * text first looks for the codes in the list and sends only if they are not there.
 */
import { sendOnce } from '#core/api/send-once.ts'
import type { Container } from '#core/state/container.ts'
import { type FieldErrors, SellerFormState } from '../seller-form-state.ts'
import {
  invalidateSellerOffer,
  sellerOfferProvider,
  sellerOffersRepositoryProvider,
} from '../seller-offers-repository.ts'
import { isHintOf } from './code-status.ts'

interface SentCodes {
  readonly codes: string
  /** The ids of the codes that stood in the list before. */
  readonly earlier: readonly string[]
}

interface CodesFields {
  /** One a line. */
  readonly codes: string
  /** What was sent without an answer: it may be stored already. */
  readonly tried: SentCodes | null
}

/**
 * Blank lines do not count: 'XXXX-1111\n\nXXXX-2222' gives two codes, an empty text none.
 */
const linesOf = (codes: string) => codes.split('\n').filter((line) => line.trim())

export const countCodes = (codes: string) => linesOf(codes).length

export class AddCodesState extends SellerFormState<CodesFields> {
  constructor(
    container: Container,
    private readonly offerId: string,
    private readonly closeSheet: (message: string) => void,
  ) {
    super(container, { codes: '', tried: null })
    // The key holds the offer's id, so drafts of different offers stay apart. `tried` is kept with
    // the text, or a reopened sheet could not tell that a request went unanswered.
    this.keepDraft(`seller/offers/${offerId}/codes`, ({ fields }) => ({ fields }), { isSecret: true })
  }

  submit() {
    const { codes } = this.state.fields
    const reload = () => invalidateSellerOffer(this.container, this.offerId)
    return this.save(
      () => this.#storeOnce(codes).finally(reload),
      ({ message }) => this.closeSheet(message ?? ''),
    )
  }

  async #storeOnce(typed: string): Promise<{ message: string | null }> {
    const codes = typed.trim()
    const stored = await sendOnce<SentCodes, { message: string | null }>(this, {
      last: this.state.fields.tried,
      next: async () => ({ codes, earlier: (await this.#fetchLatest()).map(({ id }) => id) }),
      keep: (tried) => this.change({ tried }),
      find: async (tried) => (tried.codes === codes && (await this.#hasArrived(tried)) ? { message: null } : undefined),
      send: () => this.container.read(sellerOffersRepositoryProvider).addOfferCodes(this.offerId, codes),
    })
    // Reached only when sending did not throw, so a failure keeps the draft. It names the text as
    // it was submitted, untrimmed, because the field may hold newer text by now, and that has to
    // survive.
    this.endDraft({ ...this.state, fields: { ...this.state.fields, codes: typed } })
    return stored
  }

  /** Another phone of the store may have added codes, too: these are known by their hints. */
  async #hasArrived({ codes, earlier }: SentCodes): Promise<boolean> {
    const latest = await this.#fetchLatest()
    const added = latest.filter(({ id }) => !earlier.includes(id))
    // Two lines sent and one matched gives 1 >= 2, so they are not taken as stored. If the list
    // shows 20 codes and 50 were sent, 20 matches are enough. Without the check for more than
    // zero, an empty list would pass as 0 >= 0.
    const found = linesOf(codes).filter((code) => added.some(({ hint }) => isHintOf(code, hint)))
    // The list has an end.
    return found.length > 0 && found.length >= Math.min(countCodes(codes), latest.length)
  }

  async #fetchLatest() {
    return (await this.container.reload(sellerOfferProvider(this.offerId))).recentCodes
  }

  protected override bannerFor(errors: FieldErrors, message: string) {
    return errors.get('codes') ?? message
  }
}
