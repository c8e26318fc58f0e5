/*
 * Loads a product's detail by slug and hands its parts to the summary, the offers and the texts,
 * while the page state carries out what the user asks for. The chosen order lives in a provider of
 * its own, apart from the loaded detail, so the two can differ for a while; comparing them tells
 * whether the offers on screen are outdated. The menu's actions and those on an offer pass through
 * the sign-in check, while changing the order is open to guests.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { requireSignIn, useIsSignedIn } from '#features/account/navigation.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { useMarketCheckout } from '../checkout/market-checkout.ts'
import { offerSortProvider, productDetailProvider } from '../market-repository.ts'
import { renderMissing } from '../parts/render-missing.tsx'
import { skeletonProductDetail } from '../records/sample-goods.ts'
import { showReportSheet } from '../reports/ReportSheet.tsx'
import { MarketProductPageState } from './market-product-page-state.ts'
import { ProductActions } from './ProductActions.tsx'
import { ProductOffers } from './ProductOffers.tsx'
import { ProductSummary } from './ProductSummary.tsx'
import { ProductTexts } from './ProductTexts.tsx'

/**
 * The sample needs a sort as well, since the page compares detail.sort with the chosen one. The
 * const assertion keeps 'price' a literal type instead of a plain string.
 */
const sample = { ...skeletonProductDetail, sort: 'price' } as const

/** A product with everybody who sells it. */
export function MarketProductPage({ slug }: { slug: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const isSignedIn = useIsSignedIn()
  const productData = productDetailProvider(slug)
  const loaded = useWatch(productData)
  // Changes as soon as the user chooses, before any new offers are there. After a switch from
  // 'price' to 'trust', detail.sort is still 'price', and the offers count as outdated until a
  // detail with 'trust' arrives.
  const sort = useWatch(offerSortProvider(slug))
  const [, checkout] = useMarketCheckout()
  const [, page] = useNotifier(() => new MarketProductPageState(container, navigator, slug))
  // Wraps the user's actions so that requireSignIn decides whether they run. The result is
  // discarded, so a promise returned by an action isn't awaited here.
  const forUser = (action: () => unknown) => requireSignIn(navigator, isSignedIn, () => void action())
  // Shared by the page's error view and the offers list: a retry from either one invalidates the
  // whole detail, not just the offers.
  const retry = () => container.invalidate(productData)
  return (
    <PageFrame
      title={loaded.value?.product.title ?? copyText('محصول')}
      onRefresh={() => container.reload(productData)}
      actions={
        loaded.value && (
          <ProductActions
            isWishlisted={loaded.value.wishlisted}
            onToggleWishlist={() => forUser(() => page.toggleWishlist())}
            onPriceAlert={() => forUser(() => page.createPriceAlert())}
            onStockAlert={() => forUser(() => page.createStockAlert())}
            onReport={() => forUser(() => showReportSheet(container, { type: 'product', slug }))}
          />
        )
      }
    >
      <AsyncValueView value={loaded} sample={sample} onRetry={retry} renderError={renderMissing}>
        {(detail) => (
          <>
            <ProductSummary detail={detail} />
            <ProductOffers
              offers={detail.offers}
              canTrade={detail.canTrade}
              sort={sort}
              onSort={(next) => container.replace(offerSortProvider(slug), next)}
              // The offers of the order chosen before are no answer to this one.
              outdated={detail.sort === sort ? undefined : { error: loaded.error, onRetry: retry }}
              onBuy={(offer) => forUser(() => page.buy(offer, checkout))}
              onPropose={(offer) => forUser(() => page.proposePrice(offer))}
              onAsk={(offer) => forUser(() => page.ask(offer))}
            />
            <ProductTexts product={detail.product} />
          </>
        )}
      </AsyncValueView>
    </PageFrame>
  )
}
