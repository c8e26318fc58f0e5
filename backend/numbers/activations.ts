/*
 * Runs an ordered number through its stages. Payment starts the preparation, a timer issues the
 * number, further timers bring codes or end its life, and a number that ends without a code is
 * refunded in two steps. All delays go through the backend's clock, and each change of stage is
 * pushed to the customer. Timers are not withdrawn when the stage changes, so those that may come
 * too late check the stage first.
 */
import { randomInt } from 'node:crypto'
import type { Customer } from '#backend/core/accounts.ts'
import { fail } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import { paidActions } from '#backend/core/order-json.ts'
import type { Order } from '#backend/core/orders.ts'
import type { Backend } from '#backend/parts.ts'
import type { Offer } from './number-catalog.ts'

export type Stage =
  | 'awaiting_payment'
  | 'preparing'
  | 'waiting_sms'
  | 'cancelling'
  | 'completed'
  | 'expired'
  | 'cancelled'
  | 'not_issued'
  | 'failed'

interface Message {
  id: string
  code: string | null
  text: string
  receivedAt: string
}

/** A number that somebody has ordered. */
export interface Activation {
  id: string
  order: Order
  offer: Offer
  stage: Stage
  phoneNumber: string | null
  expiresAt: string | null
  /** The newest last. */
  messages: Message[]
  /** None unless the number ended without a code. */
  refund: 'pending' | 'in_progress' | 'settled' | null
  /** Its order is under review. */
  isWithheld: boolean
}

/**
 * Counted from the moment the number is issued, not from the order or the payment.
 */
export const lifeSeconds = 20 * 60
const issuingSeconds = 3
/**
 * Both are counted from issuing, so a number gets at most two codes from these timers, at 15 and
 * at 40 seconds.
 */
const codesAfterSeconds = [15, 40]
const cancellingSeconds = 6
const refundStartsSeconds = 2
/**
 * Counted from the start of the refund: the money is back 2 + 6 = 8 seconds after the number
 * ended.
 */
const refundSeconds = 6

/** Every ordered number, from its payment to its end or refund. */
export class Activations {
  readonly #all = new Map<string, Activation>()

  constructor(private readonly backend: Pick<Backend, 'clock' | 'orders' | 'push'>) {}

  add(activation: Activation): Activation {
    this.#all.set(activation.id, activation)
    return activation
  }

  /**
   * An id of another customer fails just like an unknown one, so the answer doesn't tell that it
   * exists.
   */
  find(customer: Customer, id: string): Activation {
    const activation = this.#all.get(id)
    return activation?.order.customer === customer ? activation : fail('NOT_FOUND', 404, 'این شماره پیدا نشد.')
  }

  /** An unpaid order, whose number is issued once it is paid. */
  order(customer: Customer, offer: Offer): Order {
    const { service, country, price } = offer
    const id = newId('vn')
    const order = this.backend.orders.create(customer, {
      family: 'virtual_number',
      title: numberTitle(offer),
      items: [{ title: `شماره مجازی ${service.name}`, description: country.name, subtotal: price }],
      // These callbacks name the activation declared below, which needs the order first. That
      // works as long as neither is called before create has returned.
      onPaid: () => this.#prepare(activation),
      onLapsed: () => this.#move(activation, 'failed'),
    })
    const activation = this.add({
      id,
      order,
      offer,
      stage: 'awaiting_payment',
      phoneNumber: null,
      expiresAt: null,
      messages: [],
      refund: null,
      isWithheld: false,
    })
    return order
  }

  /**
   * Allowed only while canCancel holds. The stage changes at once, so a code or the end of life
   * that falls within the next 6 seconds finds it no longer waiting and does nothing.
   */
  cancel(activation: Activation): void {
    if (!canCancel(activation)) fail('ACTION_NOT_ALLOWED', 409, 'این شماره دیگر قابل لغو نیست.')
    this.#move(activation, 'cancelling')
    this.backend.clock.after(cancellingSeconds, () => this.#endUnused(activation, 'cancelled'))
  }

  #prepare(activation: Activation): void {
    // Set before the push goes out, so that a client that reacts to it finds the link to the
    // number on the order.
    activation.order.extra = numberActions(activation.id, activation.order.id)
    this.#move(activation, 'preparing')
    this.backend.clock.after(issuingSeconds, () => this.#issue(activation))
  }

  #issue(activation: Activation): void {
    const { clock, orders } = this.backend
    const { dialCode, trouble } = activation.offer.country
    // Ends without a phone number or expiry, and before the order is completed, but takes the same
    // way to a refund as the other unused numbers.
    if (trouble === 'not_issued') {
      this.#endUnused(activation, 'not_issued')
      return
    }
    // Number and expiry are set before the stage, so waiting_sms never shows without them.
    activation.phoneNumber = newPhoneNumber(dialCode)
    activation.expiresAt = clock.iso(lifeSeconds)
    this.#move(activation, 'waiting_sms')
    // The order completes when the number is issued, not when a code arrives; a later refund
    // therefore starts from a completed order.
    orders.complete(activation.order)
    if (trouble !== 'no_code') {
      for (const seconds of codesAfterSeconds) clock.after(seconds, () => this.#receiveCode(activation))
    }
    // Fires for cancelled numbers too, hence the check. With at least one message the number
    // counts as used and completes; with none it expires and is refunded.
    clock.after(lifeSeconds, () => {
      if (activation.stage !== 'waiting_sms') return
      if (activation.messages.length > 0) this.#move(activation, 'completed')
      else this.#endUnused(activation, 'expired')
    })
  }

  #receiveCode(activation: Activation): void {
    // Drops a code that comes after a cancellation: without this, a number that is being refunded
    // could still receive one.
    if (activation.stage !== 'waiting_sms') return
    activation.messages.push(newMessage(activation.offer, this.backend.clock.iso()))
    this.#tell(activation, 'code', { title: 'کد تأیید رسید', body: numberTitle(activation.offer) })
  }

  /** The money goes back to the wallet. */
  #endUnused(activation: Activation, stage: 'expired' | 'cancelled' | 'not_issued'): void {
    const { clock, orders } = this.backend
    // Set before the stage is announced, so whoever reads the activation on that push already sees
    // that a refund is due.
    activation.refund = 'pending'
    this.#move(activation, stage)
    clock.after(refundStartsSeconds, () => {
      activation.refund = 'in_progress'
      this.#tell(activation, 'refund_started')
    })
    // Both timers start now, so this one needs the sum: for a number that ends at second 0, the
    // refund starts at 2 and is settled at 8.
    clock.after(refundStartsSeconds + refundSeconds, () => {
      activation.refund = 'settled'
      orders.refund(activation.order)
      this.#tell(activation, 'refunded')
    })
  }

  #move(activation: Activation, stage: Stage): void {
    activation.stage = stage
    this.#tell(activation, stage)
  }

  /**
   * Without a notification the push holds only data, which lets the application refresh but says
   * nothing to the customer. Here only an arriving code brings visible text.
   */
  #tell({ id, order }: Activation, event: string, notification?: { title: string; body: string }): void {
    this.backend.push.send(order.customer, {
      ...(notification && { notification }),
      data: { type: `virtual_number.${event}`, order_id: order.id, route: `/virtual-numbers/${id}` },
    })
  }
}

export const canCancel = ({ stage, messages, isWithheld }: Activation) =>
  stage === 'waiting_sms' && messages.length === 0 && !isWithheld

export const numberTitle = ({ service, country }: Offer) => `شماره مجازی ${service.name} ${country.name}`

/** What a paid order of a number leads to. */
export const numberActions = (id: string, orderId: string) => ({
  actions: paidActions(orderId, { key: 'open_number', label: 'مشاهدهٔ شماره', route: `/virtual-numbers/${id}` }),
})

/**
 * Adds nine digits that begin with 7 to the dial code, whatever the country, such as +62712345678.
 */
export const newPhoneNumber = (dialCode: string) => `${dialCode}${randomInt(700_000_000, 799_999_999)}`

export function newMessage({ service }: Offer, receivedAt: string): Message {
  // The lower bound keeps the code at five digits, with no leading zero.
  const code = String(randomInt(10_000, 99_999))
  return { id: newId('sms'), code, text: `${service.nameEn} code: ${code}. Do not share it with anyone.`, receivedAt }
}
