import type { Json } from '#backend/core/answers.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { unchangedRun } from '../failed-run.ts'
import { readWords } from '../words/read-words.ts'
import { joined } from '../words/verbs.ts'
import { greetedIn, isGreeting, withoutCourtesy, withoutThanks } from './courtesy.ts'
import { spokenWordsIn } from './left-spoken.ts'
import { correctPersian } from './persian-corrections.ts'
import { reworded } from './reworded.ts'
import { surelyMarked } from './sentence-marks.ts'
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
  return reworded(tone === 'formal' ? inWrittenPersian(output, undefined, true) : output, wordings[tone])
}

const spoken =
  /(?<!\p{L})(?:رو|یه|اگه|دیگه|واسه|الان|ن?می‌?(?:شه|خوام|خواد|تون\p{L}+|گم|گه|رم|ره|دم|ده)|بهت|بهم|بهش|برام|برات)(?!\p{L})|[متش]ون(?!\p{L})/u
const written = /(?<!\p{L})(?:را|است|هستند|اگر|دیگر|ن?می‌?(?:شود|خواهم|خواهد|باش\p{L}+|گرد\p{L}+)|خواهد)(?!\p{L})/u

/** Whether a text is already as it should sound: then its own words stay. */
export const isInTone = (text: string, tone: Tone): boolean =>
  tone === 'formal'
    ? !spoken.test(text) && (written.test(text) || spokenWordsIn(text).length === 0)
    : tone === 'spoken' && spoken.test(text) && !written.test(text)

/** What shorter wordings put in place of longer ones; anything else that the writer didn't say is a slip of ours. */
const ours =
  /^(?:لطفا|چون|برای|اگر|تا|با|روی|را|نظرم|اصلا|اکنون|درباره|هرچه|زودتر|باید|دوباره|هنگام|تمام|همین|که|قرار|لازم|سوالی|بسیاری|به|دیدم|وقتی|زود|دنبال)$|^(?:ن?می|[بن])?(?:کن|شو|شد|گیر|هست|نیست|است)(?:ه|م|ی|د|یم|ید|ند|ن)?$|^ن?می|^ن?ب?خر/
const plainWordsOf = (text: string) => readWords(text).list.map((word) => joined(word.text))

/** «ساکنین محترم، با سلام و آرزوی سلامتی …» */
const addressBefore = /^([^،.!؟\n\d]{3,40})، (?:با )?سلام[^.،!؟\n]*[.،!] */u

/** Says the same in fewer words: greetings, thanks, fillers and repetitions go, and long ways to say a short word. The text itself where it has none. */
export function shortened(written: string): string {
  const text = written.replace(addressBefore, 'سلام $1. ')
  const said = new Set<string>()
  const isOne = sentencesOf(text).length < 2
  const lines = text.split('\n').map((line) =>
    line
      .split(/(?<=[.!؟])\s+/)
      .filter((sentence) => isOne || !isGreeting(sentence))
      .map((sentence) => {
        const said = withoutCourtesy(sentence)
        const rest = withoutThanks(said)
        // «از اینکه کنارم بودی ازت ممنونم» would end in the middle.
        return /^\s*[،,.؛!؟]/.test(said.slice(rest.length)) ? rest : said
      })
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
  const whom = greetedIn(sentencesOf(text)[0] ?? '')
  const shorter = inFewerWords(whom && !rest.includes(whom) ? `سلام ${whom}، ${rest}` : rest)
  const own = new Set(plainWordsOf(text))
  const isSound = plainWordsOf(shorter).every(
    (word) => own.has(word) || own.has(word.replace(/(?:ا?ند|ی[مد]|م)$/, '')) || ours.test(word),
  )
  return isSound && shorter && shorter.length < written.trim().length ? shorter : written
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
