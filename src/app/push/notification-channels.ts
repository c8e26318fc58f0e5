import { copyText } from '#core/theme/copy-text.ts'
import type { PushChannel } from '#platform/push.ts'

/** The kinds of notification, as the phone's settings list them. */
export const pushNotificationChannels = (): PushChannel[] => [
  {
    id: 'orders',
    name: copyText('سفارش‌ها و پرداخت‌ها'),
    description: copyText('پرداخت، تحویل، کدهای پیامکی و وضعیت سرور'),
    importance: 'high',
  },
  { id: 'support', name: copyText('پشتیبانی'), description: copyText('پاسخ تیکت‌ها'), importance: 'high' },
  { id: 'account', name: copyText('حساب و امنیت'), description: copyText('ورود و تغییرات حساب'), importance: 'high' },
  {
    id: 'promotions',
    name: copyText('پیشنهادها'),
    description: copyText('کمپین‌ها و پیشنهادهای وارنلو'),
    importance: 'default',
  },
]

export const channelFor = (messageType: string) => (messageType.startsWith('ticket') ? 'support' : 'orders')
