import { refuse } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'

/** A unit that an order has set aside. It goes to one buyer, or back on the shelf. */
export interface SetAside {
  release(): void
  /** What the buyer gets; nothing where the seller has yet to write it. */
  handOver(): string | undefined
}

/** What an offer can still sell. */
export interface Stock {
  readonly left: number
  setAside(quantity: number): SetAside[]
}

export interface StoredCode {
  id: string
  text: string
  status: 'available' | 'reserved' | 'delivered' | 'quarantined' | 'void'
  /** When its status changed last. */
  at: string
}

/** Codes that the seller has stored: each is delivered once, right after the payment. */
export class CodeStock implements Stock {
  /** Newest first. */
  readonly codes: StoredCode[] = []

  constructor(private readonly clock: Clock) {}

  get left(): number {
    return this.count('available')
  }

  count(status: StoredCode['status']): number {
    return this.codes.filter((code) => code.status === status).length
  }

  /** `Market.addCodes` does it for sellers: it knows the codes of all the others. */
  add(texts: readonly string[]): void {
    const at = this.clock.iso()
    this.codes.unshift(...texts.map((text) => ({ id: newId('cod'), text, status: 'available' as const, at })))
  }

  /** Takes codes out of the sale for good. */
  void(ids: readonly string[]): void {
    const chosen = ids.map((id) => this.codes.find((code) => code.id === id))
    const isFree = (code?: StoredCode) => code?.status === 'available' || code?.status === 'quarantined'
    if (!chosen.every(isFree)) refuse('codes', 'یکی از این کدها در این فاصله فروخته شده است. دوباره انتخاب کنید.')
    for (const code of chosen) this.#move(code!, 'void')
  }

  setAside(quantity: number): SetAside[] {
    // The oldest go first.
    const free = this.codes.filter(({ status }) => status === 'available').slice(-quantity)
    if (free.length < quantity) throw new Error(`only ${free.length} of ${quantity} codes are left`)
    return free.reverse().map((code) => {
      this.#move(code, 'reserved')
      return {
        release: () => this.#move(code, 'available', 'reserved'),
        handOver: () => {
          this.#move(code, 'delivered', 'reserved')
          return code.text
        },
      }
    })
  }

  #move(code: StoredCode, status: StoredCode['status'], from = code.status): void {
    if (code.status !== from) throw new Error(`the code ${code.id} is ${code.status}, not ${from}`)
    code.status = status
    code.at = this.clock.iso()
  }
}

/** Units that the seller delivers by hand. */
export class CountedStock implements Stock {
  reserved = 0

  /** `total` holds the reserved ones too. */
  constructor(public total: number) {}

  get left(): number {
    return this.total - this.reserved
  }

  set(total: number): void {
    if (total < this.reserved)
      refuse('stock', `${this.reserved} عدد برای سفارش‌های باز کنار گذاشته شده است؛ موجودی کمتر از این نمی‌شود.`)
    this.total = total
  }

  setAside(quantity: number): SetAside[] {
    if (quantity > this.left) throw new Error(`only ${this.left} of ${quantity} units are left`)
    this.reserved += quantity
    return Array.from({ length: quantity }, () => {
      let isOpen = true
      const end = (sold: 0 | 1) => {
        if (!isOpen) throw new Error('this unit was sold or given back before')
        isOpen = false
        this.reserved -= 1
        this.total -= sold
      }
      return {
        release: () => end(0),
        handOver: () => {
          end(1)
          return undefined
        },
      }
    })
  }
}
