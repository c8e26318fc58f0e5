/*
 * Stacks a delivery pill over the stock count and pushes both to the end of the row. A delivery
 * type other than 'instant' is shown as manual, with an estimate, and a missing etaMinutes counts
 * as 0.
 */
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import { minutesText } from '../parts/minutes-text.ts'
import type { MarketOffer } from '../records/market-offer.ts'

/** How soon it comes, and how many there are. */
export function OfferDelivery({ offer: { deliveryType, etaMinutes, available } }: { offer: MarketOffer }) {
  const copyText = useCopyText()
  return (
    <Column gap={4} align="end" style={{ marginInlineStart: 'auto' }}>
      {deliveryType === 'instant' ? (
        <TonePill tone="success" label={copyText('تحویل فوری')} />
      ) : (
        <TonePill tone="info" label={`${copyText('تحویل دستی')}، ${estimate(copyText, etaMinutes ?? 0)}`} />
      )}
      <Text type="body-3" color={available < 1 ? 'danger' : 'text-secondary'}>
        {available < 1 ? copyText('ناموجود') : `${copyText('موجودی')}: ${available}`}
      </Text>
    </Column>
  )
}

/**
 * 45 minutes stay minutes, and 90 become 2 hours because minutesText rounds 1.5 up. At 0 or less
 * no number is given, only a general wording.
 */
const estimate = (copyText: CopyText, minutes: number) =>
  minutes > 0 ? `${copyText('حدود')} ${minutesText(copyText, minutes)}` : copyText('بهزودی')
