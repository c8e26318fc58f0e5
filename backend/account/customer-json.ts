import type { Customer } from '#backend/core/accounts.ts'
import { maskMobile } from '#backend/core/one-time-codes.ts'

export function customerJson(customer: Customer) {
  return {
    name: customer.displayName ?? 'کاربر وارنلو',
    first_name: customer.displayName?.split(' ')[0] ?? null,
    display_name: customer.displayName,
    display_name_locked: customer.nameLocked,
    mobile_masked: maskMobile(customer.mobile),
    avatar_url: customer.avatarUrl,
    member_since: customer.memberSince,
    kyc: customer.kyc,
  }
}
