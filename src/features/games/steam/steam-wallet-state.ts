/*
 * Runs the purchase of Steam wallet credit: an amount and currency get a price from the server, a
 * login gets checked, and only with both can an order go out. Any edit takes back the answer that
 * depended on it, and late answers are dropped, so the state never pairs a price or a check with
 * other input. Price requests go through #askPrice, either debounced after a change or at once on
 * submit. One press of submit takes one step, so a press that had to fetch the price or sign in
 * places no order.
 */
import { failureMessage } from '#core/api/failures.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { onSignOut } from '#core/api/session/on-sign-out.ts'
import { DraftNotifier } from '#core/drafts/draft-notifier.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { signInOnTheWay } from '#features/account/navigation.ts'
import type { OrderPlacement } from '#features/orders/order-placement.ts'
import { haptics } from '#platform/haptics.ts'
import { Debouncer } from '#ui/fields/debouncer.ts'
import { normalizeAmount } from '#ui/format/digits.ts'
import { gamesRepositoryProvider } from '../providers.ts'
import type { SteamLoginCheck } from './steam-wallet.ts'

export interface SteamWalletValues {
  /**
   * As typed; normalizeAmount is applied only on the way to the server.
   */
  readonly amount: string
  readonly currency: string
  /** What this amount costs in tomans, once the server has told. */
  readonly quote: string | null
  /** Why it has no price; shown through `copyText`. */
  readonly amountError: string | null
  readonly login: string
  /** What the server says of this login. */
  readonly check: SteamLoginCheck | null
  readonly checking: boolean
}

/** The price is on its way. */
export const isQuoting = ({ amount, quote, amountError }: SteamWalletValues) =>
  amount !== '' && quote === null && amountError === null

const nothingTyped: SteamWalletValues = {
  amount: '',
  currency: 'USD',
  quote: null,
  amountError: null,
  login: '',
  check: null,
  checking: false,
}

/** Putting credit on a Steam account: its price, the account's check, the order. */
export class SteamWalletState extends DraftNotifier<SteamWalletValues> {
  readonly #debouncer = new Debouncer()
  /** The call whose answer still counts. */
  #quoteCall: object | undefined
  /**
   * Filled by onOpen and run by onClose, so no listener outlives an open page.
   */
  #stops: readonly (() => void)[] = []

  constructor(
    container: Container,
    private readonly navigator: Navigator,
    private readonly order: OrderPlacement,
  ) {
    super(container, nothingTyped)
    // Price and check are left out, so both have to be obtained anew after reopening.
    this.keepDraft('buy/steam-wallet', ({ amount, currency, login }) => ({ amount, currency, login }))
  }

  protected override onOpen() {
    this.#stops = [
      onSignOut(this.container, () => this.changeDraftOwner(() => this.#forget())),
      // An amount that was typed here before may be back.
      this.container.listen(authStateProvider, () => this.#askPriceSoon()),
    ]
    // A restored draft has an amount but no price, which is just what isQuoting looks for.
    this.#askPriceSoon()
  }

  protected override onClose() {
    this.#debouncer.cancel()
    for (const stop of this.#stops) stop()
  }

  setAmount(amount: string) {
    this.#scheduleQuote({ amount })
  }

  selectPreset(amount: string) {
    haptics.selectionClick()
    this.#scheduleQuote({ amount })
  }

  selectCurrency(currency: string) {
    this.#scheduleQuote({ currency })
  }

  setLogin(login: string) {
    // Resetting checking too ends the wait for a check of the former login, whose answer will be
    // dropped.
    this.update({ login, check: null, checking: false })
  }

  async checkLogin() {
    if (!(await this.#ensureSignedIn())) return
    // Read after the sign-in, which may have taken a while or brought back another draft.
    const login = this.state.login.trim()
    if (login === '') return
    this.update({ check: null, checking: true })
    // Both outcomes become an ordinary check, so a failed request cannot leave checking on. A
    // refusal without a message gets the general one.
    const check = await this.#games.checkSteamLogin(login).then(
      ({ ok, message }) => ({ ok, message: ok ? message : message || failureMessage(undefined) }),
      (failure: unknown) => ({ ok: false, message: failureMessage(failure) }),
    )
    // The end of the session empties the field, which needs an explanation.
    if (!check.ok && !this.#isSignedIn) this.order.refuse(check.message)
    else if (this.state.login.trim() === login) this.update({ check, checking: false })
  }

  async submit() {
    const { amount, currency, quote, check, login } = this.state
    // The press ends with the sign-in; the buyer has to press again to order.
    if (!this.#isSignedIn) await this.#ensureSignedIn()
    else if (isQuoting(this.state)) await this.#askPrice()
    else if (quote === null) {
      // Raised before asking, and cleared by #askPrice if a price arrives after all.
      this.order.refuse('مبلغ شارژ را وارد کنید.')
      // An amount may stand there whose price was lost on the way.
      await this.#askPrice()
    } else if (!check?.ok) this.order.refuse('پیش از خرید، حساب استیم را بررسی کنید.')
    else {
      // The login goes out trimmed, just as it was checked.
      const body = { steam_login: login.trim(), amount: normalizeAmount(amount), currency }
      // The state that was ordered, for endDraft; the fields may change while the request runs.
      const sent = this.state
      const order = async (request: typeof body, key: string) => {
        const orderId = await this.#games.createSteamWalletOrder(request, key)
        this.endDraft(sent)
        return orderId
      }
      await this.order.place(body, order, { toman: quote })
    }
  }

  get #games() {
    return this.container.read(gamesRepositoryProvider)
  }

  get #isSignedIn() {
    return this.container.read(authStateProvider) === 'signedIn'
  }

  async #ensureSignedIn(): Promise<boolean> {
    if (this.#isSignedIn) return true
    this.order.clearError()
    return signInOnTheWay(this.navigator, this.container, '/store/steam/wallet')
  }

  /** A price belongs to one amount in one currency, so any change takes it back. */
  #scheduleQuote(change: Partial<Pick<SteamWalletValues, 'amount' | 'currency'>>) {
    // Disowns a request on its way, and also lets #askPrice send a new one.
    this.#quoteCall = undefined
    this.update({ ...change, quote: null, amountError: null })
    this.order.clearError()
    this.#askPriceSoon()
  }

  #askPriceSoon() {
    // The state is looked at when the delay is over, since by then the amount may be gone or
    // already priced.
    this.#debouncer.run(() => isQuoting(this.state) && void this.#askPrice())
  }

  #forget() {
    this.#quoteCall = undefined
    this.update(nothingTyped)
  }

  async #askPrice() {
    // Submit may come before the delay is over; without this the same price could be asked for
    // twice.
    this.#debouncer.cancel()
    const { amount, currency } = this.state
    // A call still on record was made for this same amount and currency, as any change clears it
    // first.
    if (amount === '' || this.#quoteCall) return
    // An empty object serves as the call's identity: no two are equal, even for the same amount.
    const call = {}
    this.#quoteCall = call
    // With the old error gone and no price yet, isQuoting is true again during a retry.
    this.update({ amountError: null })
    const answer = await this.#games.quoteSteamWallet(normalizeAmount(amount), currency).then(
      (quote) => ({ quote }),
      (failure: unknown) => ({ amountError: failureMessage(failure) }),
    )
    // If 10 is asked, then 100, the answer for 10 finds the call of 100 here, or none, and is
    // dropped.
    if (this.#quoteCall !== call) return
    this.#quoteCall = undefined
    this.update(answer)
    if ('quote' in answer) this.order.clearError()
  }
}
