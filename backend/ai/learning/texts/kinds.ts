import { readFileSync } from 'node:fs'

/** Things of which one can stand where another stands. */
export interface Kind {
  role: 'contrary' | 'both' | 'told' | 'like' | 'clear' | 'own' | 'name' | 'text'
  members: readonly string[]
  pattern: RegExp
  /** Those of which the text speaks. */
  named: ReadonlySet<string>
}

/** One of them in a sentence. */
export interface Place {
  member: string
  start: number
  end: number
}

const half = '\u200c'
/** «مستأجر» is also written «مستاجر», and names with or without their spaces; but «کم آب شد» isn't «کم‌آب». */
const loosely = (word: string, isName: boolean) =>
  word
    .replaceAll(half, isName ? ' ' : `${half}?`)
    .replaceAll(' ', `[ ${half}]?`)
    .replace(/[أؤ]/g, (letter) => `[${letter}${letter === 'أ' ? 'ا' : 'و'}]`)

export function kindOf(role: Kind['role'], members: readonly string[]): Kind {
  const longestFirst = [...members]
    .sort((a, b) => b.length - a.length)
    .map((member) => loosely(member, role !== 'contrary' && role !== 'both'))
  // «هسته», «هستهٔ», «برگ‌ها», but not «برگشت»
  const pattern = new RegExp(
    `(?<![\\p{L}${half}])(?:${longestFirst.join('|')})(?=ٔ?(?:${half}?های?)?(?![\\p{L}\\p{M}${half}]))`,
    'gu',
  )
  return { role, members, pattern, named: new Set(members) }
}

/** Lists of things of one kind; the line above says what one may do with them. */
const known: readonly Kind[] = readFileSync(new URL('./kinds.txt', import.meta.url), 'utf8')
  .split(/^# /m)
  .flatMap((part) => {
    const [head = '', ...lines] = part.trim().split('\n')
    const role = head.split(':')[0] as Kind['role']
    return lines.filter(Boolean).map((line) => kindOf(role, line.split('، ')))
  })

const bare = (text: string) =>
  text
    .replace(/[ \u200c]/g, '')
    .replaceAll('أ', 'ا')
    .replaceAll('ؤ', 'و')

export const placesOf = ({ members, pattern }: Kind, sentence: string): Place[] =>
  [...sentence.matchAll(pattern)].map((match) => ({
    member: members.find((member) => bare(member) === bare(match[0]))!,
    start: match.index,
    end: match.index + match[0].length,
  }))

/** Those of which a text speaks: «مشتری» is a planet only where another planet is named, too. */
export const kindsIn = (text: string): Kind[] =>
  known.flatMap((kind) => {
    const named = new Set(kind.role === 'name' ? [] : placesOf(kind, text).map(({ member }) => member))
    const least = ['contrary', 'clear', 'text'].includes(kind.role) ? 1 : 2
    return named.size < least ? [] : { ...kind, named }
  })

/** All that are of the same kind as a thing, by its name alone. */
export const sameKind = (name: string): readonly string[] =>
  known
    .find(({ role, members }) => (role === 'name' || role === 'clear') && members.includes(name))
    ?.members.filter((other) => other !== name) ?? []

/** «نپتون» and «اورانوس», by their names alone. */
export const areOfOneKind = (one: string, other: string): boolean =>
  one !== other &&
  known.some(({ role, named }) => role !== 'contrary' && role !== 'both' && named.has(one) && named.has(other))
