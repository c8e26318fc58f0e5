/*
 * Holds what a seller enters for a new or existing offer and takes it to the server. Each edit
 * replaces part of the state, and what differs from the starting point is kept as a draft per
 * offer. Saving checks the state first, then publishes a new offer or merges the edits into a
 * freshly fetched one; success leads away from the form, a refusal puts errors back into the
 * state. Undo callbacks hold on to earlier states, so maps and lists are copied and not altered in
 * place.
 */
import type { ApiException } from '#core/api/api-exception.ts'
import { failureMessageOrOffline, fieldErrorMap } from '#core/api/failures.ts'
import type { JsonMap } from '#core/api/json.ts'
import { sendOnce } from '#core/api/send-once.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { changesOf } from '#core/drafts/draft-json.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import { removeOne, showRemoved, showSuccessToast, showToast } from '#ui/overlays/toast.ts'
import { sellerOfferLocation } from '../locations.ts'
import type { SellerOffer } from '../seller-offer.ts'
import {
  type ChangedOffer,
  invalidateSellerOffer,
  sellerOffersRepositoryProvider,
} from '../seller-offers-repository.ts'
import { checkOffer, type OfferErrors } from './check-offer.ts'
import {
  changesOverOffer,
  draftOfOffer,
  emptyTier,
  filledTierRows,
  mostTiers,
  newOfferDraft,
  type OfferDraft,
  type OfferTexts,
  type TierDraft,
} from './offer-draft.ts'
import type { CatalogProduct, OfferCategory, OfferFormData } from './offer-form-data.ts'
import { errorsByRow, messageWithoutField, offerPayload, subjectPayload } from './offer-payload.ts'

interface OfferEditorValues extends OfferDraft {
  /** The last try to publish this, when no answer came. Kept with what is typed, for whoever tries again later. */
  readonly unanswered: Publication | null
  /**
   * Keyed by the names the server uses, with the row for a discount: `tiers.3.min_quantity` is
   * about the fourth row on screen, blank rows counted.
   */
  readonly errors: OfferErrors
  /** Raised with every refused attempt. */
  readonly refusals: number
  readonly saving: boolean
}

export interface OfferEditorInput {
  readonly formData: OfferFormData
  /** None for a new one. */
  readonly offer: SellerOffer | null
  /**
   * Compared with the navigator's pages after saving, to tell whether the seller is still here and
   * which page to close.
   */
  readonly pageId: number
}

/** What the sections of the form get. */
export interface OfferSectionProps extends Pick<OfferEditorInput, 'formData' | 'offer'> {
  readonly state: OfferEditorValues
  readonly editor: OfferEditorState
}

/** A new offer on its way to the market. */
interface Publication {
  /**
   * The product and way of delivery as JSON. The price is left out, so that a try with another
   * price is still recognised as the same offer.
   */
  readonly subject: string
  /** The ids of the offers that were there before the first try. */
  readonly earlier: ReadonlySet<string>
}

const noErrors: OfferErrors = new Map()

const seeBelow = 'چند مورد نیاز به اصلاح دارد؛ توضیح زیر هر خانه آمده است.'

export class OfferEditorState extends SendingNotifier<OfferEditorValues> {
  constructor(
    container: Container,
    private readonly navigator: Navigator,
    private readonly input: OfferEditorInput,
  ) {
    const { formData, offer } = input
    // The starting point that edits are measured against, both here and when a draft is laid over
    // the offer again.
    const draft = offer ? draftOfOffer(offer) : newOfferDraft(formData)
    super(container, { ...draft, unanswered: null, errors: noErrors, refusals: 0, saving: false })
    // New offers share the one place `new`, so there is one half-filled new offer at a time; an
    // existing one has its own, such as `seller/offers/ofr1`.
    const place = `seller/offers/${offer?.offer.id ?? 'new'}`
    // Errors and progress belong to one visit and are left out. The texts are compared one by one,
    // because as a whole a single changed text would keep all the others too: with only the terms
    // typed, a price that went from 100,000 to 150,000 elsewhere would fall back to 100,000.
    this.keepDraft(place, ({ errors, refusals, saving, unanswered, ...typed }) => ({
      ...changesOf(draft, typed),
      unanswered,
      texts: changesOf(draft.texts, typed.texts),
    }))
    // What may be sold, and what has to be said of it, can have changed since.
    const category = formData.categories.find(({ slug }) => slug === this.state.category?.slug) ?? null
    // Compared by identity, so that a kept category with the same slug but older rules gives way
    // to the one in the form. If its slug is gone, the category becomes null and has to be chosen
    // again.
    if (category !== this.state.category) this.update({ category })
  }

  choose(choice: Partial<Pick<OfferDraft, 'brandSlug' | 'regionCode' | 'faceCurrency' | 'deliveryType'>>) {
    this.update(choice)
  }

  write(name: keyof OfferTexts, text: string) {
    this.update({ texts: { ...this.state.texts, [name]: text } })
  }

  setAttribute(key: string, value: string | boolean) {
    // A new Map, since #offerBack may still hold the old one for its undo.
    this.update({ attributes: new Map(this.state.attributes).set(key, value) })
  }

  chooseCategory(category: OfferCategory) {
    const before = this.state
    // A tap on the category already chosen must not wipe the product and attributes.
    if (category.slug === before.category?.slug) return
    this.update({
      category,
      catalogProduct: null,
      attributes: new Map(),
      errors: new Map([...before.errors].filter(([key]) => key !== 'category')),
      ...(category.manualOnly && { deliveryType: 'manual' }),
    })
    // Undo is offered only when something was lost; the first choice on an empty form shows no
    // toast.
    if (before.catalogProduct || before.attributes.size > 0) this.#offerBack('مشخصات دستهٔ قبلی پاک شد.', before)
  }

  chooseProduct(catalogProduct: CatalogProduct) {
    // A catalogue product stands in for the title, region and face value, so errors about those no
    // longer apply.
    this.update({ catalogProduct, errors: noErrors })
  }

  /** For another one, which has to be looked for. */
  dropProduct() {
    const before = this.state
    this.update({ catalogProduct: null, errors: noErrors })
    this.#offerBack('محصول انتخاب‌شده کنار گذاشته شد.', before)
  }

  addTier() {
    // Copied so that two blank rows are different objects: removeTier hands over the row itself
    // and not its number.
    this.update({ tiers: [...this.state.tiers, { ...emptyTier }] })
    // What was removed before has no room to come back.
    if (this.state.tiers.length === mostTiers) toastQueue.hide()
  }

  changeTier(row: number, change: Partial<TierDraft>) {
    this.update({ tiers: this.state.tiers.map((tier, index) => (index === row ? { ...tier, ...change } : tier)) })
  }

  removeTier(row: number) {
    const { tiers } = this.state
    // `row` must exist. The callback serves the removal and the undo, and reads the tiers at the
    // time it runs, so that edits made in between are not lost.
    removeOne(tiers, tiers[row]!, (edit) =>
      this.update({
        tiers: edit(this.state.tiers),
        // They name rows by their place.
        errors: new Map([...this.state.errors].filter(([key]) => !key.startsWith('tiers'))),
      }),
    )
  }

  save() {
    const { formData, offer } = this.input
    const errors = checkOffer(this.state, formData, offer)
    if (errors.size > 0) {
      this.#refuse(errors)
      showToast(copyText(seeBelow), 'warning')
      return
    }
    // Taken together with the rows before anything is awaited, so that a refusal is read against
    // what was there when saving began. For an existing offer #change builds the payload that is
    // sent, and this one only tells #showRefusal which fields the form has.
    const payload = offerPayload(this.state, offer)
    const sentRows = filledTierRows(this.state)
    this.update({ errors: noErrors })
    const save = () => (offer ? this.#change(offer) : this.#publish(payload))
    // Also after a failure: it may have been saved although no answer came.
    const reload = () => invalidateSellerOffer(this.container, offer?.offer.id)
    return this.send('saving', () => save().finally(reload), {
      endsDraft: true,
      onDone: (saved) => this.#leadOn(saved),
      onRefused: (refusal) => this.#showRefusal(refusal, errorsByRow(fieldErrorMap(refusal), sentRows), payload),
    })
  }

  get #repository() {
    return this.container.read(sellerOffersRepositoryProvider)
  }

  async #change(before: SellerOffer): Promise<ChangedOffer> {
    // Three versions meet here: the offer as opened, the draft, and the offer as the server has it
    // now. Only what differs between the first two is laid over the third. The draft is read
    // before the wait, so later typing is not part of this request.
    const draft = this.state
    const now = await this.#repository.fetchSellerOffer(before.offer.id)
    const payload = offerPayload(changesOverOffer(now, draftOfOffer(before), draft), now)
    return this.#repository.updateSellerOffer(now.offer.id, payload)
  }

  /** Another try after a lost answer changes the offer that has arrived, so that buyers don't find it twice. */
  async #publish(payload: JsonMap): Promise<ChangedOffer> {
    const draft = this.state
    const { unanswered: last } = draft
    const subject = JSON.stringify(subjectPayload(draft))
    const published = await sendOnce<Publication, ChangedOffer>(this, {
      last,
      next: async () => {
        // The same subject keeps the ids from before the first try. A fresh list could already
        // hold the lost offer, which would then count as an earlier one and be published twice.
        if (last?.subject === subject) return last
        const offers = await this.#repository.fetchSellerOffers()
        return { subject, earlier: new Set(offers.map(({ offer }) => offer.id)) }
      },
      keep: (unanswered) => this.update({ unanswered }),
      find: async (sent) => {
        // A try at another product may have been lost as well; that one must not be overwritten
        // with this draft.
        const arrived = sent.subject === subject ? await this.#findArrived(sent, draft) : undefined
        return arrived && this.#repository.updateSellerOffer(arrived.offer.id, offerPayload(draft, arrived))
      },
      send: () => this.#repository.createSellerOffer(payload),
    })
    // The rest is what was sent and not what was typed since, but `unanswered` is read afresh
    // because `keep` may have set it after the snapshot.
    this.endDraft({ ...draft, unanswered: this.state.unanswered })
    return published
  }

  async #findArrived(
    { earlier }: Publication,
    { catalogProduct, texts }: OfferDraft,
  ): Promise<SellerOffer | undefined> {
    const title = withoutDirectionMarks(catalogProduct?.title ?? texts.title).trim()
    // New since the first try, of the same title and not archived. The price is not compared, as
    // the seller may have changed it between the tries.
    const isSent = ({ offer, product, status }: SellerOffer) =>
      !earlier.has(offer.id) && withoutDirectionMarks(product.title) === title && status.key !== 'archived'
    const found = (await this.#repository.fetchSellerOffers()).find(isSent)
    return found && this.#repository.fetchSellerOffer(found.offer.id)
  }

  #leadOn({ offer: { offer }, message }: ChangedOffer) {
    const { navigator, input } = this
    const isNew = input.offer === null
    showSuccessToast(message, copyText(isNew ? 'محصول ثبت شد.' : 'محصول ذخیره شد.'))
    // Replaced, so that going back from the new offer does not lead to the form it came from.
    if (isNew && navigator.current.id === input.pageId) navigator.replace(sellerOfferLocation(offer.id))
    // The user may have opened another page meanwhile: only the editor closes.
    else navigator.keepPages(({ id }) => id !== input.pageId)
  }

  /**
   * The toast carries what the fields can't. Without field errors, or for another kind of failure,
   * it is the failure's own message; otherwise it is the first message that has no field, such as
   * one for `attributes.gone`. With `price_toman` alone it just points to the fields.
   */
  #showRefusal(refusal: ApiException, errors: OfferErrors, payload: JsonMap) {
    this.#refuse(errors)
    if (errors.size === 0 || refusal.kind !== 'VALIDATION_FAILED') {
      showToast(copyText(failureMessageOrOffline(refusal)), 'danger')
    } else {
      showToast(copyText(messageWithoutField(errors, payload) ?? seeBelow), 'warning')
    }
  }

  /**
   * Puts back just the parts that a change of category or product clears or forces, so texts and
   * discounts edited since then stay. `deliveryType` is among them because a category with
   * `manualOnly` sets it.
   */
  #offerBack(message: string, { category, catalogProduct, attributes, deliveryType }: OfferDraft) {
    const bringBack = () => this.update({ category, catalogProduct, attributes, deliveryType, errors: noErrors })
    showRemoved(copyText(message), bringBack)
  }

  #refuse(errors: OfferErrors) {
    this.update({ errors, refusals: this.state.refusals + 1 })
  }
}
