export const supportLocation = '/support'

export const newTicketLocation = '/support/new'

export const ticketLocation = (id: string) => `/support/tickets/${encodeURIComponent(id)}`
