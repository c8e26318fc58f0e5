import type { Customer } from '#backend/core/accounts.ts'
import { fail, type Json } from '#backend/core/answers.ts'
import type { KeptFile, NamedFile } from '#backend/core/files.ts'
import { newNumber } from '#backend/core/ids.ts'
import type { Message, Thread } from '#backend/core/threads.ts'
import type { Backend } from '#backend/parts.ts'

export type TicketStatus = 'open' | 'pending_support' | 'pending_customer' | 'in_review' | 'resolved' | 'closed'

export interface Ticket {
  id: string
  customer: Customer
  subject: string
  category: string | null
  status: TicketStatus
  createdAt: string
  thread: Thread
}

type TicketDraft = Pick<Ticket, 'customer' | 'subject' | 'category' | 'status'> & Partial<Pick<Ticket, 'createdAt'>>

/** So many open ones are allowed at a time. */
const mostOpen = 3

const isOpen = ({ status }: Ticket) => status !== 'resolved' && status !== 'closed'

export const supporter = 'سارا مرادی'

const answers = [
  'سلام، پیام شما رسید و همین حالا بررسی آن را شروع کردم. نتیجه را همین‌جا می‌نویسم.',
  'ممنون که گفتید. این را هم بررسی کردم و به همکارم در بخش تحویل سپردم؛ تا یک ساعت دیگر خبرش را می‌دهم.',
  'پیگیری کردم و هنوز منتظر پاسخ تأمین‌کننده‌ایم. خیالتان راحت باشد، پول شما محفوظ است.',
]

export class Tickets {
  #tickets: Ticket[] = []
  /** The application knows attachments by number. */
  readonly #files: KeptFile[] = []
  /** What else is known of an attachment, such as the length of a voice message. */
  readonly fileDetails = new Map<KeptFile, Json>()

  constructor(private readonly backend: Pick<Backend, 'clock' | 'threads'>) {}

  /** Those written in last come first. */
  of(customer: Customer): Ticket[] {
    return this.#tickets
      .filter((ticket) => ticket.customer === customer)
      .sort((one, other) => lastMessage(other).at.localeCompare(lastMessage(one).at))
  }

  find(customer: Customer, id: string): Ticket {
    const found = this.#tickets.find((ticket) => ticket.id === id && ticket.customer === customer)
    return found ?? fail('NOT_FOUND', 404, 'این تیکت پیدا نشد.')
  }

  hasReachedLimit(customer: Customer): boolean {
    return this.of(customer).filter(isOpen).length >= mostOpen
  }

  /** An empty ticket, whose first message is the next thing to add. */
  open({ createdAt = this.backend.clock.iso(), ...draft }: TicketDraft): Ticket {
    const { threads } = this.backend
    const ticket: Ticket = {
      ...draft,
      id: newNumber('TK'),
      createdAt,
      thread: threads.open({
        readers: [draft.customer],
        push: (message) => ({
          ...(message.author === 'staff' && {
            notification: { title: 'پشتیبانی به شما پاسخ داد', body: ticket.subject },
          }),
          data: { type: 'ticket.replied', route: `/support/tickets/${ticket.id}` },
        }),
        answer: () => {
          if (!isOpen(ticket)) return
          ticket.status = 'pending_customer'
          const given = ticket.thread.messages.filter(({ author }) => author === 'staff').length
          return { author: 'staff', body: answers[given % answers.length]! }
        },
      }),
    }
    this.#tickets.push(ticket)
    return ticket
  }

  write(ticket: Ticket, body: string, files: readonly NamedFile[]): void {
    ticket.status = 'pending_support'
    ticket.thread.write({ author: 'customer', from: ticket.customer, body, files })
  }

  numberOf(file: KeptFile): number {
    if (!this.#files.includes(file)) this.#files.push(file)
    return this.#files.indexOf(file) + 1
  }

  fileAt(number: number): KeptFile | undefined {
    return this.#files[number - 1]
  }
}

export const lastMessage = ({ thread }: Ticket): Message => thread.messages.at(-1)!
