import { type Accounts, type Customer, noKyc } from './accounts.ts'

/** The customer whose account is full of things to look at. Every other number begins with an empty account. */
export const sampleMobile = '09121234567'

/** The customer who sells: what one of the two offers, the other can buy. */
export const sampleSellerMobile = '09127654321'

export function createSampleCustomer(accounts: Accounts): Customer {
  const known = accounts.byMobile(sampleMobile)
  if (known) return known
  const customer = accounts.create(sampleMobile, {
    displayName: 'نیلوفر رستمی',
    memberSince: '2024-05-11T08:20:00.000Z',
    kyc: { ...noKyc, status: 'required', required: true, action_required: true },
  })
  accounts.openSession(customer, { platform: 'ios', name: 'iPhone 15', appVersion: '0.1.0' }, { daysAgo: 1 })
  accounts.openSession(
    customer,
    { platform: 'android', name: 'Samsung Galaxy A54', appVersion: '0.0.9' },
    { daysAgo: 23 },
  )
  return customer
}

export const createSampleSeller = (accounts: Accounts): Customer =>
  accounts.byMobile(sampleSellerMobile) ??
  accounts.create(sampleSellerMobile, {
    displayName: 'کاوه بهرامی',
    memberSince: '2024-09-02T10:40:00.000Z',
    kyc: { ...noKyc, status: 'verified', label: 'تأیید شده' },
  })
