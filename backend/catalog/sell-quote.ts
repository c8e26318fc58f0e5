/*
 * Prices a code that a customer wants to sell: checks the amount against the product's sell terms,
 * keeps the offer as a quote and answers with its sums.
 */
import type { Customer } from '#backend/core/accounts.ts'
import { amountFault, costOf } from '#backend/core/amounts.ts'
import { type Json, refuse } from '#backend/core/answers.ts'
import { money } from '#backend/core/money.ts'
import type { Quotes } from '#backend/core/quotes.ts'
import type { Product } from './product.ts'

/** What the platform offered for a customer's code. */
export interface SellOffer {
  slug: string
  name: string
  amount: string
  currency: string
  /** Tomans for one unit, and what is kept of the whole. */
  unitPrice: number
  fee: number
  /** Tomans that the customer gets. */
  total: number
}

export function sellQuoteJson(
  quotes: Quotes<SellOffer>,
  customer: Customer | undefined,
  { slug, name, sell }: Product,
  amount: string,
): Json {
  // Only for products with sell terms; without them this line throws.
  const { currency, unitPrice, fee } = sell!
  const fault = amountFault(amount, sell!, currency)
  if (fault) refuse('amount', fault)
  const subtotal = Math.round(costOf(Number(amount), unitPrice))
  // The fee comes off once, not per unit: 10 units at 150,000 with a fee of 5,000 give 1,495,000.
  const total = subtotal - fee
  // The quote keeps plain numbers; the keys after the spread put money forms in their place for
  // the answer.
  return {
    ...quotes.create(customer, { slug, name, amount, currency, unitPrice, fee, total }),
    direction: 'sell',
    label: name,
    quantity: amount,
    face_currency: currency,
    unit_price: money(unitPrice),
    subtotal: money(subtotal),
    fee: money(fee),
    total: money(total),
    fields: {},
  }
}
