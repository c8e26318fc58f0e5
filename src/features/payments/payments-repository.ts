import type { ApiClient } from '#core/api/client.ts'
import { asIs } from '#core/api/json.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { PaymentOptions } from './payment-options.ts'
import { PaymentRecord } from './payment-record.ts'

export interface PaymentChoice {
  readonly idempotencyKey: string
  readonly method: string
  /** Takes what the wallet holds first. */
  readonly useWallet: boolean
}

export class PaymentsRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchPaymentOptions(orderId: string): Promise<PaymentOptions> {
    const { data } = await this.api.get(apiPath`/orders/${orderId}/payment-options`, asIs)
    return PaymentOptions.fromJson(data)
  }

  async createPayment(orderId: string, { idempotencyKey, method, useWallet }: PaymentChoice): Promise<PaymentRecord> {
    const body = { method, use_wallet: useWallet }
    const { data } = await this.api.post(apiPath`/orders/${orderId}/payments`, asIs, { body, idempotencyKey })
    return PaymentRecord.fromJson(readMadeRecord(data, 'payment'))
  }

  async fetchPayment(id: string): Promise<PaymentRecord> {
    const { data } = await this.api.get(apiPath`/payments/${id}`, asIs)
    return PaymentRecord.fromJson({ id, ...requireMap(data, 'payment') })
  }
}
