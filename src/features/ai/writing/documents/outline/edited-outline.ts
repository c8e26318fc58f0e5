import { type OutlineRow, outlineRow } from '#features/ai/hub/texts/outline-row.ts'
import { splitNonEmptyLines } from '#ui/format/texts.ts'
import type { WritingOutline } from '../records/written-document.ts'

/** An outline while the user works on it. */
export interface EditedOutline {
  readonly title: string
  readonly rows: readonly OutlineRow[]
  /** It is more than the server will show again: the user has changed something, or is a guest. */
  readonly isChanged: boolean
  /** The customer's document that it was planned for. */
  readonly documentId?: string
}

export const noOutline: EditedOutline = { title: '', rows: [], isChanged: false }

export const editableOutline = ({ title, sections }: WritingOutline): EditedOutline => ({
  title,
  rows: sections.map(({ id, heading, level, points }) =>
    outlineRow({ id, kind: String(level), title: heading, points }),
  ),
  isChanged: false,
})

/** Without the sections that have no heading. */
export const outlineFromEditor = ({ title, rows }: EditedOutline): WritingOutline => ({
  title: title.trim(),
  sections: rows
    .filter((row) => row.title.trim() !== '')
    .map((row) => ({
      id: row.id,
      heading: row.title.trim(),
      level: Number(row.kind),
      points: splitNonEmptyLines(row.points),
    })),
})
