/*
 * Answers a signed-in customer's questions about the friends they invited and what those earned.
 * Each request reads the friends anew from `referrals`, so refunds and releases show at once. The
 * status of a commission decides which totals it enters, through `isEarned` and `isPaid`, and
 * which label it gets. The sample friends are added while the routes are being set up, which needs
 * the sample customer to exist by then.
 */
import { z } from 'zod'
import type { Customer } from '#backend/core/accounts.ts'
import { type Json, ok } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { money } from '#backend/core/money.ts'
import { readBody } from '#backend/core/read.ts'
import type { Feature } from '#backend/parts.ts'
import { type Commission, inviteCodeOf, referralRules, releaseOf } from './referrals.ts'
import { addSampleFriends } from './sample-friends.ts'

/** Of a commission that will be paid or has been. */
const isEarned = ({ status }: Commission) => status !== 'cancelled' && status !== 'reversed'
/**
 * A partly refunded purchase stays released with a smaller amount, so it still counts here; a
 * fully refunded one becomes reversed and doesn't.
 */
const isPaid = ({ status }: Commission) => status === 'released'

const friendLabels = { active: 'فعال', suspended: 'تعلیق‌شده', expired: 'پایان دوره' }
/**
 * Looked up directly by status, so a new status needs a label here as well.
 */
const commissionLabels = {
  released: 'واریز شد',
  approved: 'تأیید شد',
  pending: 'در انتظار',
  under_review: 'در حال بررسی',
  cancelled: 'لغو شد',
  reversed: 'پس گرفته شد',
}

/**
 * The initial 0 makes a customer without commissions get a sum of zero; `reduce` would throw on an
 * empty list without it.
 */
const sum = (commissions: readonly Commission[]) => money(commissions.reduce((total, { amount }) => total + amount, 0))

export const referralRoutes: Feature = (backend) => {
  const { clock, referrals } = backend
  const routes = newRoutes()
  addSampleFriends(backend)

  /** Newest first. */
  const commissionsOf = (customer: Customer) =>
    referrals
      .of(customer)
      .flatMap(({ commissions }) => commissions)
      .sort((one, other) => other.at.localeCompare(one.at))

  routes.get('/referral', signedIn, (c) => {
    const { customer } = c.var
    const code = inviteCodeOf(customer)
    const friends = referrals.of(customer)
    const commissions = commissionsOf(customer)
    // In milliseconds. The month is compared with the day of payment, not of purchase: something
    // bought 35 days ago was released 28 days ago and still belongs to this month.
    const monthAgo = clock.now() - 30 * 86_400_000
    return ok(c, {
      enabled: true,
      code,
      link: `https://varnelo.example/invite/${code}`,
      telegram_link: `https://t.me/VarneloBot?start=${code}`,
      share_text: 'با لینک من در وارنلو ثبت‌نام کن.',
      rules: {
        rate_label: String(referralRules.percent),
        hold_days: referralRules.holdDays,
        min_order_toman: referralRules.minOrder,
      },
      stats: {
        invited: friends.length,
        converted: friends.filter((friend) => friend.commissions.length > 0).length,
        earned: sum(commissions.filter(isPaid)),
        pending: sum(commissions.filter((commission) => isEarned(commission) && !isPaid(commission))),
        this_month: sum(commissions.filter((commission) => isPaid(commission) && releaseOf(commission) > monthAgo)),
      },
    })
  })

  // `purchases` counts commissions, including cancelled and reversed ones, while `generated`
  // leaves those out. An order below the minimum has no commission and so isn't counted.
  routes.get('/referral/invitees', signedIn, (c) => {
    const invitees = referrals.of(c.var.customer).map(
      ({ name, joinedAt, status, commissions }): Json => ({
        name,
        joined_at: joinedAt,
        purchases: commissions.length,
        generated: sum(commissions.filter(isEarned)),
        status,
        status_label: friendLabels[status],
      }),
    )
    return ok(c, { invitees })
  })

  routes.get('/referral/commissions', signedIn, (c) => {
    const commissions = commissionsOf(c.var.customer).map(
      ({ orderId, amount, status, at }): Json => ({
        amount: money(amount),
        status,
        status_label: commissionLabels[status],
        order_tail: orderId.slice(-4),
        created_at: at,
      }),
    )
    return ok(c, { commissions })
  })

  routes.post('/referral/events', signedIn, async (c) => {
    await readBody(c, {
      event: z.enum(['invite_link_copied', 'invite_shared']),
      channel: z.enum(['copy', 'telegram_link', 'native', 'telegram', 'whatsapp']),
    })
    return ok(c)
  })

  return routes
}
