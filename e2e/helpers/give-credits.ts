import type { LocalBackend } from '#backend/create-backend.ts'

/** Gives a customer AI credits, new ones too. The answer tells how many are left. */
export function giveCredits({ accounts, credits }: LocalBackend, mobile: string, amount = 50): () => number {
  const customer = accounts.byMobile(mobile) ?? accounts.create(mobile)
  credits.add(customer, 'purchased', amount)
  return () => credits.available(customer)
}
