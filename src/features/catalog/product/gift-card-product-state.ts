import type { ApiException } from '#core/api/api-exception.ts'
import { remainingSeconds } from '#core/api/countdown.ts'
import { analyticsProvider, authStateProvider } from '#core/api/providers.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { onSignOut } from '#core/api/session/on-sign-out.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { signInOnTheWay } from '#features/account/navigation.ts'
import { goToOrderPayment } from '#features/orders/locations.ts'
import { OrderAttempt } from '#features/orders/order-attempt.ts'
import type { Quote } from '#features/orders/quote.ts'
import { haptics } from '#platform/haptics.ts'
import { normalizeAmount } from '#ui/format/digits.ts'
import type { QuoteRequest } from '../catalog-repository.ts'
import { productLocation } from '../locations.ts'
import { catalogRepositoryProvider, giftCardProductProvider } from '../providers.ts'
import { accountKeysOf, type FieldTexts, publicKeyErrors, refusalsOf, sentFields } from '../quote/product-fields.ts'
import { showQuoteSheet } from '../quote/show-quote-sheet.tsx'
import type { ProductVariant } from './gift-card-product.ts'
import { chosenVariant, type VariantChoice } from './variant-choice.ts'

/** What the page was opened with. */
export interface ProductPageInput {
  slug: string
  /** "sell" opens the sell side. */
  direction?: string
  amount?: string
  variantId?: string
  /** Texts for the fields that the product defines. */
  fieldPrefill: FieldTexts
  /** Ask the price at once. */
  autoQuote: boolean
}

type Direction = 'buy' | 'sell'

export interface GiftCardProductValues extends VariantChoice {
  readonly direction: Direction
  /** What the buyer typed, by field key; it stays while another card that asks the same is chosen. */
  readonly fields: FieldTexts
  readonly fieldErrors: FieldTexts
  readonly amountError: string | null
  /** Raised with every refused attempt. */
  readonly refusals: number
  /** From asking the price until its sheet has closed. */
  readonly busy: boolean
}

/** What a price was asked for. */
type Question = Pick<GiftCardProductValues, 'regionCode' | 'amount' | 'fields'> & { readonly variantId: string }

const none: FieldTexts = new Map()

const nothingChosen = { regionCode: null, variantId: null, amount: '', fields: none }

/** Choosing a card and asking its price, which leads on to the order. */
export class GiftCardProductState extends SendingNotifier<GiftCardProductValues> {
  readonly #product
  readonly #attempt: OrderAttempt
  /** The latest price, with what it was asked for. */
  #quoted: { readonly question: string; readonly quote: Quote } | undefined
  #stops: readonly (() => void)[] = []
  #wasViewed = false
  #isRouteApplied = false

  constructor(
    container: Container,
    private readonly navigator: Navigator,
    /** Of the page itself, which others may come to lie above. */
    private readonly pageId: number,
    private readonly input: ProductPageInput,
  ) {
    super(container, {
      direction: input.direction === 'sell' ? 'sell' : 'buy',
      ...nothingChosen,
      fieldErrors: none,
      amountError: null,
      refusals: 0,
      busy: false,
    })
    const typed = ({ regionCode, variantId, amount, fields }: GiftCardProductValues) => {
      return { regionCode, variantId, amount, fields }
    }
    this.keepDraft(`buy/${input.slug}`, typed, { isSecret: true })
    this.#product = giftCardProductProvider(input.slug)
    this.#attempt = new OrderAttempt(container)
  }

  protected override onOpen() {
    if (!this.#wasViewed) this.#track('product_viewed', { family: 'gift_card' })
    this.#wasViewed = true
    this.#stops = [
      this.container.listen(this.#product, () => this.#applyRouteSelection()),
      onSignOut(this.container, () => this.changeDraftOwner(() => this.update(nothingChosen))),
    ]
    this.#applyRouteSelection()
  }

  protected override onClose() {
    for (const stop of this.#stops) stop()
  }

  setDirection(direction: Direction) {
    haptics.selectionClick()
    this.update({ direction })
    this.#track('direction_selected', { source: direction })
  }

  selectRegion(regionCode: string) {
    const amount = this.#chosen?.amount ?? ''
    this.update({ regionCode, variantId: null, amount, amountError: null, fieldErrors: none })
    this.#track('region_selected')
  }

  selectVariant({ id, faceAmount }: ProductVariant) {
    haptics.selectionClick()
    const amount = faceAmount ?? this.#chosen?.amount ?? ''
    this.update({ variantId: id, amount, amountError: null, fieldErrors: none })
    this.#track('amount_selected')
  }

  setAmount(amount: string) {
    this.update({ amount, amountError: null })
  }

  setField(key: string, text: string) {
    const { fields, fieldErrors } = this.state
    this.update({
      fields: new Map([...fields, [key, text]]),
      fieldErrors: new Map([...fieldErrors].filter(([failed]) => failed !== key)),
    })
  }

  /** Asks the price and, once it is accepted, orders. */
  async requestQuote(): Promise<void> {
    const chosen = this.#chosen
    if (!chosen?.variant?.inStock || this.state.busy) return
    const { variant } = chosen
    const asked = {
      regionCode: variant.region.code,
      variantId: variant.id,
      amount: chosen.amount,
      fields: this.state.fields,
    }
    const amount = normalizeAmount(chosen.amount)
    if (amount === '') return this.#refuse({ amountError: copyText('مقدار را وارد کنید.') })
    const fields = sentFields(variant.requiredFields, this.state.fields)
    const keyErrors = publicKeyErrors(variant.requiredFields, fields)
    if (keyErrors.size > 0) return this.#refuse({ fieldErrors: keyErrors })

    this.update({ amountError: null, fieldErrors: none })
    this.#track('checkout_started', { family: 'gift_card' })
    await this.send('busy', () => this.#fetchQuote({ variantId: variant.id, amount, fields }), {
      onDone: async (quote) => {
        // The user may have gone on to another page meanwhile, or to the sell side.
        const isWanted = this.navigator.current.id === this.pageId && this.state.direction === 'buy'
        if (isWanted) await this.#openQuoteSheet(quote, variant, asked)
      },
      onRefused: (refusal) => this.#showRefusal(refusal, variant),
    })
  }

  /** Where the answer to an order was lost, its price opens again while it holds: another one would bring another order. */
  async #fetchQuote(request: QuoteRequest): Promise<Quote> {
    const question = JSON.stringify([request.variantId, request.amount, [...request.fields]])
    const last = this.#quoted
    const isOrdered = last?.question === question && this.#attempt.isPending
    if (isOrdered && remainingSeconds({ until: last.quote.expiresAt }) > 0) return last.quote
    const quote = await this.container.read(catalogRepositoryProvider).createQuote(request)
    this.#quoted = { question, quote }
    return quote
  }

  async #openQuoteSheet(quote: Quote, variant: ProductVariant, asked: Question) {
    const product = this.container.read(this.#product).value!
    const result = await showQuoteSheet(this.container, { product, quote, variant, attempt: this.#attempt })
    if (!this.isOpen || !result) return
    if (result === 'signIn') return void this.#redirectToSignIn(asked)
    this.endDraft()
    void goToOrderPayment(this.navigator, result.orderId)
  }

  get #chosen() {
    const product = this.container.read(this.#product).value
    return product && chosenVariant(product, this.state)
  }

  /** Takes over what the page was opened with, once its product is there. */
  #applyRouteSelection() {
    const product = this.container.read(this.#product).value
    if (this.#isRouteApplied || !product) return
    this.#isRouteApplied = true
    const { variantId, amount = '', fieldPrefill, autoQuote } = this.input
    const variant = product.variants.find(({ id }) => id === variantId)
    if (!variant || this.state.direction === 'sell') return
    // No link may choose where a transfer goes.
    const accountKeys = accountKeysOf(variant.requiredFields)
    const prefill = [...fieldPrefill].filter(([key]) => !accountKeys.includes(key))
    const fields = new Map([...this.state.fields, ...prefill])
    this.update({ regionCode: variant.region.code, variantId: variant.id, amount, fields })
    if (autoQuote && this.container.read(authStateProvider) === 'signedIn') void this.requestQuote()
  }

  /**
   * The page waits beneath and asks the price anew for the account: of what the guest has accepted, though another card
   * was tapped while that price was on its way.
   */
  async #redirectToSignIn(asked: Question) {
    this.update(asked)
    const query = new URLSearchParams({ variant: asked.variantId, amount: normalizeAmount(asked.amount), quote: '1' })
    const location = productLocation(this.input.slug, query)
    const isSignedIn = await signInOnTheWay(this.navigator, this.container, location)
    if (isSignedIn && this.isOpen) await this.requestQuote()
  }

  /** What the server says stands under what it is about, else in a notice. */
  #showRefusal(refusal: ApiException, { requiredFields }: ProductVariant) {
    // The page still offers what has just sold out.
    if (refusal.kind === 'PRODUCT_UNAVAILABLE') this.container.invalidate(this.#product)
    const refusals = refusalsOf(refusal, requiredFields)
    if (refusals.amountError === null && refusals.fieldErrors.size === 0) this.showFailure(refusal)
    else this.#refuse(refusals)
  }

  #refuse(errors: Partial<Pick<GiftCardProductValues, 'amountError' | 'fieldErrors'>>) {
    this.update({ ...errors, refusals: this.state.refusals + 1 })
  }

  #track(event: string, properties: Record<string, string> = {}) {
    this.container.read(analyticsProvider).track(event, { product_slug: this.input.slug, ...properties })
  }
}
