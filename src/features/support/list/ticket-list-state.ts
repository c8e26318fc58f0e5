import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { supportOverviewProvider, supportRepositoryProvider } from '../providers.ts'
import type { SupportTicket } from '../ticket.ts'
import { readTicketStatusCounts, type TicketFilter, type TicketStatusCounts } from './ticket-filters.ts'

interface TicketListValues {
  readonly status: TicketFilter
  readonly search: string
  /** How often all filters were cleared: the search field begins empty each time. */
  readonly clearings: number
  /** Known from the first answer on that brings them; until there is any answer their place is kept. */
  readonly counts: TicketStatusCounts | null | undefined
}

const noFilters = { status: 'all', search: '' } as const

/** What the user narrows the list of tickets by. */
export class TicketListState extends Notifier<TicketListValues> {
  /** Raised with every first page: a late answer to an older question brings no counts. */
  #generation = 0

  constructor(private readonly container: Container) {
    super({ ...noFilters, clearings: 0, counts: undefined })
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
    const repository = this.container.read(supportRepositoryProvider)
    // What the overview shows above the tickets would push them away from under the finger.
    const overview = this.container.load(supportOverviewProvider).catch(() => {})
    try {
      const result = await repository.listTickets({ page, status, search })
      if (page === 1) this.#showCounts(readTicketStatusCounts(result.extra ?? {}), generation)
      await overview
      return result
    } catch (failure) {
      this.#showCounts(null, generation)
      throw failure
    }
  }

  #showCounts(counts: TicketStatusCounts | null, generation: number) {
    if (this.isOpen && generation === this.#generation) this.update({ counts: counts ?? this.state.counts ?? null })
  }
}

export const isNarrowed = ({ status, search }: TicketListValues) => status !== 'all' || search !== ''

/** For what stands above the list. */
export interface TicketFilterProps {
  state: TicketListValues
  tickets: TicketListState
}
