import { Coins, Gift } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { formatWholeNumberText } from '#ui/format/numbers.ts'
import { Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { CreditEstimate } from '../runs/credit-estimate.ts'

interface CreditEstimateChipProps {
  estimate: CreditEstimate | null | undefined
  'data-testid'?: string
}

/** What a request will cost; nothing while that is not known. */
export function CreditEstimateChip({ estimate, 'data-testid': testId }: CreditEstimateChipProps) {
  const copyText = useCopyText()
  const text = estimate && estimateText(estimate, copyText)
  if (!text) return null
  return (
    <Row gap={4} data-testid={testId}>
      <Icon icon={estimate.free ? Gift : Coins} size={16} color={estimate.free ? 'success' : 'text-muted'} />
      <Text type="body-3" style={{ flex: 1 }}>
        {wrapLtrRuns(text)}
      </Text>
    </Row>
  )
}

export function estimateText({ free, estimatedCredits, maximumCredits }: CreditEstimate, copyText: CopyText) {
  if (free) return copyText('رایگان (سهمیهٔ مهمان)')
  if (estimatedCredits === null) return undefined
  const [usual, most] = [estimatedCredits, maximumCredits].map((credits) =>
    formatWholeNumberText(credits, { roundUp: true }),
  )
  const cost = copyText('هزینهٔ تقریبی: {n} اعتبار', { n: usual! })
  return maximumCredits === null || most === usual ? cost : `${cost} · ${copyText('حداکثر {n}', { n: most! })}`
}
