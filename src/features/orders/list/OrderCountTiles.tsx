/*
 * Draws a tile with icon, number and name for each counted status and lights the one that is the
 * current filter. Pressing a tile toggles its status through the page's state, which hands the new
 * status back as a prop. Until the counts are there, the same tiles serve as a loading skeleton.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { columnsFrom, EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { LoadingSkeleton } from '#ui/status/LoadingSkeleton.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { countedStatuses, type OrderCounts, type OrderFilterChoice } from './order-filters.ts'
import type { OrdersFilterProps } from './orders-page-state.ts'

const columns = columnsFrom([[560, 4]], 2)
/**
 * Made-up numbers that are drawn only inside the skeleton.
 */
const sampleCounts: OrderCounts = { active: 10, processing: 10, completed: 10, cancelled: 10 }

/** How many orders there are of each state; a press shows only those. */
export function OrderCountTiles({ state: { counts, status }, orders, isLoading }: OrdersFilterProps) {
  // The parameter hides the prop of the same name, so real and sample counts go through one layout
  // and the skeleton keeps the shape of the tiles.
  const tiles = (counts: OrderCounts) => (
    <EqualColumns columns={columns} gap={8}>
      {countedStatuses.map((choice) => (
        <OrderCountTile
          key={choice.key}
          choice={choice}
          count={counts[choice.key]}
          selected={status === choice.key}
          onPress={() => orders.toggleStatus(choice.key)}
        />
      ))}
    </EqualColumns>
  )
  // Checked before isLoading, so known counts stay on view while they load again. Without counts
  // and with no load under way, the result is falsy and React draws nothing.
  if (counts) return tiles(counts)
  return isLoading && <LoadingSkeleton>{tiles(sampleCounts)}</LoadingSkeleton>
}

interface OrderCountTileProps {
  choice: OrderFilterChoice
  count: number
  selected: boolean
  onPress: () => void
}

function OrderCountTile({ choice, count, selected, onPress }: OrderCountTileProps) {
  const copyText = useCopyText()
  // Used twice: as the visible name and, joined with the count, as the label of the whole card.
  const label = copyText(choice.label)
  return (
    <GlowCard
      data-testid={`orders-count-${choice.key}`}
      radius={18}
      padding={12}
      glow={selected ? 1 : 0}
      label={`${label}: ${count}`}
      selected={selected}
      onPress={onPress}
    >
      <Row gap={8} justify="between">
        <Icon icon={choice.icon} size={26} color="readable-accent" />
        <Column align="end" style={{ minInlineSize: 0 }}>
          <Text type="heading-4" weight={900} tabular>
            {count}
          </Text>
          <Text type="body-3" lines={1}>
            {label}
          </Text>
        </Column>
      </Row>
    </GlowCard>
  )
}
