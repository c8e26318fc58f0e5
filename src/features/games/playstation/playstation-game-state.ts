/*
 * Holds the buyer's choices for one game and turns them into an order. The select methods store
 * raw keys only; which edition, option and price they amount to is worked out by psSelection when
 * needed. Buying passes three gates in order, an edition, a signed-in user and accepted terms, and
 * only then reaches the order placement, which also carries the error messages.
 */
import { authStateProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { signInOnTheWay } from '#features/account/navigation.ts'
import type { OrderPlacement } from '#features/orders/order-placement.ts'
import { haptics } from '#platform/haptics.ts'
import { psGameLocation } from '../locations.ts'
import { gamesRepositoryProvider } from '../providers.ts'
import type { PsGame } from './ps-game.ts'
import { type PsChoice, psSelection } from './ps-selection.ts'

export interface PlayStationGameValues extends PsChoice {
  readonly termsAccepted: boolean
  /** Raised with every attempt to buy without them. */
  readonly refusals: number
}

/** Choosing one of a game's accounts and ordering it. */
export class PlayStationGameState extends Notifier<PlayStationGameValues> {
  constructor(
    private readonly container: Container,
    private readonly navigator: Navigator,
    private readonly order: OrderPlacement,
    private readonly slug: string,
    platform: string | undefined,
  ) {
    // Null stands for "not chosen by the buyer". The console may come preset from the platform the
    // page was opened with.
    super({ console: platform ?? null, editionId: null, capacity: null, termsAccepted: false, refusals: 0 })
  }

  selectConsole(console: string) {
    haptics.selectionClick()
    // The edition is cleared along with the console, since its id belonged to the previous
    // console's choice. Capacity and accepted terms are left as they are.
    this.update({ console, editionId: null })
  }

  selectEdition(editionId: string) {
    haptics.selectionClick()
    this.update({ editionId })
  }

  selectCapacity(capacity: string) {
    haptics.selectionClick()
    this.update({ capacity })
  }

  acceptTerms(termsAccepted: boolean) {
    this.update({ termsAccepted })
    // Accepting removes the message that a refused attempt left behind; taking the tick away
    // leaves errors alone.
    if (termsAccepted) this.order.clearError()
  }

  async buy(game: PsGame) {
    // Resolved from the state at the moment of the press. The console sent is the resolved one,
    // not the raw state, which may still be null.
    const { console, edition, option, price } = psSelection(game, this.state)
    if (!edition) return
    // Sign-in comes before the terms, so a guest's attempt does not count as a refusal. The
    // location includes the resolved console. This call ends after signing in without placing an
    // order; buying takes another press.
    if (this.container.read(authStateProvider) !== 'signedIn') {
      this.order.clearError()
      await signInOnTheWay(this.navigator, this.container, psGameLocation(this.slug, console))
    } else if (!this.state.termsAccepted) {
      // Raising the count drives the terms section's reveal, while refuse supplies the message;
      // both are needed.
      this.update({ refusals: this.state.refusals + 1 })
      this.order.refuse('لطفاً نکات مهم قبل از خرید را مطالعه و تأیید کنید.')
    } else {
      // The capacity key is absent, not undefined, when no option applies. Writing accept_terms as
      // true is sound because this branch is reached only with the terms accepted.
      const body = {
        edition: edition.id,
        platform: console,
        ...(option && { capacity: option.capacity }),
        accept_terms: true,
      } as const
      const games = this.container.read(gamesRepositoryProvider)
      // The placement hands body and key back to the callback, which uses those. The price goes
      // beside the body, not in it.
      await this.order.place(body, (body, key) => games.createPlayStationGameOrder(this.slug, body, key), {
        toman: price,
      })
    }
  }
}
