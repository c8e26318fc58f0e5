import type { Json } from '#backend/core/answers.ts'
import type { KeptFile } from '#backend/core/files.ts'
import type { Message } from '#backend/core/threads.ts'
import { lastMessage, supporter, type Ticket, type TicketStatus, type Tickets } from './tickets.ts'

const statuses: Record<TicketStatus, { label: string; tone: string }> = {
  open: { label: 'باز', tone: 'info' },
  pending_support: { label: 'در صف پاسخ', tone: 'warning' },
  pending_customer: { label: 'پاسخ داده شد', tone: 'accent' },
  in_review: { label: 'در حال بررسی', tone: 'info' },
  resolved: { label: 'حل‌شده', tone: 'success' },
  closed: { label: 'بسته‌شده', tone: 'neutral' },
}

/** A ticket as a row of the list. */
export function ticketSummaryJson(ticket: Ticket): Json {
  const { id, subject, category, status, createdAt, thread, customer } = ticket
  const { body, at } = lastMessage(ticket)
  return {
    id,
    subject,
    status,
    status_label: statuses[status].label,
    status_tone: statuses[status].tone,
    category,
    unread: thread.unread(customer),
    last_message_at: at,
    created_at: createdAt,
    can_reply: status !== 'closed',
    can_reopen: status === 'resolved',
    can_close: status !== 'resolved' && status !== 'closed',
    snippet: body.replace(/\s+/g, ' ').slice(0, 90) || 'فایل پیوست',
  }
}

/** The whole conversation; every call about one ticket answers with this under "ticket". */
export function ticketJson(ticket: Ticket, tickets: Tickets): Json {
  const authorOf = ({ author }: Message) => {
    if (author === 'customer') return { author, author_name: ticket.customer.displayName ?? 'شما' }
    if (author === 'staff') return { author: 'support', author_name: supporter }
    return { author, author_name: author === 'system' ? '' : 'دستیار خودکار' }
  }
  return {
    ...ticketSummaryJson(ticket),
    messages: ticket.thread.messages.map((message, index) => ({
      id: index + 1,
      ...authorOf(message),
      body: message.body,
      created_at: message.at,
      attachments: message.files.map((file) => attachmentJson(file, tickets)),
    })),
  }
}

const attachmentJson = (file: KeptFile, tickets: Tickets): Json => ({
  id: tickets.numberOf(file),
  name: file.name,
  mime_type: file.type,
  size: file.content.length,
  ...tickets.fileDetails.get(file),
})
