/*
 * Picks between a product's two pictures by theme. The cut-out is used when the theme is dark and
 * the product has one; otherwise the full picture fills the box.
 */
import { useWatch } from '#core/state/react.ts'
import { isDarkProvider } from '#core/theme/is-dark.ts'
import { BagIcon } from '#ui/icons.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import type { CatalogProduct } from './catalog-product.ts'
import styles from './ProductTile.module.css'

export function ProductTileImage({ product }: { product: CatalogProduct }) {
  const { name, imageUrl, transparentImageUrl } = product
  // The hook comes first in the condition, so that && can't skip it and it runs on each render.
  const isCutOut = useWatch(isDarkProvider) && transparentImageUrl !== null
  return (
    <div className={isCutOut ? styles.cutOut : styles.full}>
      <RemoteImage
        url={isCutOut ? transparentImageUrl : imageUrl}
        width="100%"
        height="100%"
        fit={isCutOut ? 'contain' : 'cover'}
        radius={0}
        fallbackIcon={BagIcon}
        label={name}
        background={isCutOut ? 'transparent' : 'sunken'}
      />
    </div>
  )
}
