/*
 * Draws the status chips and then the chips of the families offered for the current counts, all in
 * one strip. A status press keeps the chosen family, except 'all', which clears it as well; a
 * family press toggles that family and leaves the status to the page's state. With status 'all'
 * and a family chosen, only the family's chip is lit.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { offeredFamilies, orderStatusChoices } from './order-filters.ts'
import type { OrdersFilterProps } from './orders-page-state.ts'

/** The quick filters, in a strip that scrolls sideways. */
export function OrderChipRow({ state: { status, family, counts }, orders }: OrdersFilterProps) {
  const copyText = useCopyText()
  return (
    <ScrollStrip>
      {orderStatusChoices.map(({ key, label, icon }) => (
        <SelectChip
          key={key}
          data-testid={`orders-status-${key}`}
          label={copyText(label)}
          icon={icon}
          selected={status === key && (key !== 'all' || family === null)}
          onPress={() => orders.setFilters(key === 'all' ? { status: key, family: null } : { status: key })}
        />
      ))}
      {offeredFamilies(counts).map(({ key, label, icon }) => (
        <SelectChip
          key={key}
          data-testid={`orders-family-${key}`}
          label={copyText(label)}
          icon={icon}
          selected={family === key}
          onPress={() => orders.toggleFamily(key)}
        />
      ))}
    </ScrollStrip>
  )
}
