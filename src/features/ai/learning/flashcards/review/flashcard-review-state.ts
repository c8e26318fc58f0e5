import type { ApiException } from '#core/api/api-exception.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { Container } from '#core/state/container.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { FlashcardToolConfig } from '../../records/flashcard-config.ts'
import type { FlashcardReviewSession } from '../../records/flashcard-deck.ts'
import { flashcardRepositoryProvider } from '../../records/flashcard-repository.ts'
import { CardSpeech } from '../cards/card-speech.tsx'
import { reloadDecks } from '../decks.ts'
import type { ReviewWishes } from './begin-review.ts'

interface FlashcardReviewValues {
  readonly config: FlashcardToolConfig
  readonly session?: FlashcardReviewSession
  /** Why there is none. */
  readonly failure?: ApiException
  /** The card on the screen. */
  readonly index: number
  /** Its back shows. */
  readonly isRevealed: boolean
  readonly showsExplanation: boolean
  /** With the server's counts, once all cards are rated. */
  readonly finished?: FlashcardReviewSession
}

const newCard = { isRevealed: false, showsExplanation: false }

/** One card after another: the user looks at its front, then at its back, and says how well they knew it. */
export class FlashcardReviewState extends ToolState<FlashcardReviewValues> {
  /** What runs is the rating that is being sent. */
  readonly actions: ToolActions
  readonly speech: CardSpeech
  #ratedCount = 0
  #sending: Promise<unknown> = Promise.resolve()
  #isCompleted = false
  #isSameUser = () => true

  constructor(
    container: Container,
    tool: AiToolDefinition,
    private readonly wishes: ReviewWishes,
    begun?: FlashcardReviewSession,
  ) {
    const config = FlashcardToolConfig.fromTool(tool)
    super(container, tool, { config, session: begun, index: 0, ...newCard })
    this.actions = new ToolActions(container, tool.slug)
    this.speech = new CardSpeech(container, config.speechTool)
  }

  get repository() {
    return this.container.read(flashcardRepositoryProvider)
  }

  protected override onOpen() {
    this.#isSameUser = sameSession(this.container)
    this.speech.open()
    if (!this.state.session) void this.begin()
  }

  protected override onClose() {
    this.speech.close()
    void this.#leave()
  }

  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    this.update({ config: FlashcardToolConfig.fromTool(tool) })
    // Whoever was signed out in the middle of it has signed in again.
    if (!this.state.session) void this.begin()
  }

  /** For a page that was reloaded: the cards that are left. */
  async begin() {
    this.update({ failure: undefined })
    const session = await this.actions.perform('begin', () => this.repository.startReviewSession(this.wishes), {
      onRefused: (failure) => this.update({ failure }),
    })
    if (session) this.update({ session })
  }

  reveal() {
    this.update({ isRevealed: true })
    const card = this.state.session?.cards[this.state.index]
    if (card) void this.repository.recordCardEvent(card.id, 'card_revealed').catch(unlessRefused)
  }

  explain() {
    this.update({ showsExplanation: true })
  }

  /** A card whose rating didn't arrive can be rated again: the server counts it once. */
  async rate(rating: string) {
    const { session, index } = this.state
    const card = session?.cards[index]
    if (!card) return
    const isLast = index === session.cards.length - 1
    const send = async () => {
      await this.repository.reviewCard(card.id, rating, session.id)
      this.#ratedCount += 1
      if (!isLast) return {}
      const finished = await this.repository.completeReviewSession(session.id)
      this.#isCompleted = true
      return { finished }
    }
    const sent = await this.actions.perform(rating, () => {
      const sending = send()
      this.#sending = sending.catch(unlessRefused)
      return sending
    })
    if (!sent) return
    if (isLast) this.update(sent)
    else this.update({ index: index + 1, ...newCard })
  }

  /** However the page closes: what was rated counts, and the decks show it. */
  async #leave() {
    const { session } = this.state
    // The completion may not overtake the last rating.
    await this.#sending
    if (!session || this.#ratedCount === 0 || !this.#isSameUser()) return
    if (!this.#isCompleted) await this.repository.completeReviewSession(session.id).catch(unlessRefused)
    reloadDecks(this.container, this.wishes.deckId)
  }
}
