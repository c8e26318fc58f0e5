import { fail, refuse } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import type { Store } from '#backend/market/store.ts'
import type { Backend } from '#backend/parts.ts'

/** In tomans. */
export const payoutRules = { min: 100_000, fee: 2_000 }

const stageLabels = { requested: 'در انتظار بررسی', sending: 'در حال واریز', paid: 'واریز شد', cancelled: 'لغو شد' }

interface Payout {
  id: string
  amount: number
  destination: 'bank' | 'wallet'
  stage: keyof typeof stageLabels
  at: string
}

export const payoutLabel = ({ stage }: Payout) => stageLabels[stage]

const secondsUntil = { sending: 20, paid: 60 }

/** Sellers' money on its way out: to the bank in a minute, into the wallet at once. */
export class Payouts {
  readonly #payouts = new Map<Store, Payout[]>()

  constructor(private readonly backend: Backend) {}

  /** Newest first. */
  of(store: Store): readonly Payout[] {
    return this.#payouts.get(store) ?? []
  }

  request(store: Store, amount: number, destination: Payout['destination']): void {
    const { clock, market } = this.backend
    if (amount < payoutRules.min) refuse('amount_toman', 'این مبلغ از حداقل مبلغ برداشت کمتر است.')
    if (amount > market.ledger.balance(store, 'available'))
      refuse('amount_toman', 'این مبلغ از موجودی قابل برداشت بیشتر است.')
    const payout = this.#add(store, { amount, destination, at: clock.iso() })
    market.ledger.move(store, { label: 'درخواست برداشت', from: 'available', to: 'payout', amount })
    if (destination === 'wallet') this.#pay(store, payout)
    else clock.after(secondsUntil.sending, () => this.#send(store, payout))
  }

  cancel(store: Store, id: string): void {
    const payout = this.of(store).find((candidate) => candidate.id === id)
    if (payout?.stage !== 'requested') fail('ACTION_NOT_ALLOWED', 409, 'این برداشت را دیگر نمی‌توان لغو کرد.')
    payout.stage = 'cancelled'
    const { amount } = payout
    this.backend.market.ledger.move(store, { label: 'لغو برداشت', from: 'payout', to: 'available', amount })
  }

  /** Has a store look as if it had been paid now and then. */
  addPast(store: Store): void {
    const { clock, market } = this.backend
    for (const daysAgo of [52, 24, 6]) {
      const amount = Math.floor((market.ledger.balance(store, 'available') * 0.2) / 50_000) * 50_000
      if (amount < payoutRules.min) return
      const at = clock.iso(-daysAgo * 86_400)
      this.#add(store, { amount, destination: 'bank', at }).stage = 'paid'
      market.ledger.move(store, { label: 'واریز به حساب بانکی', from: 'available', amount, at })
    }
  }

  #add(store: Store, details: Pick<Payout, 'amount' | 'destination' | 'at'>): Payout {
    const payout: Payout = { ...details, id: newId('pay'), stage: 'requested' }
    this.#payouts.set(store, [payout, ...this.of(store)])
    return payout
  }

  #send(store: Store, payout: Payout): void {
    if (payout.stage !== 'requested') return
    payout.stage = 'sending'
    this.backend.clock.after(secondsUntil.paid - secondsUntil.sending, () => this.#pay(store, payout))
  }

  #pay(store: Store, payout: Payout): void {
    const { market, push, wallets } = this.backend
    const { amount, destination } = payout
    const owner = store.owner!
    const isToWallet = destination === 'wallet'
    payout.stage = 'paid'
    market.ledger.move(store, { label: `واریز به ${isToWallet ? 'کیف پول' : 'حساب بانکی'}`, from: 'payout', amount })
    if (isToWallet) wallets.add(owner, 'marketplace_earning', amount - payoutRules.fee, { description: store.name })
    push.send(owner, {
      notification: { title: 'درآمد شما واریز شد', body: store.name },
      data: { type: 'market.payout', route: '/market/seller/finance' },
    })
  }
}
