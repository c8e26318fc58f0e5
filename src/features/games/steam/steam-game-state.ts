/*
 * Holds what a buyer picks on the page of one Steam game and turns it into an order. The setters
 * store the raw choice; buy() runs it through steamSelection against the given game, so a stale
 * offer or a quantity out of range is corrected there. From there a press goes to sign-in, to a
 * refusal or to OrderPlacement, and without any offer it does nothing.
 */
import { authStateProvider } from '#core/api/providers.ts'
import { onSignOut } from '#core/api/session/on-sign-out.ts'
import { DraftNotifier } from '#core/drafts/draft-notifier.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { signInOnTheWay } from '#features/account/navigation.ts'
import type { OrderPlacement } from '#features/orders/order-placement.ts'
import { haptics } from '#platform/haptics.ts'
import { steamGameLocation } from '../locations.ts'
import { gamesRepositoryProvider } from '../providers.ts'
import type { SteamGame, SteamOffer } from './steam-game.ts'
import { type SteamChoice, steamSelection } from './steam-selection.ts'

export interface SteamGameValues extends SteamChoice {
  /** By which the buyer's account takes a gift. */
  readonly inviteUrl: string
  /** Raised with every attempt to order a gift without it. */
  readonly refusals: number
}

/** Choosing a key or a gift of a game and ordering it. */
export class SteamGameState extends DraftNotifier<SteamGameValues> {
  #stopListening = () => {}

  constructor(
    container: Container,
    private readonly navigator: Navigator,
    private readonly order: OrderPlacement,
    private readonly slug: string,
    isGift: boolean,
  ) {
    super(container, { isGift, offerId: null, quantity: 1, inviteUrl: '', refusals: 0 })
    // Of the whole state only the invite link is kept, under a key of its own for each game.
    this.keepDraft(`buy/steam/${slug}`, ({ inviteUrl }) => ({ inviteUrl }), { isSecret: true })
  }

  protected override onOpen() {
    // Signing out empties the invite link but leaves the chosen form, offer and quantity as they
    // are.
    this.#stopListening = onSignOut(this.container, () => this.changeDraftOwner(() => this.update({ inviteUrl: '' })))
  }

  protected override onClose() {
    this.#stopListening()
  }

  selectForm(isGift: boolean) {
    // An offer of one form is not found in the other, so null makes steamSelection take the first
    // offer of the new form.
    this.update({ isGift, offerId: null })
    this.order.clearError()
  }

  selectOffer({ id, min }: SteamOffer) {
    haptics.selectionClick()
    // Starts at the smallest amount on sale: an offer with min 2 starts at 2, whatever was set for
    // the offer before.
    this.update({ offerId: id, quantity: min })
  }

  setQuantity(quantity: number) {
    this.update({ quantity })
  }

  setInviteUrl(inviteUrl: string) {
    this.update({ inviteUrl })
  }

  async buy(game: SteamGame) {
    const { isGift, offer, quantity, total } = steamSelection(game, this.state)
    // Trimmed first, so a link of nothing but spaces is refused like an empty one.
    const inviteUrl = this.state.inviteUrl.trim()
    if (!offer) return
    if (this.container.read(authStateProvider) !== 'signedIn') {
      this.order.clearError()
      await signInOnTheWay(this.navigator, this.container, steamGameLocation(this.slug, isGift))
    } else if (isGift && inviteUrl === '') {
      // Counting up changes the state even if the same empty link is refused twice in a row.
      this.update({ refusals: this.state.refusals + 1 })
      this.order.refuse('لینک دعوت دوستی استیم خود را وارد کنید.')
    } else {
      const games = this.container.read(gamesRepositoryProvider)
      // Spreading false adds nothing, so the order of a key has no invite_url at all.
      const body = { offer: offer.id, quantity, ...(isGift && { invite_url: inviteUrl }) }
      // Kept from before the request, because the buyer may go on typing while it runs and
      // endDraft has to be told what was really sent.
      const sent = this.state
      const order = async (request: typeof body, key: string) => {
        const orderId = await games.createSteamGameOrder(this.slug, request, key)
        // Reached only once the order exists, so a failed one leaves the link in place. A key
        // order never sent the link and leaves its draft alone.
        if (isGift) this.endDraft(sent)
        return orderId
      }
      await this.order.place(body, order, { toman: total })
    }
  }
}
