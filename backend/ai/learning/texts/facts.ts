import { subjectOfText, withNames } from './about-whom.ts'
import {
  type Definition,
  definitionIn,
  definitionOnLine,
  headingAbove,
  isPersian,
  isTranslation,
  listedDefinitions,
  withoutHeading,
} from './definitions.ts'
import type { Gap } from './gap.ts'
import { exchanged, gapsIn } from './gaps.ts'
import { type Kind, kindsIn } from './kinds.ts'
import { type AnsweredQuestion, hasVerb, type Passage, readLesson, readLines, type StudyLines } from './lines.ts'
import { sharedMeaning } from './match-words.ts'
import { ownKinds } from './own-kinds.ts'
import { clearPart, happened, leansOnOthers, sentencesOf } from './sentences.ts'
import { stepsIn, tellsOrder } from './steps.ts'
import { affirmed } from './turn-sentence.ts'

/** What a sentence says, and what would be wrong, where that is sure. */
export interface Statement {
  text: string
  wrong?: string
  /** The smaller, the surer it is to be wrong, and to make sense. */
  doubt?: number
  sentence: Passage
}

export interface Facts {
  /** What it is about, where that is sure. */
  title?: string
  language: 'fa' | 'en'
  answered: AnsweredQuestion[]
  definitions: Definition[]
  gaps: Gap[]
  statements: Statement[]
  /** What is to be done one after the other. */
  steps: Passage[]
  /** All that it says, for explanations. */
  sentences: Passage[]
  /** Sentences that the text has more than once. */
  doubles: number
  /** Sentences that can't be understood by themselves. */
  unclear: number
}

/** Those first that can be told wrong with the least doubt. */
export const surestFirst = (statements: readonly Statement[]) =>
  [...statements].sort((a, b) => (a.doubt ?? 0) - (b.doubt ?? 0))

/** Everything in a text that can be asked about. */
export const factsOf = (pages: readonly string[]): Facts => factsIn(readLines(pages))

/** «مواد لازم برای املت: تخم‌مرغ، گوجه و نمک» */
const withoutList = (text: string) => /^(?:مواد لازم )?(?:برای )?([^:]+): .*،/.exec(text)?.[1] ?? text

/** Of a lesson nobody has the text, so what only a text can tell is left out. */
function factsIn({ title, lines: written, answered }: StudyLines, isLesson = false): Facts {
  const above = headingAbove(written)
  const lines = written.map((line, index) =>
    above && index === 0 ? { ...line, text: line.text.slice(line.text.indexOf(':') + 1).trim() } : withoutHeading(line),
  )
  const listed = listedDefinitions(lines)
  const defined = listed.length > 0 ? listed : lines.flatMap((line) => definitionOnLine(line) ?? [])
  // «تاریخ اسلام: خلفای راشدین» above a text is its title.
  const isTitle =
    lines.length > 1 && defined.length === 1 && defined[0]!.sentence === lines[0] && !hasVerb(lines[0]!.text)
  const onLines = isTitle ? [] : defined
  const rest = lines.filter((line) => !defined.some(({ sentence }) => sentence === line))
  const { sentences: read, doubles } = sentencesOf(rest)
  const subject = subjectOfText(read)
  const isTitleMeant = title && read[0]?.text.includes(` ${title} `)
  const sentences = withNames(read, isTitleMeant ? title : subject)
  const definitions = [
    ...onLines,
    // «سازماندهی یعنی تقسیم کار بین افراد و هماهنگ کردن آن‌ها»
    ...sentences
      .filter(({ text }) => !leansOnOthers({ text: text.replace(/(?<=\S \S.*) آن(?:\u200c?ها)?(?= |$)/g, '') }))
      .flatMap((sentence) => definitionIn(sentence) ?? []),
  ]
  const clear = sentences.flatMap((sentence) => clearPart(sentence) ?? [])
  const name =
    title ??
    above ??
    (isTitle ? withoutList(lines[0]!.text) : undefined) ??
    (onLines.length > 1 ? undefined : subject) ??
    (definitions.length > 1 || sentences.length < 3 ? nameOf(definitions) : undefined)
  const kinds = [...kindsIn(clear.map(({ text }) => text).join('\n')), ...ownKinds(clear)]
  const gaps = clear
    .flatMap((sentence) => gapsIn(sentence, kinds, sentences))
    // What stands above the questions answers none of them.
    .filter(({ answer }) => !name || !(name.includes(answer) || answer.includes(name)))
    .filter(({ isLoose }) => !isLesson || !isLoose)
  const steps = stepsIn(sentences, name)
  // Whether one is to add the flour is nothing to ask, only when, and how much of it.
  const isOnlyStep = (sentence: Passage) =>
    steps.length > 0 &&
    (tellsOrder(sentence) ||
      (steps.some(({ text }) => sentence.text.includes(text.split(' ').slice(-2).join(' '))) &&
        !gaps.some((gap) => gap.sentence === sentence && gap.others.length > 1 && !gap.isByText)))
  const known = [...definitions, ...answered.map(({ passage }) => ({ sentence: passage }))]
  return {
    title: name,
    language: [...written, ...answered.map(({ passage }) => passage)].some((line) => isPersian(line.text))
      ? 'fa'
      : 'en',
    answered,
    definitions: definitions.filter(
      ({ term }, index) => definitions.findIndex((other) => other.term === term) === index,
    ),
    gaps,
    statements: clear
      .filter((sentence) => !isOnlyStep(sentence))
      .map((sentence) => statementIn(sentence, kinds, gaps, sentences)),
    steps,
    sentences: [...onLines.map(({ sentence }) => sentence), ...sentences],
    doubles,
    unclear: sentences.filter((sentence) => !clearPart(sentence) && !known.some((one) => one.sentence === sentence))
      .length,
  }
}

/** What a lesson of ours says: nobody has its text before them, so no question may lean on it. */
export function factsOfLesson(text: string): Facts {
  const facts = factsIn(readLesson(text), true)
  const gaps = facts.gaps.filter(({ isByText, isNumber }) => !isByText || !isNumber)
  // «لقب حافظ» explains a word, however short it is; «پاریس» only belongs to one.
  const definitions = facts.definitions.map((one) =>
    one.relation || isTranslation(one) || !one.meaning.includes(' ')
      ? one
      : { ...one, relation: 'definition' as const },
  )
  return { ...facts, definitions, gaps: gaps.map((gap) => ({ ...gap, isByText: false })) }
}

/** Nobody sees by a "not" that a sentence is wrong: it says something else, or leaves the text's own "not" out. */
function statementIn(
  sentence: Passage,
  kinds: readonly Kind[],
  gaps: readonly Gap[],
  all: readonly Passage[],
): Statement {
  const { text } = sentence
  // «کلاغ پنیر را برداشت» is told of one day; cats may drink water as well as milk.
  const own = gaps.filter((gap) => gap.sentence === sentence && (!gap.isLoose || happened(text)))
  const filled = (gap: Gap | undefined) => gap?.text.replace('……', gap.others[0]!)
  const ways = [
    affirmed(text),
    // Another number is surely wrong, except where «بیش از» stands before it.
    filled(own.find(({ isNumber, isByText }) => isNumber && !isByText)),
    filled(
      own.find(
        ({ others, answer, isByText }) => others.length === 1 && !isByText && !/^(?:قبل|بعد|پیش|پس) از$/.test(answer),
      ),
    ),
    exchanged(text, kinds),
    filled(own[0]),
  ]
  const doubt = ways.findIndex((way) => way)
  const wrong = ways[doubt]
  // What is wrong here another sentence may say.
  const isSaid = wrong && all.some((other) => other !== sentence && sharedMeaning(wrong, other.text) > 0.9)
  return { text, sentence, ...(wrong && !isSaid && { wrong, doubt }) }
}

/** By what it explains, where nothing else says what it is about. */
function nameOf(definitions: readonly Definition[]): string | undefined {
  const terms = definitions.slice(0, 3).map(({ term }) => term)
  return terms.join(/\p{Script=Arabic}/u.test(terms.join()) ? '، ' : ', ') || undefined
}
