import { useCopyText } from '#core/theme/copy-text.ts'
import { PackageIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import { OrderChipRow } from './OrderChipRow.tsx'
import { OrderCountTiles } from './OrderCountTiles.tsx'
import { OrdersSearchRow } from './OrdersSearchRow.tsx'
import type { OrdersFilterProps } from './orders-page-state.ts'
import { SalesLink } from './SalesLink.tsx'

/** Stands above the list: title, search, counts and filters. */
export function OrdersHeader({ state, orders, hasOrders }: OrdersFilterProps & { hasOrders: boolean }) {
  const copyText = useCopyText()
  return (
    <Column gap={12} padding={{ x: 16, top: 16 }}>
      <Row gap={12} padding={{ bottom: 4 }}>
        <IconBadge icon={PackageIcon} size={52} />
        <Column grow gap={2}>
          <Text as="h1" type="heading-3" weight={900}>
            {copyText('سفارشها')}
          </Text>
          <Text color="text-secondary">{copyText('مشاهده و پیگیری تمامی سفارشهای شما در وارنلو.')}</Text>
        </Column>
      </Row>
      {hasOrders && (
        <>
          <OrdersSearchRow state={state} orders={orders} />
          <OrderCountTiles state={state} orders={orders} />
          <OrderChipRow state={state} orders={orders} />
        </>
      )}
      <SalesLink />
    </Column>
  )
}
