/*
 * Shows one offer in the seller's list, with its picture, title, price, status, stock, sales and
 * delivery, and opens the offer's own page when pressed. It holds no state and loads nothing: all
 * it shows comes from the offer it is given.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProductPicture } from '#features/market/parts/ProductPicture.tsx'
import { StatusChip } from '#features/market/parts/StatusChip.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { deliveryLabel } from '../delivery-label.ts'
import { sellerOfferLocation } from '../locations.ts'
import type { SellerOffer } from '../seller-offer.ts'

/**
 * The seller's record wraps the offer itself: price, stock and delivery are read from the inner
 * one, while the product, the status and the sales belong to the record. The inner offer's id
 * makes both the test id and the path.
 */
export function SellerOfferCard({ offer: { offer, product, status, sales } }: { offer: SellerOffer }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // The stock turns to the warning color below 1, so 0 stands out and 1 doesn't. The rows wrap, so
  // that long labels move to a new line instead of being squeezed.
  return (
    <AppCard
      data-testid={`seller-offer-${offer.id}`}
      padding={12}
      onPress={() => void navigator.push(sellerOfferLocation(offer.id))}
    >
      <Row gap={12} align="start">
        <ProductPicture url={product.image} />
        <Column grow gap={4}>
          <Text type="heading-6" weight={700} lines={2}>
            {product.title}
          </Text>
          <Row gap={8} wrap justify="between">
            <MoneyText money={offer.price} color="readable-accent" />
            <StatusChip status={status} compact />
          </Row>
          <Row gap={8} wrap style={{ rowGap: 0 }}>
            <Text type="body-3" color={offer.available < 1 ? 'warning' : 'text-secondary'}>
              {`${copyText('موجود')}: ${offer.available}`}
            </Text>
            <Text type="body-3" color="text-secondary">
              {`${copyText('فروش')}: ${sales}`}
            </Text>
            <Text type="body-3" color="text-secondary">
              {deliveryLabel(offer.deliveryType, offer.etaMinutes)}
            </Text>
          </Row>
        </Column>
      </Row>
    </AppCard>
  )
}
