/*
 * Lists the user's earlier ads in a sheet and opens the chosen one on the screen that asked for
 * it. The list reads through the repository of the given `AdCopyScreenState`, and the chosen id
 * goes back to that state's `openContent`, which also clears what the last run told.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { HistoryList } from '#features/ai/hub/texts/HistoryList.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { MegaphoneIcon } from '#ui/icons.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import type { AdCopyScreenState } from './ad-copy-screen-state.ts'

/** Lets the user choose an earlier ad, and opens it. */
export const openAdHistory = (state: AdCopyScreenState) =>
  chooseFromHistory(state, {
    title: copyText('تبلیغ‌های من'),
    build: (choose) => <AdHistorySheet state={state} onChoose={choose} />,
    open: (id) => state.openContent(id),
  })

interface AdHistorySheetProps {
  state: AdCopyScreenState
  onChoose: (id: string) => void
}

function AdHistorySheet({ state, onChoose }: AdHistorySheetProps) {
  const copyText = useCopyText()
  // The repository's list is treated as complete: `hasMore` is false for whatever page is asked
  // for, which is why the label for loading more can stay empty.
  const list = usePagedList(async (page) => {
    const items = await state.repository.list('ad_copy_generator')
    return { items, hasMore: false, page }
  })
  // A row is named by its title, then its topic, then a general word. Both are trimmed first, so a
  // title of spaces falls through to the topic.
  return (
    <HistoryList list={list} emptyText={copyText('هنوز تبلیغی نساخته‌اید.')} moreLabel="">
      {({ id, title, topic, updatedAt }) => (
        <ActionRow
          key={id}
          icon={MegaphoneIcon}
          title={wrapLtrRuns(title?.trim() || topic?.trim() || copyText('تبلیغ'))}
          titleLines={2}
          subtitle={updatedAt && relativeTimeText(updatedAt)}
          onPress={() => onChoose(id)}
          data-testid={`history-${id}`}
        />
      )}
    </HistoryList>
  )
}
