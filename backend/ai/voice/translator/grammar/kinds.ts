import { kinds } from '../words/company.ts'
import { nounsByKind, uncountedNouns } from '../words/nouns-by-kind.ts'
import { readEntries } from '../words/read-words.ts'

const kindSets = new Map(Object.entries(kinds).map(([kind, words]) => [kind, new Set(words.split(' '))]))

export const lastOf = (word: string) => word.split(' ').at(-1)!

const kindsByName = new Map<string, string>()
/** "self-employment", which has neither "a" nor a plural. */
export const uncounted = new Set<string>(uncountedNouns.split(' '))
for (const [kind, nouns] of Object.entries(nounsByKind))
  for (const { en } of readEntries(nouns)) {
    const name = en[0]!.replace('~', '')
    kindsByName.set(name, kind)
    if (name !== en[0]) uncounted.add(name)
  }

/** What `nounsByKind` says of a noun, if it has it. */
export const kindOf = (word: string): string | undefined => kindsByName.get(word)

/** "shopping bag" is a container as "bag" is. */
export const isThingOfKind = (word: string, kind: string): boolean =>
  kindSets.get(kind)?.has(lastOf(word)) || kindsByName.get(word) === kind

/** Whether this names a kind, and not a word. */
export const isKind = (name: string): boolean => kindSets.has(name)

export const kindIn = (company: string) => /^<(\w+)>$/.exec(company)?.[1]

/** The names of all kinds. */
export const allKinds: readonly string[] = [...new Set([...kindSets.keys(), ...Object.keys(nounsByKind)])]
