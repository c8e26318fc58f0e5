import type { SellOffer } from '#backend/catalog/sell-quote.ts'
import type { Customer } from '#backend/core/accounts.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newNumber } from '#backend/core/ids.ts'
import { plainCode } from '#backend/core/plain-code.ts'
import type { Push } from '#backend/core/push.ts'
import type { Wallets } from '#backend/core/wallet.ts'

export type SaleStatus = 'verifying' | 'awaiting_payout' | 'paid' | 'rejected' | 'cancelled'

export interface Receipt {
  method: 'bank' | 'wallet'
  iban?: string
  card?: string
}

export interface Sale {
  id: string
  customer: Customer
  offer: SellOffer
  code: string
  receipt: Receipt
  status: SaleStatus
  createdAt: string
  verifiedAt?: string
  settledAt?: string
  /** The bank's tracking code. */
  reference?: string
  rejection?: string
}

const verifyingSeconds = 15
const payoutSeconds = 30

/** Codes that customers sold. A sale moves by itself to its payout; a code with "USED" in it is refused on the way. */
export class Sales {
  readonly #sales: Sale[] = []

  constructor(
    private readonly clock: Clock,
    private readonly wallets: Wallets,
    private readonly push: Push,
  ) {}

  /** Newest first. */
  of(customer: Customer): Sale[] {
    return this.#sales
      .filter((sale) => sale.customer === customer)
      .sort((a, b) => b.createdAt.localeCompare(a.createdAt))
  }

  /** Who sold the code before, if anyone did; separators don't count. */
  sellerOf(code: string): Customer | undefined {
    return this.#sales.find((sale) => plainCode(sale.code) === plainCode(code))?.customer
  }

  /** Where the customer was last paid to at the bank. */
  payoutAccount(customer: Customer): Receipt | undefined {
    return this.of(customer).find(({ receipt }) => receipt.method === 'bank')?.receipt
  }

  /** A sale as it is, for the past. */
  add(sale: Omit<Sale, 'id'>): Sale {
    const numbered = { id: newNumber('SEL'), ...sale }
    this.#sales.push(numbered)
    return numbered
  }

  /** A new sale. */
  create(customer: Customer, details: Pick<Sale, 'offer' | 'code' | 'receipt'>): Sale {
    const sale = this.add({ customer, ...details, status: 'verifying', createdAt: this.clock.iso() })
    this.clock.after(verifyingSeconds, () => this.#verify(sale))
    return sale
  }

  #verify(sale: Sale) {
    if (/used/i.test(sale.code)) {
      sale.rejection = 'این کد پیش‌تر استفاده شده است و موجودی ندارد.'
      return this.#move(sale, 'rejected')
    }
    sale.verifiedAt = this.clock.iso()
    if (sale.receipt.method === 'wallet') return this.#pay(sale)
    this.#move(sale, 'awaiting_payout')
    this.clock.after(payoutSeconds, () => this.#pay(sale))
  }

  #pay(sale: Sale) {
    const { customer, offer, receipt } = sale
    sale.settledAt = this.clock.iso()
    if (receipt.method === 'bank') sale.reference = newNumber('PAYA')
    else this.wallets.add(customer, 'sale', offer.total, { description: offer.name })
    this.#move(sale, 'paid')
  }

  #move(sale: Sale, status: SaleStatus) {
    sale.status = status
    const title = titles[status]
    this.push.send(sale.customer, {
      ...(title && { notification: { title, body: sale.offer.name } }),
      data: { type: `sale.${status}`, sale_id: sale.id, route: `/account/sales/${sale.id}` },
    })
  }
}

const titles: Partial<Record<SaleStatus, string>> = {
  paid: 'مبلغ فروش شما پرداخت شد',
  rejected: 'کدی که فروختید پذیرفته نشد',
}
