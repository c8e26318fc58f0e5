import { useCopyText } from '#core/theme/copy-text.ts'
import { FilterButton } from '#ui/fields/FilterButton.tsx'
import { SearchBox } from '#ui/fields/SearchBox.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { openFilterPopover } from './open-filter-popover.tsx'
import type { OrdersFilterProps } from './orders-page-state.ts'

export function OrdersSearchRow({ state, orders, isLoading }: OrdersFilterProps) {
  const copyText = useCopyText()
  const { status, family, counts, clearings } = state
  return (
    <Row gap={8} justify="end">
      {(counts || isLoading) && (
        <div style={{ flex: 1, minInlineSize: 0 }}>
          <SearchBox
            key={clearings}
            data-testid="orders-search"
            hint={copyText('جست‌وجو در سفارش‌ها…')}
            onSearch={(text) => orders.search(text)}
          />
        </div>
      )}
      <FilterButton
        data-testid="orders-filter"
        isActive={status !== 'all' || family !== null}
        onPress={(button) => void openFilterPopover(button, orders)}
      />
    </Row>
  )
}
