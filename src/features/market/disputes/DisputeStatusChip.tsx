import { ToneChip } from '#ui/rows/ToneChip.tsx'
import type { MarketDispute } from '../records/market-dispute.ts'

export const DisputeStatusChip = ({ dispute, compact }: { dispute: MarketDispute; compact?: boolean }) => (
  <ToneChip label={dispute.statusLabel} tone={dispute.open ? 'warning' : 'neutral'} compact={compact} />
)
