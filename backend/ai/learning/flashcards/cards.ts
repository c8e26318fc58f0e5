/*
 * Holds what a flashcard is, how it is scheduled and how it is shown. A draft becomes a card
 * through `newCard`, which adds an id and an empty FSRS schedule; `rate` then computes later
 * schedules. The state that people see is not stored but worked out by `stateOf` from the schedule
 * and `isMissed`, and both `isDue` and `cardJson` build on it.
 */
import { createEmptyCard, fsrs, type Grade, Rating, type Card as Schedule, State } from 'ts-fsrs'
import { languageOfLine } from '#backend/ai/hub/languages.ts'
import { labelOf, optionsOf } from '#backend/ai/hub/options.ts'
import type { Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'

export const cardTypes = optionsOf({
  basic: 'واژه و معنی',
  gap: 'جای خالی',
  true_false: 'درست یا نادرست',
  exercise: 'تمرین',
})

type CardType = (typeof cardTypes)[number]['key']

/** A card that nobody has learned yet. */
export interface CardDraft {
  type: CardType
  front: string
  back: string
  explanation?: string
  topic?: string
  /** The sentence that it comes from. */
  quote?: string
  page?: number
  difficulty: 'easy' | 'medium' | 'hard'
  /** Its back was calculated. */
  isVerified?: boolean
}

export interface Card extends CardDraft {
  id: string
  /** When it is due, and how well it is known. */
  schedule: Schedule
  /** Its last rating was "again". */
  isMissed: boolean
}

export const ratings = optionsOf({ again: 'بلد نبودم', hard: 'سخت بود', good: 'بلد بودم', easy: 'آسان بود' })

export type RatingKey = (typeof ratings)[number]['key']

/**
 * Typed by `RatingKey`, so a new rating does not compile until it has a grade here.
 */
const grades: Record<RatingKey, Grade> = {
  again: Rating.Again,
  hard: Rating.Hard,
  good: Rating.Good,
  easy: Rating.Easy,
}

export const states = optionsOf({
  new: 'تازه',
  learning: 'در حال یادگیری',
  review: 'در حال مرور',
  mastered: 'آموخته‌شده',
})

/** Whole days only: nobody wants the same card back within minutes. */
const scheduler = fsrs({ enable_fuzz: false, enable_short_term: false })
const masteredDays = 21

export const newCard = (draft: CardDraft, clock: Clock): Card => ({
  ...draft,
  id: newId('crd'),
  schedule: createEmptyCard(new Date(clock.now())),
  isMissed: false,
})

/**
 * Returns the next schedule and stores nothing; the caller has to put it on the card and keep
 * `isMissed` up to date.
 */
export function rate(schedule: Schedule, rating: RatingKey, now: number): Schedule {
  return scheduler.next(schedule, new Date(now), grades[rating]).card
}

/**
 * New is tested first, as an unrated card has 0 scheduled days and would pass for learning. After
 * that 2 days mean learning, 3 to 20 review and 21 or more mastered, but a missed card is learning
 * whatever its interval.
 */
export function stateOf({ schedule, isMissed }: Card): (typeof states)[number]['key'] {
  if (schedule.state === State.New) return 'new'
  if (isMissed || schedule.scheduled_days < 3) return 'learning'
  return schedule.scheduled_days >= masteredDays ? 'mastered' : 'review'
}

/**
 * Hour 24 is the next midnight in the server's time zone, so a card due at 23:00 already counts at
 * 08:00 that day.
 */
const dayEnd = (now: number) => new Date(now).setHours(24, 0, 0, 0)

/**
 * An empty schedule is due at once, so new cards are left out here and counted apart.
 */
export const isDue = (card: Card, now: number): boolean =>
  stateOf(card) !== 'new' && card.schedule.due.getTime() < dayEnd(now)

export function cardJson(
  card: Card,
  deck: { id: string; frontLanguage?: string; backLanguage?: string },
  number: number,
): Json {
  const { id, type, front, back, explanation = null, topic = null, quote, page = null, schedule, isVerified } = card
  const state = stateOf(card)
  return {
    id,
    deck_id: deck.id,
    number,
    type,
    type_label: labelOf(cardTypes, type),
    front,
    back,
    explanation,
    // Some cards of a deck may have been turned round.
    front_language: deck.frontLanguage ? languageOfLine(front) : null,
    back_language: deck.backLanguage ? languageOfLine(back) : null,
    topic,
    source: quote ? { quote, page } : null,
    verification: isVerified ? 'verified' : 'not_checked',
    difficulty: card.difficulty,
    state,
    state_label: states.find(({ key }) => key === state)!.label,
    due_at: state === 'new' ? null : schedule.due.toISOString(),
    review_count: schedule.reps,
    lapse_count: schedule.lapses,
  }
}
