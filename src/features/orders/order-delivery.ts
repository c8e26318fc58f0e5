import {
  type JsonMap,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { nonEmptyOrNull } from '#ui/format/texts.ts'

/** What one delivered unit holds. */
export type OrderDelivery = ReturnType<typeof OrderDelivery.fromJson>

export const OrderDelivery = {
  fromJson(json: JsonMap) {
    const kind = readStringField(json, 'kind')
    const transfer = readMapOrNull(json, 'transfer')
    const card = readMapOrNull(json, 'card')
    const account = readMapOrNull(json, 'account')
    const isTransfer = transfer !== null || kind === 'transfer'
    return {
      id: readStringField(json, 'id'),
      /** "codes", "card", "account", "recipient", "site_only", "transfer", "done" or another. */
      kind,
      codes: readMapList(json, 'codes')
        .map(DeliveryCode.fromJson)
        .filter(({ code, pin, serial }) => code || pin || serial),
      /** The account that the product was sent to. */
      recipient: readStringOrNull(json, 'recipient'),
      transactionHash: readStringOrNull(json, 'transaction_hash'),
      card: card && readCard(card),
      transfer: transfer && DeliveryTransfer.fromJson(transfer),
      /** The provider's own words. */
      details: readStringOrNull(json, 'details'),
      account: account && readAccount(account),
      isTransfer,
      isSecret: (kind === 'codes' && !isTransfer) || kind === 'card' || kind === 'account',
    }
  },
}

const DeliveryCode = {
  fromJson: (json: JsonMap) => ({
    code: readStringField(json, 'code'),
    pin: readStringOrNull(json, 'pin'),
    serial: readStringOrNull(json, 'serial'),
  }),
}

export type DeliveredCard = ReturnType<typeof readCard>

const readCard = (json: JsonMap) => ({
  holder: readStringField(json, 'holder'),
  number: readStringField(json, 'number'),
  last4: readStringField(json, 'last4'),
  expiry: readStringField(json, 'expiry'),
  cvv: readStringField(json, 'cvv'),
})

export type DeliveredAccount = ReturnType<typeof readAccount>

const readAccount = (json: JsonMap) => ({
  email: readStringField(json, 'email'),
  password: readStringField(json, 'password'),
  notes: readStringField(json, 'notes'),
})

/** Credit on its way to an account. */
export type DeliveryTransfer = ReturnType<typeof DeliveryTransfer.fromJson>

export const DeliveryTransfer = {
  fromJson(json: JsonMap) {
    const stage = TransferStage.fromJson(readMapField(json, 'stage'))
    const receipt = readMapOrNull(json, 'receipt')
    return {
      stage,
      /** The account's public key. */
      to: nonEmptyOrNull(readStringOrNull(json, 'to')),
      receipt: receipt && TransferReceipt.fromJson(receipt),
      isPending: receipt === null && (stage.isWaiting || stage.key === 'awaiting_payment'),
    }
  },
}

const TransferStage = {
  fromJson(json: JsonMap) {
    const key = readStringField(json, 'key')
    return {
      key,
      isWaiting: key === 'queued' || key === 'awaiting_confirmation',
      label: readLtrStringField(json, 'label'),
      tone: readStringField(json, 'tone', 'neutral'),
      description: readLtrStringOrNull(json, 'description'),
    }
  },
}

export type TransferReceipt = ReturnType<typeof TransferReceipt.fromJson>

export const TransferReceipt = {
  fromJson: (json: JsonMap) => ({
    amount: readStringField(json, 'amount'),
    currency: readStringField(json, 'currency'),
    transactionId: nonEmptyOrNull(readStringOrNull(json, 'transaction_id')),
    hash: nonEmptyOrNull(readStringOrNull(json, 'hash')),
    at: nonEmptyOrNull(readStringOrNull(json, 'at')),
  }),
}
