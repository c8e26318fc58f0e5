/*
 * Lays out products in as many columns as the width allows, for pages that do their own scrolling.
 * By the shared layout, 360 pixels give floor(372 / 238) = 1, raised to 2 columns, and 1280 give
 * 5.
 */
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { MaxWidthBox } from '#ui/layout/MaxWidthBox.tsx'
import type { CatalogProduct } from './catalog-product.ts'
import { ProductTile } from './ProductTile.tsx'
import { productGridLayout } from './product-grid-layout.ts'

interface ProductGridProps {
  products: readonly CatalogProduct[]
  /**
   * Without it, the number of rows is left to the columns' own default.
   */
  maxRows?: number
}

/** Products inside a page that scrolls as a whole. */
export function ProductGrid({ products, maxRows }: ProductGridProps) {
  return (
    <MaxWidthBox maxWidth={productGridLayout.maxWidth}>
      <EqualColumns columns={productGridLayout.columns} maxRows={maxRows} inSteps>
        {products.map((product, index) => (
          <ProductTile key={index} product={product} />
        ))}
      </EqualColumns>
    </MaxWidthBox>
  )
}
