/*
 * Shows the user's earlier posts as a list and opens the one that is pressed. `openHistory` hands
 * the shared chooser a title, a way to build the list and a way to open an id. A press on a row
 * gives that row's id to `choose`, and the chooser's `open` passes an id on to the screen state,
 * which loads the post. The list reads its posts through the same screen state, so it needs that
 * state's repository and tool slug.
 */
import { Captions, Clapperboard } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { type CopyText, copyText, useCopyText } from '#core/theme/copy-text.ts'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { HistoryList } from '#features/ai/hub/texts/HistoryList.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import type { SocialContent } from './social-content.ts'
import type { SocialContentScreenState } from './social-content-screen-state.ts'

export const historyTitle = (isReel: boolean): string => copyText(isReel ? 'سناریوهای من' : 'کپشن‌های من')

/** Lets the user choose an earlier post, and opens it. */
export const openHistory = (state: SocialContentScreenState) =>
  chooseFromHistory(state, {
    title: historyTitle(state.state.config.isReel),
    build: (choose) => <SocialContentHistoryList state={state} onChoose={choose} />,
    open: (id) => state.openContent(id),
  })

interface SocialContentHistoryListProps {
  state: SocialContentScreenState
  onChoose: (id: string) => void
}

function SocialContentHistoryList({ state, onChoose }: SocialContentHistoryListProps) {
  const copyText = useCopyText()
  const { toolSlug, isReel } = state.state.config
  // `list` takes no page number, so one request stands for the whole history. With `hasMore` true,
  // another page would ask for the same posts again.
  const list = usePagedList(async (page) => ({
    items: await state.repository.list(toolSlug),
    hasMore: false,
    page,
  }))
  return (
    <HistoryList
      list={list}
      emptyText={copyText(isReel ? 'هنوز سناریویی نساخته‌اید.' : 'هنوز کپشنی نساخته‌اید.')}
      moreLabel={copyText('قدیمی‌ترها')}
    >
      {(content) => (
        <ActionRow
          key={content.id}
          icon={isReel ? Clapperboard : Captions}
          title={wrapLtrRuns(content.title?.trim() || content.topic?.trim() || copyText('بی‌نام'))}
          titleLines={2}
          subtitle={detailsOf(content, copyText)}
          onPress={() => onChoose(content.id)}
          data-testid={`history-${content.id}`}
        />
      )}
    </HistoryList>
  )
}

/**
 * A status without an entry here is shown as its raw key by `detailsOf`.
 */
const statusLabels = new Map([
  ['draft', 'پیش‌نویس'],
  ['generating', 'در حال ساخت'],
  ['completed', 'آماده'],
  ['failed', 'ناموفق'],
])

/**
 * Parts that are missing are dropped before the join, so a post without a brand reads "status ·
 * time" with no stray dot.
 */
function detailsOf({ status, brandProfile, updatedAt }: SocialContent, copyText: CopyText): string {
  const details = [
    copyText(statusLabels.get(status) ?? status),
    brandProfile?.name,
    updatedAt && relativeTimeText(updatedAt),
  ]
  return wrapLtrRuns(details.filter(Boolean).join(' · '))
}
