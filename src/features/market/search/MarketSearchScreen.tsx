/*
 * Searches the market and shows the finds as a paged grid. The props fill one filter object at the
 * start; the search box and the chips then change parts of it through `filter`. The paged list
 * gets the filters as its question, by which a new search differs from the next page of the same
 * one. Changes stay in this component and are not written to the address.
 */
import { useState } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SearchBox } from '#ui/fields/SearchBox.tsx'
import { NothingFoundIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { centeredContentPadding } from '#ui/layout/spacing.ts'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { marketHomeLocation } from '../locations.ts'
import { marketRepositoryProvider, type SearchFilters } from '../market-repository.ts'
import { MarketProductCard } from '../parts/MarketProductCard.tsx'
import { skeletonProducts } from '../records/sample-goods.ts'
import { SearchFilterChips } from './SearchFilterChips.tsx'

/**
 * The search box and the list share this width so that their edges meet. The box works with 900 -
 * 32 = 868, which is the width less 16 on either side.
 */
const maxWidth = 900
/** As many as it takes for no card to be wider than 220. */
const columns = (width: number) => Math.ceil((width + 12) / 232)

/**
 * A value that is left out counts as not set. When none of the four is set, the search box takes
 * the focus.
 */
interface MarketSearchScreenProps {
  query?: string
  category?: string
  brand?: string
  sort?: string
}

/** Finds what people sell, by words and by what is set at first or chosen here. */
export function MarketSearchScreen({ query = '', category = '', brand = '', sort = '' }: MarketSearchScreenProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const repository = useWatch(marketRepositoryProvider)
  // The props count for the first render alone, as `useState` ignores its argument later on. No
  // prop sets `delivery`, so it can just be chosen in the chips.
  const [filters, setFilters] = useState<SearchFilters>({ q: query, category, brand, sort, delivery: '' })
  // Merges into the latest filters and not into those of this render, so changes made in quick
  // succession do not undo each other.
  const filter = (change: Partial<SearchFilters>) => setFilters((others) => ({ ...others, ...change }))
  // As JSON, equal filters give equal text, although the object is a new one after each change.
  // The spread above keeps the order of the keys, so the order of the choices makes no difference.
  const list = usePagedList((page) => repository.search(filters, page), { question: JSON.stringify(filters) })
  return (
    <PageFrame title={copyText('جست‌وجو در بازار')} scrolls={false}>
      <div style={{ paddingInline: centeredContentPadding(16, maxWidth - 32), paddingBlockStart: 8 }}>
        <SearchBox
          data-testid="market-search"
          hint={copyText('مثلاً: استیم، پلی‌استیشن، ویندوز…')}
          initial={query}
          autoFocus={!(query || category || brand || sort)}
          onSearch={(q) => filter({ q })}
        />
      </div>
      <PagedListView
        list={list}
        header={
          <div style={{ padding: '12px 16px 0' }}>
            <SearchFilterChips filters={filters} onChange={filter} />
          </div>
        }
        renderItem={(product) => <MarketProductCard product={product} />}
        columns={columns}
        maxWidth={maxWidth}
        placeholders={skeletonProducts}
        empty={
          <EmptyState
            icon={NothingFoundIcon}
            artKey="orders_empty"
            title={copyText('نتیجه‌ای پیدا نشد')}
            message={copyText('عبارت یا فیلتر دیگری را امتحان کنید.')}
            actionLabel={copyText('رفتن به بازار')}
            onAction={() => navigator.replace(marketHomeLocation)}
          />
        }
      />
    </PageFrame>
  )
}
