/*
 * Draws one product as a pressable tile with picture, badge, names, price and buy button. One
 * opening action is made from the product's slug and shared by the tile and its button, so both
 * lead to the product page and nothing is bought from here. Missing data is handled by falling
 * back: tagline to English name, unit label to a "from" text, price to an invitation to look.
 */
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GoodsPicture } from '#ui/media/GoodsPicture.tsx'
import { PictureTile, PictureTileBadge } from '#ui/media/PictureTile.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { CatalogProduct } from './catalog-product.ts'
import { productLocation } from './locations.ts'
import styles from './ProductTile.module.css'
import { ProductTileBuyButton } from './ProductTileBuyButton.tsx'

interface ProductTileProps {
  product: CatalogProduct
  /** In pixels; without it the tile fills its place. */
  width?: number
}

/** A product in a list. Tiles of one width are equally high, whatever their texts. */
export function ProductTile({ product, width }: ProductTileProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { name, instant, available, badges, priceFrom, unitLabel, imageUrl, transparentImageUrl } = product
  // Instant delivery wins over the server's badges. Otherwise just the first one is shown, and
  // with an empty list this is undefined and no badge is drawn.
  const badge = instant ? copyText('تحویل آنی') : badges[0]
  const soldOut = copyText('ناموجود')
  // Stays null without a price, which keeps it out of the label below. An empty unit label also
  // falls back to the "from" text, because of || instead of ??.
  const price = priceFrom && `${unitLabel || copyText('شروع از')} ${priceFrom.formatted} ${priceFrom.unit}`
  const open = opening(navigator, productLocation(product.slug))
  // The spoken label joins what is there: a sold-out product without badge or price reads as its
  // name and the sold-out text, since filter(Boolean) drops the rest.
  return (
    <PictureTile
      data-testid={`product-${product.slug}`}
      width={width}
      label={[name, badge, !available && soldOut, price].filter(Boolean).join('، ')}
      onPress={open}
      picture={<GoodsPicture url={imageUrl} transparentUrl={transparentImageUrl} label={name} />}
      cover={!available && soldOut}
      badge={badge && <PictureTileBadge text={badge} instant={instant} />}
    >
      <div className={styles.names}>
        <Text type="heading-6" weight={700} lineHeight={1.45} lines={2}>
          {name}
        </Text>
        <Text type="body-3" lineHeight={1.5} color="text-muted" lines={1} className={styles.subtitle}>
          {product.tagline || product.englishName}
        </Text>
      </div>
      <Row gap={8} align="end" justify="end" wrap className={styles.bottom}>
        <Column grow="4rem">
          <ProductTilePrice product={product} />
        </Column>
        <ProductTileBuyButton available={available} onPress={open} />
      </Row>
    </PictureTile>
  )
}

/**
 * Has to cope with a null price on its own, as the tile renders it for each product.
 */
function ProductTilePrice({ product: { priceFrom, unitLabel } }: { product: CatalogProduct }) {
  const copyText = useCopyText()
  if (!priceFrom) return <Text type="body-3">{copyText('مشاهدهٔ قیمت')}</Text>
  return (
    <>
      <Text type="label-3" weight={500} color="text-muted" lines={1}>
        {unitLabel || copyText('شروع از')}
      </Text>
      <MoneyText money={priceFrom} type="heading-5" weight={800} />
    </>
  )
}
