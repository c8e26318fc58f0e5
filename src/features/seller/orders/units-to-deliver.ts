import type { CopyText } from '#core/theme/copy-text.ts'
import type { MarketOrder, MarketOrderUnit } from '#features/market/records/market-order.ts'
import { isAwaited } from '#features/market/records/unit-status.ts'

interface UnitToDeliver {
  /** Of its item. */
  readonly title: string
  readonly unit: MarketOrderUnit
}

/** What the buyer has reported may never have come. */
const isOwed = (unit: MarketOrderUnit) => isAwaited(unit) || unit.status === 'disputed'

const unitsOf = ({ items }: MarketOrder): UnitToDeliver[] =>
  items.flatMap(({ title, units }) => units.map((unit) => ({ title, unit })))

/** What the buyer still waits for, in the order's own order. */
export const unitsToDeliver = (order: MarketOrder) => unitsOf(order).filter(({ unit }) => isOwed(unit))

export const unitsOver = (order: MarketOrder) => unitsOf(order).filter(({ unit }) => !isOwed(unit))

export function unitName(copyText: CopyText, { items }: MarketOrder, { title, unit }: UnitToDeliver): string {
  const name = `${copyText('واحد')} ${unit.index}`
  return items.length < 2 ? name : `${title}، ${name}`
}
