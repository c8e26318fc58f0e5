/*
 * Puts the user's tickets on a page with a toolbar above them, a refresh button and a button for a
 * new ticket. A TicketListState holds status and search and fetches the pages, while usePagedList
 * asks it for them and gets both filters as its question. The toolbar changes that same state, so
 * a new filter reaches the list with the next render. The overview is watched separately and
 * decides whether a new ticket can be started.
 */
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { AddIcon, NothingFoundIcon, RetryIcon, SupportIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { newTicketLocation, ticketLocation } from '../locations.ts'
import { supportOverviewProvider } from '../providers.ts'
import { ticketListSkeletonSamples } from '../sample-tickets.ts'
import { WaitingIcon } from '../support-icons.ts'
import { showTicketLimit } from './show-ticket-limit.tsx'
import { TicketListToolbar } from './TicketListToolbar.tsx'
import { TicketTile } from './TicketTile.tsx'
import { isNarrowed, TicketListState } from './ticket-list-state.ts'

/**
 * Given to the page frame and to the list inside it, so that both stop growing at the same width.
 */
const maxWidth = 900

/** The tickets of the signed-in user, to be searched and filtered. */
export function TicketList() {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { value: overview } = useWatch(supportOverviewProvider)
  const [state, tickets] = useNotifier(() => new TicketListState(container))
  // The question holds just what changes the answer. Counts are left out because they arrive with
  // a fetched page: the answer would then change its own question.
  const list = usePagedList((page) => tickets.fetchPage(page), {
    question: JSON.stringify([state.status, state.search]),
    reloadOn: ['support'],
  })
  // Until the overview is there, the limit counts as not reached and the form can be opened.
  const limitReached = overview?.limitReached ?? false

  // The overview is no part of the paged list, so notices and limit need their own reload. It is
  // invalidated first because fetchPage loads it along with the tickets.
  const refreshTicketList = () => {
    container.invalidate(supportOverviewProvider)
    void list.refresh()
  }
  // At the limit the button still works, but opens the sheet with the reason instead of the form.
  const startNewTicket = () => void (limitReached ? showTicketLimit() : navigator.push(newTicketLocation))

  // An empty list means one of two things. With a filter or search on, nothing matched, and the
  // button clears both; otherwise there are no tickets yet, and the user is invited to write one,
  // without a button label at the limit.
  const empty = isNarrowed(state) ? (
    <EmptyState
      title={copyText('تیکتی پیدا نشد')}
      message={copyText('جست‌وجو یا وضعیت دیگری را امتحان کنید.')}
      icon={NothingFoundIcon}
      actionLabel={copyText('همهٔ تیکت‌ها')}
      onAction={() => tickets.clearFilters()}
    />
  ) : (
    <EmptyState
      title={copyText('هنوز تیکتی ثبت نکرده‌اید')}
      message={copyText('سؤال یا مشکلی دارید؟ یک تیکت بنویسید؛ پاسخ پشتیبانی همین‌جا و در اعلان‌ها به شما می‌رسد.')}
      icon={SupportIcon}
      actionLabel={limitReached ? undefined : copyText('ثبت تیکت')}
      onAction={startNewTicket}
    />
  )

  return (
    <PageFrame
      title={copyText('پشتیبانی')}
      actions={<IconButton icon={RetryIcon} label={copyText('به‌روزرسانی')} onPress={refreshTicketList} />}
      scrolls={false}
      maxWidth={maxWidth}
      footer={
        <PrimaryButton
          data-testid="new-ticket"
          label={copyText('تیکت جدید')}
          icon={limitReached ? WaitingIcon : AddIcon}
          onPress={startNewTicket}
        />
      }
    >
      <PagedListView
        list={list}
        header={<TicketListToolbar state={state} tickets={tickets} overview={overview} />}
        renderItem={(ticket) => <TicketTile ticket={ticket} onPress={opening(navigator, ticketLocation(ticket.id))} />}
        gap={10}
        maxWidth={maxWidth}
        placeholders={ticketListSkeletonSamples}
        empty={empty}
      />
    </PageFrame>
  )
}
