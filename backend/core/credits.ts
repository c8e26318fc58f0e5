import type { Customer } from './accounts.ts'
import { fail, type Json } from './answers.ts'
import type { Clock } from './clock.ts'

type CreditKind = 'purchased' | 'promotional' | 'subscription'

interface Batch {
  kind: CreditKind
  left: number
  /** ISO time; nothing for what never lapses. */
  expiresAt: string | null
}

/** Credits set aside for work that isn't finished yet. */
export interface CreditHold {
  customer: Customer
  parts: { batch: Batch; amount: number }[]
}

/** Every customer's AI credits, up to four decimals. */
export class Credits {
  readonly #batches = new Map<string, Batch[]>()
  readonly #holds = new Set<CreditHold>()

  constructor(private readonly clock: Clock) {}

  add(customer: Customer, kind: CreditKind, amount: number, { days }: { days?: number } = {}): void {
    const expiresAt = days === undefined ? null : this.clock.iso(days * 86_400)
    const batches = [...(this.#batches.get(customer.id) ?? []), { kind, left: amount, expiresAt }]
    // What lapses first is spent first.
    batches.sort((a, b) => (a.expiresAt ?? '9').localeCompare(b.expiresAt ?? '9'))
    this.#batches.set(customer.id, batches)
  }

  /** What the customer can spend. */
  available(customer: Customer, kind?: CreditKind): number {
    return total(
      this.#valid(customer).filter((batch) => !kind || batch.kind === kind),
      'left',
    )
  }

  reserved(customer: Customer): number {
    const holds = [...this.#holds].filter((hold) => hold.customer === customer)
    return total(
      holds.flatMap((hold) => hold.parts),
      'amount',
    )
  }

  /** Sets credits aside until `charge` spends them or `release` gives them back. */
  reserve(customer: Customer, amount: number): CreditHold {
    if (this.available(customer) < amount) {
      fail('INSUFFICIENT_BALANCE', 402, 'اعتبار هوش مصنوعی شما برای این کار کافی نیست.', {
        meta: { tool_code: 'insufficient_credits' },
      })
    }
    const hold: CreditHold = { customer, parts: [] }
    let missing = amount
    for (const batch of this.#valid(customer)) {
      const taken = Math.min(batch.left, missing)
      batch.left = exact(batch.left - taken)
      missing = exact(missing - taken)
      hold.parts.push({ batch, amount: taken })
    }
    this.#holds.add(hold)
    return hold
  }

  /** Ends a hold and tells what was spent: all of it, or no more than `amount`. */
  charge(hold: CreditHold, amount = total(hold.parts, 'amount')): number {
    if (!this.#holds.delete(hold)) return 0
    let due = amount
    for (const part of hold.parts) {
      const spent = Math.min(part.amount, due)
      part.batch.left = exact(part.batch.left + part.amount - spent)
      due = exact(due - spent)
    }
    return exact(amount - due)
  }

  release(hold: CreditHold): void {
    this.charge(hold, 0)
  }

  /** The "credits" of the AI account. */
  json(customer: Customer): Json {
    const next = this.#valid(customer).find((batch) => batch.expiresAt && batch.left > 0)
    return {
      total: creditText(this.available(customer)),
      total_label: creditLabel(this.available(customer)),
      reserved: creditText(this.reserved(customer)),
      purchased: creditText(this.available(customer, 'purchased')),
      promotional: creditText(this.available(customer, 'promotional')),
      subscription: creditText(this.available(customer, 'subscription')),
      expires_next_at: next?.expiresAt ?? null,
      expires_next_amount: next ? creditText(next.left) : null,
    }
  }

  #valid(customer: Customer): Batch[] {
    const now = this.clock.iso()
    return (this.#batches.get(customer.id) ?? []).filter(({ expiresAt }) => !expiresAt || expiresAt > now)
  }
}

/** As the answers carry credits, such as "12.5000". */
export const creditText = (amount: number) => amount.toFixed(4)

/** As people read them: whole, and never more than there are. */
export const creditLabel = (amount: number) => Math.floor(amount).toLocaleString('en-US')

const exact = (amount: number) => Math.round(amount * 10_000) / 10_000

function total<Key extends string>(items: readonly Record<Key, number>[], key: Key): number {
  return exact(items.reduce((sum, item) => sum + item[key], 0))
}
