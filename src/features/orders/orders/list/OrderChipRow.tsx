import { FullBleedBuilder } from '#ui/layout/FullBleedBuilder.tsx'
import styles from './list.module.css'
import { OrderFilterChip } from './OrderFilterChip.tsx'
import type { OrdersFilterProps } from './OrdersHeader.tsx'
import { moreFamilyChoices, orderFamilyChoices, orderStatusChoices } from './order-filters.ts'

/** The quick filters, in a strip that scrolls sideways. */
export function OrderChipRow({ state: { status, family, counts }, orders }: OrdersFilterProps) {
  const families = counts ? [...orderFamilyChoices, ...moreFamilyChoices] : orderFamilyChoices
  return (
    <FullBleedBuilder>
      {(sidePadding) => (
        <div className={styles.chips} style={{ paddingInline: sidePadding }}>
          {orderStatusChoices.map((choice) => (
            <OrderFilterChip
              key={choice.key}
              data-testid={`orders-status-${choice.key}`}
              choice={choice}
              selected={status === choice.key && (choice.key !== 'all' || family === null)}
              onPress={() =>
                orders.setFilters(choice.key === 'all' ? { status: 'all', family: null } : { status: choice.key })
              }
            />
          ))}
          {families.map((choice) => (
            <OrderFilterChip
              key={choice.key}
              data-testid={`orders-family-${choice.key}`}
              choice={choice}
              selected={family === choice.key}
              onPress={() => orders.toggleFamily(choice.key)}
            />
          ))}
        </div>
      )}
    </FullBleedBuilder>
  )
}
