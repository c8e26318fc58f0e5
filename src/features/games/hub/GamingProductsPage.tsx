/*
 * Shows one kind of product in full, picked from the same hub data that the hub page watches, so
 * there is no separate request for it here. Refresh and retry therefore act on the whole hub.
 */
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProductGrid } from '#features/catalog/ProductGrid.tsx'
import { skeletonCatalogProducts } from '#features/catalog/sample-products.ts'
import { EmptyIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { type GamingProductKind, productsOfKind } from './gaming-hub.ts'
import { kindTitles } from './product-kinds.ts'
import { gamingHubProvider } from './providers.ts'

/** All products of a kind for gamers. */
export function GamingProductsPage({ kind }: { kind: GamingProductKind }) {
  const copyText = useCopyText()
  const container = useContainer()
  const hub = useWatch(gamingHubProvider)
  // The title relies on `kindTitles` listing every kind, hence the `!`. The hub's state is spread
  // and only its value replaced, so its other fields reach the view unchanged. While there is no
  // value, `&&` passes that on instead of an empty list, which would count as loaded and show the
  // empty state.
  return (
    <PageFrame
      title={copyText(new Map(kindTitles).get(kind)!)}
      maxWidth={1280}
      onRefresh={() => container.reload(gamingHubProvider)}
    >
      <AsyncValueView
        value={{ ...hub, value: hub.value && productsOfKind(hub.value, kind) }}
        sample={skeletonCatalogProducts(12)}
        onRetry={() => container.invalidate(gamingHubProvider)}
        isEmpty={(products) => products.length === 0}
        empty={
          <EmptyState
            icon={EmptyIcon}
            title={copyText('فعلاً موردی نیست')}
            message={copyText('کمی بعد دوباره سر بزنید.')}
          />
        }
      >
        {(products) => <ProductGrid products={products} />}
      </AsyncValueView>
    </PageFrame>
  )
}
