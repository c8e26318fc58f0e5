/*
 * Shows the store's gift cards as an endless grid under a search box. The search text lives in the
 * screen's state: the box sets it, and the next fetch sends it to the repository together with the
 * page and the type. Drawing of the list, its placeholders and its empty state is left to the
 * paged list view.
 */
import { useEffect, useState } from 'react'
import { analyticsProvider } from '#core/api/providers.ts'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SearchBox } from '#ui/fields/SearchBox.tsx'
import { NothingFoundIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { centeredContentPadding } from '#ui/layout/spacing.ts'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { ProductTile } from './ProductTile.tsx'
import { productGridLayout } from './product-grid-layout.ts'
import { catalogRepositoryProvider } from './providers.ts'
import { skeletonCatalogProducts } from './sample-products.ts'

interface GiftCardCatalogScreenProps {
  /**
   * Just the starting text: it seeds both the state and the box, and a later change of this prop
   * doesn't reach the state.
   */
  query?: string
  type?: string
}

/** All products, or those of one type. */
export function GiftCardCatalogScreen({ query: firstQuery = '', type }: GiftCardCatalogScreenProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const repository = useWatch(catalogRepositoryProvider)
  const [query, setQuery] = useState(firstQuery)
  // The question holds what the answer depends on besides the page. Searching "steam" in "top_up"
  // gives "top_up steam"; without a type it reads "undefined steam", which still differs.
  const list = usePagedList((page) => repository.fetchProducts({ page, type, q: query }), {
    question: `${type} ${query}`,
    keyOf: ({ slug }) => slug,
  })
  // Depends on the container alone, so typing a search doesn't count as another view.
  useEffect(() => {
    container.read(analyticsProvider).track('service_viewed', { feature: 'gift_cards' })
  }, [container])

  // The box gets 1280 - 32 = 1248 pixels at most, 16 less than the grid on either side.
  return (
    <PageFrame title={copyText('گیفت کارت و اعتبار')} scrolls={false}>
      <div style={{ paddingInline: centeredContentPadding(16, productGridLayout.maxWidth - 32), paddingBlockStart: 8 }}>
        <SearchBox
          outlined
          data-testid="catalog-search"
          hint={copyText('جست‌وجو: اپل، استیم، پلی‌استیشن…')}
          initial={firstQuery}
          onSearch={setQuery}
        />
      </div>
      <PagedListView
        list={list}
        renderItem={(product) => <ProductTile product={product} />}
        {...productGridLayout}
        placeholders={skeletonCatalogProducts(8)}
        empty={
          query ? (
            <EmptyState
              icon={NothingFoundIcon}
              title={copyText('نتیجه‌ای پیدا نشد')}
              message={copyText('عبارت دیگری را امتحان کنید؛ نام فارسی یا انگلیسی محصول هم کار می‌کند.')}
            />
          ) : (
            <EmptyState icon={NothingFoundIcon} title={copyText('محصولی موجود نیست')} />
          )
        }
      />
    </PageFrame>
  )
}
