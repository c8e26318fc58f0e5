import { isHeads, shuffled } from '#backend/ai/learning/quizzes/mixed.ts'
import { mostNamed, subjectOfText, withNames } from './about-whom.ts'
import {
  type Definition,
  definitionIn,
  definitionOnLine,
  headingAbove,
  listedDefinitions,
  withoutHeading,
} from './definitions.ts'
import { type Gap, gapsIn } from './gaps.ts'
import { type AnsweredQuestion, type Passage, readLines } from './lines.ts'
import { phrasesIn } from './phrases.ts'
import { clearPart, leansOnOthers, sentencesOf, wordCount } from './sentences.ts'
import { denied, withContrary } from './turn-sentence.ts'

/** What a sentence says, and what it rules out. */
export interface Statement {
  text: string
  opposite: string
  /** Only the verb of its opposite differs: whoever hears "not" guesses that it's wrong. */
  isTelling: boolean
  /** As the text has it. */
  fact: string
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
  /** All that it says, for explanations. */
  sentences: Passage[]
  /** Sentences that the text has more than once. */
  doubles: number
  /** Sentences that can't be understood by themselves. */
  unclear: number
}

/** Everything in a text that can be asked about. */
export function factsOf(pages: readonly string[]): Facts {
  const { title, lines: written, answered } = readLines(pages)
  const above = headingAbove(written)
  const lines = written.map((line, index) =>
    above && index === 0 ? { ...line, text: line.text.slice(line.text.indexOf(':') + 1).trim() } : withoutHeading(line),
  )
  const listed = listedDefinitions(lines)
  const onLines = listed.length > 0 ? listed : lines.flatMap((line) => definitionOnLine(line) ?? [])
  const rest = lines.filter((line) => !onLines.some(({ sentence }) => sentence === line))
  const { sentences: read, doubles } = sentencesOf(rest)
  const subject = subjectOfText(read)
  const sentences = withNames(read, subject)
  const definitions = [
    ...onLines,
    ...sentences.filter((sentence) => !leansOnOthers(sentence)).flatMap((sentence) => definitionIn(sentence) ?? []),
  ]
  const clear = sentences.flatMap((sentence) => clearPart(sentence) ?? [])
  const name =
    title ??
    above ??
    (onLines.length > 1 ? undefined : subject) ??
    (definitions.length > 1 || sentences.length < 3 ? nameOf(definitions) : undefined) ??
    mostNamed(sentences)
  // Of a whole book, some are enough to choose from.
  const phrases = shuffled(clear.flatMap(({ text }) => phrasesIn(text)).filter(({ text }) => text !== subject)).slice(
    0,
    100,
  )
  const gaps = clear
    .flatMap((sentence) => gapsIn(sentence, phrases))
    // What stands above the questions answers none of them.
    .filter(({ answer }) => !name || !(name.includes(answer) || answer.includes(name)))
  const known = [...definitions, ...answered.map(({ passage }) => ({ sentence: passage }))]
  return {
    title: name,
    language: /\p{Script=Arabic}/u.test(pages.join('')) ? 'fa' : 'en',
    answered,
    definitions: definitions.filter(
      ({ term }, index) => definitions.findIndex((other) => other.term === term) === index,
    ),
    gaps,
    statements: clear.flatMap((sentence) => {
      // «یکای نیرو نیوتن است» below «نیوتن»
      if (name && wordCount(sentence.text) < 5 && sentence.text.endsWith(` ${name} است`)) return []
      const gap = gaps.find((one) => one.sentence === sentence && !one.isByText)
      return statementIn(sentence, gap?.text.replace('……', gap.others[0]!)) ?? []
    }),
    sentences: [...onLines.map(({ sentence }) => sentence), ...sentences],
    doubles,
    unclear: sentences.filter((sentence) => !clearPart(sentence) && !known.some((one) => one.sentence === sentence))
      .length,
  }
}

/** What a lesson of ours says: nobody has its text before them. */
export function factsOfLesson(text: string): Facts {
  const facts = factsOf([text])
  return { ...facts, gaps: facts.gaps.filter(({ isByText }) => !isByText) }
}

/** "Iran lies in the north" may also be asked as what isn't so: then "not" no longer gives a wrong sentence away. */
function statementIn(sentence: Passage, withOtherNumber?: string): Statement | undefined {
  const { text } = sentence
  const wrong = withOtherNumber ?? withContrary(text)
  const opposite = denied(text)
  if (!wrong) return opposite ? { text, opposite, isTelling: true, fact: text, sentence } : undefined
  // With two verbs, only one would be turned round; "40 % of it isn't salty" says something else, and whether something
  // doesn't have another number is nothing to ask.
  const isCounted = withOtherNumber || /\s(?:دو|سه|چهار|پنج|هفت|هشت)\s/.test(text)
  const right =
    opposite &&
    !isCounted &&
    !/^[\d۰-۹]|\s(?:که|و)\s|،|درصد|[٪%]|لازم|کافی|ممنوع|مجاز|اجباری|اختیاری|الزامی|رایگان/.test(text) &&
    isHeads()
      ? denied(wrong)
      : undefined
  return right
    ? { text: right, opposite: opposite!, isTelling: false, fact: text, sentence }
    : { text, opposite: wrong, isTelling: false, fact: text, sentence }
}

/** By what it explains, where nothing else says what it is about. */
function nameOf(definitions: readonly Definition[]): string | undefined {
  const terms = definitions.slice(0, 3).map(({ term }) => term)
  return terms.join(/\p{Script=Arabic}/u.test(terms.join()) ? '، ' : ', ') || undefined
}
