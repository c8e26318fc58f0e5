import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { requireSignIn, useIsSignedIn } from '#features/account/navigation.ts'
import { WarningIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { sellerStorefrontProvider } from '../market-repository.ts'
import { renderMissing } from '../parts/render-missing.tsx'
import { skeletonProducts, skeletonSeller } from '../records/sample-goods.ts'
import { skeletonReviews } from '../records/sample-trades.ts'
import { showReportSheet } from '../reports/ReportSheet.tsx'
import { StorefrontBody } from './StorefrontBody.tsx'
import { StorefrontHeader } from './StorefrontHeader.tsx'
import { StorefrontState } from './storefront-state.ts'

const sample = { seller: skeletonSeller, products: skeletonProducts, reviews: skeletonReviews }

/** The public page of a store. */
export function SellerStorefrontScreen({ slug }: { slug: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const isSignedIn = useIsSignedIn()
  const storefrontData = sellerStorefrontProvider(slug)
  const loaded = useWatch(storefrontData)
  const [{ toggling, asking }, page] = useNotifier(() => new StorefrontState(container, navigator, slug))
  const forUser = (action: () => unknown) => requireSignIn(navigator, isSignedIn, () => void action())
  const seller = loaded.value?.seller
  return (
    <PageFrame
      title={seller?.name ?? copyText('فروشگاه')}
      onRefresh={() => container.reload(storefrontData)}
      actions={
        seller &&
        !seller.mine && (
          <ActionMenuButton
            label={copyText('بیشتر')}
            data-testid="store-menu"
            actions={[
              {
                label: copyText('گزارش تخلف'),
                icon: WarningIcon,
                onPress: () => forUser(() => showReportSheet(container, { type: 'seller', slug })),
              },
            ]}
          />
        )
      }
    >
      <AsyncValueView
        value={loaded}
        sample={sample}
        onRetry={() => container.invalidate(storefrontData)}
        renderError={renderMissing}
      >
        {(storefront) => (
          <>
            <StorefrontHeader
              seller={storefront.seller}
              isToggling={toggling}
              isAsking={asking}
              onToggleFollow={() => forUser(() => page.toggleFollow())}
              onMessage={() => forUser(() => page.writeToSeller())}
            />
            <StorefrontBody storefront={storefront} />
          </>
        )}
      </AsyncValueView>
    </PageFrame>
  )
}
