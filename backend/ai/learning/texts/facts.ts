import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { type Sentence, sentencesOf, standsAlone, wordCount } from './sentences.ts'
import { turned } from './turn-sentence.ts'

/** What a text says of a word. */
export interface Definition {
  term: string
  meaning: string
  sentence: Sentence
}

/** A sentence with a number left out. */
interface Gap {
  text: string
  number: string
  /** Other numbers that could stand there. */
  others: string[]
  sentence: Sentence
}

/** A sentence and its opposite. */
interface Statement {
  text: string
  opposite: string
  sentence: Sentence
}

export interface Facts {
  language: 'fa' | 'en'
  definitions: Definition[]
  gaps: Gap[]
  statements: Statement[]
  /** Sentences that the text has more than once. */
  doubles: number
  /** Sentences that can't be understood by themselves. */
  unclear: number
}

const gapSign = '……'

/** Everything in a text that can be asked about. */
export function factsOf(pages: readonly string[]): Facts {
  const { sentences, doubles } = sentencesOf(pages)
  const definitions = sentences.flatMap((sentence) => definitionIn(sentence) ?? [])
  const named = new Set(definitions.map(({ sentence }) => sentence))
  const clear = sentences.filter((sentence) => standsAlone(sentence))
  return {
    language: /\p{Script=Arabic}/u.test(pages.join('')) ? 'fa' : 'en',
    definitions: definitions.filter(
      ({ term }, index) => definitions.findIndex((other) => other.term === term) === index,
    ),
    gaps: clear.flatMap((sentence) => gapIn(sentence) ?? []),
    statements: clear.flatMap((sentence) => {
      const opposite = sentence.text.includes(':') ? undefined : turned(sentence.text)
      return opposite ? [{ text: sentence.text, opposite, sentence }] : []
    }),
    doubles,
    unclear: sentences.filter((sentence) => !clear.includes(sentence) && !named.has(sentence)).length,
  }
}

const patterns = [
  // واژه: معنی / word = meaning / CO2: meaning / گلوکز (C6H12O6): معنی
  /^(?<term>(?:[^:=.؟?()\d]|(?<=[A-Za-z]\d?)\d){2,40}?(?: \([^()]{1,20}\))?)\s*[:=]\s+(?<meaning>.{3,})$/,
  /^(?<term>.{2,40}?)،? یعنی (?<meaning>.{3,})$/,
  /^به (?<meaning>.{6,})، (?<term>\S+(?: \S+)?) (?:گفته می‌?شود|می‌?گویند|می‌?گوییم)$/,
  /^به (?<meaning>[^،]{6,}) (?<term>\S+) (?:گفته می‌?شود|می‌?گویند|می‌?گوییم)$/,
  /^(?<term>\S+(?: \S+){0,2}?) (?<meaning>\S+(?:ی|ه‌ای) است که .{6,})$/,
  /^(?<term>(?:an? |the )?\w+(?: \w+)?) (?:means|is called|refers to) (?<meaning>.{3,})$/i,
  /^(?<term>(?:an? |the )?\w+(?: \w+)?) is (?<meaning>(?:an?|the) .{6,})$/i,
]

export function definitionIn(sentence: Sentence): Definition | undefined {
  for (const pattern of patterns) {
    const { term = '', meaning = '' } = pattern.exec(sentence.text)?.groups ?? {}
    const word = term.replace(/[«»"“”]/g, '').trim()
    if (word && meaning && wordCount(word) <= 5 && !/^(?:این|آن|او|it|this|that|he|she)$/i.test(word)) {
      return { term: word, meaning: meaning.trim(), sentence }
    }
  }
  return undefined
}

function gapIn(sentence: Sentence): Gap | undefined {
  // The number of a name, such as "CO2", says nothing by itself.
  const match = /(?<![A-Za-z\d۰-۹.,٫٬/])[\d۰-۹]{1,6}(?![\d۰-۹]*[.,٫٬/][\d۰-۹])(?![A-Za-z\d۰-۹)])/.exec(sentence.text)
  if (!match) return undefined
  const value = Number(latinDigits(match[0]))
  const asWritten = (other: number) => (/\d/.test(match[0]) ? String(other) : persianDigits(other))
  // The number must not stand a second time in the sentence.
  if (value < 2 || sentence.text.split(match[0]).length > 2) return undefined
  const isShare = /^\s*(?:درصد|٪|%)/.test(sentence.text.slice(match.index + match[0].length))
  return {
    text: sentence.text.replace(match[0], gapSign),
    number: match[0],
    others: nearNumbers(value, isShare ? 100 : Number.POSITIVE_INFINITY).map(asWritten),
    sentence,
  }
}

/** As round as the number itself. */
function nearNumbers(value: number, most: number): number[] {
  const zeros = String(value).length - String(value).replace(/0+$/, '').length
  const unit = 10 ** Math.max(0, value / 10 ** zeros < 10 ? zeros - 1 : zeros)
  const isYear = value >= 1000 && value < 2100 && unit < 1000
  const step = isYear ? Math.max(unit, 7) : Math.max(unit, Math.round(value / 5 / unit) * unit)
  return [value + step, value - step, value + 2 * step, value - 2 * step, value + 3 * step, value - 3 * step]
    .filter((other) => other > 0 && other <= most)
    .slice(0, 3)
}
