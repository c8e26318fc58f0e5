import { wrapCodes } from '#core/ltr-runs.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { additionTo } from '#ui/messages/add-changes.ts'
import type { MarketOrder } from '../records/market-order.ts'

/** What a buyer says is wrong with an order. */
export interface ProblemReport {
  /** The key of one of the order's reasons. */
  readonly reason: string
  readonly description: string
  /** The units it is about, in the order in which they were chosen; none for the whole order. */
  readonly unitIds: readonly string[]
  readonly files: readonly File[]
}

/** A report as it is remembered once it was sent: its files are known by name. */
export interface SentReport extends Omit<ProblemReport, 'files'> {
  readonly fileNames: readonly string[]
}

export const nothingSent: SentReport = { reason: '', description: '', unitIds: [], fileNames: [] }

type Order = Pick<MarketOrder, 'disputeReasons' | 'items'>

/** What a report says that the one before it didn't, as a message for the dispute that this has opened. */
export function changeSince(sent: SentReport, { reason, description, unitIds }: ProblemReport, order: Order): string {
  const units = order.items.flatMap((item) => item.units).filter(({ id }) => unitIds.includes(id))
  const isSameChoice = unitIds.length === sent.unitIds.length && unitIds.every((id) => sent.unitIds.includes(id))
  const unitNames = units.map(({ index }) => wrapCodes(`#${index}`)).join('، ') || copyText('همهٔ سفارش')
  return [
    reason !== sent.reason && order.disputeReasons.find(({ key }) => key === reason)?.label,
    !isSameChoice && copyText('موارد مشکل‌دار: {units}', { units: unitNames }),
    additionTo(sent.description, description),
  ]
    .filter(Boolean)
    .join('\n')
}
