import type { JsonMap } from '#core/api/json.ts'
import { sampleMoney } from '#ui/format/money.ts'

// Made-up orders that loading skeletons draw.

export const sampleOrderMoney = sampleMoney('262,570')

const titles = ['گیفت کارت اپل ۲۵ دلاری', 'استارز تلگرام ۵۰۰ عددی', 'شماره مجازی تلگرام آمریکا']

export function skeletonOrderJson(index: number): JsonMap {
  return {
    id: `VL-PLACEHOLDER${index}`,
    family: 'catalog',
    family_label: 'گیفت کارت',
    icon: 'gift',
    title: titles[index % titles.length],
    amount: sampleOrderMoney,
    status: { key: 'completed', label: 'تکمیل‌شده', tone: 'success' },
    is_payable: false,
    channel: { label: 'اپلیکیشن' },
    created_at: '2026-09-30T10:00:00Z',
  }
}
