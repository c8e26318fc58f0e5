import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'

/** For cheaper orders the customer topped up the wallet; dearer ones were paid at the bank unless it held enough. */
const worthATopUp = 1_800_000
const topUp = 2_000_000

/** A wallet that fits the sample customer's past orders, whichever feature they come from. */
export function addSampleMovements({ accounts, clock, orders, wallets }: Backend) {
  const customer = accounts.byMobile(sampleMobile)!
  const past = orders.of(customer).toReversed()
  const balanceAt = (time: string) =>
    wallets.movements(customer).reduce((sum, { amount, at }) => (at <= time ? sum + amount : sum), 0)
  for (const { id: orderId, title: description, family, total, paidAt, refunds } of past) {
    if (!paidAt) continue
    const isShort = balanceAt(paidAt) < total
    if (family === 'wallet') {
      wallets.add(customer, 'deposit', total, { orderId, at: paidAt })
    } else if (!isShort || total <= worthATopUp) {
      if (isShort) wallets.add(customer, 'deposit', topUp, { at: minutesBefore(paidAt, 4) })
      wallets.add(customer, 'purchase', -total, { orderId, description, at: paidAt })
    }
    for (const { amount, at } of refunds) wallets.add(customer, 'refund', amount, { orderId, description, at })
  }
  wallets.add(customer, 'bonus', 50_000, { description: 'هدیهٔ تولد', at: clock.iso(-40 * 86_400) })
  // Whatever the orders come to, something is left to buy with.
  if (wallets.balance(customer) < 500_000) wallets.add(customer, 'deposit', topUp, { at: clock.iso(-6 * 3600) })
  wallets.hold(customer, 120_000, { description: 'تا اعلام نتیجهٔ بانک', at: clock.iso(-5 * 3600) })
}

const minutesBefore = (time: string, minutes: number) => new Date(Date.parse(time) - minutes * 60_000).toISOString()
