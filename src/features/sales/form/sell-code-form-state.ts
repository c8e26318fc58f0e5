/*
 * Drives the sale of a gift card's code from the amount through the quote to the finished sale,
 * with all that the form shows in one state object. requestQuote checks the amount and holds the
 * answer under a countdown; submit needs that quote, checks code and bank numbers, and sends them
 * under a key that a retry uses again. The tried entry, kept with the draft, remembers the last
 * attempt, so that a sale whose answer got lost is found rather than repeated. A change of session
 * drops the quote and clears personal values, except for a sign-in begun here.
 */
import type { ApiException } from '#core/api/api-exception.ts'
import { AttemptKey } from '#core/api/attempt-key.ts'
import { remainingSeconds, startCountdown } from '#core/api/countdown.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import {
  analyticsProvider,
  appEventBusProvider,
  authStateProvider,
  sessionCounterProvider,
} from '#core/api/providers.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { signInOnTheWay } from '#features/account/navigation.ts'
import { accountSummaryProvider } from '#features/account/providers.ts'
import type { Quote } from '#features/orders/quote.ts'
import { haptics } from '#platform/haptics.ts'
import { formatIban, groupBy4, stripIbanPrefix } from '#ui/format/bank-numbers.ts'
import { normalizeAmount, stripNonAlphanumeric } from '#ui/format/digits.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { saleLocation } from '../locations.ts'
import { salesRepositoryProvider } from '../providers.ts'
import type { Sale } from '../sale.ts'
import type { SaleRequest } from '../sales-repository.ts'
import type { PayoutMethod, SellConfig } from '../sell-config.ts'
import { amountFromLink, validateAmount } from './sell-amount.ts'
import {
  checkPayout,
  codeErrorOf,
  hasErrors,
  messageOf,
  quoteErrorsOf,
  type SellErrors,
  saleErrorsOf,
} from './sell-checks.ts'
import { currentQuote, nothingPersonal, type SellCodeFormValues } from './sell-code-form-values.ts'

export interface SellCodeFormInput {
  /** The product's. */
  readonly slug: string
  readonly sell: SellConfig
  readonly initialAmount?: string
  /** Asks the price at once. */
  readonly autoQuote: boolean
}

const noAccount = { iban: '', card: '' }

/** Selling a gift card's code: its amount, the price, the code, and where the money goes. */
export class SellCodeFormState extends SendingNotifier<SellCodeFormValues> {
  readonly #attempt: AttemptKey
  /** What the server has filled in: it may know another account by the next time. */
  #account = noAccount
  /**
   * True while signInToSell waits, so that the session it starts leaves code and bank numbers in
   * place.
   */
  #isSigningIn = false
  #stopCountdown = () => {}
  #stopListening = () => {}

  constructor(
    container: Container,
    private readonly navigator: Navigator,
    private readonly input: SellCodeFormInput,
  ) {
    super(container, {
      ...nothingPersonal,
      amount: amountFromLink(input.initialAmount),
      method: input.sell.payoutMethods[0]!,
      refusals: 0,
      secondsLeft: 0,
      quoting: false,
      submitting: false,
    })
    this.#attempt = new AttemptKey(container)
    const typed = ({ amount, code, method, iban, card, tried }: SellCodeFormValues) => {
      // Numbers equal to the server's are left out of the draft, so the next opening asks for the
      // account anew; if either was changed, both are kept.
      const isOwnAccount = iban !== this.#account.iban || card !== this.#account.card
      return { amount, code, method, tried, ...(isOwnAccount && { iban, card }) }
    }
    this.keepDraft(`sell/${input.slug}`, typed, { isSecret: true, startedWith: this.state.amount })
    // The one that was chosen earlier may be offered no more.
    const { payoutMethods } = input.sell
    if (!payoutMethods.includes(this.state.method)) this.update({ method: payoutMethods[0]! })
  }

  protected override onOpen() {
    // Listens for a guest too, and before the check below, so that a sign-in later on still loads
    // the account.
    this.#stopListening = this.container.listen(sessionCounterProvider, () => this.#startSession())
    if (this.container.read(authStateProvider) !== 'signedIn') return
    void this.loadPayoutAccount()
    if (this.input.autoQuote && this.state.amount !== '') void this.requestQuote()
  }

  protected override onClose() {
    this.#stopListening()
    this.#stopCountdown()
  }

  onAmountChanged(text: string) {
    // Compares normalised amounts, so 25 typed in Persian digits keeps a quote for '25'.
    if (this.state.held?.amount !== normalizeAmount(text)) this.#dropQuote()
    this.update({ amount: text })
    this.#setErrors({ amount: undefined, quote: undefined })
  }

  setCode(code: string) {
    this.update({ code })
    this.#setErrors({ code: undefined })
  }

  setBankNumber(kind: 'iban' | 'card', number: string) {
    this.update({ [kind]: number })
    this.#setErrors({ [kind]: undefined })
  }

  selectMethod(method: PayoutMethod) {
    haptics.selectionClick()
    this.update({ method })
  }

  /** Asks what the user would get for the amount. */
  async requestQuote() {
    const { slug, sell } = this.input
    if (this.state.quoting || sell.variantId === '') return
    // Fixed before the request: an answer for 25 is held as 25 even if the field says 30 by then,
    // and so does not count for 30.
    const amount = normalizeAmount(this.state.amount)
    const amountError = validateAmount(amount, sell)
    if (amountError !== undefined) return this.#refuse({ amount: amountError })

    this.#setErrors({ amount: undefined, quote: undefined })
    this.container.read(analyticsProvider).track('sell_quote_requested', { product_slug: slug })
    const sales = this.container.read(salesRepositoryProvider)
    await this.send('quoting', () => sales.requestSellQuote(sell.variantId, amount), {
      onDone: (quote) => this.#hold(quote, amount),
      onRefused: (refusal) => this.#showRefusal(refusal, quoteErrorsOf(refusal)),
    })
  }

  /** Sells the code for the quoted price and opens the sale. */
  async submit() {
    const quote = currentQuote(this.state)
    // A missing or expired quote is asked for and nothing is sold, so the user sees the new price
    // before pressing again.
    if (!quote || remainingSeconds({ until: quote.expiresAt }) === 0) return this.requestQuote()
    if (this.state.submitting) return

    // Has to precede checkPayout, which reads strict from the state; without it an incomplete
    // number would not count as wrong.
    this.update({ strict: true })
    const { method } = this.state
    const code = this.state.code.trim()
    const { iban, card, ibanError, cardError, missingError } = checkPayout(this.state, this.input.sell)
    // The undefined entries clear words that the server left under the bank numbers; what
    // checkPayout itself finds only blocks the sale here.
    const errors = { code: codeErrorOf(code), iban: undefined, card: undefined }
    if (errors.code ?? ibanError ?? cardError ?? missingError) {
      haptics.mediumImpact()
      return this.#refuse(errors)
    }
    this.#setErrors(errors)

    const request = { quoteId: quote.id, code, method, iban, card }
    // Also when no answer comes the code may be sold.
    await this.send('submitting', () => this.#submit(request).finally(() => this.#tellOfSale()), {
      onDone: ({ sale, isEarlier }) => {
        const earlier = copyText('فروش این کد با اطلاعات قبلی ثبت شده است؛ تغییر بعدی شما در آن نیست.')
        if (isEarlier) showToast(earlier, 'warning')
        this.container.read(analyticsProvider).track('sell_submitted', { product_slug: this.input.slug })
        this.#attempt.succeeded()
        this.#dropQuote()
        // The next one may stand there already.
        const isStill = this.state.code.trim() === code
        this.update({ ...(isStill && { code: '' }), strict: false, tried: undefined })
        // With another code typed meanwhile the draft has to live on, or that code would be lost
        // on leaving the page.
        if (isStill) this.endDraft()
        void this.navigator.push(saleLocation(sale.id))
      },
      onRefused: (refusal) => this.#showRefusal(refusal, saleErrorsOf(refusal)),
    })
  }

  /** Has a guest sign in, who then goes on with what stands here; the price is asked anew for the account. */
  async signInToSell() {
    const query = new URLSearchParams({ direction: 'sell', amount: normalizeAmount(this.state.amount), quote: '1' })
    // Set before the wait, because the session changes during it; cleared after, so that a sign-in
    // given up does not spare a later session the clearing in #startSession.
    this.#isSigningIn = true
    const location = `${this.navigator.current.path}?${query}`
    const isSignedIn = await signInOnTheWay(this.navigator, this.container, location)
    this.#isSigningIn = false
    if (isSignedIn && this.isOpen) await this.requestQuote()
  }

  /** Fills in where the user was paid to before, unless something stands there already: money would go to the old account. */
  async loadPayoutAccount() {
    // Remembers the session that asks; an answer that comes after a change of user is thrown away.
    const isSameUser = sameSession(this.container)
    const account = await this.container
      .read(salesRepositoryProvider)
      .fetchPayoutAccount()
      .catch(() => null)
    // What was sent once stays as it is, or trying again would be another sale to another account.
    if (!account || !this.isOpen || !isSameUser() || this.#attempt.isPending) return
    if (this.state.iban !== '' || this.state.card !== '') return
    // Set before the state, so that the draft finds the two equal and does not keep the server's
    // numbers as the user's own.
    this.#account = {
      iban: formatIban(stripIbanPrefix(account.iban ?? '')),
      card: groupBy4(stripNonAlphanumeric(account.card ?? '')),
    }
    this.update(this.#account)
  }

  /** Whoever comes next finds nothing of the user before, least of all an account to be paid to. */
  #startSession() {
    this.#dropQuote()
    this.#account = noAccount
    if (!this.#isSigningIn) this.changeDraftOwner(() => this.update(nothingPersonal))
    this.#isSigningIn = false
    if (this.container.read(authStateProvider) === 'signedIn') void this.loadPayoutAccount()
  }

  /**
   * Sells the code, or finds the sale that an unanswered attempt already made. The same request
   * goes straight to the server under its old key; a changed one first searches the list for a new
   * sale of the amount tried.
   */
  async #submit(details: SaleRequest): Promise<{ sale: Sale; isEarlier: boolean }> {
    const { quoteId, code, method, iban, card } = details
    const request = [quoteId, code, method, iban, card].join('|')
    const sales = this.container.read(salesRepositoryProvider)
    // Read before the awaits below, during which the amount may be edited and the quote dropped.
    const amount = Number(this.state.held?.amount)
    const { tried } = this.state
    if (tried?.request !== request) {
      const { items } = await sales.fetchSales(1)
      // For the same code the list from the first attempt is kept: if that knew SEL-0, and SEL-1
      // with the tried amount of 25 has turned up since, SEL-1 is the sale. Taking the current
      // list instead would count SEL-1 as known.
      const known = tried?.code === code ? tried.known : items.map(({ id }) => id)
      // At another price, or to another account, the same code would be sold a second time.
      const arrived = items.find(({ id, quantity }) => !known.includes(id) && Number(quantity) === tried?.amount)
      if (arrived) return { sale: arrived, isEarlier: true }
      // Stored before sending, so that it is there when no answer comes.
      this.update({ tried: { request, code, amount, known } })
    }
    // The values that are sold, taken before the wait; by the time of endDraft others may have
    // been typed.
    const sent = this.state
    const sale = await sales.submitSale(details, this.#attempt.keyFor(request))
    this.endDraft(sent)
    return { sale, isEarlier: false }
  }

  #tellOfSale() {
    this.container.invalidate(accountSummaryProvider)
    this.container.read(appEventBusProvider).emit(new ChangeEvent('sale'))
  }

  #hold(quote: Quote, amount: string) {
    // A second quote must not leave the first countdown writing secondsLeft too.
    this.#stopCountdown()
    const validity = { until: quote.expiresAt }
    this.update({ held: { quote, amount }, secondsLeft: remainingSeconds(validity) })
    this.#stopCountdown = startCountdown(validity, (secondsLeft) => this.update({ secondsLeft }))
  }

  #dropQuote() {
    this.#stopCountdown()
    this.update({ held: undefined })
  }

  #setErrors(errors: SellErrors) {
    // A key given as undefined clears its message; a key left out keeps it.
    this.update({ errors: { ...this.state.errors, ...errors } })
  }

  #refuse(errors: SellErrors) {
    this.#setErrors(errors)
    // Rises even when the same errors come again, so that a repeated refusal still changes the
    // state.
    this.update({ refusals: this.state.refusals + 1 })
  }

  #showRefusal(failure: ApiException, errors: SellErrors) {
    // A quote that the server refuses is dropped, which brings submit back to asking for a price.
    if (errors.quote !== undefined) this.#dropQuote()
    if (hasErrors(errors)) this.#refuse(errors)
    else showToast(messageOf(failure, 'receipt_method') ?? copyText(failure.message), 'danger')
  }
}

export interface PayoutSectionProps {
  sell: SellConfig
  state: SellCodeFormValues
  form: SellCodeFormState
}
