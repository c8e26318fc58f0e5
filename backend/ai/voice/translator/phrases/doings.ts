import { fromEnglish } from '../from-english/from-english.ts'
import { englishFormOf } from '../grammar/english-verbs.ts'
import { conjugate } from '../grammar/persian-verbs.ts'
import type { Token } from '../grammar/tokens.ts'
import type { Person, Tense } from '../grammar/verb-form.ts'
import { type Language, plainPersian, readEntries } from '../words/read-words.ts'
import { verbs } from '../words/verbs.ts'
import type { Gap } from './phrase-book.ts'
import { comparable, formOf } from './same-words.ts'
import { withOwner } from './whose.ts'

/** Who does it, or did it, and what English says for "your". */
const doers: Record<string, { person: Person; tense: Tense; own: string }> = {
  I: { person: 0, tense: 'wish', own: 'my' },
  you: { person: 4, tense: 'wish', own: 'your' },
  we: { person: 3, tense: 'wish', own: 'our' },
  did: { person: 4, tense: 'past', own: 'your' },
}

const requests = new Set(readEntries(verbs).flatMap(({ en }) => en.map((verb) => verb.split(' ')[0]!)))

/** What somebody does, "به بانک زنگ بزنم", by way of the request for it: "به بانک زنگ بزنید" is "Call the bank". */
export function doingsFrom(
  from: Language,
  known: (tokens: readonly Token[]) => string | undefined,
): Record<string, Gap> {
  // Persian sentences are read by what their verbs ask for.
  if (from === 'fa') return {}
  const toPersian =
    ({ person, tense, own }: (typeof doers)[string]): Gap =>
    (tokens) => {
      const pattern = new RegExp(`^${own}(?=(self)?$)`)
      const [first, ...others] = tokens.map((token) => ({ ...token, plain: token.plain.replace(pattern, 'your') }))
      // "Let me measure your blood pressure"
      if (own !== 'your' && tokens.some(({ plain }) => /^your(s|self)?$/.test(plain))) return undefined
      const form = englishFormOf(first!.plain)
      const verb = tense === 'past' ? (form?.form === 'ing' ? form.verb : '') : first!.plain
      if (!requests.has(verb)) return undefined
      const request = [{ plain: verb, written: verb }, ...others]
      const text = (known(comparable(request, 'en')) ?? fromEnglish(request, false))?.replace(/[.!]$/, '')
      const words = text?.split(' ') ?? []
      const last = words.pop() ?? ''
      const done = formOf(plainPersian(last))
      if (!last.endsWith('ید') || done?.tense !== 'wish' || done.isNegative) return undefined
      // "Let's meet and talk": each verb would have to say who does it.
      if (words.some((word) => /ید$/.test(word) && formOf(plainPersian(word))?.tense === 'wish')) return undefined
      const said =
        tense === 'past'
          ? conjugate({ ...done, tense, person })
          : last.replace(/ید$/, { 0: 'م', 3: 'یم' }[person as number] ?? 'ید')
      return withOwner([...words, said].join(' '), person)
    }
  return Object.fromEntries(Object.entries(doers).map(([name, doer]) => [name, toPersian(doer)]))
}
