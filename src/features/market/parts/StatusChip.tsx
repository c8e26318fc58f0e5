/*
 * Shows a market status as a chip, in the neutral tone when the status brings none.
 */
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import type { MarketStatus } from '../records/market-status.ts'

export function StatusChip({ status, compact }: { status: MarketStatus; compact?: boolean }) {
  return <ToneChip label={status.label} tone={status.tone ?? 'neutral'} compact={compact} />
}
