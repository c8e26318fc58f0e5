import type { SellOffer } from '#backend/catalog/sell-quote.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import type { Receipt, Sale } from './sales.ts'

const hour = 3600

const uusd: Omit<SellOffer, 'amount' | 'total'> = {
  slug: 'uusd-gift-card',
  name: 'گیفت کارت UUSD',
  currency: 'UUSD',
  unitPrice: 158_500,
  fee: 5_000,
}
const amazon = {
  ...uusd,
  slug: 'amazon-sell',
  name: 'گیفت کارت آمازون آمریکا',
  currency: 'USD',
  unitPrice: 136_000,
  fee: 0,
}

const account: Receipt = { method: 'bank', iban: 'IR050170000000123456789012', card: '6037991123456786' }
const wallet: Receipt = { method: 'wallet' }

interface PastSale extends Pick<Sale, 'receipt' | 'status'> {
  of: typeof uusd
  amount: string
  hoursAgo: number
  rejection?: string
}

const past: PastSale[] = [
  { of: uusd, amount: '25.5', receipt: account, status: 'awaiting_payout', hoursAgo: 1 },
  { of: uusd, amount: '100', receipt: account, status: 'paid', hoursAgo: 30 },
  {
    of: amazon,
    amount: '50',
    receipt: wallet,
    status: 'rejected',
    hoursAgo: 75,
    rejection: 'موجودی این کارت صفر است. اگر آن را تازه خریده‌اید، رسید خرید را برای پشتیبانی بفرستید.',
  },
  { of: uusd, amount: '10', receipt: wallet, status: 'paid', hoursAgo: 190 },
  { of: amazon, amount: '200', receipt: { method: 'bank', card: '6104337712345675' }, status: 'paid', hoursAgo: 700 },
  { of: uusd, amount: '20', receipt: wallet, status: 'cancelled', hoursAgo: 1500 },
]

/** What the sample customer has sold so far. */
export function addSampleSales({ accounts, clock, sales, wallets }: Backend) {
  const customer = accounts.byMobile(sampleMobile)!
  for (const [index, { of, amount, receipt, status, hoursAgo, rejection }] of past.entries()) {
    const at = (hoursLater: number) => clock.iso((hoursLater - hoursAgo) * hour)
    const offer = { ...of, amount, total: Number(amount) * of.unitPrice - of.fee }
    const isPaid = status === 'paid'
    sales.add({
      customer,
      offer,
      code: `SAMPLE-SOLD-${index}`,
      receipt,
      status,
      createdAt: at(0),
      ...((isPaid || status === 'awaiting_payout') && { verifiedAt: at(0.2) }),
      ...(isPaid && { settledAt: at(5) }),
      ...(isPaid && receipt.method === 'bank' && { reference: `PAYA-40${index}718` }),
      ...(rejection && { rejection }),
    })
    if (isPaid && receipt.method === 'wallet') {
      wallets.add(customer, 'sale', offer.total, { description: offer.name, at: at(5) })
    }
  }
}
