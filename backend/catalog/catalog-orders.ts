import type { Customer } from '#backend/core/accounts.ts'
import { newCode } from '#backend/core/ids.ts'
import { type DeliveredGoods, delivered, type Order } from '#backend/core/orders.ts'
import type { Backend } from '#backend/parts.ts'
import { choiceOf, optionOf, type Purchase } from './buy-quote.ts'
import { sampleDeliveries } from './sample-deliveries.ts'
import { createTransferOrder } from './transfer-order.ts'

/** Turns a price that the customer accepted into an order that waits for payment. */
export function createCatalogOrder(backend: Backend, customer: Customer, purchase: Purchase, imageUrl: string): Order {
  const { product, amount, fields, total } = purchase
  const { public_key: to } = fields
  if (to) return createTransferOrder(backend, customer, { credit: Number(amount), to, price: total, imageUrl })
  const description = choiceOf(purchase)
  const line = { product: product.name, productSlug: product.slug, variant: description, ...contentOf(purchase) }
  return backend.orders.create(customer, {
    family: 'gift_card',
    title: `${product.name} ${asAdjective(description)}`,
    imageUrl,
    items: [{ title: product.name, description: optionOf(purchase), subtotal: total }],
    deliverAfter: product.hours ? product.hours * 600 : 5,
    deliver: () => [delivered(line)],
  })
}

/** For titles: "25 دلار" becomes "25 دلاری". */
const asAdjective = (amount: string) =>
  amount
    .replace(/(دلار|پوند|لیر|درهم|ین)$/, '$1ی')
    .replace(/یورو$/, 'یورویی')
    .replace(/ستاره$/, 'عددی')

function contentOf({ product, fields }: Purchase): DeliveredGoods {
  if (product.slug === 'visa') return sampleDeliveries.card
  const [recipient] = Object.values(fields)
  if (recipient) return { content: { kind: 'recipient', recipient } }
  return {
    instruction: 'کد را در بخش Redeem حساب خود وارد کنید.',
    content: { kind: 'codes', codes: [{ code: newCode() }] },
  }
}
