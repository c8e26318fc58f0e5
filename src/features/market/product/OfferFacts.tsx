/*
 * Shows the facts of an offer that help to compare it: delivery and stock in one wrapping row, and
 * the quantity discounts in another. The two components are separate so that OfferCard can put the
 * discounts below its buy button. A delivery type other than 'instant' is treated as manual.
 */
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { formatCompactDecimal } from '#ui/format/numbers.ts'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import { minutesText } from '../parts/minutes-text.ts'
import type { MarketOffer } from '../records/market-offer.ts'

/** How soon it comes, and how many there are. */
export function OfferFacts({ offer: { deliveryType, etaMinutes, available } }: { offer: MarketOffer }) {
  const copyText = useCopyText()
  return (
    <Row gap={6} wrap style={{ rowGap: 4 }}>
      {deliveryType === 'instant' ? (
        <TonePill tone="success" label={copyText('تحویل آنی')} />
      ) : (
        <TonePill tone="info" label={`${copyText('تحویل دستی')}، ${estimate(copyText, etaMinutes ?? 0)}`} />
      )}
      <Text type="body-3" color={available < 1 ? 'danger' : 'text-secondary'}>
        {available < 1 ? copyText('ناموجود') : `${copyText('موجودی')}: ${available}`}
      </Text>
    </Row>
  )
}

/** What is cheaper from a number on. */
export function OfferTiers({ offer: { tiers } }: { offer: MarketOffer }) {
  // Each tier becomes one pill: a minQuantity of 10 with a discountPercent of 5 reads as 5 percent
  // off from 10 units. minQuantity is also the key, so two tiers of an offer mustn't share it.
  const copyText = useCopyText()
  if (tiers.length === 0) return null
  return (
    <Row gap={6} wrap padding={{ top: 8 }} style={{ rowGap: 4 }}>
      {tiers.map(({ minQuantity, discountPercent }) => (
        <TonePill
          key={minQuantity}
          tone="accent"
          label={`${copyText('از')} ${minQuantity} ${copyText('عدد')}: ${formatCompactDecimal(discountPercent)}٪ ${copyText('تخفیف')}`}
        />
      ))}
    </Row>
  )
}

/**
 * Receives 0 when etaMinutes is null, and then names no duration. 30 gives about 30 minutes, 150
 * about 3 hours.
 */
const estimate = (copyText: CopyText, minutes: number) =>
  minutes > 0 ? `${copyText('حدود')} ${minutesText(copyText, minutes)}` : copyText('به‌زودی')
