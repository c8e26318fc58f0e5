import { Children, type ReactNode } from 'react'
import { screenSize } from '#platform/screen-size.ts'
import { useSteps } from './InSteps.tsx'
import { useElementSize } from './use-element-size.ts'

interface EqualColumnsProps {
  /** How many stand side by side in a width. */
  columns: (width: number) => number
  /** Between columns and rows. */
  gap?: number
  /** What would stand in further rows is left out. */
  maxRows?: number
  /** For rich children: each is drawn a frame after the one before. All have their room from the start. */
  inSteps?: boolean
  children: ReactNode
}

/** Children in columns of one width, as many as the room allows, in rows as high as their highest child. */
export function EqualColumns({ columns, gap = 12, maxRows = Infinity, inSteps = false, children }: EqualColumnsProps) {
  const { width, ref } = useElementSize()
  // Not measured yet, it is taken to fill the screen: most often the children are then drawn only once.
  const count = Math.max(1, columns(width || screenSize().width))
  const all = Children.toArray(children).slice(0, count * maxRows)
  const drawn = useSteps(all.length, inSteps ? 1 : Infinity)
  const isComplete = drawn === all.length
  return (
    <div
      ref={ref}
      style={{
        display: 'grid',
        gap,
        gridTemplateColumns: `repeat(${count}, minmax(0, 1fr))`,
        gridAutoRows: isComplete ? undefined : '1fr',
      }}
    >
      {all.slice(0, drawn)}
      {!isComplete && <div style={{ gridRow: Math.ceil(all.length / count), gridColumn: -2 }} />}
    </div>
  )
}

/** For `columns`: the number that belongs to the first width that is reached, else `otherwise`. */
export const columnsFrom =
  (steps: readonly (readonly [width: number, count: number])[], otherwise: number) => (width: number) =>
    steps.find(([from]) => width >= from)?.[1] ?? otherwise
