import type { ReadCareer } from '../career-facts.ts'
import { type Kind, squeezed } from './lexicon.ts'
import type { Piece } from './piece.ts'
import type { Clause } from './told.ts'
import { isKin, stemOf, wordsOf, written } from './words.ts'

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
    'نام',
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
    'کوچیک',
    'کوچیکی',
    'کوچکی',
    'بزرگی',
    'خوبی',
    'اجاره',
    'اجاره‌ای',
    'ای',
    'کوچک',
    'خانم',
    'خانوم',
    'آقا',
    'جان',
    'کمی',
    'کم',
    'داشتم',
  ].map(squeezed),
)

/** The clauses of which a word would vanish: whatever was told stands in the review. */
export function clausesLost(career: ReadCareer, pieces: readonly Piece[], read: readonly Clause[]): Clause[] {
  const kept = new Set<string>()
  JSON.stringify(career, (key, value) => {
    if (unsaid.has(key)) return undefined
    const words = typeof value === 'string' ? wordsOf(value).map(({ text }) => text) : []
    for (const list of [words, words.flatMap((word) => word.split('‌'))])
      for (const [at, word] of list.entries()) kept.add(squeezed(word)).add(squeezed(`${word}${list[at + 1] ?? ''}`))
    return value
  })
  const isKept = (word: string) =>
    isKin(word) ||
    [
      word,
      stemOf(word),
      `${stemOf(word)}ه`,
      word.replace(/(?:‌ا)?[مهی]$|ست$/, ''),
      word.replace(/^(?:مهندس|کارشناس)$/, '$&ی'),
    ].some((text) => kept.has(squeezed(text)) || kept.has(squeezed(written(text)))) ||
    headed.has(squeezed(word))
  const isTold = (piece: Piece) => {
    if (piece.kind === 'person' && career.display_name.includes(piece.text)) return true
    const words = wordsOf(piece.told)
      .slice(0, piece.done && -1)
      .map(({ text }) => text)
    // «مهد کودک» as «مهدکودک»
    return words.every((word, at) =>
      [word, `${words[at - 1] ?? ''}${word}`, `${word}${words[at + 1] ?? ''}`].some(isKept),
    )
  }
  return read.filter(({ from, to }) =>
    pieces.slice(from, to).some((piece) => telling.has(piece.kind) && !isTold(piece)),
  )
}
