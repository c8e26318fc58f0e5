import { type ReactNode, useRef } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { screenSize } from '#platform/screen-size.ts'
import { hideKeyboard } from '#ui/fields/hide-keyboard.ts'
import { MaxWidthBox } from '#ui/layout/MaxWidthBox.tsx'
import { useElementSize } from '#ui/layout/use-element-size.ts'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { LoadingSkeleton } from '#ui/status/LoadingSkeleton.tsx'
import { PullToRefresh } from '#ui/status/PullToRefresh.tsx'
import { SkeletonList } from '#ui/status/SkeletonList.tsx'
import { useArrived } from '#ui/status/use-arrived.ts'
import { ListEnd } from './ListEnd.tsx'
import { ListRows, type RowLayout } from './ListRows.tsx'
import styles from './PagedListView.module.css'
import type { PagedListController } from './paged-list-controller.ts'

interface PagedListViewProps<Item> extends RowLayout<Item> {
  readonly list: PagedListController<Item>
  readonly empty: ReactNode
  /** Stays above the rows whatever they show. */
  readonly header?: ReactNode
  /** Sample items, drawn as skeletons during the first load. */
  readonly placeholders?: readonly Item[]
}

/** The scrolling body of a page whose list comes page by page, with all that may stand in its place. */
export function PagedListView<Item>({ list, empty, header, placeholders, ...layout }: PagedListViewProps<Item>) {
  const state = useNotifierState(list)
  const scroller = useRef<HTMLDivElement>(null)
  const top = useElementSize()
  const { items, error, hasMore } = state
  const isEmpty = items.length === 0
  const hasArrived = useArrived(!isEmpty)

  return (
    <PullToRefresh onRefresh={() => list.refresh()}>
      <div ref={scroller} className={styles.scroller} onTouchMove={hideKeyboard}>
        <div ref={top.ref}>
          <MaxWidthBox maxWidth={layout.maxWidth}>{header}</MaxWidthBox>
        </div>
        {hasArrived ? (
          <>
            <ListRows {...layout} items={items} keyOf={list.keyOf} scroller={scroller} offset={top.height} />
            <ListEnd list={list} state={state} scroller={scroller} />
          </>
        ) : isEmpty && error !== undefined ? (
          <div className={styles.instead}>
            <ErrorStateView error={error} onRetry={() => list.refresh()} />
          </div>
        ) : isEmpty && !hasMore ? (
          <div className={styles.instead}>{empty}</div>
        ) : placeholders ? (
          <LoadingSkeleton>
            <ListRows {...layout} items={fillScreen(placeholders, layout.columns?.(screenSize().width))} />
          </LoadingSkeleton>
        ) : (
          <SkeletonList />
        )}
      </div>
    </PullToRefresh>
  )
}

/** Cards that stand side by side are higher than rows. */
const [lowestRow, lowestCard] = [72, 140]

function fillScreen<Item>(samples: readonly Item[], columns = 1): Item[] {
  const rows = Math.ceil(screenSize().height / (columns > 1 ? lowestCard : lowestRow))
  const count = Math.max(samples.length, columns * rows)
  return Array.from({ length: count }, (_, index) => samples[index % samples.length]!)
}
