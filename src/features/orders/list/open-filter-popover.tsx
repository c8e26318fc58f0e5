import { copyText } from '#core/theme/copy-text.ts'
import { PackageIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showAnchoredPopover } from '#ui/overlays/anchored-popover.ts'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import { offeredFamilies, offeredStatuses } from './order-filters.ts'
import type { OrdersFilters, OrdersPageState } from './orders-page-state.ts'

type Answer = Partial<Pick<OrdersFilters, 'status' | 'family'>>

/** Offers all filters under their button; one choice closes it. */
export async function openFilterPopover(anchor: Element, orders: OrdersPageState) {
  const { status, family, counts } = orders.state
  const answer = await showAnchoredPopover<Answer>({
    anchor,
    title: copyText('فیلتر سفارش‌ها'),
    build: (close) => (
      <Column gap={8}>
        <Text type="label-1">{copyText('وضعیت')}</Text>
        <Row wrap gap={8}>
          {offeredStatuses(counts).map(({ key, label, icon }) => (
            <SelectChip
              key={key}
              data-testid={`orders-filter-${key}`}
              label={copyText(label)}
              icon={icon}
              selected={status === key}
              onPress={() => close({ status: key })}
            />
          ))}
        </Row>
        <Text type="label-1" style={{ marginBlockStart: 8 }}>
          {copyText('نوع سفارش')}
        </Text>
        <Row wrap gap={8}>
          <SelectChip
            data-testid="orders-filter-any-family"
            label={copyText('همه')}
            icon={PackageIcon}
            selected={family === null}
            onPress={() => close({ family: null })}
          />
          {offeredFamilies(counts).map(({ key, label, icon }) => (
            <SelectChip
              key={key}
              data-testid={`orders-filter-${key}`}
              label={copyText(label)}
              icon={icon}
              selected={family === key}
              onPress={() => close({ family: key })}
            />
          ))}
        </Row>
      </Column>
    ),
  })
  if (answer) orders.setFilters(answer)
}
