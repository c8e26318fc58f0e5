import { isHeads } from '#backend/ai/learning/quizzes/mixed.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { type Definition, definitionIn, definitionOnLine, listedDefinitions, withoutHeading } from './definitions.ts'
import { type AnsweredQuestion, type Passage, readLines } from './lines.ts'
import { leansOnOthers, sentencesOf, standsAlone } from './sentences.ts'
import { shortText } from './short-text.ts'
import { denied, withContrary } from './turn-sentence.ts'

/** A sentence with a number left out. */
interface Gap {
  text: string
  number: string
  /** Other numbers that could stand there. */
  others: string[]
  sentence: Passage
}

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
  title: string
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

const gapSign = '……'

/** Everything in a text that can be asked about. */
export function factsOf(pages: readonly string[]): Facts {
  const { title, lines: written, answered } = readLines(pages)
  const lines = written.map(withoutHeading)
  const listed = listedDefinitions(lines)
  const onLines = listed.length > 0 ? listed : lines.flatMap((line) => definitionOnLine(line) ?? [])
  const rest = lines.filter((line) => !onLines.some(({ sentence }) => sentence === line))
  const { sentences, doubles } = sentencesOf(rest)
  const definitions = [
    ...onLines,
    ...sentences.filter((sentence) => !leansOnOthers(sentence)).flatMap((sentence) => definitionIn(sentence) ?? []),
  ]
  const clear = sentences.filter(standsAlone)
  const gaps = clear.flatMap((sentence) => gapIn(sentence) ?? [])
  const known = [...definitions, ...answered.map(({ passage }) => ({ sentence: passage }))]
  return {
    title: shortText(title ?? nameOf(definitions, answered[0]?.question ?? (clear[0] ?? sentences[0])?.text), 60),
    language: /\p{Script=Arabic}/u.test(pages.join('')) ? 'fa' : 'en',
    answered,
    definitions: definitions.filter(
      ({ term }, index) => definitions.findIndex((other) => other.term === term) === index,
    ),
    gaps,
    statements: clear.flatMap((sentence) => {
      const gap = gaps.find((one) => one.sentence === sentence)
      return statementIn(sentence, gap?.text.replace(gapSign, gap.others[0]!)) ?? []
    }),
    sentences: [...onLines.map(({ sentence }) => sentence), ...sentences],
    doubles,
    unclear: sentences.filter(
      (sentence) => !clear.includes(sentence) && !known.some((one) => one.sentence === sentence),
    ).length,
  }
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
    opposite && !isCounted && !/^[\d۰-۹]|\s(?:که|و)\s|،|درصد|[٪%]|لازم|کافی/.test(text) && isHeads()
      ? denied(wrong)
      : undefined
  return right
    ? { text: right, opposite: opposite!, isTelling: false, fact: text, sentence }
    : { text, opposite: wrong, isTelling: false, fact: text, sentence }
}

/** By what it is about, where no heading says so. */
function nameOf(definitions: readonly Definition[], first = ''): string {
  const terms = definitions.slice(0, 3).map(({ term }) => term)
  return terms.length > 1 ? terms.join(/\p{Script=Arabic}/u.test(terms.join()) ? '، ' : ', ') : (terms[0] ?? first)
}

const share = /^\s*(?:درصد|٪|%)/
/** «بیش از ۳۰», «۱۲ تا ۱۵»: more than one number would be right. */
const loose = /(?:بیش از|بیشتر از|کمتر از|زیر|بالای|حداقل|دست‌کم|حداکثر|over|than|least|most|تا)\s*$/
/** «از ۷ کمتر» */
const looseAfter = /^ (?:\S+ )?(?:کمتر|بیشتر|کوچک‌تر|بزرگ‌تر|بالاتر|پایین‌تر|به بالا|به پایین)(?!\p{L})/u
const months = 'فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|آبان|آذر|دی|بهمن|اسفند'

function gapIn(sentence: Passage): Gap | undefined {
  const { text } = sentence
  // The number of a name, such as "CO2", says nothing by itself; nor does a day without its year.
  const pattern = new RegExp(
    `(?<![A-Za-z\\d۰-۹.,٫٬/:-])[\\d۰-۹]{1,7}(?![\\d۰-۹]*[.,٫٬/:-][\\d۰-۹])(?![A-Za-z\\d۰-۹)]| (?:${months})| تا )`,
  )
  const match = pattern.exec(text)
  if (!match) return undefined
  const before = text.slice(0, match.index)
  const value = Number(latinDigits(match[0]))
  const asWritten = (other: number) => (/\d/.test(match[0]) ? String(other) : persianDigits(other))
  // The number must not stand a second time in the sentence.
  const after = text.slice(match.index + match[0].length)
  if (value < 2 || loose.test(before) || looseAfter.test(after) || text.split(match[0]).length > 2) return undefined
  const isShare = share.test(after)
  const isYear = /(?<!\p{L})(?:سال|in) $/u.test(before) || (value >= 1000 && value < 2100 && value % 100 !== 0)
  return {
    text: text.replace(match[0], gapSign),
    number: match[0],
    others: nearNumbers(value, isYear, isShare ? 100 : Number.POSITIVE_INFINITY).map(asWritten),
    sentence,
  }
}

/** As round as the number itself, and on any side of it: its rank must not tell which one is right. */
function nearNumbers(value: number, isYear: boolean, most: number): number[] {
  const zeros = String(value).length - String(value).replace(/0+$/, '').length
  const unit = 10 ** Math.max(0, value / 10 ** zeros < 10 ? zeros - 1 : zeros)
  const step = isYear ? 7 : Math.max(unit, Math.round(value / 5 / unit) * unit)
  const near = [-3, -2, -1, 1, 2, 3].map((count) => value + count * step).filter((other) => other > 0 && other <= most)
  const start = Math.floor(Math.random() * (near.length - 2))
  return near.slice(start, start + 3)
}
