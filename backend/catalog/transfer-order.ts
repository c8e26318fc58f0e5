/*
 * Sells credit that goes straight to the customer's account, as an order with a single delivery.
 * Nothing stores how far the transfer has come: each call of the delivery's `content` works out
 * the stage from the payment time and the clock. The delivery's own state moves separately,
 * through `onPaid` and `deliver`, and `arrivedSeconds` ties the two together. Both callbacks put a
 * copy in its place that keeps the id and `content`.
 */
import type { Customer } from '#backend/core/accounts.ts'
import { newId } from '#backend/core/ids.ts'
import type { Delivery, Order } from '#backend/core/orders.ts'
import type { Backend } from '#backend/parts.ts'

const queuedSeconds = 15
const arrivedSeconds = 40

const stages = {
  awaiting_payment: { label: 'در انتظار پرداخت', tone: 'warning', description: null },
  queued: { label: 'در صف انتقال', tone: 'info', description: 'انتقال تا چند لحظهٔ دیگر آغاز می‌شود.' },
  awaiting_confirmation: {
    label: 'در انتظار تأیید شبکه',
    tone: 'info',
    description: 'اعتبار فرستاده شد و شبکه در حال تأیید آن است.',
  },
  done: { label: 'انتقال انجام شد', tone: 'success', description: null },
}

interface TransferOptions {
  credit: number
  /** The account's public key. */
  to: string
  price: number
  imageUrl: string
}

/** An order of credit that moves to the customer's own account, stage by stage, in place of a code. */
export function createTransferOrder(
  { clock, orders }: Backend,
  customer: Customer,
  { credit, to, price, imageUrl }: TransferOptions,
): Order {
  const title = `شارژ مستقیم یوتوپیا ${credit} UUSD`
  const delivery: Delivery = {
    id: newId('ful'),
    state: 'awaiting_payment',
    stateLabel: stages.awaiting_payment.label,
    product: 'شارژ مستقیم یوتوپیا',
    productSlug: 'utopia-top-up',
    variant: `${credit} UUSD`,
    // `transferJson` reads `order`, which is assigned only when `orders.create` returns, so
    // calling this earlier would throw.
    content: () => ({ kind: 'transfer', transfer: transferJson() }),
  }
  const order = orders.create(customer, {
    family: 'gift_card',
    title,
    imageUrl,
    items: [{ title, subtotal: price }],
    onPaid: (paid) => {
      paid.deliveries = [{ ...delivery, state: 'processing', stateLabel: 'در حال انتقال' }]
    },
    deliverAfter: arrivedSeconds,
    deliver: () => [{ ...delivery, state: 'delivered', stateLabel: 'تحویل شد' }],
  })
  order.deliveries = [delivery]
  return order

  function transferJson() {
    // Unpaid stays falsy here, which leaves `stageAfter` without seconds instead of with NaN.
    const paidAt = order.paidAt && Date.parse(order.paidAt)
    const stage = stageAfter(paidAt ? (clock.now() - paidAt) / 1000 : undefined)
    const receipt = {
      amount: String(credit),
      currency: 'UUSD',
      transaction_id: `UT-${delivery.id.slice(-10).toUpperCase()}`,
      hash: `0x${delivery.id.slice(3).repeat(2)}`,
      at: clock.iso(),
    }
    return { stage: { key: stage, ...stages[stage] }, to, receipt: stage === 'done' ? receipt : null }
  }
}

/**
 * Each limit belongs to the later stage: 14.9 seconds after payment is still queued, 15 awaits
 * confirmation and 40 is done.
 */
function stageAfter(seconds: number | undefined): keyof typeof stages {
  if (seconds === undefined) return 'awaiting_payment'
  if (seconds < queuedSeconds) return 'queued'
  return seconds < arrivedSeconds ? 'awaiting_confirmation' : 'done'
}
