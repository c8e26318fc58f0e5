import { z } from 'zod'
import { foundIn, saidIn, unwantedIn } from '#backend/ai/hub/found-in.ts'
import { untranslatedIn } from '#backend/ai/hub/languages.ts'
import { type Brief, type Edit, forbiddenBy, toldOf } from './brief.ts'

/** Named before the texts are written, which then do without. */
export const ruledOut = {
  unproven: z
    .array(z.string())
    .describe('their promises, praise and charges against rivals that nobody can prove, in their words; mostly []'),
  left_out: z
    .array(z.string())
    .describe(
      'names, figures and words that they don’t want in the text: only these, not the sentence around them; mostly []',
    ),
}

/** The same brief, for all that is made of the answer and for later changes. */
export function withRuledOut(brief: Brief, { unproven, left_out }: { unproven: string[]; left_out: string[] }): Brief {
  const { ruledOut = [] } = brief
  return { ...brief, ruledOut: [...new Set([...ruledOut, ...saidIn(toldOf(brief), [...unproven, ...left_out])])] }
}

/** Which of the words that were ruled out a text has. Whoever has typed one by hand since then wants it after all. */
export const ruledOutIn = (text: string, words: readonly string[], edits: readonly Edit[]): string[] =>
  unwantedIn(
    text,
    words.filter((word) => !edits.some(({ after }) => foundIn(after, [word]).length > 0)),
  )

export const forbiddenIn = (brief: Brief, text: string): string[] => [
  ...unwantedIn(text, forbiddenBy(brief)),
  ...ruledOutIn(text, brief.ruledOut ?? [], brief.edits),
]

/** What a wording may not say, and what it has left in another language. */
export const faultsOfWording = (brief: Brief, text: string): string[] => [
  ...forbiddenIn(brief, text),
  ...untranslatedIn(text, brief.settings.language),
]
