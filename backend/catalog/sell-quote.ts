import type { Customer } from '../core/accounts.ts'
import { fail, type Json } from '../core/answers.ts'
import { money } from '../core/money.ts'
import type { Quotes } from '../core/quotes.ts'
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
  const { currency, unitPrice, fee, min, max } = sell!
  const refuse = (message: string) => fail('VALIDATION_FAILED', 422, message, { errors: { amount: [message] } })
  if (!/^\d+(\.\d{1,2})?$/.test(amount)) refuse('مبلغ را درست وارد کنید.')
  if (Number(amount) < min) refuse(`کمترین مبلغ ${min} ${currency} است.`)
  if (Number(amount) > max) refuse(`بیشترین مبلغ ${max} ${currency} است.`)
  const subtotal = Math.round(Number(amount) * unitPrice)
  const total = subtotal - fee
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
