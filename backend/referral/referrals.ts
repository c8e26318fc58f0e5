import type { Accounts, Customer } from '#backend/core/accounts.ts'
import type { Clock } from '#backend/core/clock.ts'
import { type Order, refundedOf } from '#backend/core/orders.ts'
import type { Push } from '#backend/core/push.ts'
import type { Wallets } from '#backend/core/wallet.ts'

/** Amounts in tomans. */
export const referralRules = { percent: 5, holdDays: 7, minOrder: 50_000 }

/** What one purchase of a friend brings. */
export interface Commission {
  orderId: string
  amount: number
  status: 'released' | 'approved' | 'pending' | 'under_review' | 'cancelled' | 'reversed'
  /** When it was bought. */
  at: string
}

interface Friend {
  inviter: Customer
  /** Nobody for friends of the past, who buy nothing more. */
  customer?: Customer
  readonly name: string | null
  joinedAt: string
  status: 'active' | 'suspended' | 'expired'
  commissions: Commission[]
}

interface ReferralParts {
  accounts: Accounts
  clock: Clock
  push: Push
  wallets: Wallets
}

export const commissionOf = (price: number) => Math.round((price * referralRules.percent) / 100)

/** When a commission is paid, unless the purchase was given back before. */
export const releaseOf = ({ at }: Commission) => Date.parse(at) + referralRules.holdDays * 86_400_000

export const inviteCodeOf = ({ id }: Customer) => id.slice(-8).toUpperCase()

/** Who came with whose invitation, and what their purchases earn. */
export class Referrals {
  readonly #friends: Friend[] = []

  constructor(private readonly parts: ReferralParts) {}

  of(inviter: Customer): Friend[] {
    return this.#friends.filter((friend) => friend.inviter === inviter)
  }

  add(friend: Friend): void {
    this.#friends.push(friend)
    for (const commission of friend.commissions) this.#payInTime(friend.inviter, commission)
  }

  /** A new customer signed up with this code. */
  join(customer: Customer, code: string): void {
    const { accounts, clock } = this.parts
    const inviter = accounts.customers.find((other) => other !== customer && inviteCodeOf(other) === code.toUpperCase())
    if (!inviter) return
    this.add({
      inviter,
      customer,
      get name() {
        return customer.displayName
      },
      joinedAt: clock.iso(),
      status: 'active',
      commissions: [],
    })
  }

  /** An order was paid, or money of it went back. */
  follow(order: Order): void {
    const friend = this.#friends.find(({ customer }) => customer === order.customer)
    if (!friend || !order.paidAt || order.total < referralRules.minOrder) return
    const amount = commissionOf(order.total - refundedOf(order))
    const known = friend.commissions.find(({ orderId }) => orderId === order.id)
    if (known) {
      this.#reduce(friend.inviter, known, amount)
      return
    }
    const commission: Commission = { orderId: order.id, amount, status: 'pending', at: order.paidAt }
    friend.commissions.push(commission)
    this.#payInTime(friend.inviter, commission)
  }

  /** To what is left of the purchase. */
  #reduce(inviter: Customer, commission: Commission, amount: number): void {
    const { wallets } = this.parts
    const { status } = commission
    const less = commission.amount - amount
    if (less <= 0 || (status !== 'pending' && status !== 'released')) return
    const isPaid = status === 'released'
    Object.assign(commission, amount > 0 ? { amount } : { status: isPaid ? 'reversed' : 'cancelled' })
    // Nobody owes what they have spent.
    const takenBack = isPaid ? Math.min(less, wallets.balance(inviter)) : 0
    if (takenBack > 0) wallets.add(inviter, 'referral_reversal', -takenBack)
  }

  #payInTime(inviter: Customer, commission: Commission): void {
    const { clock, push, wallets } = this.parts
    if (commission.status !== 'pending') return
    clock.after((releaseOf(commission) - clock.now()) / 1000, () => {
      if (commission.status !== 'pending') return
      commission.status = 'released'
      wallets.add(inviter, 'referral_commission', commission.amount)
      push.send(inviter, {
        notification: { title: 'پاداش دعوت به کیف پول شما واریز شد', body: 'از خرید دوستی که دعوت کرده‌اید' },
        data: { type: 'referral.paid', route: '/referral' },
      })
    })
  }
}
