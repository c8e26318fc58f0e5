import { copyText } from '#core/theme/copy-text.ts'
import { additionTo } from '#ui/messages/add-changes.ts'
import { saysSame } from '#ui/messages/says-same.ts'
import type { SupportRepository } from '../support-repository.ts'
import type { SupportTicket } from '../ticket.ts'

/** A ticket that was sent without an answer: support may have it already. */
export interface TicketTry {
  readonly subject: string
  /** The subject without what it repeats of the message. */
  readonly title: string
  readonly body: string
  readonly fileNames: readonly string[]
  /** The tickets that were there before. */
  readonly known: readonly string[]
}

export const fetchTickets = async (support: SupportRepository): Promise<readonly SupportTicket[]> =>
  (await support.listTickets({ page: 1, status: 'all', search: '' })).items

/** The id of the ticket that has come of a try, if one has. */
export async function findArrived(support: SupportRepository, tried: TicketTry) {
  for (const { id, subject } of await fetchTickets(support)) {
    if (tried.known.includes(id) || subject !== tried.subject) continue
    const { messages } = await support.fetchTicket(id)
    if (messages[0] && saysSame(tried.body, messages[0].body)) return id
  }
  return undefined
}

/** What a ticket says that the try before it didn't; nothing where both are the same. */
export function changeSince(tried: TicketTry, now: Pick<TicketTry, 'title' | 'body' | 'fileNames'>): string {
  const addition = additionTo(tried.body, now.body)
  if (now.title !== tried.title) return `${now.title}\n${addition}`.trim()
  const hasNewFiles = now.fileNames.some((name) => !tried.fileNames.includes(name))
  return addition || (hasNewFiles ? copyText('پیوست‌های تازه') : '')
}
