/*
 * Holds the fixed contents of the support page: topics, limits for attachments and notices. Sample
 * tickets name their category by a topic's exact `name`, so a renamed topic has to be renamed
 * there too.
 */
import type { Json } from '#backend/core/answers.ts'

export const topics = [
  { id: 1, name: 'گیفت کارت و سفارش‌ها' },
  { id: 2, name: 'پرداخت و کیف پول' },
  { id: 3, name: 'شماره مجازی' },
  { id: 4, name: 'سرور مجازی' },
  { id: 5, name: 'ابزارهای هوش مصنوعی' },
  { id: 6, name: 'حساب کاربری و احراز هویت' },
  { id: 7, name: 'سایر موارد' },
]

export const attachmentRules = { max_files: 5, max_kb: 10_240, types: ['jpg', 'jpeg', 'png', 'webp', 'pdf'] }

export const notices: Json[] = [
  {
    title: 'کد سفارشتان هنوز نرسیده؟',
    body: 'تحویل بعضی کدها تا 30 دقیقه طول می‌کشد. وضعیت لحظه‌ای را در سفارش‌ها ببینید.',
    type: 'info',
    cta_label: 'سفارش‌های من',
    cta_url: '/orders',
  },
]
