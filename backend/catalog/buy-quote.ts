import { amountFault } from '#backend/core/amounts.ts'
import { fail, type Json } from '#backend/core/answers.ts'
import { money } from '#backend/core/money.ts'
import { type Product, priceOf, type Variant } from './product.ts'

/** What a customer asked the price of. */
export interface Purchase {
  product: Product
  variant: Variant
  amount: string
  fields: Record<string, string>
  total: number
}

/** Checks a request for a price as strictly as the order itself would be. */
export function readPurchase(
  product: Product,
  variant: Variant,
  amount: string,
  given: Record<string, string>,
): Purchase {
  if (variant.soldOut) fail('PRODUCT_UNAVAILABLE', 409, 'این گزینه همین حالا تمام شد. گزینهٔ دیگری را انتخاب کنید.')
  const { fields = [] } = variant
  const errors: Record<string, string[]> = {}
  const amountFault = faultOf(variant, amount)
  if (amountFault) errors.amount = [amountFault]
  for (const { key, accepts, refusal } of fields) {
    if (!accepts.test(given[key] ?? '')) errors[`fields.${key}`] = [refusal]
  }
  if (Object.keys(errors).length > 0) fail('VALIDATION_FAILED', 422, 'اطلاعات سفارش را بررسی کنید.', { errors })
  const accepted = Object.fromEntries(fields.map(({ key }) => [key, given[key]!]))
  return { product, variant, amount, fields: accepted, total: priceOf(variant, Number(amount)).total }
}

function faultOf({ amount: face, custom, currency }: Variant, amount: string): string | undefined {
  if (!custom) return amount === face ? undefined : 'این مبلغ با گزینهٔ انتخاب‌شده یکی نیست. گزینه را دوباره انتخاب کنید.'
  return amountFault(amount, custom, currency)
}

/** What the buyer chose, in words: "25 دلار", "سه‌ماهه". */
export function choiceOf({ variant: { amount: face, label, currency }, amount }: Purchase): string {
  return face === undefined ? `${amount} ${currency === 'USD' ? 'دلار' : currency}` : label
}

/** With the region, where the goods work only there. */
export function optionOf(purchase: Purchase): string {
  const { product, variant } = purchase
  const choice = choiceOf(purchase)
  return product.type === 'gift_card' ? `${choice}، ${variant.region.name}` : choice
}

export function purchaseJson(purchase: Purchase): Json {
  const { variant, amount, fields } = purchase
  const { unitPrice, service: serviceOfUnit = 0, currency } = variant
  const { atRate, service, total } = priceOf(variant, Number(amount))
  return {
    direction: 'buy',
    label: optionOf(purchase),
    quantity: amount,
    face_currency: currency,
    unit_price: money(Math.round(unitPrice + serviceOfUnit)),
    subtotal: money(total),
    fee: money(0),
    total: money(total),
    // A card of fixed value has one price.
    service_breakdown:
      variant.amount === undefined
        ? { service: money(service), rate_unit: money(Math.round(unitPrice)), at_rate: money(atRate) }
        : null,
    fields,
  }
}
