import type { Order } from '#backend/core/orders.ts'
import { addPastOrders, day, type PastOrder } from '#backend/core/past-orders.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import { findPlan } from './plans.ts'
import { newAddress, newPassword, type Server, type Servers, serverExtra } from './servers.ts'

type Details = Pick<Server, 'stage' | 'system' | 'isRunning' | 'isWithheld' | 'isSuspendedBySupport'>

interface PastServer extends Partial<Details> {
  plan: string
  /** Below zero once its time is over. */
  daysLeft?: number
  /** When it was ordered. */
  daysAgo: number
}

const ended = (plan: string, daysAgo: number): PastServer => ({ plan, daysAgo, stage: 'terminated' })

/** The newest last: one in each state, some close to their end, and enough that have ended for a second page. */
const pastServers: Record<string, PastServer> = {
  'vps-old-6': ended('fi-1', 176),
  'vps-old-5': ended('de-1', 168),
  'vps-old-4': ended('nl-1', 159),
  'vps-old-3': ended('de-1', 151),
  'vps-old-2': ended('de-1', 143),
  'vps-old-1': ended('fi-1', 134),
  'vps-archived': { plan: 'nl-1', daysAgo: 121, stage: 'archived' },
  'vps-terminating': { plan: 'fi-2', daysAgo: 43, stage: 'terminating' },
  'vps-failed': { plan: 'fi-1', daysAgo: 37, stage: 'failed' },
  'vps-suspended': { plan: 'nl-1', daysAgo: 35, daysLeft: -5 },
  'vps-grace': { plan: 'de-1', daysAgo: 31, daysLeft: -1 },
  'vps-ends-today': { plan: 'fi-2', daysAgo: 29, daysLeft: 0 },
  'vps-by-support': { plan: 'nl-4', daysAgo: 21, daysLeft: 9, isSuspendedBySupport: true },
  'vps-withheld': { plan: 'de-2', daysAgo: 18, daysLeft: 12, isWithheld: true },
  'vps-week': { plan: 'nl-1', daysAgo: 23, daysLeft: 7, isRunning: false },
  'vps-windows': { plan: 'de-8', daysAgo: 22, daysLeft: 8, system: 'Windows Server 2022' },
  'vps-provisioning': { plan: 'de-1', daysAgo: 12, stage: 'provisioning' },
  'vps-active': { plan: 'de-2', daysAgo: 10, daysLeft: 20, system: 'Ubuntu 22.04' },
  'vps-pending': { plan: 'fi-2', daysAgo: 9, stage: 'pending', system: 'Debian 12' },
}

/** Servers that the sample customer has and has had, with their orders. */
export function addSampleServers(backend: Backend, servers: Servers) {
  const { accounts, clock } = backend
  for (const [id, past] of Object.entries(pastServers)) {
    const { plan, daysLeft, daysAgo, stage = 'built', system = 'Ubuntu 24.04', isRunning = true, ...rest } = past
    const [order] = addPastOrders(backend, [orderOf(id, past)])
    order!.deliveries = []
    const hasMachine = stage === 'built'
    const server = servers.add({
      ...rest,
      id,
      customer: accounts.byMobile(sampleMobile)!,
      order: order!,
      plan: findPlan(plan)!,
      system,
      stage,
      ipv4: hasMachine ? newAddress() : null,
      password: hasMachine ? newPassword() : null,
      isRunning,
      operation: null,
      // A little more than whole days, so that the number holds for a while.
      expiresAt: daysLeft === undefined ? null : clock.iso((daysLeft * day + 6) * 3600),
    })
    if (stage === 'pending') {
      const unpaid = { paidAt: null, payableUntil: clock.iso(day * 3600), onPaid: () => servers.build(server) }
      Object.assign(order!, unpaid satisfies Partial<Order>)
    }
  }
}

function orderOf(id: string, { plan: slug, daysAgo, stage, isWithheld }: PastServer): PastOrder {
  const { name, price } = findPlan(slug)!
  const order = { family: 'vps', title: name, price, hoursAgo: daysAgo * day + 7 }
  if (stage === 'pending') return { ...order, status: 'awaiting_payment' }
  const paid = { ...order, extra: (orderId: string) => serverExtra(id, orderId) }
  if (stage === 'failed') return { ...paid, status: 'refunded', refund: price }
  if (stage === 'provisioning') return { ...paid, status: 'processing' }
  return isWithheld ? { ...paid, status: 'under_review' } : paid
}
