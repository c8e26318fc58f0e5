/*
 * Lays out one card per capacity and links each card to the shared selection. The badge is looked
 * up by the option's capacity key, the same key that marks the chosen card and is handed back
 * through onSelect.
 */
import { columnsFrom, EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { PsCapacityCard } from './PsCapacityCard.tsx'
import type { PsCapacityInfo } from './ps-capacity-info.ts'
import type { PsCapacityOption } from './ps-game.ts'

interface PsCapacityGridProps {
  options: readonly PsCapacityOption[]
  info: PsCapacityInfo
  /**
   * Undefined while nothing is chosen; it equals no capacity string, so no card is marked.
   */
  selected: string | undefined
  onSelect: (capacity: string) => void
}

/**
 * Built once outside the component, so every render passes the same value.
 */
const columns = columnsFrom([[640, 4]], 2)

/**
 * An unavailable option gets no press handler, so onSelect is never called with its key from here.
 */
export function PsCapacityGrid({ options, info, selected, onSelect }: PsCapacityGridProps) {
  return (
    <EqualColumns columns={columns}>
      {options.map((option) => (
        <PsCapacityCard
          key={option.capacity}
          option={option}
          badge={info.badges.get(option.capacity)}
          selected={option.capacity === selected}
          onPress={option.available ? () => onSelect(option.capacity) : undefined}
        />
      ))}
    </EqualColumns>
  )
}
