import type { Json } from '#backend/core/answers.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { unchangedRun } from '../failed-run.ts'
import { readWords } from '../words/read-words.ts'
import { greetedIn, isGreeting, withoutCourtesy, withoutThanks } from './courtesy.ts'
import { spokenWordsIn } from './left-spoken.ts'
import { correctPersian } from './persian-corrections.ts'
import { reworded } from './reworded.ts'
import { surelyMarked } from './sentence-marks.ts'
import { aroundSetPhrases } from './set-phrases.ts'
import { inFewerWords } from './shorter-wordings.ts'
import { type Tone, wordings } from './tones.ts'
import { inWrittenPersian } from './written-persian.ts'

export type { Tone }

/** With a full stop where nothing else ends it. */
export const asSentence = (text: string): string => (/[.!؟?]$/.test(text) ? text : `${text}.`)

/** Behind «۲.» a point of a list goes on, and behind «… است.»» somebody's words are over. */
const sentenceEnd = /(?<=[.!؟]»?)(?<!(?:^|[.!؟:\n]\s*)[\d۰-۹]{1,2}\.)\s+(?!و )|\n+/u

export const sentencesOf = (text: string): string[] =>
  text
    .split(sentenceEnd)
    .map((sentence) => sentence.trim())
    .filter(Boolean)

/** The same text in another tone, its mistakes mended. */
export function inTone(text: string, tone: Tone): string {
  const { output } = correctPersian(text)
  const written = (part: string) => (tone === 'formal' ? inWrittenPersian(part, undefined, true) : part)
  return aroundSetPhrases(output, (open) => reworded(written(open), wordings[tone]), written)
}

const spoken =
  /(?<!\p{L})(?:رو|یه|اگه|دیگه|واسه|الان|ن?می‌?(?:شه|خوام|خواد|تون\p{L}+|گم|گه|رم|ره|دم|ده)|بهت|بهم|بهش|برام|برات)(?!\p{L})|[متش]ون(?!\p{L})/u
const written = /(?<!\p{L})(?:را|است|هستند|اگر|دیگر|ن?می‌?(?:شود|خواهم|خواهد|باش\p{L}+|گرد\p{L}+)|خواهد)(?!\p{L})/u

/** Whether a text is already as it should sound: then its own words stay. */
export const isInTone = (text: string, tone: Tone): boolean =>
  tone === 'formal'
    ? !spoken.test(text) && (written.test(text) || spokenWordsIn(text).length === 0)
    : tone === 'spoken' && spoken.test(text) && !written.test(text)

/** «ساکنین محترم، با سلام و آرزوی سلامتی …» */
const addressBefore = /^([^،.!؟\n\d]{3,40})، (?:با )?سلام[^.،!؟\n]*[.،!] */u

/** «همکاران گرامی سلام و وقت بخیر.» */
const callsSomebody =
  /^((?:[\p{L}‌]+ ){1,3}(?:جان|جون|عزیز|گرامی|محترم)|(?:آقای?|خانم|استاد|جناب|مامان|بابا|داداش|آبجی|عمو|دایی|خاله|عمه)(?: (?!با )[\p{L}‌]+){0,3}),? (?:با )?سلام(?: و [^.،!\n]{2,25}(?=[.،!]))?(?=[ ،.!])[،.!]? ?/u
/** «سلام استاد خسته نباشید.» */
const greetedOn =
  /(?<=^سلام (?:[\p{L}‌]+ ){0,2}[\p{L}‌]+) (?=(?:خسته نباش|خدا قوت|وقت\S* ?بخیر|روز\S* ?بخیر|صبح\S* ?بخیر|امیدوار))/u

/** Whether what is left of a sentence is one: it begins with a word, has its verb, and says no small word twice. */
const isFinished = (sentence: string, rest: string) =>
  /^[^\s،؛:.!؟)»]/.test(rest) &&
  !/[،؛] ?[،؛.]|(?<!\p{L})(از|به|در|با|را|که|و) \1(?!\p{L})/u.test(rest) &&
  (readWords(rest).hasVerb() || /..ه(?: یا (?:نه|خیر))?؟$/.test(rest) || !readWords(sentence).hasVerb())

/** A sentence without thanks, fillers and detours; nothing of one that only thanks. One with a set phrase stays. */
export function shorterSentence(sentence: string): string {
  if (/\p{Co}/u.test(sentence)) return sentence
  const said = withoutCourtesy(sentence)
  const rest = withoutThanks(said)
  // «از اینکه کنارم بودی ازت ممنونم» would end in the middle.
  const bare = /^\s*[،,.؛!؟]/.test(said.slice(rest.length)) ? rest : said
  const fewer = inFewerWords(bare)
  // «می‌دونم سرتون شلوغه.»
  return /\p{L}/u.test(fewer) ? ([fewer, bare].find((one) => isFinished(sentence, one)) ?? sentence) : ''
}

/** Says the same in fewer words: greetings, thanks, fillers and repetitions go, and long ways to say a short word. The text itself where it has none. */
export function shortened(written: string): string {
  const shorter = aroundSetPhrases(written, (open) => {
    const text = open
      .replace(/^(?:به نام خدا|بسمه تعالی)[.،]? */, '')
      .replace(addressBefore, 'سلام $1. ')
      .replace(callsSomebody, 'سلام $1. ')
      .replace(greetedOn, '. ')
    const sentences = sentencesOf(text)
    const said = new Set<string>()
    const lines = text.split('\n').map((line) =>
      line
        .split(/(?<=[.!؟])\s+/)
        .filter((sentence) => sentences.length < 2 || !isGreeting(sentence))
        .map(shorterSentence)
        .filter((sentence) => {
          const isNew = !said.has(plainText(sentence))
          said.add(plainText(sentence))
          return sentence && isNew
        })
        .join(' '),
    )
    const rest = lines
      .filter((line, index) => line || !text.split('\n')[index]!.trim())
      .join('\n')
      .trim()
    const whom = greetedIn(sentences[0]?.replace(/\p{Co}.*/u, '') ?? '')
    return whom && !rest.includes(whom) ? `سلام ${whom}، ${rest}` : rest
  })
  return shorter && shorter.length < written.trim().length ? shorter : written
}

export const asList = (text: string): string =>
  sentencesOf(text)
    .map((sentence) => (isGreeting(sentence) || /^[\d۰-۹]+[.)-]/.test(sentence) ? sentence : `• ${sentence}`))
    .join('\n')

/** Whether nothing but mistakes was mended, which is another tool's work. */
export function isSame(text: string, other: string): boolean {
  const { output } = correctPersian(text)
  return [text, output, surelyMarked(output)].some((same) => same.trim() === other.trim())
}

/** How a run ends that has written a text anew. */
export const endWith = (output: string, { text, ...members }: Json & { text: string }): Json =>
  isSame(text, output) ? unchangedRun() : { output, ...members }
