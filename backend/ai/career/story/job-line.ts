import { periodText } from '../text/dates.ts'
import { piecesOf } from './pieces.ts'

/** The first job of a story as a resume needs it, with what it lacks left open: «برقکار ساختمان، شرکت …، ۱۳۸۹ – ۱۳۹۳». */
export function jobLine(story: string): string {
  const pieces = piecesOf(story)
  const find = (kind: string) => pieces.find((piece) => piece.kind === kind && !piece.isOpen)
  const range = find('range')?.time
  const role = find('role')
  // What stands elsewhere may be another job's.
  const at = role ? pieces.indexOf(role) : -1
  const place = role
    ? [pieces[at + 1], pieces[at - 1]].find((piece) => piece?.kind === 'place' && !piece.isOpen)
    : find('place')
  return [
    role?.text ?? 'کارشناس فروش',
    place?.text ?? 'شرکت …',
    range ? periodText({ ...range, is_current: range.isNow }, 'fa', 'jalali') : '۱۳۹۸ تا ۱۴۰۱',
  ].join('، ')
}
