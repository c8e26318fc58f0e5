import { useRef } from 'react'
import { useCopyText } from '#app/theme/copy-text.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { FilterIcon, Icon, SearchIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { OrdersFilterProps } from './OrdersHeader.tsx'
import { openFilterPopover } from './open-filter-popover.tsx'

export function OrdersSearchRow({ state, orders }: OrdersFilterProps) {
  const copyText = useCopyText()
  const filterButton = useRef<HTMLDivElement>(null)
  const { status, family, text, counts } = state
  return (
    <Row gap={8} justify="end">
      {counts && (
        <div style={{ flex: 1, minInlineSize: 0 }}>
          <GlowCard radius={18} padding={{ x: 14, y: 12 }}>
            <Row gap={10} as="label">
              <Icon icon={SearchIcon} size={20} color="text-muted" />
              <AppTextField
                bare
                data-testid="orders-search"
                value={text}
                onChange={(typed) => orders.type(typed)}
                hint={copyText('جستوجو در سفارشها…')}
                enterKeyHint="search"
              />
            </Row>
          </GlowCard>
        </div>
      )}
      <div ref={filterButton}>
        <GlowCard
          data-testid="orders-filter"
          radius={18}
          padding={{ x: 14, y: 14 }}
          glow={status !== 'all' || family !== null ? 1 : 0}
          label={copyText('فیلتر')}
          onPress={() => void openFilterPopover(filterButton.current!, orders)}
        >
          <Row gap={8}>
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
