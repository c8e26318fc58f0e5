import {
  type JsonMap,
  looseIntOrNull,
  readBoolField,
  readIntField,
  readLtrStringField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { moneyFromTomanJson } from '#ui/format/money.ts'
import { parseBalanceLines } from '../panel/parse-balance-lines.ts'

/** What a store has earned, and how it moved. */
export type SellerFinance = ReturnType<typeof SellerFinance.fromJson>

export const SellerFinance = {
  fromJson: (json: JsonMap) => ({
    balances: parseBalanceLines(json.balance, json.balance_labels),
    entries: readMapList(json, 'entries').map(LedgerEntry.fromJson),
  }),
}

export type LedgerEntry = ReturnType<typeof LedgerEntry.fromJson>

const LedgerEntry = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    label: readLtrStringField(json, 'label'),
    /** Keys of balances; none where money comes in or leaves. */
    from: readStringOrNull(json, 'from'),
    to: readStringOrNull(json, 'to'),
    amount: moneyFromTomanJson(json.amount),
    at: readStringOrNull(json, 'at'),
  }),
}

/** What was asked to be paid out, and how one may ask. */
export type SellerPayouts = ReturnType<typeof SellerPayouts.fromJson>

export const SellerPayouts = {
  fromJson: (json: JsonMap) => ({
    payouts: readMapList(json, 'payouts').map(PayoutRequest.fromJson),
    minToman: readIntField(json, 'min_toman'),
    /** Of each payout; null when the server doesn't say, which is not the same as free. */
    feeToman: looseIntOrNull(json.fee_toman),
    payoutsEnabled: readBoolField(json, 'payouts_enabled'),
    walletTransferEnabled: readBoolField(json, 'wallet_transfer_enabled'),
    /** The end of the account's number. */
    ibanHint: readStringOrNull(json, 'iban_hint'),
    ibanVerified: readBoolField(json, 'iban_verified'),
  }),
}

export type PayoutRequest = ReturnType<typeof PayoutRequest.fromJson>

export const PayoutRequest = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    label: readLtrStringField(json, 'label'),
    amount: moneyFromTomanJson(json.amount),
    /** "bank", "wallet" or another one. */
    destination: readStringOrNull(json, 'destination'),
    cancellable: readBoolField(json, 'cancellable'),
    at: readStringOrNull(json, 'at'),
  }),
}
