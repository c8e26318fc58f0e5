import { useCopyText } from '#core/theme/copy-text.ts'
import { PackageIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ScreenHeading } from '#ui/rows/ScreenHeading.tsx'
import { OrderChipRow } from './OrderChipRow.tsx'
import { OrderCountTiles } from './OrderCountTiles.tsx'
import { OrdersSearchRow } from './OrdersSearchRow.tsx'
import type { OrdersFilterProps } from './orders-page-state.ts'
import { SalesLink } from './SalesLink.tsx'

/** Stands above the list: title, search, counts and filters. */
export function OrdersHeader({ hasOrders, ...filters }: OrdersFilterProps & { hasOrders: boolean }) {
  const copyText = useCopyText()
  return (
    <Column gap={12} padding={{ x: 16, top: 16 }}>
      <ScreenHeading
        as="h1"
        icon={PackageIcon}
        title={copyText('سفارش‌ها')}
        text={copyText('مشاهده و پیگیری تمامی سفارش‌های شما در وارنلو.')}
      />
      {hasOrders && (
        <>
          <OrdersSearchRow {...filters} />
          <OrderCountTiles {...filters} />
          <OrderChipRow {...filters} />
        </>
      )}
      <SalesLink />
    </Column>
  )
}
