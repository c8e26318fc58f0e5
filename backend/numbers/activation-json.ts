/*
 * Turns an activation into the answer that the application polls: its state, what can be done with
 * it, its messages, the wallet and the refund. It only reads; the stage and the refund are moved
 * elsewhere by timers, so two calls can differ without any request in between. A withheld
 * activation keeps its real stage but hides its number and messages.
 */
import type { Json } from '#backend/core/answers.ts'
import type { Backend } from '#backend/parts.ts'
import { type Activation, canCancel, type Stage } from './activations.ts'

const labels: Record<Stage, string> = {
  awaiting_payment: 'در انتظار پرداخت',
  preparing: 'در حال آماده‌سازی',
  waiting_sms: 'در انتظار پیامک',
  cancelling: 'در حال لغو',
  completed: 'تکمیل‌شده',
  expired: 'منقضی‌شده',
  cancelled: 'لغوشده',
  not_issued: 'تحویل نشد',
  failed: 'ناموفق',
}

/**
 * The label for pending is never sent, because the refund is null in the answer until the money is
 * on its way.
 */
const refundLabels = { pending: '', in_progress: 'در حال بازگشت', settled: 'به کیف پول برگشت' }

/**
 * Being withheld wins over the stage. A waiting number that already has a message gets its own
 * label, though its status is still waiting_sms.
 */
function labelOf({ stage, messages, isWithheld }: Activation): string {
  if (isWithheld) return 'در حال بررسی'
  return stage === 'waiting_sms' && messages.length > 0 ? 'کد رسید' : labels[stage]
}

/**
 * Over means that the stage won't change again, not that the refund is done: an expired number is
 * over while its refund is still pending. Cancelling is not over.
 */
const isOver = (stage: Stage) => ['completed', 'expired', 'cancelled', 'not_issued', 'failed'].includes(stage)

/** These calls send amounts as the text that is shown. */
const amountText = (toman: number) => toman.toLocaleString('en-US')

/**
 * A refund shows in two steps: while pending, refund is null and refund_pending true; in progress,
 * both are set; once settled, refund stays and refund_pending is false.
 */
export function activationJson({ clock, wallets }: Backend, activation: Activation): Json {
  const { id, order, offer, stage, messages, refund, isWithheld } = activation
  const { service, country, price } = offer
  // More messages can be received only between the first and the second: with 0, 1 and 2 messages
  // the capability is false, true and false.
  const waitsForCode = stage === 'waiting_sms'
  return {
    id,
    withheld: isWithheld,
    activation: {
      id,
      status: stage,
      status_label: labelOf(activation),
      service: service.name,
      country: country.name,
      dial_code: country.dialCode,
      phone_number: isWithheld ? null : activation.phoneNumber,
      expires_at: activation.expiresAt,
      server_time: clock.iso(),
      is_terminal: isOver(stage),
      awaiting_payment: stage === 'awaiting_payment',
      issuance_failed: stage === 'not_issued',
      is_cancelled: stage === 'cancelled',
      is_expired: stage === 'expired',
      is_cancelling: stage === 'cancelling',
      amount: amountText(price),
      service_id: service.id,
      country_id: country.id,
      order_id: order.id,
    },
    capabilities: {
      can_cancel: canCancel(activation),
      can_receive_more_sms: waitsForCode && messages.length === 1,
    },
    messages: isWithheld
      ? []
      : messages.map(({ id, code, text, receivedAt }, index) => ({
          id,
          code,
          text,
          received_at: receivedAt,
          is_latest: index === messages.length - 1,
        })),
    wallet: { amount: amountText(wallets.balance(order.customer)) },
    refund:
      refund && refund !== 'pending' ? { state: refund, label: refundLabels[refund], amount: amountText(price) } : null,
    refund_pending: refund === 'pending' || refund === 'in_progress',
    poll_after_seconds: 10,
  }
}
