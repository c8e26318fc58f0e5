/*
 * Draws what stands above the tickets: heading, search box, filter button, count tiles, notices
 * and the card about the limit. It keeps nothing itself: values come from props, and changes go to
 * the TicketListState handed in as tickets. Typed text ends in its search(), tiles and popover in
 * its toggleStatus(). Counts come with the list's first page, notices and limit with the overview,
 * so either part can be there without the other.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { FilterButton } from '#ui/fields/FilterButton.tsx'
import { SearchBox } from '#ui/fields/SearchBox.tsx'
import { Icon, SupportIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ScreenHeading } from '#ui/rows/ScreenHeading.tsx'
import { LoadingSkeleton } from '#ui/status/LoadingSkeleton.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { SupportNoticeCard } from '../SupportNoticeCard.tsx'
import { WaitingIcon } from '../support-icons.ts'
import type { SupportOverview } from '../support-overview.ts'
import { openTicketFilter } from './open-ticket-filter.tsx'
import { ticketLimitText } from './show-ticket-limit.tsx'
import { TicketCountTiles } from './TicketCountTiles.tsx'
import type { TicketStatusCounts } from './ticket-filters.ts'
import type { TicketFilterProps } from './ticket-list-state.ts'

interface TicketListToolbarProps extends TicketFilterProps {
  /**
   * While undefined, notices and limit card are left out without a placeholder.
   */
  overview: SupportOverview | undefined
}

/** Stands above the list: title, search, counts and what the server wants known. */
export function TicketListToolbar({ state, tickets, overview }: TicketListToolbarProps) {
  const copyText = useCopyText()
  // The three kinds of value differ: undefined means no answer yet and draws a skeleton; null
  // means that the answer failed or had no counts, and leaves out the whole filter block with its
  // search box; an object draws it.
  const { counts } = state
  return (
    <Column gap={12} padding={{ x: 16, top: 8 }}>
      <ScreenHeading
        as="h2"
        icon={SupportIcon}
        title={copyText('تیکت‌های پشتیبانی')}
        text={copyText('پیگیری درخواست‌ها و گفت‌وگو با تیم پشتیبانی وارنلو')}
      />
      {counts === undefined ? (
        <LoadingSkeleton>
          <TicketFilters state={state} tickets={tickets} counts={noCounts} />
        </LoadingSkeleton>
      ) : (
        counts && <TicketFilters state={state} tickets={tickets} counts={counts} />
      )}
      {overview?.notices.map((notice, index) => (
        <SupportNoticeCard key={index} notice={notice} />
      ))}
      {overview?.limitReached && (
        <GlowCard radius={18}>
          <Row gap={12} align="start">
            <Icon icon={WaitingIcon} size={22} color="warning" />
            <Text lineHeight={1.7}>{copyText(ticketLimitText)}</Text>
          </Row>
        </GlowCard>
      )}
    </Column>
  )
}

/**
 * Stands in for the counts in the skeleton, so that the tiles have a number to show for each
 * filter.
 */
const noCounts = { all: 0, in_review: 0, answered: 0, closed: 0 }

function TicketFilters({ state, tickets, counts }: TicketFilterProps & { counts: TicketStatusCounts }) {
  const copyText = useCopyText()
  // As the search box's key, clearings makes React mount a new, empty box when it goes from 0 to
  // 1. The box isn't given the search text, so resetting the state alone would leave the old words
  // in it.
  const { status, clearings } = state
  return (
    <Column gap={12}>
      <Row gap={8}>
        <div style={{ flex: 1, minInlineSize: 0 }}>
          <SearchBox
            key={clearings}
            data-testid="support-search"
            hint={copyText('جست‌وجو در تیکت‌ها…')}
            onSearch={(text) => tickets.search(text)}
          />
        </div>
        <FilterButton
          data-testid="support-filter"
          isActive={status !== 'all'}
          onPress={(button) => void openTicketFilter(button, tickets)}
        />
      </Row>
      <TicketCountTiles counts={counts} status={status} onChoose={(chosen) => tickets.toggleStatus(chosen)} />
    </Column>
  )
}
