import { figuresIn, figuresNotIn, scales } from '#backend/ai/hub/figures.ts'

/** Placeholders, tags, names in programs, and what stands between backticks. */
const codes =
  /\{[^{}\s]+\}|%(?:\d+\$)?[sd@](?!\w)|<\/?[a-z][\w-]*(?: [\w-]+="[^"]*")* ?\/?>|\w*[a-z]_\w+|(?<=(?<!\w)`)[^`\n]+(?=`(?!\w))/gi

export const codesIn = (text: string): string[] => [...new Set(text.match(codes))]

/** Codes, figures and links of a sentence that its translation lacks. */
export const missingIn = (sentence: string, translation: string): string[] => [
  ...codesIn(sentence).filter((code) => !translation.includes(code)),
  ...figuresNotIn(translation, sentence.replace(codes, ' ')),
]

/** Without sums that were written in full: "850 thousand tomans" for «۸۵۰ تومن». */
const lostIn = (sentence: string, translation: string): string[] =>
  missingIn(sentence, translation).filter((part) => !isInFull(part, translation))

/** Gaps that a translation leaves for its reader: "[Your Name]". */
const gapsIn = (sentence: string, translation: string): string[] =>
  sentence.includes('[') ? [] : (translation.match(/\[.+?\]/g) ?? [])

/** What an editor has to mend, as a model is told it. */
export const faultsIn = (sentence: string, translation: string) => ({
  lacks: lostIn(sentence, translation),
  adds: gapsIn(sentence, translation),
})

export const isKept = (sentence: string, translation: string): boolean =>
  Object.values(faultsIn(sentence, translation)).every((parts) => parts.length === 0)

function isInFull(part: string, translation: string): boolean {
  const [given] = figuresIn(part)
  const inFull = [...scales.values()].map((scale) => given && given.worth * BigInt(scale))
  return figuresIn(translation).some(({ worth }) => inFull.includes(worth))
}
