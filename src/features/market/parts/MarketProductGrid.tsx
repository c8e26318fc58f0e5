/*
 * Lays products out in equal columns, one card for each, keyed by slug, so a slug may occur only
 * once in the list.
 */
import { clamp } from '#core/clamp.ts'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import type { MarketProduct } from '../records/market-product.ts'
import { MarketProductCard } from './MarketProductCard.tsx'

/**
 * A width of 360 gives 1, raised to 2; 600 gives 3; 1000 gives 5, lowered to 4.
 */
const columns = (width: number) => clamp(Math.floor(width / 190), 2, 4)

/** Products inside a page that scrolls as a whole. */
export function MarketProductGrid({ products }: { products: readonly MarketProduct[] }) {
  return (
    <EqualColumns columns={columns}>
      {products.map((product) => (
        <MarketProductCard key={product.slug} product={product} />
      ))}
    </EqualColumns>
  )
}
