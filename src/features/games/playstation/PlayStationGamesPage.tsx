/*
 * Lists the PlayStation games page by page, with a search box, a platform switch and capacity
 * chips above them. PlayStationGamesState holds the filter and loads the pages, while usePagedList
 * keeps the list itself; every control goes through the local filter function, which touches both.
 * The state also carries what the header shows of the catalogue and whether the store is
 * unavailable, in which case a panel takes the place of the whole list.
 */
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SearchBox } from '#ui/fields/SearchBox.tsx'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { GameIcon, NothingFoundIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { ComingSoonPanel } from '../ComingSoonPanel.tsx'
import { PsGameCard } from './PsGameCard.tsx'
import { PsIntroCard } from './PsIntroCard.tsx'
import { PlayStationGamesState, type PsGamesFilter } from './playstation-games-state.ts'
import { psGridLayout } from './ps-grid-layout.ts'
import { skeletonPsGames } from './sample-ps-games.ts'

/**
 * The filter to start with. Both may be left out, and later changes are made in the state, not
 * here.
 */
interface PlayStationGamesPageProps {
  platform?: string
  query?: string
}

export function PlayStationGamesPage(input: PlayStationGamesPageProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const [state, games] = useNotifier(() => new PlayStationGamesState(container, input))
  // loadPage gets only the page number, so the filter it applies has to be in the state already.
  // The slug identifies a game across pages.
  const list = usePagedList((page) => games.loadPage(page), { keyOf: ({ slug }) => slug })
  // The state must change before the refresh, or the list would be loaded again with the old
  // filter. A change names only the fields it sets: choosing PS5 passes just the platform and says
  // nothing of the query or capacity.
  const filter = (change: Partial<PsGamesFilter>) => {
    games.filter(change)
    void list.refresh()
  }
  const { query, platform, capacity, catalogue, unavailable } = state
  const title = copyText('اکانت قانونی پلی‌استیشن')

  // This return has to stay below the hooks, which React needs to run in the same order on each
  // render. The panel's path follows the chosen platform: PS5 gives /playstation/ps5, and no
  // platform gives /playstation.
  if (unavailable) {
    return (
      <PageFrame title={title}>
        <ComingSoonPanel sitePath={`/playstation${platform ? `/${platform.toLowerCase()}` : ''}`} />
      </PageFrame>
    )
  }
  // The page itself does not scroll, as the list does that and carries the filters along as its
  // header. They therefore stay within reach when nothing is found. The null entries of the
  // platform switch and the chips mean no restriction, and the chips appear only if the catalogue
  // names some capacities.
  return (
    <PageFrame title={title} scrolls={false}>
      <PagedListView
        list={list}
        renderItem={(game) => <PsGameCard game={game} />}
        {...psGridLayout}
        placeholders={skeletonPsGames}
        header={
          <Column gap={12} padding={{ x: 16, top: 8 }}>
            <PsIntroCard {...catalogue} />
            <SearchBox
              data-testid="ps-search"
              hint={copyText('نام بازی را جست‌وجو کنید…')}
              initial={query}
              onSearch={(text) => filter({ query: text })}
            />
            <SegmentedChoice
              items={[
                { value: null, label: copyText('همه') },
                { value: 'PS5', label: 'PS5', icon: GameIcon },
                { value: 'PS4', label: 'PS4', icon: GameIcon },
              ]}
              selected={platform}
              onSelect={(platform) => filter({ platform })}
            />
            {catalogue.capacityFilters.length > 0 && (
              <ScrollStrip>
                {[{ key: null, label: copyText('همهٔ ظرفیت‌ها') }, ...catalogue.capacityFilters].map(({ key, label }) => (
                  <SelectChip
                    key={key}
                    data-testid={`ps-cap-filter-${key ?? 'all'}`}
                    label={label}
                    selected={key === capacity}
                    onPress={() => filter({ capacity: key })}
                  />
                ))}
              </ScrollStrip>
            )}
          </Column>
        }
        empty={
          <EmptyState
            icon={NothingFoundIcon}
            title={copyText(query ? 'بازی‌ای با این نام پیدا نشد' : 'فعلاً بازی‌ای نیست')}
            message={copyText('نام دیگری را امتحان کنید.')}
          />
        }
      />
    </PageFrame>
  )
}
