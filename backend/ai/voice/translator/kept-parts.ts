import { figuresNotIn } from '#backend/ai/hub/compared-figures.ts'
import { gapsIn } from '#backend/ai/hub/found-in.ts'

/** Placeholders, tags, names in programs, and what stands between backticks. */
const codes =
  /\{[^{}\s]+\}|%(?:\d+\$)?[sd@](?!\w)|<\/?[a-z][\w-]*(?: [\w-]+="[^"]*")* ?\/?>|\w*[a-z]_\w+|(?<=(?<!\w)`)[^`\n]+(?=`(?!\w))/gi

export const codesIn = (text: string): string[] => [...new Set(text.match(codes))]

/** Codes, figures and links of a sentence that its translation lacks. */
export const missingIn = (sentence: string, translation: string): string[] => [
  ...codesIn(sentence).filter((code) => !translation.includes(code)),
  ...figuresNotIn(translation, sentence.replace(codes, ' ')),
]

/** What an editor has to mend, as a model is told it. */
export const faultsIn = (sentence: string, translation: string) => ({
  lacks: missingIn(sentence, translation),
  adds: sentence.includes('[') ? [] : gapsIn(translation),
})

export const isKept = (sentence: string, translation: string): boolean =>
  Object.values(faultsIn(sentence, translation)).every((parts) => parts.length === 0)
