import type { JsonMap } from '#core/api/json.ts'
import { sampleMoney } from '#ui/format/money.ts'
import { Sale } from './sale.ts'

// Made-up sales that loading skeletons draw.

const skeletonSaleJson = (index: number): JsonMap => ({
  id: `SEL-PLACEHOLDER${index}`,
  product: 'گیفت کارت UUSD',
  quantity: ['25.5', '100', '10'][index % 3],
  face_currency: 'UUSD',
  unit_price: sampleMoney('48,922'),
  subtotal: sampleMoney('262,570'),
  fee: sampleMoney('48,922'),
  payout: sampleMoney('262,570'),
  receipt_method: 'bank',
  receipt_label: 'واریز به حساب بانکی',
  account: { hint: 'IR•• •••• 4321 / •••• 1234', bank: 'ملت' },
  status: {
    key: 'verifying',
    label: 'در حال بررسی کد',
    tone: 'warning',
    description: 'کد شما در صف بررسی است؛ نتیجه را همین‌جا می‌بینید.',
  },
  steps: [
    { key: 'submitted', label: 'ثبت درخواست فروش', state: 'done' },
    { key: 'verified', label: 'بررسی و تأیید کد', state: 'current' },
    { key: 'paid', label: 'واریز به حساب بانکی', state: 'pending' },
  ],
  created_at: '2026-09-30T10:00:00Z',
})

export const skeletonSales = [0, 1, 2, 3, 4].map((index) => Sale.fromJson(skeletonSaleJson(index)))

export const skeletonSale = skeletonSales[0]!
