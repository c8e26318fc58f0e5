/*
 * Keeps in memory what customers have been told and whether they have read it. News comes in
 * through add, either directly or from a push that has visible text, and reading and marking go
 * through the per-customer list. That list holds the stored objects themselves, so a mark made on
 * one of them lasts.
 */
import type { Customer } from '#backend/core/accounts.ts'
import { fail } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import type { PushMessage } from '#backend/core/push.ts'

export interface Notification {
  id: string
  customer: Customer
  title: string
  message: string
  /** "success", "warning", "critical"; all others are drawn as plain news. */
  priority: string
  actionLabel?: string
  route?: string
  url?: string
  isRead: boolean
  at: string
}

type NotificationDraft = Pick<Notification, 'customer' | 'title' | 'message'> & Partial<Notification>

const successes = /\.(completed|paid|delivered|refunded|accepted)$/
const warnings = /\.(expired|rejected|failed|cancelled)$/

/**
 * Success is tested before warning and anything else is info: "virtual_number.refunded" gives
 * success, "virtual_number.expired" warning, "virtual_number.code" or no type info.
 */
const priorityOf = (type = '') => (successes.test(type) ? 'success' : warnings.test(type) ? 'warning' : 'info')

/** What customers were told, by push or otherwise. */
export class Notifications {
  #all: Notification[] = []

  constructor(private readonly clock: Clock) {}

  /** Newest first. */
  of(customer: Customer): Notification[] {
    // The filter makes a new array, so sorting doesn't reorder the store. Sorting is needed
    // because news can be added with a past time; for equal times the later addition stays first,
    // as add puts it in front.
    return this.#all
      .filter((notification) => notification.customer === customer)
      .sort((one, other) => other.at.localeCompare(one.at))
  }

  unreadOf(customer: Customer): number {
    return this.of(customer).filter(({ isRead }) => !isRead).length
  }

  add(draft: NotificationDraft): void {
    // The draft is spread last, so its own priority, read mark or time replaces the default.
    this.#all.unshift({ id: newId('ntf'), priority: 'info', isRead: false, at: this.clock.iso(), ...draft })
  }

  /** A push that says something can be read again later. */
  addPush(customer: Customer, { notification, data }: PushMessage): void {
    if (!notification) return
    const { title, body: message } = notification
    this.add({ customer, title, message, priority: priorityOf(data.type), ...(data.route && { route: data.route }) })
  }

  markRead(customer: Customer, id: string): void {
    const found = this.of(customer).find((notification) => notification.id === id)
    // Doesn't return, so nothing is marked for an unknown id or one of another customer.
    if (!found) fail('NOT_FOUND', 404, 'این اعلان پیدا نشد.')
    found.isRead = true
  }

  markAllRead(customer: Customer): void {
    for (const notification of this.of(customer)) notification.isRead = true
  }
}
