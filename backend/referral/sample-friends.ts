/*
 * Fills the referral list and the sample customer's wallet with a past, described in days before
 * now so that it never ages. Each order becomes a commission whose status follows from its age
 * unless the table sets one. Pending commissions are left to `referrals`, which pays them when
 * their time comes; released ones are credited here.
 */
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import { type Commission, commissionOf, referralRules, releaseOf } from './referrals.ts'

interface InvitedOrder {
  /** How its number ends. */
  tail: string
  /** Tomans. */
  total: number
  /**
   * Compared with the holding time: 3 days is still pending, 21 days is released.
   */
  daysAgo: number
  /** Of its commission, when it is not simply a matter of time. */
  status?: 'approved' | 'under_review' | 'cancelled' | 'reversed'
}

interface SampleFriend {
  name: string | null
  joinedDaysAgo: number
  status: 'active' | 'suspended' | 'expired'
  /**
   * May be empty, for somebody who signed up and bought nothing.
   */
  orders: InvitedOrder[]
}

/** Who signed up with the sample customer's code, and what they bought. */
const sampleFriends: SampleFriend[] = [
  {
    name: 'سارا محمدی',
    joinedDaysAgo: 96,
    status: 'active',
    orders: [
      { tail: '2913', total: 4_125_000, daysAgo: 3 },
      { tail: '0467', total: 1_590_000, daysAgo: 21 },
      { tail: '8120', total: 1_250_000, daysAgo: 74 },
    ],
  },
  {
    name: 'Kian Rahimi',
    joinedDaysAgo: 61,
    status: 'active',
    orders: [
      { tail: '5502', total: 8_800_000, daysAgo: 1, status: 'under_review' },
      { tail: '7731', total: 6_550_000, daysAgo: 8, status: 'approved' },
      { tail: '3098', total: 690_000, daysAgo: 33 },
    ],
  },
  {
    name: 'امیرحسین کریمی‌نژاد',
    joinedDaysAgo: 40,
    status: 'active',
    orders: [
      { tail: '6254', total: 1_980_000, daysAgo: 12, status: 'cancelled' },
      { tail: '1846', total: 3_180_000, daysAgo: 38 },
    ],
  },
  { name: null, joinedDaysAgo: 18, status: 'active', orders: [] },
  { name: 'پریا', joinedDaysAgo: 5, status: 'active', orders: [] },
  {
    name: 'مهدی',
    joinedDaysAgo: 130,
    status: 'suspended',
    orders: [{ tail: '9075', total: 1_290_000, daysAgo: 120, status: 'reversed' }],
  },
  { name: 'نگار صادقی', joinedDaysAgo: 400, status: 'expired', orders: [] },
]

/** With what they have earned so far in the wallet. */
export function addSampleFriends({ accounts, clock, referrals, wallets }: Backend): void {
  // The sample customer must have been created before, or reading the wallet's owner here gives
  // nothing to attach friends to.
  const inviter = accounts.byMobile(sampleMobile)!
  const daysBefore = (days: number) => clock.iso(-days * 86_400)
  for (const { joinedDaysAgo, orders, ...friend } of sampleFriends) {
    const commissions = orders.map(({ tail, total, daysAgo, status }): Commission => {
      // At exactly 7 days it counts as released, since the holding time is over.
      const usual = daysAgo < referralRules.holdDays ? 'pending' : 'released'
      // An order of 4,125,000 brings 206,250. A status from the table wins over age, so the one of
      // 8 days ago stays approved and is not paid.
      return { orderId: tail, amount: commissionOf(total), status: status ?? usual, at: daysBefore(daysAgo) }
    })
    // `add` schedules only pending commissions, so the credit below doesn't pay anything twice.
    referrals.add({ ...friend, inviter, joinedAt: daysBefore(joinedDaysAgo), commissions })
    for (const commission of commissions) {
      // Dated to the day it would have been paid: bought 21 days ago, credited 14 days ago.
      const at = new Date(releaseOf(commission)).toISOString()
      if (commission.status === 'released') wallets.add(inviter, 'referral_commission', commission.amount, { at })
    }
  }
}
