import { type OutlineRow, outlineRow } from '#features/ai/hub/texts/outline-row.ts'
import { splitNonEmptyLines } from '#ui/format/texts.ts'
import type { PresentationOutline } from '../records/presentation.ts'

/** An outline while the user works on it. */
export interface EditedOutline {
  readonly title: string
  readonly subtitle: string
  readonly rows: readonly OutlineRow[]
  /** It is more than the server will show again: the user has changed something, or is a guest. */
  readonly isChanged: boolean
  /** The customer's presentation that it was planned for. */
  readonly presentationId?: string
}

export const noOutline: EditedOutline = { title: '', subtitle: '', rows: [], isChanged: false }

export const editableOutline = ({ title, subtitle, slides }: PresentationOutline): EditedOutline => ({
  title,
  subtitle,
  rows: slides.map(({ layout, ...slide }) => outlineRow({ ...slide, kind: layout })),
  isChanged: false,
})

/** Without the rows in which nothing stands. */
export const outlineFromRows = ({ title, subtitle, rows }: EditedOutline): PresentationOutline => ({
  title: title.trim(),
  subtitle: subtitle.trim(),
  slides: rows
    .map((row) => ({
      id: row.id,
      layout: row.kind,
      title: row.title.trim(),
      points: splitNonEmptyLines(row.points),
    }))
    .filter((slide) => slide.title !== '' || slide.points.length > 0),
})
