import { copyText } from '#app/theme/copy-text.ts'
import { PackageIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showAnchoredPopover } from '#ui/overlays/anchored-popover.ts'
import { Text } from '#ui/text/Text.tsx'
import { OrderFilterChip } from './OrderFilterChip.tsx'
import { moreFamilyChoices, moreStatusChoices, orderFamilyChoices, orderStatusChoices } from './order-filters.ts'
import type { OrdersFilters, OrdersPageState } from './orders-page-state.ts'

type Answer = Partial<Pick<OrdersFilters, 'status' | 'family'>>

/** Offers all filters under their button; one choice closes it. */
export async function openFilterPopover(anchor: Element, orders: OrdersPageState) {
  const { status, family, counts } = orders.state
  const statuses = counts ? [...orderStatusChoices, ...moreStatusChoices] : orderStatusChoices
  const families = counts ? [...orderFamilyChoices, ...moreFamilyChoices] : orderFamilyChoices
  const answer = await showAnchoredPopover<Answer>({
    anchor,
    title: copyText('فیلتر سفارشها'),
    build: (close) => (
      <Column gap={8}>
        <Text type="label-1">{copyText('وضعیت')}</Text>
        <Row wrap gap={8}>
          {statuses.map((choice) => (
            <OrderFilterChip
              key={choice.key}
              data-testid={`orders-filter-${choice.key}`}
              choice={choice}
              selected={status === choice.key}
              onPress={() => close({ status: choice.key })}
            />
          ))}
        </Row>
        <Text type="label-1" style={{ marginBlockStart: 8 }}>
          {copyText('نوع سفارش')}
        </Text>
        <Row wrap gap={8}>
          <OrderFilterChip
            data-testid="orders-filter-any-family"
            choice={{ label: 'همه', icon: PackageIcon }}
            selected={family === null}
            onPress={() => close({ family: null })}
          />
          {families.map((choice) => (
            <OrderFilterChip
              key={choice.key}
              data-testid={`orders-filter-${choice.key}`}
              choice={choice}
              selected={family === choice.key}
              onPress={() => close({ family: choice.key })}
            />
          ))}
        </Row>
      </Column>
    ),
  })
  if (answer) orders.setFilters(answer)
}
