/*
 * Turns one product into a pressable tile and gives its facts twice: drawn as title, facts and
 * price, and joined into one label for the tile. Each optional part is worked out first as either
 * a text or a falsy value, so the label can filter out what is missing. A press pushes the
 * location built from the product's slug.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { GoodsPicture } from '#ui/media/GoodsPicture.tsx'
import { PictureTile, PictureTileBadge } from '#ui/media/PictureTile.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { Text } from '#ui/text/Text.tsx'
import { marketProductLocation } from '../locations.ts'
import type { MarketProduct } from '../records/market-product.ts'
import styles from './MarketProductCard.module.css'

interface MarketProductCardProps {
  product: MarketProduct
  /** In pixels; without it the card fills its place. */
  width?: number
}

/** A product in a list. It opens the product's page. */
export function MarketProductCard({ product, width }: MarketProductCardProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { slug, title, image, transparentImage, available, instant, regionName, offersCount, fromPrice } = product
  const soldOut = copyText('ناموجود')
  // Needs availability as well, so this badge and the sold-out cover can't appear on the same
  // tile.
  const atOnce = available && instant && copyText('تحویل آنی')
  // A region and 3 offers give the region, a Persian comma and the count of sellers. No region and
  // 0 offers give an empty string, which the label leaves out.
  const facts = [regionName, offersCount > 0 && `${offersCount} ${copyText('فروشنده')}`].filter(Boolean).join('، ')
  // Serves the label only; the visible price is drawn by MoneyText from the same fromPrice.
  const price = fromPrice && `${copyText('از')} ${fromPrice.formatted} ${fromPrice.unit}`
  return (
    <PictureTile
      data-testid={`market-product-${slug}`}
      width={width}
      label={[title, !available && soldOut, atOnce, facts, price].filter(Boolean).join('، ')}
      onPress={() => void navigator.push(marketProductLocation(slug))}
      picture={<GoodsPicture url={image} transparentUrl={transparentImage} />}
      cover={!available && soldOut}
      badge={atOnce && <PictureTileBadge text={atOnce} instant />}
    >
      <Text type="heading-6" weight={700} lineHeight={1.45} lines={2} className={styles.title}>
        {title}
      </Text>
      <Text type="body-3" color="text-secondary" lines={1} className={styles.facts}>
        {facts}
      </Text>
      <div className={styles.price}>
        {fromPrice ? (
          <MoneyText money={fromPrice} prefix={copyText('از')} weight={800} color="readable-accent" />
        ) : (
          <Text type="body-3" color="text-muted">
            {copyText('فعلاً پیشنهادی نیست')}
          </Text>
        )}
      </div>
    </PictureTile>
  )
}
