/*
 * Turns orders into the JSON that the application shows: a short form for lists, and a full one
 * that builds on it with items, totals, refunds, deliveries and actions. Labels, tones and the
 * buttons on offer are decided here from the order's state, and nothing in the order is changed.
 * Amounts pass through `money`, so 300000 tomans go out as "3000000" in IRR next to the toman
 * value.
 */
import type { Json } from './answers.ts'
import { money } from './money.ts'
import { type Delivery, type Order, type OrderStatus, refundedOf } from './orders.ts'

/**
 * The `Record` type makes a new order status fail to compile until it has a label and a tone here.
 */
const statuses: Record<OrderStatus, { label: string; tone: string }> = {
  awaiting_payment: { label: 'در انتظار پرداخت', tone: 'warning' },
  payment_pending: { label: 'در حال بررسی پرداخت', tone: 'info' },
  processing: { label: 'در حال پردازش', tone: 'info' },
  under_review: { label: 'در حال بررسی', tone: 'warning' },
  completed: { label: 'تکمیل‌شده', tone: 'success' },
  partially_refunded: { label: 'بازگشت بخشی از وجه', tone: 'info' },
  refunded: { label: 'بازگشت وجه', tone: 'info' },
  expired: { label: 'منقضی‌شده', tone: 'neutral' },
  cancelled: { label: 'لغوشده', tone: 'neutral' },
  failed: { label: 'ناموفق', tone: 'danger' },
}

/**
 * A family is a free string on the order, so one that is missing here is no error: its label falls
 * back to the general word for an order.
 */
const families: ReadonlyMap<string, string> = new Map([
  ['gift_card', 'گیفت کارت'],
  ['virtual_number', 'شماره مجازی'],
  ['vps', 'سرور مجازی'],
  ['ai', 'هوش مصنوعی'],
  ['wallet', 'کیف پول'],
  ['gaming', 'بازی'],
  ['marketplace', 'بازار'],
])

/** An order as a row of a list. */
export function orderSummaryJson(order: Order): Json {
  // The order keeps its `payableUntil` after it is paid or has lapsed, so the time is given only
  // while paying is possible. During `payment_pending` the order is not payable either.
  return {
    id: order.id,
    family: order.family,
    family_label: families.get(order.family) ?? 'سفارش',
    title: order.title,
    amount: money(order.total),
    status: { key: order.status, ...statuses[order.status] },
    is_payable: order.status === 'awaiting_payment',
    payable_until: order.status === 'awaiting_payment' ? order.payableUntil : null,
    channel: { label: 'اپلیکیشن' },
    created_at: order.createdAt,
    image: order.imageUrl ? { url: order.imageUrl } : null,
  }
}

/** The whole order; every call that answers with an order answers with this under "order". */
export function orderJson(order: Order): Json {
  // Zero means that nothing went back, which the totals show as null. The order's `extra` is
  // spread last in the answer, so a member of the same name there replaces the one built here.
  const refunded = refundedOf(order)
  return {
    ...orderSummaryJson(order),
    items: order.items.map(({ title, description, quantity = 1, subtotal }) => ({
      title,
      description: description ?? null,
      quantity,
      subtotal: money(subtotal),
    })),
    totals: { total: money(order.total), refunded: refunded > 0 ? money(refunded) : null },
    refunds: order.refunds.map(({ amount, at }) => ({
      amount: money(amount),
      status_label: 'به کیف پول برگشت',
      created_at: at,
    })),
    deliveries: order.deliveries.map(deliveryLineJson),
    actions: actionsOf(order),
    web_url: `https://varnelo.example/account/orders/${order.id}`,
    paid_at: order.paidAt,
    ...order.extra,
  }
}

function deliveryLineJson(delivery: Delivery): Json {
  // Says only whether there is content and leaves the content itself out. Missing optional members
  // become null, so each line has the same keys.
  return {
    id: delivery.id,
    state: delivery.state,
    state_label: delivery.stateLabel,
    product: delivery.product ?? null,
    product_slug: delivery.productSlug ?? null,
    variant: delivery.variant ?? null,
    has_content: delivery.content !== undefined,
    instruction: delivery.instruction ?? null,
  }
}

export const contactSupport = (orderId: string): Json => ({
  key: 'contact_support',
  label: 'تماس با پشتیبانی',
  style: 'secondary',
  route: `/support/new?order=${orderId}`,
})

/** For a paid order: to what was bought, and to support. */
export const paidActions = (orderId: string, bought: { key: string; label: string; route: string }): Json[] => [
  { ...bought, style: 'primary' },
  contactSupport(orderId),
]

/**
 * Picks the buttons by what can still be done: pay or cancel while payment is awaited, otherwise
 * view the first delivery that has content. Support comes last in each case. An order in
 * `payment_pending` gets neither pay nor cancel, since the bank has yet to answer.
 */
function actionsOf(order: Order): Json[] {
  const support = contactSupport(order.id)
  if (order.status === 'awaiting_payment') {
    // This action carries its own endpoint, method and confirmation text, while "pay" and
    // "view_code" are only named by their key.
    const cancel = {
      key: 'cancel',
      label: 'لغو سفارش',
      style: 'danger',
      endpoint: `/api/v1/orders/${order.id}/cancel`,
      method: 'POST',
      confirm: { title: 'لغو سفارش؟', message: 'این سفارش لغو می‌شود و دیگر قابل پرداخت نیست.' },
    }
    return [{ key: 'pay', label: 'پرداخت', style: 'primary' }, cancel, support]
  }
  const content = order.deliveries.find((delivery) => delivery.content)?.content
  if (!content) return [support]
  // Content given as a function is not called here, so its kind stays unknown and it gets the
  // general label.
  const isCode = typeof content !== 'function' && content.kind === 'codes'
  return [{ key: 'view_code', label: isCode ? 'نمایش کد' : 'اطلاعات تحویل', style: 'primary' }, support]
}
