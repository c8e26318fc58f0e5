import { isWorkplace } from '../text/roles-and-places.ts'
import { piecesOf } from './pieces.ts'

/** «ویراستار انتشارات نوید», «شرکت شیرین‌عسل - بسته‌بند»: a title and where, when nothing else is said. */
export function partedJob(text: string): { role: string; company: string } | undefined {
  // «آرت دایرکتور، آژانس زیگزاگ»
  const [first = '', second = '', ...more] = text.split(/[،,] | [-–] /)
  if (second && more.length === 0 && isWorkplace(first) !== isWorkplace(second))
    return isWorkplace(first) ? { role: second, company: first } : { role: first, company: second }
  const pieces = piecesOf(text).filter(({ kind }) => kind !== 'in')
  const [role, place] = (['role', 'place'] as const).map((kind) => pieces.find((piece) => piece.kind === kind))
  const isBoth = pieces.length === 2 && role && place && !role.isOpen && !place.isOpen
  return isBoth ? { role: role.text, company: place.text } : undefined
}
