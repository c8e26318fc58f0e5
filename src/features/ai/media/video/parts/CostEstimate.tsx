import { Coins } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { formatGroupedInt, formatWholeNumberText } from '#ui/format/numbers.ts'
import { Icon, InfoIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { VideoQuote } from '../video-quote.ts'

interface CostEstimateProps {
  quote?: VideoQuote
  isLoading: boolean
  /** What is still missing before there can be a price. */
  hint?: string
  /** Why it could not be had. */
  errorText?: string
  /** Explains what credits are spent on. */
  onGuide?: () => void
}

/** What the video will cost. */
export function CostEstimate({ quote, isLoading, hint, errorText, onGuide }: CostEstimateProps) {
  const copyText = useCopyText()
  return (
    <Row gap={12} style={{ minBlockSize: 44 }} data-testid="video-quote">
      <Icon icon={Coins} size={20} color="readable-accent" />
      <Column grow gap={2} style={{ minInlineSize: 0 }}>
        {quote && !errorText ? (
          <Price quote={quote} isOutdated={isLoading} />
        ) : (
          <Text color={errorText ? 'danger' : 'text-muted'} role={errorText ? 'alert' : undefined}>
            {errorText ?? hint ?? copyText('در حال محاسبهٔ هزینه…')}
          </Text>
        )}
      </Column>
      {isLoading && <Spinner size={16} stroke={2} />}
      {onGuide && (
        <IconButton
          icon={InfoIcon}
          size={20}
          color="text-secondary"
          label={copyText('راهنمای مصرف اعتبار')}
          onPress={onGuide}
          data-testid="video-credit-guide"
        />
      )}
    </Row>
  )
}

function Price({ quote, isOutdated }: { quote: VideoQuote; isOutdated: boolean }) {
  const copyText = useCopyText()
  const { credits, toman, shortfall, summary } = quote
  return (
    <>
      <Text weight={700} color={isOutdated ? 'text-muted' : 'text'} data-testid="video-quote-credits">
        {copyText('هزینه: {n} اعتبار', { n: formatWholeNumberText(credits, { roundUp: true }) })}
        {(toman ?? 0) > 0 && (
          <Text inline type="body-3" color="text-muted">
            {wrapLtrRuns(` (${copyText('حدود {n} تومان', { n: formatGroupedInt(toman!) })})`)}
          </Text>
        )}
      </Text>
      {shortfall && (
        <Text type="body-3" color="warning" data-testid="video-quote-shortfall">
          {wrapLtrRuns(
            copyText('اعتبار شما کافی نیست؛ {c} اعتبار ({t} تومان) کم دارید.', {
              c: formatGroupedInt(shortfall.credits),
              t: formatGroupedInt(shortfall.toman),
            }),
          )}
        </Text>
      )}
      {summary && (
        <Text type="body-3" color="text-muted" lines={4}>
          {summary}
        </Text>
      )}
    </>
  )
}
