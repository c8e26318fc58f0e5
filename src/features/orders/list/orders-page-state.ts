import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import type { OrderSummary } from '../order-summary.ts'
import { ordersRepositoryProvider } from '../providers.ts'
import { type OrderCounts, readOrderCounts } from './order-filters.ts'

export interface OrdersFilters {
  /** "all" or a group of states. */
  readonly status: string
  /** Nothing for all families. */
  readonly family: string | null
  readonly search: string
}

interface OrdersPageValues extends OrdersFilters {
  /** How often all filters were cleared: the search field begins empty each time. */
  readonly clearings: number
  /** Known from the first answer on that brings them. */
  readonly counts: OrderCounts | null
}

const noFilters: OrdersFilters = { status: 'all', family: null, search: '' }

/** What the user narrows the list of orders by. */
export class OrdersPageState extends Notifier<OrdersPageValues> {
  /** Raised with every first page: a late answer to an older question brings no counts. */
  #generation = 0

  constructor(
    private readonly container: Container,
    family: string | undefined,
  ) {
    super({ ...noFilters, family: family || null, clearings: 0, counts: null })
  }

  setFilters(change: Partial<Pick<OrdersFilters, 'status' | 'family'>>) {
    this.update(change)
  }

  /** Turns a choice on, or off again when it was on. */
  toggleStatus(status: string) {
    this.update({ status: this.state.status === status ? 'all' : status })
  }

  toggleFamily(family: string) {
    this.update({ family: this.state.family === family ? null : family })
  }

  search(search: string) {
    this.update({ search })
  }

  clearFilters() {
    this.update({ ...noFilters, clearings: this.state.clearings + 1 })
  }

  async fetchPage(page: number): Promise<PagedResult<OrderSummary>> {
    const { status, family, search } = this.state
    if (page === 1) this.#generation++
    const generation = this.#generation
    const result = await this.container.read(ordersRepositoryProvider).fetchOrders({ status, family, search, page })
    const counts = readOrderCounts(result.extra ?? {})
    if (page === 1 && counts && this.isOpen && generation === this.#generation) this.update({ counts })
    return result
  }
}

export const hasFilters = ({ status, family, search }: OrdersFilters) =>
  status !== 'all' || family !== null || search !== ''

/** For what stands above the list. */
export interface OrdersFilterProps {
  state: OrdersPageValues
  orders: OrdersPageState
  /** The first answer is on its way: what it fills keeps its place. */
  isLoading: boolean
}
