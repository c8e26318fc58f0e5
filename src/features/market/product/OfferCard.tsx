import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { formatCompactDecimal } from '#ui/format/numbers.ts'
import { CartIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { SellerCard } from '../parts/SellerCard.tsx'
import type { MarketOffer } from '../records/market-offer.ts'
import { OfferDelivery } from './OfferDelivery.tsx'
import { OfferPrice } from './OfferPrice.tsx'
import { OfferTerms } from './OfferTerms.tsx'

interface OfferCardProps {
  offer: MarketOffer
  canTrade: boolean
  onBuy: () => void
  onPropose: () => void
  onAsk: () => void
}

/** One seller's offer of the product. */
export function OfferCard({ offer, canTrade, onBuy, onPropose, onAsk }: OfferCardProps) {
  const copyText = useCopyText()
  const { id, seller, tiers } = offer
  const isInStock = offer.available > 0
  return (
    <AppCard padding={{ x: 16, top: 16, bottom: 8 }} data-testid={`offer-${id}`}>
      <SellerCard seller={seller} />
      <Divider space={[10, 10]} />
      <Row gap={12} align="start" justify="between" wrap>
        <OfferPrice offer={offer} />
        <OfferDelivery offer={offer} />
      </Row>
      {tiers.length > 0 && (
        <Row gap={8} wrap padding={{ top: 8 }}>
          {tiers.map(({ minQuantity, discountPercent }) => (
            <TonePill
              key={minQuantity}
              tone="accent"
              label={`${copyText('از')} ${minQuantity} ${copyText('عدد')}: ${formatCompactDecimal(discountPercent)}٪ ${copyText('تخفیف')}`}
            />
          ))}
        </Row>
      )}
      <OfferTerms offer={offer} />
      <Column gap={8} padding={{ top: 12 }}>
        <AppButton
          data-testid="offer-buy"
          icon={CartIcon}
          label={copyText(isInStock ? 'خرید' : 'ناموجود')}
          onPress={isInStock && canTrade && !seller.onVacation ? onBuy : undefined}
        />
        <Row gap={8}>
          <Column grow>
            <AppButton
              variant="ghost"
              data-testid="offer-propose"
              label={copyText('پیشنهاد قیمت')}
              onPress={isInStock && canTrade ? onPropose : undefined}
            />
          </Column>
          <Column grow>
            <AppButton variant="ghost" data-testid="offer-ask" label={copyText('پرسش از فروشنده')} onPress={onAsk} />
          </Column>
        </Row>
      </Column>
    </AppCard>
  )
}
