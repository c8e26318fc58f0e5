export const supportLocation = '/support'

export const newTicketLocation = '/support/new'

/** What was written for a ticket that has closed since. The form for a new one is handed it and begins with it. */
export interface UnsentReply {
  readonly text: string
  readonly files: readonly File[]
  /** To be told once it is in the new ticket. */
  readonly onSent: () => void
}

export const ticketLocation = (id: string) => `/support/tickets/${encodeURIComponent(id)}`
