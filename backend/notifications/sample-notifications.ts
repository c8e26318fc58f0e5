/*
 * Fills the sample customer's notifications with fixed news at set ages, then adds one entry for
 * each past order that nothing yet points to. Order news is worded by the same function that gives
 * an order's message, but is stored as read and dated by the order. The customer and the orders
 * must therefore exist before this runs.
 */
import { orderMessage } from '#backend/core/order-message.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'

/** Some news of each kind, and above it what the sample customer's past orders have left behind. */
export function addSampleNotifications({ accounts, clock, notifications, orders }: Backend): void {
  const customer = accounts.byMobile(sampleMobile)!
  // Turns an age in hours into a time before now: 0.4 hours is an offset of -1440 seconds.
  const add = (hoursAgo: number, news: Omit<Parameters<typeof notifications.add>[0], 'customer' | 'at'>) =>
    notifications.add({ customer, at: clock.iso(-hoursAgo * 3600), ...news })

  add(0.4, {
    title: 'ورود از دستگاه تازه',
    message: 'با گوشی Galaxy A54 وارد حساب شما شده‌اند. اگر خودتان نبوده‌اید، همین حالا از آن دستگاه خارج شوید.',
    priority: 'critical',
    actionLabel: 'بررسی دستگاه‌ها',
    route: '/security/sessions',
  })
  add(5, {
    title: 'بازی‌های PS5 تا 40 درصد ارزان‌تر',
    message: 'جشنوارهٔ زمستانی پلی‌استیشن تا پایان هفته ادامه دارد.',
    actionLabel: 'مشاهدهٔ بازی‌ها',
    route: '/store/playstation',
    url: 'https://varnelo.example/playstation/ps5',
  })
  add(26, {
    title: 'اعتبار هوش مصنوعی شما رو به پایان است',
    message: '300 اعتبار هدیهٔ شما 12 روز دیگر منقضی می‌شود.',
    priority: 'warning',
    route: '/ai/account',
  })
  add(30, {
    title: 'درگاه بانک ملت دوباره در دسترس است',
    message: 'پرداخت با کارت‌های بانک ملت مثل قبل انجام می‌شود. از صبوری شما ممنونیم.',
    isRead: true,
  })
  add(75, {
    title: 'قوانین خرید و بازگشت وجه به‌روز شد',
    message: 'از اول دی، مبلغ کدهای معیوب زودتر به کیف پول شما برمی‌گردد.',
    actionLabel: 'خواندن قوانین',
    url: '/backend/legal/refund-policy',
    isRead: true,
  })
  // Looks at the live store, so it also sees entries added earlier in the loop below: two orders
  // with one route give one entry. A missing route equals the missing route of the bank news
  // above, so an order message without one is skipped.
  const isTold = (route?: string) => notifications.of(customer).some((known) => known.route === route)
  for (const order of orders.of(customer)) {
    const { notification, data } = orderMessage(order)
    if (!notification || isTold(data.route)) continue
    const { title, body: message } = notification
    const priority = order.status === 'completed' ? 'success' : 'info'
    // Stored as read, so old orders don't raise the unread count, and dated by the order, so the
    // list sorts it among the other news by age.
    notifications.add({ customer, title, message, priority, route: data.route!, isRead: true, at: order.createdAt })
  }
}
