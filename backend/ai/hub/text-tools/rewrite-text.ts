import type { Json } from '#backend/core/answers.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { unchangedRun } from '../failed-run.ts'
import { isGreeting, withoutCourtesy } from './courtesy.ts'
import { correctPersian } from './persian-corrections.ts'
import { reworded } from './reworded.ts'
import { shorterWordings } from './shorter-wordings.ts'
import { type Tone, wordings } from './tones.ts'
import { inWrittenPersian } from './written-persian.ts'

export type { Tone }

/** With a full stop where nothing else ends it. */
export const asSentence = (text: string): string => (/[.!؟?]$/.test(text) ? text : `${text}.`)

export const sentencesOf = (text: string): string[] =>
  text
    .split(/(?<=[.!؟])\s+|\n+/)
    .map((sentence) => sentence.trim())
    .filter(Boolean)

/** The same text in another tone, its mistakes mended. */
export function inTone(text: string, tone: Tone): string {
  const { output } = correctPersian(text)
  return reworded(tone === 'formal' ? inWrittenPersian(output) : output, wordings[tone])
}

/** Says the same in fewer words: greetings, thanks, fillers and repetitions go, and long ways to say a short word. The text itself where it has none. */
export function shortened(text: string): string {
  const said = new Set<string>()
  const isOne = sentencesOf(text).length < 2
  const lines = text.split('\n').map((line) =>
    line
      .split(/(?<=[.!؟])\s+/)
      .filter((sentence) => isOne || !isGreeting(sentence))
      .map(withoutCourtesy)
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
  const shorter = reworded(rest, shorterWordings)
  return shorter && shorter.length < text.trim().length ? shorter : text
}

export const asList = (text: string): string =>
  sentencesOf(text)
    .map((sentence) => `• ${sentence}`)
    .join('\n')

/** What the buttons below a result make of it; nothing for a run that began anew. */
export function refinedText(text: string, refinement: string | undefined): string | undefined {
  if (refinement === 'shorter') return shortened(text)
  if (refinement === 'friendly') return inTone(text, 'spoken')
  return refinement === 'formal' ? inTone(text, 'formal') : undefined
}

/** Whether nothing but mistakes was mended, which is another tool's work. */
export const isSame = (text: string, other: string): boolean =>
  [text, correctPersian(text).output].some((same) => same.trim() === other.trim())

/** How a run ends that has written a text anew. */
export const endWith = (output: string, { text, ...members }: Json & { text: string }): Json =>
  isSame(text, output) ? unchangedRun() : { output, ...members }
