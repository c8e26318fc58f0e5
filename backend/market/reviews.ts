import { refuse } from '#backend/core/answers.ts'
import { coverContacts } from './cover-contacts.ts'
import type { Store } from './store.ts'

export interface Review {
  id: number
  store: Store
  isPositive: boolean
  body?: string
  at: string
  /** The id of the order that it is about; nothing for reviews of old times. */
  order?: string
  reply?: string
}

export class Reviews {
  /** Newest first. */
  readonly all: Review[] = []

  of(store: Store): Review[] {
    return this.all.filter((review) => review.store === store)
  }

  add(draft: Omit<Review, 'id'>): Review {
    const { body, ...facts } = draft
    const review = { ...facts, ...(body && { body: coverContacts(body) }), id: this.all.length + 1 }
    this.all.push(review)
    this.all.sort((a, b) => b.at.localeCompare(a.at))
    review.store.ratings.all += 1
    if (review.isPositive) review.store.ratings.positive += 1
    return review
  }

  /** Everybody reads it, and it can't be changed. */
  reply(review: Review, reply: string): void {
    if (review.reply) refuse('reply', 'به این نظر پیش‌تر پاسخ داده‌اید.')
    review.reply = reply
  }
}
