import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { supportRepositoryProvider } from '../providers.ts'
import type { SupportTicket } from '../ticket.ts'
import { readTicketStatusCounts, type TicketFilter, type TicketStatusCounts } from './ticket-filters.ts'

interface TicketListValues {
  readonly status: TicketFilter
  readonly search: string
  /** How often all filters were cleared: the search field begins empty each time. */
  readonly clearings: number
  /** Known from the first answer on that brings them. */
  readonly counts: TicketStatusCounts | null
}

const noFilters = { status: 'all', search: '' } as const

/** What the user narrows the list of tickets by. */
export class TicketListState extends Notifier<TicketListValues> {
  /** Raised with every first page: a late answer to an older question brings no counts. */
  #generation = 0

  constructor(private readonly container: Container) {
    super({ ...noFilters, clearings: 0, counts: null })
  }

  /** The same one again stands for all. */
  toggleStatus(status: TicketFilter) {
    this.update({ status: this.state.status === status ? 'all' : status })
  }

  search(search: string) {
    this.update({ search })
  }

  clearFilters() {
    this.update({ ...noFilters, clearings: this.state.clearings + 1 })
  }

  async fetchPage(page: number): Promise<PagedResult<SupportTicket>> {
    const { status, search } = this.state
    if (page === 1) this.#generation++
    const generation = this.#generation
    const result = await this.container.read(supportRepositoryProvider).listTickets({ page, status, search })
    const counts = readTicketStatusCounts(result.extra ?? {})
    if (page === 1 && counts && this.isOpen && generation === this.#generation) this.update({ counts })
    return result
  }
}

export const isNarrowed = ({ status, search }: TicketListValues) => status !== 'all' || search !== ''

/** For what stands above the list. */
export interface TicketFilterProps {
  state: TicketListValues
  tickets: TicketListState
}
