import { NotificationItem } from './notification-item.ts'

/** Made-up notifications that loading skeletons draw. */
export const skeletonNotifications = [0, 1, 2, 3, 4, 5].map((index) =>
  NotificationItem.fromJson(
    {
      id: `N-PLACEHOLDER${index}`,
      title: 'سفارش شما تحویل داده شد',
      message: 'کد گیفت کارت اپل شما آماده است و در صفحهٔ سفارش نمایش داده می‌شود.',
      priority: 'info',
      action_label: 'مشاهده سفارش',
      action: { route: '/orders' },
      read: index % 2 === 1,
      created_at: '2026-09-30T10:00:00Z',
    },
    '',
  ),
)
