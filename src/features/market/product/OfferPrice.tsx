import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import type { MarketOffer } from '../records/market-offer.ts'

/** What one unit costs, and what it did before. */
export function OfferPrice({ offer: { price, compareAt, discountPercent } }: { offer: MarketOffer }) {
  const copyText = useCopyText()
  return (
    <Column gap={4} grow="8rem">
      <MoneyText money={price} type="heading-4" weight={800} color="readable-accent" />
      {compareAt && (
        <Row gap={4} wrap>
          <s style={{ color: 'var(--color-text-muted)' }}>
            <MoneyText money={compareAt} type="body-3" color="text-muted" />
          </s>
          {(discountPercent ?? 0) > 0 && <TonePill tone="danger" label={`${discountPercent}٪ ${copyText('تخفیف')}`} />}
        </Row>
      )}
    </Column>
  )
}
