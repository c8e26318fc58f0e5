import type { MarketOrder, MarketOrderUnit } from '#features/market/records/market-order.ts'
import { isAwaited } from '#features/market/records/unit-status.ts'

interface UnitToDeliver {
  /** Of its item. */
  readonly title: string
  readonly unit: MarketOrderUnit
}

/** What the buyer has reported may never have come. */
const isOwed = (unit: MarketOrderUnit) => isAwaited(unit) || unit.status === 'disputed'

/** What the buyer still waits for, in the order's own order. */
export const unitsToDeliver = ({ items }: MarketOrder): UnitToDeliver[] =>
  items.flatMap(({ title, units }) => units.filter(isOwed).map((unit) => ({ title, unit })))
