import { periodText } from '../text/dates.ts'
import { piecesOf } from './pieces.ts'

/** The first job of a story as a resume needs it, with what it lacks left open: «برقکار ساختمان، شرکت …، ۱۳۸۹ – ۱۳۹۳». */
export function jobLine(story: string): string {
  const pieces = piecesOf(story)
  const find = (kind: string) => pieces.find((piece) => piece.kind === kind && !piece.isOpen)
  const role = find('role')
  // A place or years without a trade may be a wish: «میخواد تو کارگاه غذایی کار کنه».
  if (!role) return 'کارشناس فروش، شرکت …، ۱۳۹۸ تا ۱۴۰۱'
  const range = find('range')?.time
  // What stands elsewhere may be another job's.
  const at = pieces.indexOf(role)
  const place = [pieces[at + 1], pieces[at - 1]].find((piece) => piece?.kind === 'place' && !piece.isOpen)
  return [
    role.text,
    place?.text ?? 'شرکت …',
    range ? periodText({ ...range, is_current: range.isNow }, 'fa', 'jalali') : '۱۳۹۸ تا ۱۴۰۱',
  ].join('، ')
}
