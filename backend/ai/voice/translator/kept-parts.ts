import { figuresNotIn } from '#backend/ai/hub/figures.ts'

/** Placeholders, tags, names in programs, and what stands between backticks. */
const codes =
  /\{[^{}\s]+\}|%(?:\d+\$)?[sd@](?!\w)|<\/?[a-z][\w-]*(?: [\w-]+="[^"]*")* ?\/?>|\w*[a-z]_\w+|(?<=(?<!\w)`)[^`\n]+(?=`(?!\w))/gi

export const codesIn = (text: string): string[] => [...new Set(text.match(codes))]

/** Codes, figures and links of a sentence that its translation lacks. */
export const missingIn = (sentence: string, translation: string): string[] => [
  ...codesIn(sentence).filter((code) => !translation.includes(code)),
  ...figuresNotIn(translation, sentence.replace(codes, ' ')),
]

/** Gaps that a translation leaves for its reader: "[Your Name]". */
const gapsIn = (sentence: string, translation: string): string[] =>
  sentence.includes('[') ? [] : (translation.match(/\[.+?\]/g) ?? [])

/** What an editor has to mend, as a model is told it. */
export const faultsIn = (sentence: string, translation: string) => ({
  lacks: missingIn(sentence, translation),
  adds: gapsIn(sentence, translation),
})

export const isKept = (sentence: string, translation: string): boolean =>
  Object.values(faultsIn(sentence, translation)).every((parts) => parts.length === 0)
