import { z } from 'zod'
import type { Customer } from '#backend/core/accounts.ts'
import { ApiFailure, fail, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { pagedList, pageQuery } from '#backend/core/paged-list.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import { soldBefore } from '#backend/market/market.ts'
import type { Feature } from '#backend/parts.ts'
import { saleJson } from './sale-json.ts'
import { addSampleSales } from './sample-sales.ts'

export const saleRoutes: Feature = (backend) => {
  const { idempotent, market, sales, sellQuotes } = backend
  const routes = newRoutes()
  addSampleSales(backend)

  routes.get('/sales', signedIn, (c) =>
    pagedList(c, 'sales', sales.of(c.var.customer).map(saleJson), readQuery(c, pageQuery)),
  )

  routes.get('/sales/payout-account', signedIn, (c) => {
    const { iban = null, card = null } = sales.payoutAccount(c.var.customer) ?? {}
    return ok(c, { account: iban || card ? { iban, card } : null })
  })

  routes.get('/sales/:id', signedIn, (c) => {
    const sale = sales.of(c.var.customer).find(({ id }) => id === c.req.param('id'))
    if (!sale) fail('NOT_FOUND', 404, 'این فروش پیدا نشد.')
    return ok(c, { sale: saleJson(sale) })
  })

  routes.post('/sales', signedIn, idempotent, async (c) => {
    const { quote, voucher, ...account } = await readBody(c, {
      quote: z.string().min(1),
      voucher: z.string().regex(/^[\w-]{6,128}$/),
      receipt_method: z.enum(['bank', 'wallet']),
      iban: z
        .string()
        .regex(/^IR\d{24}$/)
        .optional(),
      card: z
        .string()
        .regex(/^\d{16}$/)
        .optional(),
    })
    const { receipt_method: method, iban, card } = account
    if ((method === 'bank') !== Boolean(iban ?? card)) refuse('receipt_method', 'شماره شبا یا شماره کارت را وارد کنید.')
    const seller = sales.sellerOf(voucher)
    // After a lost answer the customer tries again, and has to learn that the sale is there.
    if (seller === c.var.customer)
      refuse('voucher', 'این کد پیش‌تر برای فروش ثبت شده است؛ آن را در «فروش‌های من» ببینید.')
    const refusal = seller ? soldBefore : market.whyTaken(voucher, c.var.customer)
    if (refusal) refuse('voucher', refusal)
    const offer = offerOf(quote, c.var.customer)
    return ok(c, {
      sale: saleJson(sales.create(c.var.customer, { offer, code: voucher, receipt: { method, iban, card } })),
    })
  })

  function offerOf(quote: string, customer: Customer) {
    try {
      return sellQuotes.use(quote, customer)
    } catch (failure) {
      if (failure instanceof ApiFailure) refuse('quote', failure.message)
      throw failure
    }
  }

  return routes
}
