import { type JsonMap, readBoolField, readLtrStringField, readStringField, readStringOrNull } from '#core/api/json.ts'
import { readMoneyField } from '#core/api/money.ts'

/** One payment, of an order or of a wallet top-up. */
export type PaymentRecord = ReturnType<typeof PaymentRecord.fromJson>

export const PaymentRecord = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    orderId: readStringOrNull(json, 'order_id'),
    status: readStringField(json, 'status'),
    /** "success" or "failed"; anything else counts as still pending. */
    outcome: readStringField(json, 'outcome', 'pending'),
    /** It won't change any more. */
    terminal: readBoolField(json, 'terminal'),
    amount: readMoneyField(json, 'amount'),
    /** The bank's page, where the user has to pay. */
    checkoutUrl: readStringOrNull(json, 'checkout_url'),
    message: readLtrStringField(json, 'message'),
  }),
}

/** Paid, but its order needed no money any more: nothing was bought with it. */
export const wentToWallet = ({ status, orderId }: PaymentRecord) => status === 'refunded' && orderId !== null

/** An order was paid with it. */
export const hasBought = (payment: PaymentRecord) =>
  payment.outcome === 'success' && payment.orderId !== null && !wentToWallet(payment)

/** The user may not have paid yet; otherwise the bank has the money and has to confirm it. */
export const waitsForUser = ({ terminal, checkoutUrl }: PaymentRecord) => !terminal && Boolean(checkoutUrl)
