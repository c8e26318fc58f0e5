import { readFileSync } from 'node:fs'

/** What a thing is: it tells which verb says what is done with it. */
type Kind = string

interface Noun {
  kind: Kind
  one: string
  many: string
  /** Everybody knows which: "the warehouse". */
  isKnown: boolean
}

/** What is done, by the kind of thing that it is done to; "alone" where it needs none. */
export type Deed = ReadonlyMap<Kind, string>

/** What is said of the broader kinds holds for these, too. */
export const broader: Readonly<Record<Kind, readonly Kind[]>> = {
  report: ['paper'],
  firm: ['client'],
  car: ['gear', 'goods'],
  device: ['gear', 'goods'],
  estate: ['goods', 'building'],
  clothes: ['goods'],
  study: ['paper'],
}

/** However its parts are joined. */
export const letters = (text: string): string => text.replace(/[\s‌ٔ_]/g, '')

const rowsOf = (name: string) =>
  readFileSync(new URL(name, import.meta.url), 'utf8')
    .trim()
    .split('\n')
    .map((row) => row.split(': ') as [string, string])

/** «نظارت بر: staff task=supervise» */
export const deedTable: ReadonlyMap<string, Deed> = new Map(
  rowsOf('./work-deeds.txt').map(([persian, verbs]) => [
    letters(persian),
    new Map(
      verbs.split(', ').flatMap((part) => {
        const [kinds = '', verb = ''] = part.split('=')
        return kinds.split(' ').map((kind): [Kind, string] => [kind, verb])
      }),
    ),
  ]),
)

const plural = (noun: string) =>
  /(?:s|x|ch|sh)$/.test(noun) ? `${noun}es` : /[^aeiou]y$/.test(noun) ? `${noun.slice(0, -1)}ies` : `${noun}s`

const nouns = new Map<string, Noun[]>()
/** «روزانه», «طبق دستور پزشک», «بندرعباس»: said as they stand there. */
const plainWords = {
  quality: new Map<string, string>(),
  manner: new Map<string, string>(),
  land: new Map<string, string>(),
}
for (const [kind, words] of rowsOf('./work-things.txt'))
  for (const row of words.split(' ')) {
    const [persian = '', english = ''] = row.replaceAll('_', ' ').split('=')
    const key = letters(persian)
    if (kind === 'quality' || kind === 'manner' || kind === 'land') plainWords[kind].set(key, english)
    else {
      const [one = '', many = plural(one)] = english.replace(/[~^]$/, '').split('/')
      const noun = { kind, one, many: english.endsWith('~') ? one : many, isKnown: english.endsWith('^') }
      nouns.set(key, [...(nouns.get(key) ?? []), noun])
    }
  }

/**
 * What people work with and for. English says most of it as a plural ("invoices"), what ends with "~" in the list as it
 * is ("stock"), and what ends with "^" with its article ("the warehouse"); a plural that isn't made with "s" stands behind
 * "/". Some words name things of two kinds: a «کلاس» is held and cleaned.
 */
export const nounTable: ReadonlyMap<string, readonly Noun[]> = nouns
export const { quality: qualityTable, manner: mannerTable, land: landTable } = plainWords
