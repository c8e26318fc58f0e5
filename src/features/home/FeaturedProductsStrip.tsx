/*
 * Shows products as tiles in a strip that scrolls sideways. It only lays them out; the products
 * come from the parent.
 */
import { appearanceProvider } from '#core/config/providers.ts'
import { useWatch } from '#core/state/react.ts'
import { knobNumber } from '#core/theme/appearance.ts'
import type { CatalogProduct } from '#features/catalog/catalog-product.ts'
import { ProductTile } from '#features/catalog/ProductTile.tsx'
import { InSteps } from '#ui/layout/InSteps.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'

export function FeaturedProductsStrip({ products }: { products: readonly CatalogProduct[] }) {
  // Read once here and handed to each tile, so all have the same width, which follows the
  // appearance settings.
  const width = useWatch(appearanceProvider, (appearance) =>
    knobNumber(appearance, 'home.featured.width', 176, 150, 260),
  )
  return (
    <ScrollStrip gap={12}>
      <InSteps by={2}>
        {products.map((product, index) => (
          <ProductTile key={index} product={product} width={width} />
        ))}
      </InSteps>
    </ScrollStrip>
  )
}
