import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { SearchBox } from '#ui/fields/SearchBox.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageBody } from '#ui/layout/PageBody.tsx'
import { centeredContentPadding } from '#ui/layout/spacing.ts'
import { TopBarPage } from '#ui/layout/TopBarPage.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { GlobalSearchState } from './global-search-state.ts'
import { SearchResultsView } from './SearchResultsView.tsx'

const maxWidth = 900

/** Finds anything that the shop has. */
export function GlobalSearchScreen({ query = '' }: { query?: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const [{ loading, value: results, error }, search] = useNotifier(() => new GlobalSearchState(container, query))
  return (
    <TopBarPage title={copyText('جست‌وجو در وارنلو')}>
      <Column padding={{ x: centeredContentPadding(16, maxWidth), top: 8, bottom: 4 }}>
        <SearchBox
          data-testid="global-search-field"
          hint={copyText('محصول، بازی، هوش مصنوعی، شماره یا سرور…')}
          initial={query}
          autoFocus={query === ''}
          onSearch={(text) => void search.runSearch(text)}
        />
      </Column>
      <PageBody maxWidth={maxWidth} dragHidesKeyboard>
        {results && !loading ? (
          <SearchResultsView {...results} />
        ) : error !== undefined ? (
          <ErrorStateView error={error} onRetry={() => void search.retry()} />
        ) : (
          <Column grow align="center" justify="center">
            <Spinner size={32} />
          </Column>
        )}
      </PageBody>
    </TopBarPage>
  )
}
