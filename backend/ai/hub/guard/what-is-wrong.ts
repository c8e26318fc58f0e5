import { latinDigits } from '#backend/core/digits.ts'
import { readWords, type Word } from '../words/read-words.ts'
import { isDenial, isVerb } from '../words/verbs.ts'
import { codeKey, type SureThing, sureThings } from './sure-things.ts'

/**
 * How a result stands to the text that it was made from. The "same", in other words, another language or shorter: every
 * fact of the text, and no other. "less", as a summary or a title: some of them. "more", as a letter: all, within words of ours.
 */
export type Relation = 'same' | 'less' | 'more'

/**
 * What a result got wrong, in its own or the user's words; nothing when it holds. It knows sure things alone: figures, phones,
 * codes, links, days and denials. `ours` is what a text of ours vouches for beside the user, such as today's date.
 */
export function whatIsWrong(relation: Relation, source: string, result: string, ours = ''): string[] {
  const added = missing(sureThings(result), `${source}\n${ours}`)
  const lost = relation === 'less' ? [] : missing(sureThings(source), result)
  return [...new Set([...lost, ...added, ...turnedRound(relation, source, result)])]
}

function missing(things: readonly SureThing[], text: string): string[] {
  const keys = new Set(sureThings(text).map(({ key }) => key))
  const digits = codeKey(latinDigits(text).replace(/(?<=\d)[\s()-]+(?=\d)/g, ''))
  return things
    .filter(({ key, isLoose }) => !isLoose && !keys.has(key) && !(/^\d{5,}$/.test(key) && digits.includes(key)))
    .map(({ written }) => written)
}

interface Clause {
  /** What it is about: its words without verbs. */
  topic: ReadonlySet<string>
  isDenied: boolean
  text: string
}

const isPersian = (text: string) => /\p{Script=Arabic}/u.test(text)

function turnedRound(relation: Relation, source: string, result: string): string[] {
  if (isPersian(source) !== isPersian(result)) return relation === 'same' ? turnedInTranslation(source, result) : []
  const [before, after] = [clausesOf(source), clausesOf(result)]
  const turned = after.filter((clause) => {
    const alike = before.filter(({ topic }) => shares(clause.topic, topic))
    return alike.length > 0 && !alike.some(({ isDenied }) => isDenied === clause.isDenied)
  })
  if (turned.length === 0 && relation === 'same') {
    const denied = before.filter(({ isDenied }) => isDenied)
    if (after.filter(({ isDenied }) => isDenied).length < denied.length) return denied.slice(-1).map(({ text }) => text)
  }
  return turned.map(({ text }) => text)
}

/** Sentence by sentence, as a translation has them; where their number differs, only whether anything is denied at all. */
function turnedInTranslation(source: string, result: string): string[] {
  const [before, after] = [sentencesIn(source), sentencesIn(result)]
  const denies = (text: string) => readWords(text).list.some(({ text: word }) => isDenial(word))
  if (before.length === after.length)
    return before.filter((sentence, index) => denies(sentence) !== denies(after[index]!))
  return denies(source) === denies(result) ? [] : before.filter(denies).slice(0, 1)
}

const sentencesIn = (text: string) => text.split(/(?<=[.!؟?])\s+|\n+/).filter((sentence) => /\p{L}/u.test(sentence))

/** Politeness says nothing that could be turned round. */
const idioms = /(?<!\p{L})(?:سلام|خسته[\s\u200c]?نباش\p{L}*|درد[\s\u200c]نکن\p{L}*)(?!\p{L})/gu

function clausesOf(text: string): Clause[] {
  const clauses = new Map<number, Word[]>()
  for (const word of readWords(text.replace(idioms, '')).list)
    clauses.set(word.clause, [...(clauses.get(word.clause) ?? []), word])
  return [...clauses.values()].map((words) => ({
    topic: new Set(
      words
        .filter(({ text: word }) => !isVerb(word) && !isDenial(word) && word.length > 2)
        .map(({ forms }) => forms.at(-1)!),
    ),
    isDenied: words.some(({ text: word }) => isDenial(word)),
    text: words.map(({ text: word }) => word).join(' '),
  }))
}

/** About the same: three of four words. */
const shares = (topic: ReadonlySet<string>, other: ReadonlySet<string>) =>
  topic.size > 0 && [...topic].filter((word) => other.has(word)).length >= topic.size * 0.75
