import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import type { Conversation } from '../conversations.ts'
import { coverContacts } from '../cover-contacts.ts'
import type { Store } from '../store.ts'
import type { SampleOrders } from './orders.ts'
import type { SampleStoreKey } from './stores.ts'

type Line = [hoursAgo: number, author: 'buyer' | 'seller', body: string]

export function addSampleConversations(
  { accounts, clock, market }: Backend,
  stores: Record<SampleStoreKey, Store>,
  orders: SampleOrders,
): void {
  const buyer = accounts.byMobile(sampleMobile)!
  const { conversations } = market

  /** The customer has read all but the last `unread` messages. */
  const write = ({ thread }: Conversation, lines: Line[], unread = 0) => {
    for (const [index, [hoursAgo, author, body]] of lines.entries()) {
      if (index === lines.length - unread) thread.markRead(buyer)
      const from = author === 'buyer' ? { from: buyer } : {}
      thread.add({ author, ...from, body: coverContacts(body), at: clock.iso(-hoursAgo * 3600) })
    }
    if (unread === 0) thread.markRead(buyer)
  }

  write(
    conversations.start(buyer, stores.arman, { order: orders.awaiting }),
    [
      [0.7, 'buyer', 'سلام، پرداخت کردم. برای فعال‌سازی چی لازم دارید؟'],
      [0.6, 'seller', 'سلام خانم رستمی، فقط ایمیل حسابتان را همین‌جا بنویسید؛ رمز لازم نیست.'],
      [0.5, 'seller', 'حدود یک ساعت دیگر فعال می‌شود و همین‌جا خبر می‌دهم.'],
    ],
    2,
  )
  write(conversations.start(buyer, stores.nova, { product: market.product('netflix-1') }), [
    [26, 'buyer', 'این پروفایل روی تلویزیون سامسونگ هم باز می‌شود؟'],
    [25.4, 'seller', 'بله. اگر سؤالی بود به 09120000000 زنگ بزنید.'],
    [25.3, 'buyer', 'ترجیح می‌دهم همین‌جا بپرسم، ممنون.'],
  ])
  const ended = conversations.start(buyer, stores.turbo, { order: orders.missed })
  write(ended, [
    [287, 'buyer', 'یک ساعت گذشت و یوسی نرسید.'],
    [286, 'seller', 'پولت که برگشته، دیگه چی می‌خوای؟'],
  ])
  ended.blockedBy = 'seller'
  const quiet = conversations.start(buyer, stores.pixel)
  write(quiet, [[400, 'seller', 'سلام! این هفته همهٔ کلیدها تخفیف دارد، سر بزنید.']])
  quiet.blockedBy = 'buyer'
}
