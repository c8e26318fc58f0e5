import { figuresIn, figuresNotIn, scales } from '#backend/ai/hub/figures.ts'

/** Placeholders, names in programs, and what stands between backticks. */
const codes = /\{[^{}\s]+\}|\w*[a-z]_\w+|(?<=(?<!\w)`)[^`\n]+(?=`(?!\w))/gi

export const codesIn = (text: string): string[] => [...new Set(text.match(codes))]

/** Codes, figures and links of a sentence that its translation lacks. */
export const missingIn = (sentence: string, translation: string): string[] => [
  ...codesIn(sentence).filter((code) => !translation.includes(code)),
  ...figuresNotIn(translation, sentence.replace(codes, ' ')),
]

/** Without sums that were written in full: "850 thousand tomans" for «۸۵۰ تومن». */
export const lostIn = (sentence: string, translation: string): string[] =>
  missingIn(sentence, translation).filter((part) => !isInFull(part, translation))

function isInFull(part: string, translation: string): boolean {
  const [given] = figuresIn(part)
  const inFull = [...scales.values()].map((scale) => given && given.worth * BigInt(scale))
  return figuresIn(translation).some(({ worth }) => inFull.includes(worth))
}
