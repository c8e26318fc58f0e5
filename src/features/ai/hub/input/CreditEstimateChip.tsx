import { Coins, Gift } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { formatPlaybackClock } from '#ui/format/clock.ts'
import { formatWholeNumberText } from '#ui/format/numbers.ts'
import { Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { CreditEstimate } from '../runs/credit-estimate.ts'

interface CreditEstimateChipProps {
  estimate: CreditEstimate | null | undefined
  /** How long what is made will play. */
  durationMs?: number | null
  /** What costs nothing says so; by default also why. */
  freeText?: string
  /** A newer one is on its way. */
  isOutdated?: boolean
  'data-testid'?: string
}

/** What a request will cost; nothing while that is not known. */
export function CreditEstimateChip({ estimate, isOutdated, 'data-testid': testId, ...more }: CreditEstimateChipProps) {
  const copyText = useCopyText()
  const text = estimate && estimateText(estimate, copyText, more)
  if (!text) return null
  return (
    <Row gap={4} data-testid={testId}>
      <Icon icon={estimate.free ? Gift : Coins} size={16} color={estimate.free ? 'success' : 'text-muted'} />
      <Text type="body-3" color={isOutdated ? 'text-muted' : undefined} style={{ flex: 1 }}>
        {wrapLtrRuns(text)}
      </Text>
    </Row>
  )
}

export function estimateText(
  { free, estimatedCredits, maximumCredits }: CreditEstimate,
  copyText: CopyText,
  {
    durationMs,
    freeText = copyText('رایگان (سهمیهٔ مهمان)'),
  }: Pick<CreditEstimateChipProps, 'durationMs' | 'freeText'> = {},
) {
  if (!free && estimatedCredits === null) return undefined
  const [usual, most] = [estimatedCredits, maximumCredits].map((credits) =>
    formatWholeNumberText(credits, { roundUp: true }),
  )
  return [
    free ? freeText : copyText('هزینهٔ تقریبی: {n} اعتبار', { n: usual! }),
    !free && maximumCredits !== null && most !== usual && copyText('حداکثر {n}', { n: most! }),
    durationMs && durationMs > 0 && copyText('حدود {t}', { t: formatPlaybackClock(durationMs) }),
  ]
    .filter(Boolean)
    .join(' · ')
}
