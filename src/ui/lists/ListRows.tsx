import { Fragment, type ReactNode, type RefObject } from 'react'
import { type CustomItemComponentProps, Virtualizer } from 'virtua'
import { screenSize } from '#platform/screen-size.ts'
import { type Padding, paddingStyle } from '#ui/layout/spacing.ts'
import { useElementSize } from '#ui/layout/use-element-size.ts'
import styles from './ListRows.module.css'

export interface RowLayout<Item> {
  readonly renderItem: (item: Item, index: number) => ReactNode
  /** How many items stand side by side in a width; one unless given. */
  readonly columns?: (width: number) => number
  /** Between rows and columns. */
  readonly gap?: number
  /** Drawn between rows, in place of the gap. */
  readonly separator?: ReactNode
  readonly padding?: Padding
  readonly maxWidth?: number
}

interface ListRowsProps<Item> extends RowLayout<Item> {
  readonly items: readonly Item[]
  /** What tells an item from the others, so that what is open in its row stays with it. */
  readonly keyOf?: (item: Item) => string | undefined
  /** What scrolls the rows, so that only those near the screen are drawn; without it all are. */
  readonly scroller?: RefObject<HTMLElement | null>
  /** How far below the scroller's beginning the rows start. */
  readonly offset?: number
}

/** Heights, in pixels. Rows differ too much to be placed by theirs. */
const [usualRow, usualCard] = [90, 250]

export function ListRows<Item>(props: ListRowsProps<Item>) {
  const { items, keyOf, renderItem, columns, separator, padding = 16, maxWidth = 720, scroller, offset } = props
  const gap = separator ? 0 : (props.gap ?? 12)
  const content = useElementSize()
  // Not measured yet, they are taken to fill the screen: most often the rows are then drawn only once.
  const perRow = columns ? Math.max(1, columns(content.width || screenSize().width)) : 1
  const rows = perRow === 1 ? items.map((item) => [item]) : inRowsOf(perRow, items)

  // What fills the screen is drawn with the list, in slices; a browser that first measures it would draw it at once.
  const firstRows = Math.ceil(screenSize().height / (perRow > 1 ? usualCard : usualRow))

  const keyOfRow = ([first]: readonly Item[], index: number) => keyOf?.(first!) || index

  const renderRow = (row: readonly Item[], index: number) => (
    <RowContent
      key={keyOfRow(row, index)}
      keyOf={keyOf}
      row={row}
      firstIndex={index * perRow}
      renderItem={renderItem}
      separator={index < rows.length - 1 && separator}
    />
  )

  return (
    <div style={{ ...paddingStyle(padding), inlineSize: '100%', maxInlineSize: maxWidth, marginInline: 'auto' }}>
      <div ref={content.ref} className={styles.rows} style={{ '--columns': perRow, '--gap': `${gap}px` }}>
        {scroller ? (
          <Virtualizer
            scrollRef={scroller}
            startMargin={offset}
            itemSize={perRow > 1 ? usualCard : undefined}
            ssrCount={Math.min(rows.length, firstRows)}
            data={rows}
            item={PlacedRow}
          >
            {renderRow}
          </Virtualizer>
        ) : (
          rows.map((row, index) => (
            <div key={keyOfRow(row, index)} className={styles.row}>
              {renderRow(row, index)}
            </div>
          ))
        )}
      </div>
    </div>
  )
}

/** Hidden until it is measured: rows that take the place of the bones would lie upon each other for a frame. */
function PlacedRow({ ref, style: { top, visibility }, children }: CustomItemComponentProps) {
  return (
    <div ref={ref} className={styles.row} style={{ position: 'absolute', insetInline: 0, top, visibility }}>
      {children}
    </div>
  )
}

interface RowContentProps<Item> extends Pick<ListRowsProps<Item>, 'renderItem' | 'separator' | 'keyOf'> {
  readonly row: readonly Item[]
  readonly firstIndex: number
}

/** A component of its own, so that rows that stay are not drawn again while others come and go. */
function RowContent<Item>({ row, firstIndex, keyOf, renderItem, separator }: RowContentProps<Item>) {
  return (
    <>
      {row.map((item, column) => (
        <Fragment key={keyOf?.(item) || column}>{renderItem(item, firstIndex + column)}</Fragment>
      ))}
      {separator && <div className={styles.separator}>{separator}</div>}
    </>
  )
}

function inRowsOf<Item>(count: number, items: readonly Item[]): Item[][] {
  return Array.from({ length: Math.ceil(items.length / count) }, (_, row) =>
    items.slice(row * count, (row + 1) * count),
  )
}
