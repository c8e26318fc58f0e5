import { isPersian } from '#backend/core/plain-text.ts'
import { isAdjective, isWritten } from '../words/dictionary.ts'
import { readWords, type Word } from '../words/read-words.ts'
import { isDenial, isVerb } from '../words/verbs.ts'

/** What one text denies and the other says, in words of either. A whole result also has to keep every denial. */
export function turnedRound(source: string, result: string, isWhole: boolean): string[] {
  if (isPersian(source) === isPersian(result)) return turnedClauses(source, result, isWhole)
  return isWhole ? turnedInTranslation(source, result) : []
}

interface Clause {
  /** What it is about: its words without verbs. */
  topic: ReadonlySet<string>
  isDenied: boolean
  /** What alone is denied: «قرارداد» in «تحویل یک‌ماهه بدون قرارداد». */
  without?: string
  text: string
}

function turnedClauses(source: string, result: string, isWhole: boolean): string[] {
  const [before, after] = [clausesOf(source), clausesOf(result)]
  const turned = after.filter((clause) => {
    const alike = before.filter(({ topic }) => isAbout(topic, clause.topic))
    return alike.length > 0 && !alike.some((other) => agree(clause, other))
  })
  if (turned.length > 0 || !isWhole) return turned.map(({ text }) => text)
  const [denied, stillDenied] = [before, after].map((clauses) => clauses.filter(({ isDenied }) => isDenied))
  return stillDenied!.length < denied!.length ? [denied!.at(-1)!.text] : []
}

/** Whoever leaves out «بدون قرارداد» altogether turns nothing round. */
const agree = (clause: Clause, source: Clause) =>
  clause.isDenied === source.isDenied ||
  (!clause.isDenied && source.without !== undefined && !clause.topic.has(source.without))

/** Politeness says nothing that could be turned round. */
const idioms = /(?<!\p{L})و?(?:سلام|خسته[\s\u200c]?نباش\p{L}*|درد[\s\u200c]نکن\p{L}*)(?!\p{L})/gu

/** «نه ساله», and not "no" */
const nine = /(?<!\p{L})نه(?= (?:سال|ماه|روز|هفته|ساعت|نفر|تا |هزار|میلیون|درصد|صبح|شب))/gu

/** «عوض کردن و خبر ندادن» are two clauses, as «عوض کردند و …» are. */
const spokenThey = /(?<=\p{L}[تد])ن(?= و )/gu

/** «مریضن و نمی‌رسیم», «شوره و نمی‌خوره» */
const spokenAre = /(?<!\p{L})(\p{L}{3,})([نه])(?= و )/gu
const are = (word: string, quality: string, ending: string) => {
  if (!isAdjective(quality)) return word
  if (ending === 'ه') return `${quality} است`
  return isWritten(word) ? word : `${quality} هستند`
}

function clausesOf(text: string): Clause[] {
  const clauses = new Map<number, Word[]>()
  const written = text
    .replace(idioms, '')
    .replace(nine, '9')
    .replace(/(?<=(?:سال|ماه|روز|شب|هفته|ساعت|دقیقه|وقت|مدتی) است) که /g, ' ')
    .replace(spokenThey, 'ند')
    // «به خودش نگین»
    .replace(/(?<!\p{L})نگین(?=\s*(?:[.،!؟\n]|$)| (?:که|تا|چون) )/gu, 'نگویید')
    .replace(spokenAre, are)
    .replace(/(?<=\p{L}[متش]ون)ه(?= و )/gu, ' است')
  for (const word of readWords(written).list) {
    clauses.set(word.clause, [...(clauses.get(word.clause) ?? []), word])
  }
  return [...clauses.values()].map((words) => ({
    topic: new Set(words.filter(isTopical).map(({ forms }) => forms.at(-1)!)),
    isDenied: words.some(({ text }) => isDenied(text)),
    without: withoutIn(words),
    text: words.map(({ text }) => text).join(' '),
  }))
}

function withoutIn(words: readonly Word[]): string | undefined {
  const denials = words.filter(({ text }) => isDenial(text))
  return denials.length === 1 && denials[0]!.text === 'بدون'
    ? words[words.indexOf(denials[0]!) + 1]?.forms.at(-1)
    : undefined
}

/** «ندادن» is also how people say «ندادند», and «عدم پرداخت» how offices say «پرداخت نکردن». */
const isDenied = (word: string) =>
  isDenial(word) || isDenial(word.replace(/(?<=[تد])ن$/, '')) || /^(?:عدم|فاقد|فقدان)$/.test(word)

const isTopical = ({ text }: Word) => text.length > 2 && !isVerb(text) && !isDenied(text)

/** About the same: three of four words. */
const isAbout = (topic: ReadonlySet<string>, words: ReadonlySet<string>) =>
  words.size > 0 && [...words].filter((word) => topic.has(word)).length >= words.size * 0.75

/** Sentence by sentence, as a translation has them; where their number differs, only whether anything is denied at all. */
function turnedInTranslation(source: string, result: string): string[] {
  const [before, after] = [sentencesIn(source), sentencesIn(result)]
  if (before.length === after.length)
    return before.filter((sentence, index) => denies(sentence) !== denies(after[index]!))
  return denies(source) === denies(result) ? [] : before.filter(denies).slice(0, 1)
}

const sentencesIn = (text: string) => text.split(/(?<=[.!؟?])\s+|\n+/).filter((sentence) => /\p{L}/u.test(sentence))

const denies = (text: string) => readWords(text).list.some(({ text: word }) => isDenial(word))
