import * as onlyEnglish from '../words/only-english.ts'
import { readEntries } from '../words/read-words.ts'
import { irregular, verbs } from '../words/verbs.ts'
import type { Person, VerbForm } from './verb-form.ts'

const irregularForms = new Map(
  (irregular + onlyEnglish.irregular)
    .trim()
    .split(/[|\n]/)
    .map((entry) => entry.trim().split(' '))
    .map(([base, past, participle]) => [base!, { past: past!, participle: participle! }]),
)

const vowelAndOne = /^[^aeiou]*[aeiou][bdgklmnprt]$/

/** Changes the first word only: "look for" becomes "looked for". */
const inFirstWord = (verb: string, change: (word: string) => string) => {
  const [first, ...others] = verb.split(' ')
  return [change(first!), ...others].join(' ')
}

const regular = (word: string) => {
  if (word.endsWith('e')) return `${word}d`
  if (/[^aeiou]y$/.test(word)) return `${word.slice(0, -1)}ied`
  return vowelAndOne.test(word) ? `${word}${word.at(-1)}ed` : `${word}ed`
}
export const pastOf = (verb: string) => inFirstWord(verb, (word) => irregularForms.get(word)?.past ?? regular(word))
export const participleOf = (verb: string) =>
  inFirstWord(verb, (word) => irregularForms.get(word)?.participle ?? regular(word))

export const withS = (verb: string) =>
  inFirstWord(verb, (word) => {
    if (word === 'have') return 'has'
    if (/(s|sh|ch|x|o)$/.test(word)) return `${word}es`
    return /[^aeiou]y$/.test(word) ? `${word.slice(0, -1)}ies` : `${word}s`
  })

export const withIng = (verb: string) =>
  inFirstWord(verb, (word) => {
    if (word.endsWith('ie')) return `${word.slice(0, -2)}ying`
    if (/..[^e]?e$/.test(word) && !word.endsWith('ee')) return `${word.slice(0, -1)}ing`
    return vowelAndOne.test(word) ? `${word}${word.at(-1)}ing` : `${word}ing`
  })

const am = ['am', 'are', 'is', 'are', 'are', 'are']
const was = ['was', 'were', 'was', 'were', 'were', 'were']
const have = (person: Person) => (person === 2 ? 'has' : 'have')

/** The verb with its helpers, the first of which stands before the subject of a question. */
export function englishForm(
  verb: string,
  { tense, person, isNegative }: Omit<VerbForm, 'infinitive'>,
  isQuestion = false,
): [helper: string, rest: string] {
  const not = isNegative ? ' not' : ''
  if (verb === 'be' || verb.startsWith('be ')) {
    const rest = verb.slice(3)
    if (tense === 'perfect') return [have(person) + not, `been ${rest}`.trim()]
    return [(tense === 'past' ? was : am)[person]! + not, rest]
  }
  if (tense === 'perfect') return [have(person) + not, participleOf(verb)]
  if (isNegative || isQuestion) {
    const helper = tense === 'past' ? 'did' : person === 2 ? 'does' : 'do'
    return [helper + not, verb]
  }
  if (tense === 'past') return ['', pastOf(verb)]
  return ['', person === 2 ? withS(verb) : verb]
}

export interface EnglishForm {
  verb: string
  form: 'base' | 's' | 'past' | 'participle' | 'ing'
}

const all = new Map<string, EnglishForm>()
for (const verb of readEntries(verbs + onlyEnglish.verbs).flatMap(({ en }) => en)) {
  if (verb.startsWith('be ')) continue
  const written = { base: verb, s: withS(verb), past: pastOf(verb), participle: participleOf(verb), ing: withIng(verb) }
  for (const [form, word] of Object.entries(written) as [EnglishForm['form'], string][]) {
    if (!all.has(word)) all.set(word, { verb, form })
  }
}

/** "log" in "log in": it is a verb with the words behind it alone. */
const beginnings = new Set([...all.values()].flatMap(({ verb }) => (verb.includes(' ') ? verb.split(' ')[0]! : [])))
export const beginsVerb = (word: string): boolean => beginnings.has(word)

export const englishFormOf = (written: string): EnglishForm | undefined => all.get(written)
