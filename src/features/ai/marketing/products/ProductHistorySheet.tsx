/*
 * Lets the user pick an earlier product description from a sheet. The list is read from the
 * state's repository, and a pressed row reports just its id. The opener passes that id to the
 * state, which opens the content on the screen behind.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { HistoryList } from '#features/ai/hub/texts/HistoryList.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { PackageIcon } from '#ui/icons.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import type { ProductDescriptionScreenState } from './product-description-screen-state.ts'

/** Lets the user choose an earlier description, and opens it. */
export const openProductHistory = (state: ProductDescriptionScreenState) =>
  chooseFromHistory(state, {
    title: copyText('توضیحات من'),
    // The sheet doesn't open anything itself: it calls choose with an id, and the open function
    // below gets that id.
    build: (choose) => <ProductHistorySheet state={state} onChoose={choose} />,
    open: (id) => state.openContent(id),
  })

interface ProductHistorySheetProps {
  state: ProductDescriptionScreenState
  onChoose: (id: string) => void
}

function ProductHistorySheet({ state, onChoose }: ProductHistorySheetProps) {
  const copyText = useCopyText()
  // The repository gives the whole history in one answer, so the page number isn't sent on and
  // there is never more to load. That is also why the list's label for more can stay empty.
  const list = usePagedList(async (page) => ({ items: await state.repository.list(), hasMore: false, page }))
  return (
    <HistoryList list={list} emptyText={copyText('هنوز توضیحاتی نساخته‌اید.')} moreLabel="">
      {({ id, title, categoryLabel, updatedAt }) => (
        <ActionRow
          key={id}
          icon={PackageIcon}
          title={title ? wrapLtrRuns(title) : copyText('توضیحات محصول')}
          titleLines={2}
          subtitle={[categoryLabel, updatedAt && relativeTimeText(updatedAt)].filter(Boolean).join('، ')}
          onPress={() => onChoose(id)}
          data-testid={`history-${id}`}
        />
      )}
    </HistoryList>
  )
}
