import type { Customer } from './accounts.ts'
import { fail, type Json } from './answers.ts'
import type { Clock } from './clock.ts'
import { newId } from './ids.ts'
import { money } from './money.ts'
import { isUnpaid, type Order, type Orders } from './orders.ts'
import type { Movement, Wallets } from './wallet.ts'

/**
 * "confirming": the customer has done their part, the bank has yet to say so. "refunded": paid, but its order needed no
 * money any more, so it is in the wallet.
 */
type PaymentStatus = 'pending' | 'confirming' | 'paid' | 'refunded' | 'failed' | 'expired'

interface Payment {
  id: string
  customer: Customer
  /** Nothing for a top-up of the wallet. */
  order: Order | null
  amount: number
  /** The part that comes out of the wallet while the bank collects the rest. */
  hold: Movement | null
  status: PaymentStatus
  message: string
}

/** What the customer does on the bank's page. */
export type BankAnswer = 'pay' | 'fail' | 'later'

const bankPageSeconds = 15 * 60
const lateSeconds = 10

export class Payments {
  readonly #payments = new Map<string, Payment>()

  constructor(
    private readonly clock: Clock,
    private readonly wallets: Wallets,
    private readonly orders: Orders,
  ) {}

  find(id: string): Payment | undefined {
    return this.#payments.get(id)
  }

  /** Pays from the wallet at once, or waits for the bank; with `useWallet` the bank collects only what the wallet lacks. */
  payOrder(order: Order, { method, useWallet }: { method: 'wallet' | 'gateway'; useWallet: boolean }): Payment {
    if (order.paidAt) fail('ORDER_ALREADY_COMPLETED', 409, 'این سفارش پیش‌تر پرداخت شده است.')
    if (order.status !== 'awaiting_payment')
      fail('ORDER_NOT_PAYABLE', 409, 'این سفارش دیگر قابل پرداخت نیست. دوباره سفارش دهید.')

    // Whoever has left the bank's page may pay in any other way, also with what that payment had set aside.
    this.#releaseHolds(order)
    const { customer, total } = order
    const details = detailsOf(order)
    const fromWallet = useWallet ? Math.min(this.wallets.balance(customer), total) : 0
    if (method === 'wallet' || fromWallet === total) {
      this.wallets.pay(customer, total, details)
      const payment = this.#create(customer, order, total)
      this.#succeed(payment)
      return payment
    }
    const hold = fromWallet > 0 ? this.wallets.hold(customer, fromWallet, details) : null
    return this.#awaitBank(this.#create(customer, order, total, hold))
  }

  topUp(customer: Customer, amount: number): Payment {
    return this.#awaitBank(this.#create(customer, null, amount))
  }

  /** Gives back what payments that are still running had set aside for an order that needs none any more. */
  releaseHolds(order: Order): void {
    if (!isUnpaid(order)) this.#releaseHolds(order)
  }

  /** Paid into the wallet, as far as the customer is concerned; the bank has yet to say so. */
  confirmingTopUps(customer: Customer): Payment[] {
    const own = [...this.#payments.values()].filter((payment) => payment.customer === customer && !payment.order)
    return own.filter(({ status }) => status === 'confirming')
  }

  /** What the customer can pay an order with: also what an earlier attempt to pay it has set aside. */
  balanceFor(order: Order): number {
    const holds = this.#holdsOf(order).filter(({ held }) => held)
    return holds.reduce((sum, { amount }) => sum - amount, this.wallets.balance(order.customer))
  }

  /** What the bank collects, in tomans. */
  throughBank({ amount, hold }: Payment): number {
    return amount + (hold?.amount ?? 0)
  }

  /** The bank tells how it went. Only the first answer counts. */
  answerBank(payment: Payment, answer: BankAnswer): void {
    if (payment.status !== 'pending') return
    if (answer !== 'fail') this.#holdAgain(payment)
    if (answer === 'pay') this.#succeed(payment)
    if (answer === 'fail')
      this.#end(
        payment,
        'failed',
        'بانک پرداخت را تأیید نکرد. اگر مبلغی از حساب شما کم شده باشد، حداکثر تا 72 ساعت به همان حساب برمی‌گردد.',
      )
    if (answer === 'later') {
      payment.status = 'confirming'
      payment.message = 'بانک هنوز نتیجه را اعلام نکرده است؛ دوباره پرداخت نکنید.'
      if (payment.order && payment.hold?.held !== false) this.orders.awaitConfirmation(payment.order)
      this.clock.after(lateSeconds, () => this.#succeed(payment))
    }
  }

  /** Another attempt to pay may have had back what this one had set aside: it counts again, if it is still there. */
  #holdAgain(payment: Payment): void {
    const { customer, order, hold } = payment
    if (!order || !hold || hold.held || !isUnpaid(order) || this.balanceFor(order) < -hold.amount) return
    this.#releaseHolds(order)
    payment.hold = this.wallets.hold(customer, -hold.amount, detailsOf(order))
  }

  #holdsOf(order: Order): Movement[] {
    return [...this.#payments.values()].flatMap(({ order: paid, hold }) => (paid === order && hold ? [hold] : []))
  }

  #releaseHolds(order: Order): void {
    for (const hold of this.#holdsOf(order)) this.wallets.release(order.customer, hold)
  }

  #create(customer: Customer, order: Order | null, amount: number, hold: Movement | null = null): Payment {
    const payment: Payment = {
      id: newId('pay'),
      customer,
      order,
      amount,
      hold,
      status: 'pending',
      message: 'منتظر پاسخ بانک هستیم.',
    }
    this.#payments.set(payment.id, payment)
    return payment
  }

  #awaitBank(payment: Payment): Payment {
    this.clock.after(bankPageSeconds, () => {
      if (payment.status === 'pending') this.#end(payment, 'expired', 'مهلت پرداخت در درگاه تمام شد.')
    })
    return payment
  }

  #succeed(payment: Payment): void {
    const { customer, order, hold, amount } = payment
    payment.status = 'paid'
    if (!order) {
      payment.message = 'کیف پول شما شارژ شد.'
      this.wallets.add(customer, 'deposit', amount)
    } else if (isUnpaid(order) && hold?.held !== false) {
      if (hold) this.wallets.capture(hold)
      this.orders.markPaid(order)
      // Some things are there at once.
      payment.message = order.status === 'completed' ? 'خرید شما آماده است.' : 'سفارش شما ثبت شد.'
    } else {
      payment.status = 'refunded'
      payment.message = refundMessage(order)
      if (hold) this.wallets.release(customer, hold)
      this.wallets.add(customer, 'refund', this.throughBank(payment), detailsOf(order))
    }
  }

  #end(payment: Payment, status: 'failed' | 'expired', message: string): void {
    payment.status = status
    payment.message = message
    if (payment.hold) this.wallets.release(payment.customer, payment.hold)
  }
}

/** As the wallet's movements name it. */
const detailsOf = ({ id, title }: Order) => ({ orderId: id, description: title })

function refundMessage(order: Order): string {
  if (order.paidAt) return 'این سفارش پیش‌تر پرداخت شده بود و با این پرداخت چیزی خریداری نشد.'
  if (isUnpaid(order)) return 'چیزی خریداری نشد، چون موجودی کیف پول دیگر کافی نبود. این سفارش هنوز باز است.'
  return 'چیزی خریداری نشد، چون این سفارش دیگر باز نبود. می‌توانید دوباره سفارش دهید و از کیف پول بپردازید.'
}

const outcomes: Record<PaymentStatus, string> = {
  pending: 'pending',
  confirming: 'pending',
  paid: 'success',
  refunded: 'success',
  failed: 'failed',
  expired: 'failed',
}

export function paymentJson(payment: Payment): Json {
  const outcome = outcomes[payment.status]
  return {
    id: payment.id,
    order_id: payment.order?.id ?? null,
    status: payment.status,
    outcome,
    terminal: outcome !== 'pending',
    amount: money(payment.amount),
    checkout_url: payment.status === 'pending' ? `/backend/bank/${payment.id}` : null,
    message: payment.message,
  }
}
