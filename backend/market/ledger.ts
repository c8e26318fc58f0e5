import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import type { Store } from './store.ts'

/** Where a seller's money lies, in the order in which it is shown. */
export const accountLabels = {
  available: 'قابل برداشت',
  pending: 'در مهلت بررسی خریداران',
  blocked: 'مسدود برای پرونده‌های اختلاف',
  payout: 'در حال واریز',
}

export type Account = keyof typeof accountLabels

interface Movement {
  label: string
  /** Nothing for money that comes in. */
  from?: Account
  /** Nothing for money that leaves the store. */
  to?: Account
  /** In tomans. */
  amount: number
  /** ISO time, for movements of the past. */
  at?: string
}

interface LedgerEntry extends Movement {
  id: string
  at: string
}

/** What each store has earned and where it is. Money only moves: no account can go below zero. */
export class Ledger {
  readonly #entries = new Map<Store, LedgerEntry[]>()

  constructor(private readonly clock: Clock) {}

  /** Newest first. */
  of(store: Store): readonly LedgerEntry[] {
    return this.#entries.get(store) ?? []
  }

  balance(store: Store, account: Account): number {
    return this.of(store).reduce(
      (sum, { from, to, amount }) => sum + (to === account ? amount : 0) - (from === account ? amount : 0),
      0,
    )
  }

  move(store: Store, movement: Movement): void {
    const { from, amount } = movement
    if (amount < 0 || (from && this.balance(store, from) < amount))
      throw new Error(`${store.slug} has no ${amount} in "${from}"`)
    if (amount === 0) return
    const entry = { at: this.clock.iso(), ...movement, id: newId('led') }
    this.#entries.set(
      store,
      [entry, ...this.of(store)].sort((a, b) => b.at.localeCompare(a.at)),
    )
  }
}
