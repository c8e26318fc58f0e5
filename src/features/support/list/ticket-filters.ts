import { type JsonMap, readIntField, readMapOrNull } from '#core/api/json.ts'

export type TicketFilter = keyof typeof ticketFilters

/** The groups of states that the list can be narrowed to, as the server knows them. */
const ticketFilters = {
  all: 'همه',
  in_review: 'در حال بررسی',
  answered: 'پاسخ داده شده',
  closed: 'بسته شده',
}

export const ticketFilterChoices = Object.entries(ticketFilters) as [TicketFilter, string][]

/** How many tickets there are in each group. */
export type TicketStatusCounts = Readonly<Record<TicketFilter, number>>

export function readTicketStatusCounts(meta: JsonMap): TicketStatusCounts | null {
  const counts = readMapOrNull(meta, 'counts')
  return (
    counts && {
      all: readIntField(counts, 'all'),
      in_review: readIntField(counts, 'in_review'),
      answered: readIntField(counts, 'answered'),
      closed: readIntField(counts, 'closed'),
    }
  )
}
