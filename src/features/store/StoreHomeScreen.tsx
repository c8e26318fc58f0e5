/*
 * Builds the store tab from the app config and the popular products. The config's tiles are split
 * by two fixed key lists: one part feeds the main tile grid, the other feeds both the sheet behind
 * the "other" tile and the grid at the bottom. The popular products are watched in a component of
 * their own, so they are only asked for here once gift cards are available.
 */
import { isServiceAvailable } from '#core/config/app-config.ts'
import { appConfigProvider } from '#core/config/providers.ts'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { catalogLocation } from '#features/catalog/locations.ts'
import { ProductGrid } from '#features/catalog/ProductGrid.tsx'
import { popularProductsProvider } from '#features/catalog/providers.ts'
import { skeletonCatalogProducts } from '#features/catalog/sample-products.ts'
import { ServiceTileGrid } from '#features/home/ServiceTileGrid.tsx'
import { InSteps } from '#ui/layout/InSteps.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { OtherServicesGrid } from './OtherServicesGrid.tsx'
import { StoreSearchBar } from './StoreSearchBar.tsx'
import { showOtherServicesSheet } from './show-other-services-sheet.tsx'

/**
 * A tile whose key is in neither list doesn't show on this screen.
 */
const gridKeys = ['gift_cards', 'virtual_numbers', 'vps', 'ai']
const otherKeys = ['telegram_stars', 'marketplace', 'wallet', 'referral']

/** The store tab. */
export function StoreHomeScreen() {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  // Takes only the value out of the async state. Until there is one, the tiles below are an empty
  // list and the search bar still shows.
  const config = useWatch(appConfigProvider, ({ value }) => value)
  const tiles = config?.tiles ?? []
  // Unlike the main grid, which gets its tiles in any state, this keeps the available ones only.
  // With 'wallet' available and 'referral' in another state, just the wallet is left.
  const others = tiles.filter(({ key, state }) => otherKeys.includes(key) && state === 'available')
  // The returned promise is that of the config reload alone; the popular products are invalidated
  // first and not waited for.
  const refresh = () => {
    container.invalidate(popularProductsProvider)
    return container.read(appConfigProvider.notifier).reload()
  }

  return (
    <PageFrame title={copyText('فروشگاه')} onRefresh={refresh} maxWidth={1280}>
      <StoreSearchBar />
      <InSteps>
        <ServiceTileGrid
          layout="store"
          tiles={tiles.filter(({ key }) => gridKeys.includes(key))}
          onOther={() => void showOtherServicesSheet(navigator, others)}
          otherTitle={copyText('سایر خدمات')}
          otherSubtitle={copyText('خدمات متنوع دیجیتال')}
        />
        {isServiceAvailable(config, 'gift_cards') && <PopularProducts />}
        {others.length > 0 && <OtherServicesGrid services={others} />}
      </InSteps>
    </PageFrame>
  )
}

/**
 * Keeps its own watch, so a change in the products renders this section and not the whole screen.
 * A retry invalidates the same provider that is watched here.
 */
function PopularProducts() {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const products = useWatch(popularProductsProvider)
  return (
    <section>
      <SectionTitle
        title={copyText('محصولات محبوب')}
        actionLabel={copyText('مشاهدهٔ همه')}
        onAction={opening(navigator, catalogLocation())}
      />
      <AsyncValueView
        value={products}
        sample={skeletonCatalogProducts(12)}
        onRetry={() => container.invalidate(popularProductsProvider)}
      >
        {(loaded) => <ProductGrid products={loaded} maxRows={3} />}
      </AsyncValueView>
    </section>
  )
}
