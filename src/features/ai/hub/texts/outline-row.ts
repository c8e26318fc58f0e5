import { newRequestId } from '#core/api/request-id.ts'

/** A section or slide of an outline while the user works on it. */
export interface OutlineRow {
  /** Stays with the row wherever it moves. */
  readonly key: string
  /** The server's name for it; a row that the user added has none. */
  readonly id: string | null
  /** What kind of part it is: a heading's level, a slide's layout. */
  readonly kind: string
  readonly title: string
  /** One in each line. */
  readonly points: string
}

interface OutlinePart {
  readonly id?: string | null
  readonly kind: string
  readonly title?: string
  readonly points?: readonly string[]
}

export const outlineRow = ({ id = null, kind, title = '', points = [] }: OutlinePart): OutlineRow => ({
  key: newRequestId(),
  id,
  kind,
  title,
  points: points.join('\n'),
})

export function movedRow(rows: readonly OutlineRow[], from: number, to: number): OutlineRow[] {
  const moved = [...rows]
  moved.splice(to, 0, ...moved.splice(from, 1))
  return moved
}

/** With the row that stood there `before` its removal, unless another outline has taken the place of that one. */
export function withRowBack(
  rows: readonly OutlineRow[],
  before: readonly OutlineRow[],
  index: number,
): readonly OutlineRow[] {
  const isSameOutline = before.some(({ key }) => rows.some((row) => row.key === key))
  return isSameOutline ? movedRow([...rows, before[index]!], rows.length, index) : rows
}
