/*
 * Shows the current price and, if there is a compareAt, that price struck through beside it. The
 * discount pill sits inside the same condition, so a discountPercent without a compareAt isn't
 * shown. With both, it still has to be above 0, and null counts as 0.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import type { MarketOffer } from '../records/market-offer.ts'

/** What one unit costs, and what it did before. */
export function OfferPrice({ offer: { price, compareAt, discountPercent } }: { offer: MarketOffer }) {
  const copyText = useCopyText()
  return (
    <Row gap={8} wrap style={{ rowGap: 0 }}>
      <MoneyText money={price} type="heading-4" weight={800} color="readable-accent" />
      {compareAt && (
        <Row gap={4} wrap style={{ rowGap: 0 }}>
          <s style={{ color: 'var(--color-text-muted)' }}>
            <MoneyText money={compareAt} type="body-3" color="text-muted" />
          </s>
          {(discountPercent ?? 0) > 0 && <TonePill tone="danger" label={`${discountPercent}٪ ${copyText('تخفیف')}`} />}
        </Row>
      )}
    </Row>
  )
}
