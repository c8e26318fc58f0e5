/*
 * Builds the tickets, the conversation and the overview that skeletons draw. They go through the
 * same fromJson readers as other support data, so a change to those readers or their fields
 * reaches the samples too.
 */
import type { JsonMap } from '#core/api/json.ts'
import { SupportOverview } from './support-overview.ts'
import { SupportTicket, TicketDetail } from './ticket.ts'

// Made-up data that loading skeletons draw.

const subjects = ['کد گیفت کارت فعال نمی‌شود', 'پیگیری سفارش شماره مجازی', 'سؤال دربارهٔ سرور مجازی']
const time = '2026-09-30T10:00:00Z'

/**
 * Even indexes get one unread message, so the five rows of the list alternate between new and
 * read. The three subjects repeat: index 3 has the first one again.
 */
const skeletonTicketJson = (index: number): JsonMap => ({
  id: `PLACEHOLDER${index}`,
  subject: subjects[index % subjects.length],
  status: 'pending_customer',
  status_label: 'در انتظار مشتری',
  status_tone: 'accent',
  category: 'گیفت کارت',
  unread: index % 2 === 0 ? 1 : 0,
  last_message_at: time,
  created_at: time,
  can_reply: true,
})

export const ticketListSkeletonSamples = [0, 1, 2, 3, 4].map((index) =>
  SupportTicket.fromJson(skeletonTicketJson(index)),
)

/**
 * Ticket 0 with messages numbered 1 to 3, written in turn by customer, support and customer.
 */
export const ticketDetailSkeletonSample = TicketDetail.fromJson({
  ...skeletonTicketJson(0),
  messages: ['customer', 'support', 'customer'].map((author, index) => ({
    id: index + 1,
    author,
    author_name: author === 'customer' ? 'نام کاربر' : 'پشتیبانی وارنلو',
    body: 'سلام، کدی که خریدم هنوز فعال نشده است. لطفاً بررسی کنید.',
    created_at: time,
  })),
})

export const newTicketSkeletonSample = SupportOverview.fromJson({
  categories: [
    { id: 1, name: 'پرداخت و کیف پول' },
    { id: 2, name: 'گیفت کارت' },
  ],
  notices: [
    {
      type: 'info',
      title: 'پیش از ثبت تیکت',
      body: 'شمارهٔ سفارش را در متن بنویسید تا سریع‌تر بررسی شود.',
    },
  ],
})
