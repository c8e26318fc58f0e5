/*
 * Holds what the page of one deck needs beside the deck itself: config, last run, last
 * verification and a quiz waiting to be opened. Tool runs go through `actions` and come back
 * through `#take`, which sorts them into quizzes and deck changes; edits by hand and deletions go
 * straight to the repository. Either way the deck is written to or invalidated in `deckProvider`,
 * from which the page reads it. Opening and closing the state also opens and closes the speech.
 */
import type { JsonMap } from '#core/api/json.ts'
import { clamp } from '#core/clamp.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { tellRefusal } from '#features/ai/hub/actions/tell-refusal.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { type AiToolRun, isFailedResult } from '#features/ai/hub/runs/ai-tool-run.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { FlashcardToolConfig } from '../records/flashcard-config.ts'
import {
  type Flashcard,
  type FlashcardDeck,
  FlashcardRunResult,
  type FlashcardVerification,
  flashcardFailureText,
  withCard,
} from '../records/flashcard-deck.ts'
import { flashcardRepositoryProvider } from '../records/flashcard-repository.ts'
import { type Quiz, QuizRunResult } from '../records/quiz.ts'
import { CardSpeech } from './cards/card-speech.tsx'
import { deckProvider, decksProvider, type MadeDeck, showDeck } from './decks.ts'

/** The two sides of a card. */
export type CardSides = Pick<Flashcard, 'front' | 'back'>

interface FlashcardDeckValues {
  readonly config: FlashcardToolConfig
  /** Of the last run, which may have changed only a few cards. */
  readonly verification?: FlashcardVerification | null
  /** The last run that has finished. */
  readonly run?: AiToolRun
  /** One that was made from the cards and waits to be opened. */
  readonly quiz?: Quiz
}

/** Works on one deck with the user; the deck itself comes from its provider. */
export class FlashcardDeckState extends ToolState<FlashcardDeckValues> {
  readonly actions: ToolActions
  readonly speech: CardSpeech

  constructor(
    container: Container,
    tool: AiToolDefinition,
    readonly deckId: string,
    private readonly made?: MadeDeck,
  ) {
    // Built before `super`, which needs it for the first values, and used again below for the
    // speech tool.
    const config = FlashcardToolConfig.fromTool(tool)
    super(container, tool, { config, verification: made?.verification, run: made?.run })
    this.actions = new ToolActions(container, tool.slug, {
      place: `${tool.slug}/${deckId}`,
      failureText: flashcardFailureText,
      // Each run that ends with a result lands in `#take` along with the name it was started
      // under; without a run there is nothing to take.
      ending: (run, action) => run && this.#take(run, action),
    })
    this.speech = new CardSpeech(container, config.speechTool)
  }

  get repository() {
    return this.container.read(flashcardRepositoryProvider)
  }

  /**
   * The deck that a run has just brought is put in place first, so the page can show it while the
   * provider reads it again. Then the last run is taken up, if there is one to resume.
   */
  protected override onOpen() {
    this.speech.open()
    if (this.made) showDeck(this.container, this.made.deck)
    void this.actions.resumeLast({})
  }

  protected override onClose() {
    this.speech.close()
    // The list shows decks with their counts, which work on this page may have changed.
    this.container.invalidate(decksProvider)
  }

  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    this.update({ config: FlashcardToolConfig.fromTool(tool) })
  }

  addCards() {
    return this.actions.run('add', { action: 'add', deck_id: this.deckId }, copyText('در حال افزودن کارت…'))
  }

  regenerateCard(card: Flashcard, mode: string) {
    return this.#changeCard(card, { action: 'regenerate', mode }, copyText('در حال ساخت دوبارهٔ کارت…'))
  }

  splitCard(card: Flashcard) {
    return this.#changeCard(card, { action: 'split' }, copyText('در حال تقسیم کارت…'))
  }

  explainCard(card: Flashcard) {
    return this.#changeCard(card, { action: 'explain' }, copyText('در حال نوشتن توضیح…'))
  }

  /** True once what has changed is stored. */
  async saveCard(card: Flashcard, { front, back }: CardSides): Promise<boolean> {
    // Holds only the sides that differ. With the front changed from 'a' to 'b' and the back left
    // alone, it is { front: 'b' }; with neither changed it is empty, and the method answers true
    // without a call.
    const changes = { ...(front !== card.front && { front }), ...(back !== card.back && { back }) }
    if (Object.keys(changes).length === 0) return true
    const save = () => this.repository.updateCard(card.id, changes)
    // Runs under the card's own action name, so its menu shows the spinner.
    const saved = await this.actions.perform(cardAction(card), save, { onRefused: tellRefusal })
    if (!saved) return false
    this.#change((deck) => withCard(deck, saved))
    showToast(copyText('ذخیره شد.'), 'success')
    return true
  }

  async deleteCard({ id }: Flashcard) {
    const isDeleted = await deleteKept(this.actions, {
      question: { title: copyText('حذف کارت'), message: copyText('این کارت از دسته حذف شود؟') },
      call: () => this.repository.deleteCard(id),
    })
    if (!isDeleted) return
    // Takes the card off the page at once. The progress counts are left as they were, which is why
    // the deck is read again right after.
    this.#change((deck) => ({ ...deck, cards: deck.cards.filter((card) => card.id !== id) }))
    this.container.invalidate(deckProvider(this.deckId))
  }

  /** True once it is gone. */
  deleteDeck(): Promise<boolean> {
    // Touches no provider here; the list of decks is invalidated when this state closes.
    return deleteKept(this.actions, {
      question: { title: copyText('حذف دسته'), message: copyText('این دسته و همهٔ کارت‌هایش حذف شود؟') },
      call: () => this.repository.deleteDeck(this.deckId),
    })
  }

  /** `filter` tells which cards. */
  makeQuiz({ progress }: FlashcardDeck, filter: string, topic?: string) {
    // Asks for as many questions as there are cards, but from 1 to 10: 4 cards give 4, 25 give 10,
    // and 0 would give 1. The topic is left out altogether unless one was chosen.
    const input = {
      action: 'generate',
      source_type: 'deck',
      deck_id: this.deckId,
      deck_filter: filter,
      ...(topic !== undefined && { deck_topic: topic }),
      count: clamp(progress.total, 1, 10),
      mode: 'practice',
    }
    const options = { slug: 'quiz_generator' }
    // Runs another tool than the deck's own, hence the slug. The 'quiz:' prefix is how `#take`
    // knows the result for a quiz, and how the chips find the one that is busy.
    return this.actions.run(`quiz:${filter}`, input, copyText('در حال ساخت آزمون از کارت‌ها…'), options)
  }

  forgetQuiz() {
    // To be called once the quiz has been opened, since it otherwise stays among the values.
    this.update({ quiz: undefined })
  }

  #changeCard(card: Flashcard, input: JsonMap, busyLabel: string) {
    // The shared way for a tool to work on one card: the input says what to do, and the id is
    // added here.
    return this.actions.run(cardAction(card), { ...input, card_id: card.id }, busyLabel)
  }

  /** What the server has answered shows at once. */
  #change(change: (deck: FlashcardDeck) => FlashcardDeck) {
    // If the deck has not been read yet there is nothing to change, and the call does nothing.
    const { value } = this.container.read(deckProvider(this.deckId))
    if (value) this.container.replace(deckProvider(this.deckId), { loading: false, value: change(value) })
  }

  /**
   * The order matters: a failed run is sorted out first, whatever it was for, and leads to
   * rereading the deck. Quiz runs come next and leave the deck, `run` and `verification` alone.
   * What remains is a change to the deck.
   */
  #take(run: AiToolRun, action: string) {
    // What it tried to change may have changed all the same.
    if (isFailedResult(run.result.action)) return this.container.invalidate(deckProvider(this.deckId))
    if (action.startsWith('quiz:')) {
      const { quiz } = QuizRunResult.fromRun(run)
      // A finished run without a quiz in it is reported as a failure, so the user is not left
      // waiting.
      return quiz ? this.update({ quiz }) : this.actions.refuse(copyText(flashcardFailureText()), 'unusable')
    }
    const { deck, verification } = FlashcardRunResult.fromRun(run)
    // A run without a verification keeps the former one on the page.
    this.update({ run, verification: verification ?? this.state.verification })
    // A result is shown directly only if it carries this very deck. One that carries none, or
    // another, makes the provider read the deck again.
    if (deck?.id === this.deckId) showDeck(this.container, deck)
    else this.container.invalidate(deckProvider(this.deckId))
  }
}

/** What runs while a card is being changed. */
export const cardAction = ({ id }: Pick<Flashcard, 'id'>): string => `card:${id}`
