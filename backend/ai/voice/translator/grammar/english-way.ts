import { isSeveral, people } from './english-things.ts'
import type { Clause, Extra, Thing } from './meaning.ts'

export const subjects = ['I', 'you', 'it', 'we', 'you', 'they']

/** Whom or what one goes on to speak of. */
export const pronounOf = (thing: Thing): string => {
  if (thing.person !== undefined) return thing.person === 2 ? 'they' : subjects[thing.person]!
  if (isSeveral(thing)) return 'they'
  if (
    /^(father|brother|son|husband|grandfather|uncle|boy|man|Dad|Grandpa)$/.test(thing.en) ||
    thing.en.startsWith('Mr.')
  )
    return 'he'
  if (
    /^(mother|sister|daughter|wife|grandmother|aunt|girl|woman|lady|Mom|Grandma)$/.test(thing.en) ||
    thing.en.startsWith('Ms.')
  )
    return 'she'
  return people.test(thing.en) ? 'they' : 'it'
}

/** What Persian says one way and English another: the clause as it is in English, or nothing where it is fine. */
export type Way = (clause: Clause) => Clause | undefined

export const verb = (en: string) => ({ fa: '', en })
export const without = ({ extras }: Clause, extra: Extra) => extras.filter((one) => one !== extra)
export const kept = (en: string): Thing => ({ fa: '', en, isKept: true, qualities: [] })
