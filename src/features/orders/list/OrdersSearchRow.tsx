import { useRef } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SearchBox } from '#ui/fields/SearchBox.tsx'
import { FilterIcon, Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { openFilterPopover } from './open-filter-popover.tsx'
import type { OrdersFilterProps } from './orders-page-state.ts'

export function OrdersSearchRow({ state, orders }: OrdersFilterProps) {
  const copyText = useCopyText()
  const filterButton = useRef<HTMLDivElement>(null)
  const { status, family, counts, clearings } = state
  return (
    <Row gap={8} justify="end">
      {counts && (
        <div style={{ flex: 1, minInlineSize: 0 }}>
          <SearchBox
            key={clearings}
            data-testid="orders-search"
            hint={copyText('جستوجو در سفارشها…')}
            onSearch={(text) => orders.search(text)}
          />
        </div>
      )}
      <div ref={filterButton}>
        <GlowCard
          data-testid="orders-filter"
          radius={18}
          padding={{ x: 14 }}
          glow={status !== 'all' || family !== null ? 1 : 0}
          label={copyText('فیلتر')}
          onPress={() => void openFilterPopover(filterButton.current!, orders)}
        >
          <Row gap={8} style={{ minBlockSize: 48 }}>
            <Icon icon={FilterIcon} size={20} color="readable-accent" />
            <Text type="heading-6" weight={800}>
              {copyText('فیلتر')}
            </Text>
          </Row>
        </GlowCard>
      </div>
    </Row>
  )
}
