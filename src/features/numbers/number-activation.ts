import {
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
  tryParseDateTime,
} from '#core/api/json.ts'
import { readIntOrNull } from '#core/api/json-strict.ts'
import type { Money } from '#core/api/money.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { nonEmptyOrNull } from '#ui/format/texts.ts'

/** A rented number: its state, what it has received, and what is given back for it. */
export type NumberActivation = ReturnType<typeof readActivation>

function readActivation(view: JsonMap) {
  const json = readMapField(view, 'activation')
  const capabilities = readMapField(view, 'capabilities')
  const refund = readMapOrNull(view, 'refund')
  return {
    id: readStringOrNull(view, 'id') ?? readStringField(json, 'id'),
    /** Number and messages are hidden while the order is under review. */
    withheld: readBoolField(view, 'withheld'),
    /** Only "completed" and "failed" mean something here; the flags tell the rest. */
    status: readStringField(json, 'status'),
    statusLabel: readLtrStringField(json, 'status_label'),
    service: nonEmptyOrNull(readLtrStringOrNull(json, 'service')),
    country: nonEmptyOrNull(readLtrStringOrNull(json, 'country')),
    dialCode: nonEmptyOrNull(readStringOrNull(json, 'dial_code')),
    phoneNumber: nonEmptyOrNull(readStringOrNull(json, 'phone_number')),
    endsAt: readEnd(json),
    isTerminal: readBoolField(json, 'is_terminal'),
    awaitingPayment: readBoolField(json, 'awaiting_payment'),
    issuanceFailed: readBoolField(json, 'issuance_failed'),
    isCancelled: readBoolField(json, 'is_cancelled'),
    isExpired: readBoolField(json, 'is_expired'),
    isCancelling: readBoolField(json, 'is_cancelling'),
    amount: tomanMoneyOrNull(json, 'amount'),
    serviceId: readIntOrNull(json, 'service_id'),
    countryId: readIntOrNull(json, 'country_id'),
    orderId: nonEmptyOrNull(readStringOrNull(json, 'order_id')),
    canCancel: readBoolField(capabilities, 'can_cancel'),
    canReceiveMoreSms: readBoolField(capabilities, 'can_receive_more_sms'),
    /** The newest last. */
    sms: readMapList(view, 'messages').map(ActivationSms.fromJson),
    refund: refund && ActivationRefund.fromJson(refund),
    refundPending: readBoolField(view, 'refund_pending'),
    walletBalance: tomanMoneyOrNull(readMapField(view, 'wallet'), 'amount'),
    /** How often the server wants to be asked. */
    pollAfterSeconds: readIntOrNull(view, 'poll_after_seconds'),
  }
}

export const NumberActivation = {
  fromJson: readActivation,

  isCompleted: ({ status }: NumberActivation) => status === 'completed',

  isFailed: ({ status }: NumberActivation) => status === 'failed',

  /** Nothing about it will change any more. */
  isSettled: ({ isTerminal, refundPending }: NumberActivation) => isTerminal && !refundPending,

  isWaitingForCode: ({ isTerminal, isCancelling, phoneNumber, sms }: NumberActivation) =>
    !isTerminal && !isCancelling && phoneNumber !== null && sms.length === 0,

  /** The number without its dial code, as many forms want it. */
  localNumber({ phoneNumber, dialCode }: Pick<NumberActivation, 'phoneNumber' | 'dialCode'>): string | null {
    if (!phoneNumber || !dialCode) return null
    const prefix = dialCode.startsWith('+') ? dialCode : `+${dialCode}`
    return phoneNumber.startsWith(prefix) ? phoneNumber.slice(prefix.length) || null : null
  },

  statusTone(activation: NumberActivation): string {
    const { withheld, awaitingPayment, issuanceFailed, isCancelling, isCancelled, isExpired } = activation
    if (withheld || awaitingPayment) return 'warning'
    if (issuanceFailed || NumberActivation.isFailed(activation)) return 'danger'
    if (isCancelling) return 'warning'
    if (isCancelled || isExpired) return 'neutral'
    if (NumberActivation.isCompleted(activation) || activation.sms.length > 0) return 'success'
    return activation.phoneNumber ? 'accent' : 'info'
  },
}

export type ActivationSms = ReturnType<typeof ActivationSms.fromJson>

export const ActivationSms = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    /** What the server found to be the code in the text. */
    code: nonEmptyOrNull(readStringOrNull(json, 'code')),
    text: readStringField(json, 'text'),
    receivedAt: readStringOrNull(json, 'received_at'),
    isLatest: readBoolField(json, 'is_latest'),
  }),
}

const ActivationRefund = {
  fromJson: (json: JsonMap) => ({
    /** "settled", "in_progress" or a state before these. */
    state: readStringField(json, 'state'),
    label: readLtrStringField(json, 'label'),
    amount: tomanMoneyOrNull(json, 'amount'),
  }),
}

/** When the number's time is over, by the phone's clock, which may be minutes from the server's. */
function readEnd(json: JsonMap): Date | null {
  const expiresAt = tryParseDateTime(readStringField(json, 'expires_at'))
  const serverTime = tryParseDateTime(readStringField(json, 'server_time'))
  if (!expiresAt || !serverTime) return expiresAt
  return new Date(Date.now() + expiresAt.getTime() - serverTime.getTime())
}

/** These calls send an amount as the text that is shown. */
function tomanMoneyOrNull(json: JsonMap, key: string): Money | null {
  const formatted = nonEmptyOrNull(readStringOrNull(json, key))
  return formatted === null ? null : { amount: '', formatted, unit: copyText('تومان') }
}
