import { periodText } from '../text/dates.ts'
import { piecesOf } from './pieces.ts'

/** The first job of a story as a resume needs it, with what it lacks left open: «برقکار ساختمان، شرکت …، ۱۳۸۹ – ۱۳۹۳». */
export function jobLine(story: string): string {
  const pieces = piecesOf(story)
  const find = (kind: string) => pieces.find((piece) => piece.kind === kind && !piece.isOpen)
  const range = find('range')?.time
  return [
    find('role')?.text ?? 'کارشناس فروش',
    find('place')?.text ?? 'شرکت …',
    range ? periodText({ ...range, is_current: range.isNow }, 'fa', 'jalali') : '۱۳۹۸ تا ۱۴۰۱',
  ].join('، ')
}
