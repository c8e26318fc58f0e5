import { draftsProvider } from '#core/api/providers.ts'
import { draftFromJson, draftToJson, restored } from '#core/drafts/draft-json.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showRemoved } from '#ui/overlays/toast.ts'
import { isSame } from './keep-typed.ts'
import type { OutlineRow } from './outline-row.ts'

interface Outline {
  readonly title: string
  readonly subtitle?: string
  readonly rows: readonly OutlineRow[]
  readonly isChanged: boolean
}

interface LeaveOptions<Left> {
  /** The text that it was planned for, where that lies in the user's history. */
  readonly id: string | undefined
  /** What takes its place. */
  readonly next: Left
  readonly bringBack: () => void
}

const placeOf = (container: Container, id: string) => container.read(draftsProvider).open(`outline/${id}`)

const says = ({ title, subtitle, rows }: Outline) => ({
  title,
  subtitle,
  rows: rows.map(({ kind, title, points }) => ({ kind, title, points })),
})

/**
 * Keeps an outline that the user has changed while another text takes its place: it is there again with its own. Where
 * that can't be opened again, as for guests, there is only the notice.
 */
export function leaveOutline<Left extends Outline>(
  container: Container,
  left: Left,
  { id, next, bringBack }: LeaveOptions<Left>,
) {
  if (!left.isChanged || isSame(says(left), says(next))) return
  if (id) placeOf(container, id).keep(draftToJson({ left }))
  else showRemoved(copyText('ساختار قبلی کنار گذاشته شد.'), bringBack)
}

/** The outline of a text that is opened, as the user has left it. */
export function takeLeftOutline<Stored extends Outline>(container: Container, id: string, stored: Stored): Stored {
  const place = placeOf(container, id)
  const { left } = draftFromJson(place.text)
  place.keep(undefined)
  const outline = restored(stored, left ?? {}) as Stored
  // A text that was written from it since has the same one.
  return isSame(says(outline), says(stored)) ? stored : outline
}
