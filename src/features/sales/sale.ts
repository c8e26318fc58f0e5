import {
  type JsonMap,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { parseMoneyOrNull } from '#core/api/money.ts'

/** A code that the user sold to the platform. */
export type Sale = ReturnType<typeof Sale.fromJson>

export const Sale = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    product: readLtrStringField(json, 'product'),
    /** In the face currency. */
    quantity: readStringField(json, 'quantity'),
    faceCurrency: readStringField(json, 'face_currency', 'UUSD'),
    unitPrice: parseMoneyOrNull(json.unit_price),
    subtotal: parseMoneyOrNull(json.subtotal),
    fee: parseMoneyOrNull(json.fee),
    /** What the user receives. */
    payout: parseMoneyOrNull(json.payout),
    receiptMethod: readStringField(json, 'receipt_method', 'bank'),
    receiptLabel: readLtrStringOrNull(json, 'receipt_label'),
    account: readAccount(readMapOrNull(json, 'account')),
    /** The bank's tracking code. */
    payoutReference: readStringOrNull(json, 'payout_reference'),
    status: SaleStatus.fromJson(readMapField(json, 'status')),
    rejectionReason: readLtrStringOrNull(json, 'rejection_reason'),
    steps: readMapList(json, 'steps').map(SaleStep.fromJson),
    createdAt: readStringOrNull(json, 'created_at'),
    settledAt: readStringOrNull(json, 'settled_at'),
    /** How soon the server wants to be asked again; null once nothing will change any more. */
    pollAfterSeconds: (json.poll_after_seconds ?? null) === null ? null : readIntField(json, 'poll_after_seconds', 30),
    /** The sale on the web site. */
    webUrl: readStringOrNull(json, 'web_url'),
  }),
}

export type SaleStatus = ReturnType<typeof SaleStatus.fromJson>

export const SaleStatus = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key', 'verifying'),
    label: readLtrStringField(json, 'label'),
    tone: readStringField(json, 'tone', 'neutral'),
    description: readLtrStringOrNull(json, 'description'),
  }),
}

export type SaleStepState = 'done' | 'current' | 'pending' | 'failed'

export type SaleStep = ReturnType<typeof SaleStep.fromJson>

export const SaleStep = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    label: readLtrStringField(json, 'label'),
    state: readStepState(json),
    at: readStringOrNull(json, 'at'),
    description: readLtrStringOrNull(json, 'description'),
  }),
}

function readStepState(json: JsonMap): SaleStepState {
  const state = readStringField(json, 'state')
  return state === 'done' || state === 'current' || state === 'failed' ? state : 'pending'
}

/** Where the money goes, the number masked. */
interface SaleAccount {
  readonly hint: string | null
  readonly bank: string | null
}

function readAccount(json: JsonMap | null): SaleAccount | null {
  if (!json) return null
  const account = { hint: readStringOrNull(json, 'hint'), bank: readLtrStringOrNull(json, 'bank') }
  return account.hint === null && account.bank === null ? null : account
}
