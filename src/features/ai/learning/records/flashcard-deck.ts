/*
 * Reads flashcard decks, cards, review sessions and run results from JSON, and holds the small
 * rules and texts that go with them. A deck reader calls the readers for progress, topics, cards
 * and review counts; a run result wraps a deck reader in turn. Records are plain objects whose
 * types derive from their fromJson functions. They carry no methods, so questions such as whether
 * a deck is ready are answered by separate functions that take the record.
 */
import {
  type JsonMap,
  looseIntOrNull,
  readBoolField,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { readToolOptions } from '#features/ai/hub/tools/tool-option.ts'

export type Flashcard = ReturnType<typeof Flashcard.fromJson>

export const Flashcard = {
  fromJson(json: JsonMap) {
    // The quote and page sit in a nested "source" object of the card, while the remaining fields
    // are read from the card itself.
    const source = readMapField(json, 'source')
    // A card is marked unverified just by that exact word; one without any verification value is
    // not marked.
    return {
      id: readStringField(json, 'id'),
      typeLabel: readStringField(json, 'type_label'),
      front: readStringField(json, 'front'),
      back: readStringField(json, 'back'),
      explanation: textOrNull(json, 'explanation'),
      frontLanguage: readStringOrNull(json, 'front_language'),
      backLanguage: readStringOrNull(json, 'back_language'),
      topic: readStringOrNull(json, 'topic'),
      /** The sentence that it was made from. */
      sourceQuote: textOrNull(source, 'quote'),
      sourcePage: looseIntOrNull(source.page),
      isUnverified: json.verification === 'unverified',
      /** How well it is known. */
      stateLabel: readStringField(json, 'state_label'),
    }
  },
}

/**
 * Text of nothing but spaces counts as missing, so views can test for null. Other text is returned
 * untrimmed: spaces around a word stay.
 */
const textOrNull = (json: JsonMap, key: string) =>
  readStringField(json, key).trim() ? readStringField(json, key) : null

/** What is read aloud. */
export const speechText = ({ front, back }: Flashcard): string => `${front}\n${back}`

export type FlashcardDeck = ReturnType<typeof FlashcardDeck.fromJson>

export const FlashcardDeck = {
  fromJson(json: JsonMap) {
    const scope = readMapField(json, 'source_scope')
    // Null when the reply has no review part, which differs from counts of 0: the deck's review is
    // then null and not a row of zeros.
    const review = readMapOrNull(json, 'review')
    // A missing status reads as "ready" and a missing language as "fa". The progress object is
    // always there, whereas verification and review may be null and need a check before use.
    return {
      id: readStringField(json, 'id'),
      title: readStringOrNull(json, 'title'),
      language: readStringField(json, 'language', 'fa'),
      /** Both where the two sides of its cards differ. */
      frontLanguage: readStringOrNull(json, 'front_language'),
      backLanguage: readStringOrNull(json, 'back_language'),
      sourceType: readStringField(json, 'source_type'),
      sourceLabel: readStringField(json, 'source_label'),
      pageStart: looseIntOrNull(scope.page_start),
      pageEnd: looseIntOrNull(scope.page_end),
      isSourceOnly: readBoolField(json, 'source_only'),
      /** "generating", "draft", "ready" or another one. */
      status: readStringField(json, 'status', 'ready'),
      stage: readStringOrNull(json, 'stage'),
      failureCode: readStringOrNull(json, 'failure_code'),
      progress: FlashcardDeckProgress.fromJson(readMapField(json, 'progress')),
      verification: readVerification(json),
      updatedAt: readStringOrNull(json, 'updated_at'),
      topics: readMapList(json, 'topics').map(FlashcardTopic.fromJson),
      cards: readMapList(json, 'cards').map(Flashcard.fromJson),
      review: review && FlashcardReviewCounts.fromJson(review),
    }
  },
}

/**
 * A blank title gets the general name, but a real one is returned as it is, with any outer spaces.
 */
export const deckTitle = ({ title }: Pick<FlashcardDeck, 'title'>): string =>
  title?.trim() ? title : copyText('فلش‌کارت‌ها')

/**
 * Not the opposite of isDeckPending: a status such as "failed" makes both false, so a caller has
 * to handle that third case.
 */
export const isDeckReady = ({ status }: Pick<FlashcardDeck, 'status'>): boolean => status === 'ready'
export const isDeckPending = ({ status }: Pick<FlashcardDeck, 'status'>): boolean =>
  status === 'generating' || status === 'draft'

/** The deck with a changed card in its old place. */
export const withCard = (deck: FlashcardDeck, card: Flashcard): FlashcardDeck => ({
  ...deck,
  cards: deck.cards.map((other) => (other.id === card.id ? card : other)),
})

/**
 * Declared after FlashcardDeck, which uses it inside fromJson; so fromJson must not be called
 * while this module is still being evaluated.
 */
const FlashcardDeckProgress = {
  fromJson: (json: JsonMap) => ({
    total: readIntField(json, 'total'),
    new: readIntField(json, 'new'),
    learning: readIntField(json, 'learning'),
    review: readIntField(json, 'review'),
    mastered: readIntField(json, 'mastered'),
    dueToday: readIntField(json, 'due_today'),
    reviewsCompleted: readIntField(json, 'reviews_completed'),
  }),
}

export type FlashcardTopic = ReturnType<typeof FlashcardTopic.fromJson>

/**
 * An empty label falls back to the topic's own name, so a topic can still be shown when the server
 * sends no label.
 */
const FlashcardTopic = {
  fromJson: (json: JsonMap) => ({
    topic: readStringField(json, 'topic'),
    label: readStringField(json, 'label') || readStringField(json, 'topic'),
    total: readIntField(json, 'total'),
  }),
}

/** What there is to review today. */
export type FlashcardReviewCounts = ReturnType<typeof FlashcardReviewCounts.fromJson>

export const FlashcardReviewCounts = {
  fromJson: (json: JsonMap) => ({
    due: readIntField(json, 'due'),
    new: readIntField(json, 'new'),
    total: readIntField(json, 'total'),
  }),
}

export type FlashcardReviewSession = ReturnType<typeof FlashcardReviewSession.fromJson>

/**
 * Carries its own ratings and cards, so a session can be run without loading the deck. A missing
 * kind is taken as "today".
 */
export const FlashcardReviewSession = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    /** "today", "deck" or "topic". */
    kind: readStringField(json, 'kind', 'today'),
    kindLabel: readStringField(json, 'kind_label'),
    reviewed: readIntField(json, 'reviewed'),
    known: readIntField(json, 'known'),
    missed: readIntField(json, 'missed'),
    ratings: readToolOptions(json, 'ratings'),
    cards: readMapList(json, 'cards').map(Flashcard.fromJson),
  }),
}

/** How the cards of a deck were verified. */
export type FlashcardVerification = NonNullable<ReturnType<typeof readVerification>>

/** From the "quality" of a deck or of a run. */
function readVerification(json: JsonMap) {
  // Null, not zeros, when there is no verification part, so a view can tell "not reported" from
  // "nothing rejected".
  const counts = readMapOrNull(readMapField(json, 'quality'), 'verification')
  return (
    counts && {
      verified: readIntField(counts, 'verified'),
      repaired: readIntField(counts, 'repaired'),
      replacements: readIntField(counts, 'replacements'),
      rejected: readIntField(counts, 'rejected'),
      unverified: readIntField(counts, 'unverified'),
    }
  )
}

/**
 * Builds one sentence from the counts, in a fixed order. The verified part is always present, even
 * at 0, so the text is never empty; the others appear above 0.
 */
export function cardVerificationText(counts: FlashcardVerification): string {
  const { verified, repaired, replacements, unverified, rejected } = counts
  // With 18 verified, 1 repaired, 2 replacements, 0 unverified and 3 rejected, three parts remain:
  // 18 verified, 1 replaced by 2 smaller cards, 3 set aside. Replacements are mentioned just
  // within the repaired part.
  const parts = [
    copyText('{n} کارت بررسی و تأیید شد', { n: verified }),
    repaired > 0 && copyText('{r} کارت کلی با {n} کارت کوچک‌تر جایگزین شد', { r: repaired, n: replacements }),
    unverified > 0 && copyText('{n} کارت بررسی‌نشده', { n: unverified }),
    rejected > 0 && copyText('{n} کارت کنار گذاشته شد', { n: rejected }),
  ]
  return parts.filter(Boolean).join('؛ ')
}

/** What a run of the flashcard maker has brought. */
export const FlashcardRunResult = {
  // Takes the two needed fields of a run, so it can be used on anything that has a result and an
  // output.
  fromRun({ result, output }: Pick<AiToolRun, 'result' | 'output'>) {
    const deck = readMapOrNull(result, 'deck')
    // The verification is read from the result's own "quality", apart from the one inside the
    // deck, so the two may differ or one may be null. Without an action, "generate" is assumed.
    return {
      /** "failed" brought nothing, whatever else is there; `output` then says why. */
      action: readStringField(result, 'action', 'generate'),
      output,
      deck: deck && FlashcardDeck.fromJson(deck),
      verification: readVerification(result),
    }
  },
}

/**
 * The key type allows null and undefined so that a missing code can be looked up directly; it
 * finds nothing and gets the general text, as an unlisted code does.
 */
const failureTexts = new Map<string | null | undefined, string>([
  ['insufficient_credits', 'اعتبار هوش مصنوعی کافی نیست.'],
  ['invalid_model_output', 'کارت قابل‌استفاده‌ای ساخته نشد؛ دوباره تلاش کنید.'],
])

/** Why a run of the flashcard maker has failed; for `copyText`. */
export const flashcardFailureText = (code?: string | null): string =>
  failureTexts.get(code) ?? 'انجام نشد؛ دوباره تلاش کنید. اعتباری کم نشد.'
