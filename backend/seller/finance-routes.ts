import { z } from 'zod'
import { ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { readBody } from '#backend/core/read.ts'
import { toman } from '#backend/market/toman.ts'
import type { Backend } from '#backend/parts.ts'
import { balanceJson } from './balance-json.ts'
import { ownStore } from './own-store.ts'
import { Payouts, payoutLabel, payoutRules } from './payouts.ts'
import { ibanHint, type SellerRecords } from './seller-records.ts'

/** What a seller has earned, and its way to them. */
export function financeRoutes(backend: Backend, records: SellerRecords) {
  const { idempotent, market } = backend
  const routes = newRoutes()
  const payouts = new Payouts(backend)
  for (const store of market.stores) if (store.owner) payouts.addPast(store)

  routes.get('/finance', signedIn, (c) => {
    const store = ownStore(market, c.var.customer)
    const entries = market.ledger.of(store).map(({ id, label, from, to, amount, at }) => ({
      ...{ id, label, at, amount: toman(amount) },
      ...{ from: from ?? null, to: to ?? null },
    }))
    return ok(c, { ...balanceJson(market.ledger, store), entries })
  })

  routes.get('/payouts', signedIn, (c) => {
    const store = ownStore(market, c.var.customer)
    const { payout: account } = records.of(store)
    return ok(c, {
      payouts: payouts.of(store).map((payout) => ({
        id: payout.id,
        label: payoutLabel(payout),
        amount: toman(payout.amount),
        destination: payout.destination,
        cancellable: payout.stage === 'requested',
        at: payout.at,
      })),
      min_toman: payoutRules.min,
      fee_toman: payoutRules.fee,
      payouts_enabled: true,
      wallet_transfer_enabled: true,
      iban_hint: account ? ibanHint(account) : null,
      iban_verified: account?.isVerified ?? false,
    })
  })

  routes.post('/payouts', signedIn, idempotent, async (c) => {
    const store = ownStore(market, c.var.customer)
    const { amount_toman, destination } = await readBody(c, {
      amount_toman: z.string().regex(/^\d+$/),
      destination: z.enum(['bank', 'wallet']),
    })
    if (destination === 'bank' && !records.of(store).payout?.isVerified)
      refuse('destination', 'حساب بانکی شما هنوز تأیید نشده است.')
    payouts.request(store, Number(amount_toman), destination)
    return ok(c)
  })

  routes.post('/payouts/:id/cancel', signedIn, (c) => {
    payouts.cancel(ownStore(market, c.var.customer), c.req.param('id'))
    return ok(c)
  })

  return routes
}
