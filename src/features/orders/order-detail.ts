import {
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { parseMoneyOrNull, readMoneyField } from '#core/api/money.ts'
import { OrderSummary } from './order-summary.ts'

/** A credit transfer to an account in place of a code. */
const transferProduct = 'utopia-top-up'

/** A whole order, as every call gives it that answers with one. */
export type OrderDetail = ReturnType<typeof OrderDetail.fromJson>

export const OrderDetail = {
  fromJson(json: JsonMap) {
    const totals = readMapField(json, 'totals')
    const notice = readMapOrNull(json, 'delivery_notice')
    const deliveries = readMapList(json, 'deliveries').map(OrderDeliverySummary.fromJson)
    const paidAt = readStringOrNull(json, 'paid_at')
    return {
      summary: OrderSummary.fromJson(json),
      items: readMapList(json, 'items').map(OrderItem.fromJson),
      total: readMoneyField(totals, 'total'),
      /** Given back so far. */
      refunded: parseMoneyOrNull(totals.refunded),
      refunds: readMapList(json, 'refunds').map(OrderRefund.fromJson),
      /** Why the delivery waits for the user, or won't come. */
      deliveryNotice: notice && OrderGuide.fromJson(notice),
      deliveries,
      /** The server that was bought or renewed. */
      serverId: readStringOrNull(readMapField(json, 'vps'), 'id') || null,
      actions: readMapList(json, 'actions').map(OrderAction.fromJson),
      webUrl: readStringField(json, 'web_url'),
      paidAt,
      /** Its delivery is a transfer whose stages can be followed. */
      tracksTransfers:
        paidAt !== null && !notice && deliveries.some(({ productSlug }) => productSlug === transferProduct),
    }
  },
}

/** The bank has the money and has yet to say so. */
export const isBeingConfirmed = ({ summary }: Pick<OrderDetail, 'summary'>) => summary.status.key === 'payment_pending'

/** It was paid, or can't be paid any more. */
export const isOver = (order: OrderDetail) =>
  order.paidAt !== null || !(order.summary.isPayable || isBeingConfirmed(order))

export const actionByKey = ({ actions }: OrderDetail, key: string) => actions.find((action) => action.key === key)

const OrderItem = {
  fromJson: (json: JsonMap) => ({
    title: readLtrStringField(json, 'title'),
    description: readLtrStringOrNull(json, 'description'),
    quantity: readIntField(json, 'quantity', 1),
    /** Of the whole line. */
    subtotal: readMoneyField(json, 'subtotal'),
  }),
}

export type OrderRefund = ReturnType<typeof OrderRefund.fromJson>

export const OrderRefund = {
  fromJson: (json: JsonMap) => ({
    amount: readMoneyField(json, 'amount'),
    statusLabel: readLtrStringField(json, 'status_label'),
    createdAt: readStringField(json, 'created_at'),
  }),
}

/** One delivered unit; what it holds comes with a call of its own (order-delivery.ts). */
export type OrderDeliverySummary = ReturnType<typeof OrderDeliverySummary.fromJson>

export const OrderDeliverySummary = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    /** "delivered", "failed" or a state of waiting. */
    state: readStringField(json, 'state'),
    stateLabel: readLtrStringField(json, 'state_label'),
    product: readLtrStringOrNull(json, 'product'),
    productSlug: readStringOrNull(json, 'product_slug'),
    variant: readLtrStringOrNull(json, 'variant'),
    hasContent: readBoolField(json, 'has_content'),
    instruction: readStringOrNull(json, 'instruction'),
  }),
}

/** Something the server lets the user do with an order. */
export type OrderAction = ReturnType<typeof OrderAction.fromJson>

export const OrderAction = {
  fromJson(json: JsonMap) {
    const confirm = readMapField(json, 'confirm')
    return {
      key: readStringField(json, 'key'),
      label: readLtrStringField(json, 'label'),
      /** "primary", "danger" or anything else. */
      style: readStringField(json, 'style', 'secondary'),
      /** A location in the application. */
      route: readStringOrNull(json, 'route'),
      /** An API path. */
      endpoint: readStringOrNull(json, 'endpoint'),
      method: readStringOrNull(json, 'method'),
      confirmTitle: readLtrStringOrNull(confirm, 'title'),
      confirmMessage: readLtrStringOrNull(confirm, 'message'),
    }
  },
}

export type OrderGuide = ReturnType<typeof OrderGuide.fromJson>

export const OrderGuide = {
  fromJson(json: JsonMap) {
    const kind = readStringField(json, 'kind')
    return {
      /** "kyc_hold", "withheld", "rejected" or another. */
      kind,
      isKycHold: kind === 'kyc_hold',
      title: readLtrStringField(json, 'title'),
      body: readLtrStringField(json, 'body'),
      points: readStringList(json, 'points'),
      actionUrl: readStringOrNull(json, 'action_url'),
      actionLabel: readLtrStringOrNull(json, 'action_label'),
    }
  },
}
