import type { JsonMap } from '#core/api/json.ts'
import { sampleMoney } from '#ui/format/money.ts'
import { OrderDetail } from './order-detail.ts'

// Made-up orders that loading skeletons draw.

const money = sampleMoney('262,570')

const titles = ['گیفت کارت اپل ۲۵ دلاری', 'استارز تلگرام ۵۰۰ عددی', 'شماره مجازی تلگرام آمریکا']

export function skeletonOrderJson(index: number): JsonMap {
  return {
    id: `VL-PLACEHOLDER${index}`,
    family: 'catalog',
    family_label: 'گیفت کارت',
    icon: 'gift',
    title: titles[index % titles.length],
    amount: money,
    status: { key: 'completed', label: 'تکمیلشده', tone: 'success' },
    is_payable: false,
    channel: { label: 'اپلیکیشن' },
    created_at: '2026-09-30T10:00:00Z',
  }
}

export function skeletonOrderDetail(): OrderDetail {
  return OrderDetail.fromJson({
    ...skeletonOrderJson(0),
    items: [{ title: 'گیفت کارت اپل', description: '25 دلار — آمریکا', quantity: 1, subtotal: money }],
    totals: { total: money },
    refunds: [],
    deliveries: [
      {
        id: 'FUL-PLACEHOLDER',
        state: 'delivered',
        state_label: 'تحویل شد',
        product: 'گیفت کارت اپل',
        variant: '25 دلار',
        has_content: true,
      },
    ],
    actions: [{ key: 'reveal', label: 'نمایش کد', style: 'primary' }],
    paid_at: '2026-09-30T10:00:00Z',
  })
}
