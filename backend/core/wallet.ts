/*
 * Keeps a list of signed movements for each customer id and works out every sum from it; no
 * balance is stored that could drift from the list. Money set aside is a movement that already
 * lowers the balance. What `hold` returns is the stored object itself, and the caller hands it
 * back to `capture` or `release` to settle it.
 */
import type { Customer } from './accounts.ts'
import { fail } from './answers.ts'
import type { Clock } from './clock.ts'
import { newId } from './ids.ts'

const labels = {
  deposit: 'شارژ کیف پول',
  purchase: 'پرداخت سفارش',
  refund: 'بازگشت وجه',
  hold: 'در انتظار تسویه',
  capture: 'پرداخت سفارش',
  release: 'بازگشت به موجودی',
  bonus: 'هدیهٔ وارنلو',
  referral_commission: 'پاداش دعوت',
  referral_reversal: 'برگشت پاداش دعوت',
  sale: 'فروش کد',
  marketplace_earning: 'درآمد فروش در بازار',
}

type MovementType = keyof typeof labels

export interface Movement {
  id: string
  type: MovementType
  label: string
  /** Tomans; below zero for money out. */
  amount: number
  description: string | null
  orderId: string | null
  at: string
  /** Money that a running payment may still take or give back. */
  held: boolean
}

interface MovementDetails {
  description?: string
  orderId?: string
  /** ISO time, for movements of the past. */
  at?: string
}

/** Every customer's money, in tomans. */
export class Wallets {
  readonly #movements = new Map<string, Movement[]>()

  constructor(private readonly clock: Clock) {}

  /** Newest first. */
  movements(customer: Customer): readonly Movement[] {
    return this.#movements.get(customer.id) ?? []
  }

  /** What the customer can spend. */
  balance(customer: Customer): number {
    return total(this.movements(customer))
  }

  /**
   * Holds are stored below zero: one of -50 gives 50 here. Subtracting from 0 also gives a plain 0
   * without holds, where a minus sign would give -0.
   */
  reserved(customer: Customer): number {
    return 0 - total(this.movements(customer).filter((movement) => movement.held))
  }

  add(customer: Customer, type: MovementType, amount: number, details: MovementDetails = {}): Movement {
    const { description = null, orderId = null, at = this.clock.iso() } = details
    const movement = { id: newId('tx'), type, label: labels[type], amount, description, orderId, at, held: false }
    // The new movement goes in front because the sort is stable: among equal times the last one
    // added stays first. A movement with a past `at` sinks to its place.
    const all = [movement, ...this.movements(customer)]
    this.#movements.set(
      customer.id,
      all.sort((a, b) => b.at.localeCompare(a.at)),
    )
    return movement
  }

  pay(customer: Customer, amount: number, details: MovementDetails): void {
    // Paying exactly the whole balance is allowed.
    if (this.balance(customer) < amount)
      fail('INSUFFICIENT_BALANCE', 422, 'موجودی کیف پول کافی نیست. آن را شارژ کنید یا از درگاه بانکی بپردازید.')
    this.add(customer, 'purchase', -amount, details)
  }

  /** Sets money aside until `capture` spends it or `release` gives it back. */
  hold(customer: Customer, amount: number, details: MovementDetails): Movement {
    const movement = this.add(customer, 'hold', -amount, details)
    // Also changes the entry in the list, which is the same object, so `reserved` counts it from
    // now on.
    movement.held = true
    return movement
  }

  /**
   * The balance stays as it is, since the money left with the hold; the entry only turns into a
   * payment.
   */
  capture(hold: Movement): void {
    Object.assign(hold, { type: 'capture', label: labels.capture, held: false })
  }

  /** Once, however many reasons there are. */
  release(customer: Customer, hold: Movement): void {
    // Captured holds end here too, so spent money can't come back.
    if (!hold.held) return
    hold.held = false
    // The hold stays in the list and an opposite movement evens it out: -50 and +50 add up to
    // nothing.
    this.add(customer, 'release', -hold.amount, hold.orderId ? { orderId: hold.orderId } : {})
  }
}

function total(movements: readonly Movement[]): number {
  return movements.reduce((sum, movement) => sum + movement.amount, 0)
}
