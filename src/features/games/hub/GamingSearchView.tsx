/*
 * Runs the search for a query through a provider and shows results, a failure or a spinner. The
 * provider is chosen by the query alone; the scope is applied afterwards in `Results`, so changing
 * it filters what is already there and starts no new search.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProductGrid } from '#features/catalog/ProductGrid.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { NothingFoundIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { SteamHitRow } from '../steam/SteamHitRow.tsx'
import { PlayStationGameRow } from './PlayStationGameRow.tsx'
import { gamingSearchProvider } from './providers.ts'
import type { GamingSearchResults, GamingSearchScope } from './run-gaming-search.ts'

interface GamingSearchViewProps {
  query: string
  scope: GamingSearchScope
}

/** What there is for a query, as far as its scope shows it. */
export function GamingSearchView({ query, scope }: GamingSearchViewProps) {
  const container = useContainer()
  // Kept in a variable because the retry has to invalidate the very provider that is watched.
  const search = gamingSearchProvider(query)
  const { value: results, error } = useWatch(search)
  // Results are checked before the error, so a failure doesn't hide results that are there.
  if (results) return <Results query={query} scope={scope} results={results} />
  if (error !== undefined) {
    return <ErrorStateView error={error} alwaysRetry onRetry={() => container.invalidate(search)} />
  }
  // Neither results nor an error yet: the search is still under way.
  return (
    <Column grow align="center" justify="center">
      <Spinner size={32} />
    </Column>
  )
}

function Results({ query, scope, results }: GamingSearchViewProps & { results: GamingSearchResults }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // Gives the items back if the scope covers their place, or an empty list. With the scope
  // "steam", 3 products and 2 Steam hits become 0 and 2.
  const shown = <Item,>(place: GamingSearchScope, items: readonly Item[]) =>
    scope === 'all' || scope === place ? items : []
  const products = shown('products', results.products)
  const steamHits = shown('steam', results.steamHits)
  const playStationGames = shown('playstation', results.playStationGames)
  // The query is encoded because it may hold characters with a meaning in addresses: "a&b" turns
  // into "a%26b" and stays one value.
  const openAll = () => void navigator.push(`/store/playstation?q=${encodeURIComponent(query)}`)

  // Counts what the scope lets through, so this also appears when only other scopes have results.
  // That is why the message suggests another category.
  if (products.length + steamHits.length + playStationGames.length === 0) {
    return (
      <EmptyState
        icon={NothingFoundIcon}
        artKey="gaming"
        title={copyText('چیزی پیدا نشد')}
        message={copyText('نام دیگری را امتحان کنید یا دستهٔ دیگری را بگردید.')}
      />
    )
  }
  // Sections without items are left out with their headers. The PlayStation header gets its action
  // only if there are more games than the search brought, and it then opens the full list with the
  // same query.
  return (
    <>
      {products.length > 0 && (
        <section>
          <SectionHeader title={copyText('گیفت کارت، شارژ و اشتراک')} />
          <ProductGrid products={products} />
        </section>
      )}
      {steamHits.length > 0 && (
        <section>
          <SectionHeader title={copyText('بازی‌های استیم')} />
          <Column gap={10}>
            {steamHits.map((hit, index) => (
              <SteamHitRow key={index} hit={hit} />
            ))}
          </Column>
        </section>
      )}
      {playStationGames.length > 0 && (
        <section>
          <SectionHeader
            title={copyText('بازی‌های پلی‌استیشن')}
            {...(results.playStationHasMore && { actionLabel: copyText('مشاهده همه'), onAction: openAll })}
          />
          <PlayStationGameRow games={playStationGames} />
        </section>
      )}
    </>
  )
}
