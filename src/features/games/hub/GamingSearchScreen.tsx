/*
 * Holds the query and the scope of a search and shows either a prompt or the results. The search
 * box and the chips change these two states, and `GamingSearchView` gets both. It is mounted only
 * once the query is long enough, so shorter input starts no search.
 */
import { useState } from 'react'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SearchBox } from '#ui/fields/SearchBox.tsx'
import { GameIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageBody } from '#ui/layout/PageBody.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { centeredContentPadding } from '#ui/layout/spacing.ts'
import { TopBarPage } from '#ui/layout/TopBarPage.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { GamingSearchView } from './GamingSearchView.tsx'
import { gamingHubProvider } from './providers.ts'
import type { GamingSearchScope } from './run-gaming-search.ts'

/**
 * Both props are starting values: later changes to them don't move a screen that is already
 * mounted.
 */
interface GamingSearchScreenProps {
  query?: string
  scope: GamingSearchScope
}

/**
 * In the order of the chips. The names also form the chips' test ids.
 */
const scopes: readonly [GamingSearchScope, label: string][] = [
  ['all', 'همه'],
  ['steam', 'استیم'],
  ['playstation', 'پلی‌استیشن'],
  ['products', 'گیفت کارت و شارژ'],
]

/**
 * In characters: "a" keeps the prompt on screen, "ab" brings the results.
 */
const shortestQuery = 2
/**
 * Shared by the header's padding and the page body, so that their edges line up.
 */
const maxWidth = 900

/** Finds games and credit for games in one go. */
export function GamingSearchScreen({ query: firstQuery = '', scope: firstScope }: GamingSearchScreenProps) {
  const copyText = useCopyText()
  // Trimmed before its length is checked: " a " counts as one character. The search box still gets
  // the text as it came.
  const [query, setQuery] = useState(firstQuery.trim())
  const [scope, setScope] = useState(firstScope)
  // Every search needs the hub, so it loads while the user types.
  useWatch(gamingHubProvider, () => null)
  // The box takes the focus only when no query was given, so a page opened with one shows its
  // results first.
  return (
    <TopBarPage title={copyText('جست‌وجو در گیمینگ')}>
      <Column gap={12} padding={{ x: centeredContentPadding(16, maxWidth), y: 8 }}>
        <SearchBox
          data-testid="gaming-search"
          hint={copyText('جست‌وجوی بازی، گیفت کارت یا سرویس…')}
          initial={firstQuery}
          autoFocus={firstQuery === ''}
          onSearch={setQuery}
        />
        <Row gap={8} wrap>
          {scopes.map(([name, label]) => (
            <SelectChip
              key={name}
              data-testid={`gaming-scope-${name}`}
              label={copyText(label)}
              selected={name === scope}
              onPress={() => setScope(name)}
            />
          ))}
        </Row>
      </Column>
      <PageBody maxWidth={maxWidth} dragHidesKeyboard>
        {query.length >= shortestQuery ? (
          <GamingSearchView query={query} scope={scope} />
        ) : (
          <EmptyState
            icon={GameIcon}
            title={copyText('دنبال چه بازی‌ای هستید؟')}
            message={copyText('نام بازی، گیفت کارت یا سرویس را به فارسی یا انگلیسی بنویسید.')}
          />
        )}
      </PageBody>
    </TopBarPage>
  )
}
