/*
 * Provides one complete summary and two lists of four equal rows, typed like the real models so
 * that the same components can draw them.
 */
import { sampleMoney } from '#ui/format/money.ts'
import type { ReferralCommission, ReferralInvitee } from './referral-lists.ts'
import type { ReferralSummary } from './referral-summary.ts'

// Made-up data that loading skeletons draw.

export const skeletonReferralSummary: ReferralSummary = {
  enabled: true,
  code: 'VARNELO1',
  link: 'https://varnelo.example/invite/VARNELO1',
  telegramLink: 'https://telegram.example/varnelo?start=VARNELO1',
  shareText: 'با لینک من در وارنلو ثبت‌نام کن.',
  rules: { rateLabel: '5', holdDays: 7, minOrderToman: 50_000 },
  stats: { invited: 12, converted: 4, earned: sampleMoney('262,570'), pending: sampleMoney('48,922'), thisMonth: null },
}

/**
 * Array(4) is typed any[], so the compiler doesn't compare this object with ReferralInvitee: a
 * changed field has to be carried over by hand. All four slots hold the same object.
 */
export const skeletonInvitees: ReferralInvitee[] = Array(4).fill({
  name: 'کاربر دعوت‌شده',
  joinedAt: '2026-09-30T10:00:00Z',
  purchases: 3,
  generated: sampleMoney('48,922'),
  status: 'active',
  statusLabel: 'فعال',
})

export const skeletonCommissions: ReferralCommission[] = Array(4).fill({
  amount: sampleMoney('48,922'),
  status: 'released',
  statusLabel: 'واریز شد',
  orderTail: 'A1B2',
  createdAt: '2026-09-30T10:00:00Z',
})
