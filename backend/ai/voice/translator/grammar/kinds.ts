import { kinds } from '../words/company.ts'

const kindSets = new Map(Object.entries(kinds).map(([kind, words]) => [kind, new Set(words.split(' '))]))

export const lastOf = (word: string) => word.split(' ').at(-1)!

/** "shopping bag" is a container as "bag" is. */
export const isThingOfKind = (word: string, kind: string): boolean => kindSets.get(kind)!.has(lastOf(word))

/** Whether this names a kind, and not a word. */
export const isKind = (name: string): boolean => kindSets.has(name)

export const kindIn = (company: string) => /^<(\w+)>$/.exec(company)?.[1]
