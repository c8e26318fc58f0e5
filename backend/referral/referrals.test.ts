/*
 * Follows one invitation from sign-up to the last refund and checks the inviter's wallet along the
 * way. The steps build on each other: the clock only moves forward, and later balances start from
 * earlier ones.
 */
import { expect, test } from 'vitest'
import { openTestClient } from '#backend/test-client.ts'
import { inviteCodeOf } from './referrals.ts'

/**
 * In seconds, as the test clock counts.
 */
const week = 7 * 86_400

test("a friend's purchases pay the inviter after a week, but for what was given back before or later", async () => {
  const { backend, call, signIn } = openTestClient()
  const { accounts, clock, codes, orders, payments, wallets } = backend
  await signIn('09351112233')
  const inviter = accounts.byMobile('09351112233')!
  const { data: sent } = await call('POST', '/auth/otp/request', {
    body: { mobile: '09351112244', policy_acceptance: true },
  })
  const code = codes.latest('09351112244')!
  const referral_code = inviteCodeOf(inviter)
  await call('POST', '/auth/otp/verify', { body: { challenge: sent.challenge, code, referral_code } })

  const friend = accounts.byMobile('09351112244')!
  // Enough for all four purchases, 6,040,000 together.
  wallets.add(friend, 'deposit', 10_000_000)
  const buy = (subtotal: number) => {
    const order = orders.create(friend, { family: 'gift_card', title: 'کارت', items: [{ title: 'کارت', subtotal }] })
    payments.payOrder(order, { method: 'wallet', useWallet: true })
    return order
  }
  const kept = buy(1_000_000)
  // Below the minimum of 50,000, so it earns nothing.
  buy(40_000)
  orders.refund(buy(2_000_000))
  // 2,000,000 remain, and 5 percent of that is 100,000.
  orders.refund(buy(3_000_000), 1_000_000)
  clock.advance(week - 60)
  expect(wallets.balance(inviter)).toBe(0)
  clock.advance(60)
  expect(wallets.balance(inviter)).toBe(50_000 + 100_000)

  // 600,000 remain, so the commission falls from 50,000 to 30,000.
  orders.refund(kept, 400_000)
  expect(wallets.balance(inviter)).toBe(30_000 + 100_000)
  // Leaves 10,000, less than the 30,000 that the next refund would take back.
  wallets.pay(inviter, 120_000, {})
  orders.refund(kept)
  expect(wallets.balance(inviter), 'nobody owes what they have spent').toBe(0)
})
