import type { ReadCareer } from '../career-facts.ts'
import type { Clause } from './clauses.ts'
import { type Kind, squeezed } from './lexicon.ts'
import type { Piece } from './piece.ts'
import { wordsOf, written } from './words.ts'

/** Say something by themselves; times are kept as dates, and what ties them together may go. */
const telling = new Set<Kind>([
  'role',
  'place',
  'city',
  'unit',
  'degree',
  'school',
  'skill',
  'language',
  'person',
  'long',
  'word',
])
const unsaid = new Set(['id', 'status', 'uncertain', 'level'])
/** «زبان انگلیسی», «نرم‌افزار هلو»: the heading says it. */
const headed = new Set(
  [
    'زبان',
    'نرم',
    'افزار',
    'نرمافزار',
    'اسمم',
    'اسم',
    'نامم',
    'من',
    'هست',
    'است',
    'و',
    'دانشگاه',
    'از',
    'یه',
    'شیش',
    'پونزده',
    'به',
    'مدت',
    'که',
    'میشه',
    'نیم',
    'خودم',
    'خودمو',
    'خودمه',
    'خودمون',
    'رو',
    'را',
    'دارم',
    'داشتم',
  ].map(squeezed),
)

/** The clauses of which a word would vanish: whatever was told stands in the review. */
export function clausesLost(career: ReadCareer, pieces: readonly Piece[], read: readonly Clause[]): Clause[] {
  const kept = squeezed(JSON.stringify(career, (key, value) => (unsaid.has(key) ? undefined : value)))
  const isKept = (word: string) =>
    [word, word.replace(/(?:‌ا)?[مهی]$|ست$/, '')].some(
      (text) => kept.includes(squeezed(text)) || kept.includes(squeezed(written(text))),
    ) || headed.has(squeezed(word))
  return read.filter(({ from, to }) =>
    pieces.slice(from, to).some(
      (piece) =>
        telling.has(piece.kind) &&
        !wordsOf(piece.told)
          .slice(0, piece.done && -1)
          .every(({ text }) => isKept(text)),
    ),
  )
}
