import { z } from 'zod'
import type { Customer } from '#backend/core/accounts.ts'
import { type Json, ok } from '#backend/core/answers.ts'
import { type Feature, newRoutes, signedIn } from '#backend/core/api.ts'
import { money } from '#backend/core/money.ts'
import { readBody } from '#backend/core/read.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { type Friend, sampleFriends } from './sample-friends.ts'

const percent = 5
const holdDays = 7
const day = 86_400

/** Of a commission that will be paid or has been. */
const isEarned = ({ status }: Commission) => status !== 'cancelled' && status !== 'reversed'

const friendLabels = { active: 'فعال', suspended: 'تعلیق‌شده', expired: 'پایان دوره' }
const commissionLabels = {
  released: 'واریز شد',
  approved: 'تأیید شد',
  pending: 'در انتظار',
  under_review: 'در حال بررسی',
  cancelled: 'لغو شد',
  reversed: 'برگشت خورد',
}

export const referralRoutes: Feature = ({ accounts, clock, wallets }) => {
  const routes = newRoutes()
  const friendsOf = ({ mobile }: Customer) => (mobile === sampleMobile ? sampleFriends : [])

  for (const { amount, status, daysAgo } of commissionsFrom(sampleFriends)) {
    if (status !== 'released') continue
    const at = clock.iso((holdDays - daysAgo) * day)
    wallets.add(accounts.byMobile(sampleMobile)!, 'referral_commission', amount, { at })
  }

  routes.get('/referral', signedIn, (c) => {
    const code = c.var.customer.id.slice(-8).toUpperCase()
    const friends = friendsOf(c.var.customer)
    const commissions = commissionsFrom(friends)
    const sum = (counts: (commission: Commission) => boolean) =>
      money(commissions.filter(counts).reduce((total, { amount }) => total + amount, 0))
    return ok(c, {
      enabled: true,
      code,
      link: `https://varnelo.example/invite/${code}`,
      telegram_link: `https://t.me/VarneloBot?start=${code}`,
      share_text: 'با لینک من در وارنلو ثبت‌نام کن.',
      rules: { rate_label: String(percent), hold_days: holdDays, min_order_toman: 50_000 },
      stats: {
        invited: friends.length,
        converted: friends.filter(({ orders }) => orders.length > 0).length,
        earned: sum(({ status }) => status === 'released'),
        pending: sum((commission) => isEarned(commission) && commission.status !== 'released'),
        this_month: sum(({ status, daysAgo }) => status === 'released' && daysAgo - holdDays < 30),
      },
    })
  })

  routes.get('/referral/invitees', signedIn, (c) => {
    const invitees = friendsOf(c.var.customer).map((friend): Json => {
      const { name, joinedDaysAgo, status, orders } = friend
      const generated = commissionsFrom([friend])
        .filter(isEarned)
        .reduce((total, { amount }) => total + amount, 0)
      return {
        name,
        joined_at: clock.iso(-joinedDaysAgo * day),
        purchases: orders.length,
        generated: money(generated),
        status,
        status_label: friendLabels[status],
      }
    })
    return ok(c, { invitees })
  })

  routes.get('/referral/commissions', signedIn, (c) => {
    const commissions = commissionsFrom(friendsOf(c.var.customer)).map(
      ({ tail, amount, status, daysAgo }): Json => ({
        amount: money(amount),
        status,
        status_label: commissionLabels[status],
        order_tail: tail,
        created_at: clock.iso(-daysAgo * day),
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

interface Commission {
  tail: string
  amount: number
  status: keyof typeof commissionLabels
  daysAgo: number
}

/** Newest first. */
function commissionsFrom(friends: Friend[]): Commission[] {
  return friends
    .flatMap(({ orders }) => orders)
    .map(
      ({ tail, total, daysAgo, status }): Commission => ({
        tail,
        amount: (total * percent) / 100,
        status: status ?? (daysAgo < holdDays ? 'pending' : 'released'),
        daysAgo,
      }),
    )
    .sort((a, b) => a.daysAgo - b.daysAgo)
}
