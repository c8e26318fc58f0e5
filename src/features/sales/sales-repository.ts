import type { ApiClient } from '#core/api/client.ts'
import { asIs, readMapList } from '#core/api/json.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { Quote } from '#features/orders/quote.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { type PayoutDestination, parsePayoutDestination } from './payout-destination.ts'
import { Sale } from './sale.ts'
import type { PayoutMethod } from './sell-config.ts'

export interface SaleRequest {
  readonly quoteId: string
  /** The gift card's code. */
  readonly code: string
  readonly method: PayoutMethod
  /** "IR" and 24 digits. */
  readonly iban?: string
  /** 16 digits. */
  readonly card?: string
}

const salesPerPage = 20

/** Every call for selling codes to the platform. */
export class SalesRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchSales(page: number): Promise<PagedResult<Sale>> {
    const answer = await this.api.get('/sales', asIs, { query: { page, per_page: salesPerPage } })
    return { items: readMapList(answer.data, 'sales').map(Sale.fromJson), hasMore: answer.hasMore, page }
  }

  async fetchSale(id: string): Promise<Sale> {
    const { data } = await this.api.get(apiPath`/sales/${id}`, asIs)
    return Sale.fromJson(requireMap(data, 'sale'))
  }

  async requestSellQuote(variantId: string, amount: string): Promise<Quote> {
    const body = { variant: variantId, amount, direction: 'sell' }
    const { data } = await this.api.post('/catalog/quotes', asIs, { body })
    return Quote.fromJson(readMadeRecord(data, 'quote'))
  }

  /** Only a payout to the bank carries bank numbers. */
  async submitSale({ quoteId, code, method, iban, card }: SaleRequest, idempotencyKey: string): Promise<Sale> {
    const account = method === 'bank' ? { ...(iban && { iban }), ...(card && { card }) } : {}
    const body = { quote: quoteId, voucher: code, receipt_method: method, ...account }
    const { data } = await this.api.post('/sales', asIs, { body, idempotencyKey })
    return Sale.fromJson(readMadeRecord(data, 'sale'))
  }

  async fetchPayoutAccount(): Promise<PayoutDestination | null> {
    const { data } = await this.api.get('/sales/payout-account', asIs)
    return parsePayoutDestination(data.account)
  }
}
