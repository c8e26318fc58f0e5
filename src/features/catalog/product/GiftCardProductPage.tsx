/*
 * Loads a product by its slug and chooses the page for it. Until there is a value, a sample
 * product stands in for it, or an error with a way to retry. A product that can also be sold gets
 * panes for both directions, any other one the buy pane. The form's state is created here, above
 * these branches, so it outlives the switch from sample to product.
 */
import { ApiException } from '#core/api/api-exception.ts'
import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { PageBody } from '#ui/layout/PageBody.tsx'
import { TopBarPage } from '#ui/layout/TopBarPage.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { NotFoundState } from '../NotFoundState.tsx'
import { giftCardProductProvider } from '../providers.ts'
import { BuyPane } from './BuyPane.tsx'
import { GiftCardProductState, type ProductPageInput } from './gift-card-product-state.ts'
import { ProductDetails } from './ProductDetails.tsx'
import { ProductHero } from './ProductHero.tsx'
import { SellablePanes } from './SellablePanes.tsx'
import { skeletonGiftCardProduct } from './sample-product.ts'

/**
 * Claims just the "not found" refusal, with the server's message as title. For other errors it
 * returns false and renders nothing of its own.
 */
const renderMissing = (error: unknown) =>
  error instanceof ApiException && error.kind === 'NOT_FOUND' && <NotFoundState title={error.message} />

export function GiftCardProductPage(input: ProductPageInput) {
  const container = useContainer()
  const navigator = useNavigator()
  const { id } = usePage()
  const [state, form] = useNotifier(() => new GiftCardProductState(container, navigator, id, input))
  const loaded = useWatch(giftCardProductProvider(input.slug))
  // The value is looked at before any error, so a product that is there stays on screen whatever
  // else the loaded state says.
  const product = loaded.value
  return (
    <TopBarPage title={product?.summary.name}>
      {!product ? (
        <PageBody maxWidth={900}>
          <AsyncValueView
            value={loaded}
            sample={skeletonGiftCardProduct}
            onRetry={() => container.invalidate(giftCardProductProvider(input.slug))}
            renderError={renderMissing}
          >
            {(sample) => (
              <>
                <ProductHero product={sample} />
                <ProductDetails product={sample} state={state} form={form} />
              </>
            )}
          </AsyncValueView>
        </PageBody>
      ) : product.sell ? (
        <SellablePanes product={product} sell={product.sell} state={state} form={form} input={input} />
      ) : (
        <BuyPane header={<ProductHero product={product} />} product={product} state={state} form={form} />
      )}
    </TopBarPage>
  )
}
