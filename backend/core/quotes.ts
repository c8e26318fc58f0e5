import type { Customer } from './accounts.ts'
import { fail } from './answers.ts'
import type { Clock } from './clock.ts'
import { newId } from './ids.ts'

interface Quote<Details> {
  id: string
  customer: Customer | undefined
  details: Details
  expiresAt: number
}

const validSeconds = 120

/** Prices that hold for two minutes and for one order. */
export class Quotes<Details> {
  readonly #quotes = new Map<string, Quote<Details>>()

  constructor(private readonly clock: Clock) {}

  create(customer: Customer | undefined, details: Details) {
    const quote = { id: newId('qt'), customer, details, expiresAt: this.clock.now() + validSeconds * 1000 }
    this.#quotes.set(quote.id, quote)
    return { id: quote.id, expires_at: this.clock.iso(validSeconds), expires_in_seconds: validSeconds }
  }

  /** The quote's details, once: it must be this customer's and still hold. */
  use(id: string, customer: Customer): Details {
    const quote = this.#quotes.get(id)
    if (!quote || quote.customer !== customer) fail('NOT_FOUND', 404, 'این پیش‌فاکتور پیدا نشد. دوباره قیمت بگیرید.')
    if (this.clock.now() >= quote.expiresAt) {
      fail('PRICE_CHANGED', 409, 'اعتبار این قیمت تمام شده است. دوباره قیمت بگیرید.')
    }
    this.#quotes.delete(id)
    return quote.details
  }
}
