import { adjectives } from '../words/adjectives.ts'
import { nouns } from '../words/nouns.ts'
import { plainPersian, readWords } from '../words/read-words.ts'
import { adverbs, conjunctions, determiners, prepositions, questions } from '../words/small-words.ts'
import { compared } from './english-endings.ts'
import { withIng } from './english-verbs.ts'
import { englishOf, verbFormOf } from './persian-verbs.ts'
import { isWord, toEnglishSigns } from './tokens.ts'
import type { VerbForm } from './verb-form.ts'

export type PersianWord =
  | { kind: 'noun'; en: string; isPlural?: boolean; isOne?: boolean; owner?: string; isKept?: boolean }
  | { kind: 'adjective'; en: string; isMost?: boolean }
  | { kind: 'pronoun'; person: number }
  | { kind: 'verb'; en: string; form: VerbForm }
  | { kind: 'must'; isNegative: boolean }
  | { kind: 'number' | 'determiner' | 'preposition' | 'adverb' | 'question' | 'conjunction' | 'sign'; en: string }
  /** "را" */
  | { kind: 'objectMark' }

const small = {
  preposition: prepositions,
  adverb: adverbs,
  question: questions,
  conjunction: conjunctions,
  determiner: determiners,
}
const smallWords = Object.entries(small).map(
  ([kind, text]) => [kind as keyof typeof small, readWords(text, 'fa')] as const,
)
const nounWords = readWords(nouns, 'fa')
const adjectiveWords = readWords(adjectives, 'fa')

/** The last one is a thing. */
const pronouns = ['من', 'تو', 'او', 'ما', 'شما', 'آنها', 'آن']
const owners = { مان: 'our', تان: 'your', شان: 'their', ام: 'my', ات: 'your', اش: 'its', م: 'my', ت: 'your', ش: 'its' }
const endings = ['', 'ی', ...Object.keys(owners)]
const plurals = ['', 'ها', 'های', 'هایی', 'ان']

/** "کتاب‌هایم" are my books. */
function readNoun(word: string): PersianWord | undefined {
  for (const plural of plurals) {
    for (const ending of endings) {
      const en = word.endsWith(plural + ending) && nounWords.get(word.slice(0, word.length - (plural + ending).length))
      if (!en) continue
      const owner = owners[ending as keyof typeof owners]
      return { kind: 'noun', en, isPlural: plural !== '', isOne: ending === 'ی' && !plural, owner }
    }
  }
  return undefined
}

function readAdjective(word: string): PersianWord | undefined {
  const [, base = word, degree] = /^(.+?)(ترین|تر)$/.exec(word.replace(/^بهتر/, 'خوبتر')) ?? []
  const en = adjectiveWords.get(base)
  if (!en) return undefined
  if (!degree) return { kind: 'adjective', en }
  return { kind: 'adjective', en: compared(en, degree === 'ترین'), isMost: degree === 'ترین' }
}

/** "آن را", "باتری آن", but "آن روز" */
const standsAlone = (tokens: readonly string[], at: number, words: readonly PersianWord[]) => {
  const next = plainPersian(tokens[at + 1] ?? '')
  return next === 'را' || (words.at(-1)?.kind === 'noun' && !readNoun(next))
}

/** "برایتان" is for you, "نوشتن" the writing. */
function readOther(word: string): PersianWord[] | undefined {
  const forSomeone = /^برای(م|ت|ش|مان|تان|شان)$/.exec(word)?.[1]
  const person = ['م', 'ت', 'ش', 'مان', 'تان', 'شان'].indexOf(forSomeone ?? '')
  if (person >= 0)
    return [
      { kind: 'preposition', en: 'for' },
      { kind: 'pronoun', person },
    ]
  const verb = /[دت]ن$/.test(word) ? englishOf(word) : undefined
  return verb ? [{ kind: 'noun', en: withIng(verb) }] : undefined
}

/** What the words of a sentence are, and which of them nobody knows. */
export function readPersian(tokens: readonly string[]): { words: PersianWord[]; unknown: string[] } {
  const words: PersianWord[] = []
  const unknown: string[] = []
  /** As they were written, for verbs of two words. */
  const written: string[] = []

  for (let at = 0; at < tokens.length; at++) {
    const two = plainPersian(tokens.slice(at, at + 2).join(' '))
    const one = plainPersian(tokens[at]!)
    const [smallTwo, smallOne] = [two, one].map((key) =>
      smallWords.flatMap(([kind, map]) => (map.has(key) ? [{ kind, en: map.get(key)! }] : [])),
    )
    const exact = nounWords.get(one)
    const longForm = verbFormOf(two)
    const form = longForm ?? verbFormOf(one)
    written.push(one)

    if (!isWord(one)) words.push({ kind: 'sign', en: toEnglishSigns(one) })
    else if (/^[\d۰-۹]/.test(one)) words.push({ kind: 'number', en: toEnglishSigns(tokens[at]!) })
    else if (one === 'آیا') continue
    // "۴۰ تا ۴۴"
    else if (one === 'تا' && words.at(-1)?.kind === 'number') words.push({ kind: 'preposition', en: 'to' })
    // "ساعت ۱۰"
    else if (one === 'ساعت' && /^[\d۰-۹]/.test(tokens[at + 1] ?? '')) words.push({ kind: 'preposition', en: 'at' })
    else if (one === 'را') words.push({ kind: 'objectMark' })
    else if (one === 'باید' || one === 'نباید') words.push({ kind: 'must', isNegative: one === 'نباید' })
    else if (one === 'خود') words.push({ kind: 'pronoun', person: 4 })
    else if (pronouns.includes(one) && (one !== 'آن' || standsAlone(tokens, at, words)))
      words.push({ kind: 'pronoun', person: pronouns.indexOf(one) })
    else if (tokens.length > at + 1 && smallTwo![0]) {
      words.push(smallTwo![0])
      at += 1
    } else if (tokens.length > at + 1 && nounWords.has(two)) {
      words.push({ kind: 'noun', en: nounWords.get(two)! })
      at += 1
    } else if (smallOne![0]) words.push(smallOne![0])
    else if (exact) words.push({ kind: 'noun', en: exact })
    else if (form) {
      if (longForm) at += 1
      const whole = `${written.at(-2) ?? ''} ${form.infinitive}`
      const compound = englishOf(whole)
      // "تماس بگیرید" is one verb: what was read as a noun belongs to it.
      if (compound) {
        words.pop()
        if (plainPersian(unknown.at(-1) ?? '') === written.at(-2)) unknown.pop()
      }
      words.push({ kind: 'verb', en: compound ?? englishOf(form.infinitive) ?? 'be', form })
    } else {
      const word = readAdjective(one) ?? readNoun(one)
      const known = word ? [word] : readOther(one)
      if (!known && /\p{Script=Arabic}/u.test(one)) unknown.push(tokens[at]!)
      words.push(...(known ?? [{ kind: 'noun' as const, en: tokens[at]!, isKept: true }]))
    }
  }
  return { words, unknown }
}
