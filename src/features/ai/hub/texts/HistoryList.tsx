import type { ReactNode } from 'react'
import { failureMessage } from '#core/api/failures.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { ExpandIcon } from '#ui/icons.tsx'
import type { PagedListController } from '#ui/lists/paged-list-controller.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { WideRows } from '#ui/rows/WideRows.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { SkeletonList } from '#ui/status/SkeletonList.tsx'
import { Text } from '#ui/text/Text.tsx'

interface HistoryListProps<Item> {
  list: PagedListController<Item>
  emptyText: string
  moreLabel: string
  /** The row of one item, with a key. */
  children: (item: Item) => ReactNode
}

/** What a user has made with a tool before, in a sheet. */
export function HistoryList<Item>({ list, emptyText, moreLabel, children }: HistoryListProps<Item>) {
  const copyText = useCopyText()
  const { items, hasMore, loading, error } = useNotifierState(list)
  const loadMore = async () => {
    await list.loadMore()
    const failure = list.state.error
    if (failure !== undefined) showToast(copyText(failureMessage(failure)), 'danger')
  }
  if (items.length === 0 && error !== undefined) {
    return <ErrorStateView error={error} onRetry={() => void list.refresh()} />
  }
  if (items.length === 0 && (loading || hasMore)) return <SkeletonList />
  if (items.length === 0) {
    return (
      <Text color="text-muted" align="center" style={{ paddingBlock: 20 }}>
        {emptyText}
      </Text>
    )
  }
  return (
    <WideRows>
      {items.map(children)}
      {hasMore && (
        <AppButton
          variant="ghost"
          icon={ExpandIcon}
          label={moreLabel}
          loading={loading}
          onPress={() => void loadMore()}
          data-testid="history-more"
        />
      )}
    </WideRows>
  )
}
