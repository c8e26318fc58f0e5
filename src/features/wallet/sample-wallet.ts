import { sampleMoney } from '#ui/format/money.ts'
import type { TopUpSettings } from './top-up/top-up-settings.ts'
import type { WalletSummary } from './wallet-summary.ts'
import type { WalletTransaction } from './wallet-transaction.ts'

// Made-up data that loading skeletons draw.

export const skeletonWalletSummary: WalletSummary = {
  available: sampleMoney('262,570'),
  reserved: sampleMoney('48,922'),
  status: 'active',
  topUpEnabled: true,
  confirming: [],
}

export const skeletonWalletTransactions: WalletTransaction[] = [0, 1, 2, 3, 4, 5].map((index) => ({
  id: `TX-PLACEHOLDER${index}`,
  ...(index % 2 === 0
    ? { typeLabel: 'شارژ کیف پول', type: 'deposit', direction: 'credit' }
    : { typeLabel: 'پرداخت سفارش', type: 'purchase', direction: 'debit' }),
  amount: sampleMoney('262,570'),
  description: 'شرح تراکنش نمونه برای اسکلتون',
  orderId: null,
  createdAt: '2026-09-30T10:00:00Z',
}))

export const skeletonTopUpSettings: TopUpSettings = {
  enabled: true,
  minimumToman: 50_000,
  maximumToman: 50_000_000,
  presetsToman: [100_000, 200_000, 500_000, 1_000_000],
  methods: [{ key: 'gateway', label: 'درگاه بانکی', kind: 'gateway', opensBrowser: true }],
  balance: sampleMoney('262,570'),
  confirming: [],
}
