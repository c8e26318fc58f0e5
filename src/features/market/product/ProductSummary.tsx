/*
 * Opens the product page with a picture, the title and a row of pills, followed by the notice
 * about trading. Each pill depends on its own field, so a product without a brand, region, face
 * label or instant delivery simply has fewer of them. The notice decides for itself whether to
 * appear, from canTrade and the sign-in state.
 */
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { isDarkProvider } from '#core/theme/is-dark.ts'
import { BagIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { TradeNotice } from '../parts/TradeNotice.tsx'
import type { MarketProductDetail } from '../records/market-product-detail.ts'
import styles from './ProductSummary.module.css'

/** What it is, and where its codes can be used. */
export function ProductSummary({ detail: { product, canTrade } }: { detail: MarketProductDetail }) {
  const copyText = useCopyText()
  // Watched so that the picture changes together with the theme. In the dark theme
  // transparentImage is preferred, with image as the fallback when there is none; in the light
  // theme image is used even if both exist.
  const isDark = useWatch(isDarkProvider)
  // Here instant alone brings the delivery pill, whereas MarketProductCard also requires the
  // product to be available.
  const { title, image, transparentImage, brand, regionName, faceLabel, instant } = product
  return (
    <Column gap={12}>
      <AppCard padding={0}>
        <div className={styles.picture}>
          <RemoteImage
            url={(isDark && transparentImage) || image}
            width="100%"
            height="100%"
            radius={0}
            fit="contain"
            fallbackIcon={BagIcon}
            fallbackSize={40}
            background="transparent"
          />
        </div>
        <Column gap={8} padding={16}>
          <Text as="h2" type="heading-3">
            {title}
          </Text>
          <Row gap={8} wrap>
            {brand && <TonePill label={brand.name} tone="neutral" />}
            {regionName && <TonePill label={regionName} tone="info" />}
            {faceLabel && <TonePill label={faceLabel} tone="accent" />}
            {instant && <TonePill label={copyText('تحویل آنی')} tone="success" />}
          </Row>
        </Column>
      </AppCard>
      <TradeNotice canTrade={canTrade} />
    </Column>
  )
}
