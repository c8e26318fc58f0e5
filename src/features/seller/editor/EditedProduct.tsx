/*
 * Shows the image, title and delivery type of the product that an existing offer belongs to. It
 * gets no editor, so nothing can be changed here; OfferEditor puts it where a new offer has
 * ProductSection.
 */
import { BagIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { Text } from '#ui/text/Text.tsx'
import { deliveryLabel } from '../delivery-label.ts'
import type { SellerOffer } from '../seller-offer.ts'

/** What an existing offer is for. */
export function EditedProduct({ offer: { offer, product } }: { offer: SellerOffer }) {
  return (
    <Row gap={12} padding={{ y: 8 }}>
      <RemoteImage url={product.image} width={48} height={48} radius={12} fallbackIcon={BagIcon} background="sunken" />
      <Column grow gap={2}>
        <Text type="heading-5" lines={2}>
          {product.title}
        </Text>
        <Text type="body-3" color="text-secondary">
          {deliveryLabel(offer.deliveryType, null)}
        </Text>
      </Column>
    </Row>
  )
}
