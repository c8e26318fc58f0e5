import { isDeepStrictEqual } from 'node:util'
import { z } from 'zod'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { textsLike } from '#backend/ai/model/shapes.ts'

const manners = {
  formal: 'formal: as one writes to offices and strangers',
  friendly: 'friendly: as one writes to friends, in spoken Persian (می‌خوام، خونه)',
  simple:
    'simple: short sentences and everyday words, for readers who know nothing of the matter; what a term means is said in a few words',
  shorter: 'clearly shorter: the same in as few words as it takes',
}
export type Manner = keyof typeof manners

interface Wishes {
  manners: readonly Manner[]
  /** Whom it is for. */
  reader?: string
  title?: string
  isList?: boolean
}

export async function rewritten(model: LanguageModel, original: string, wishes: Wishes): Promise<string> {
  const { manners: wanted, reader, title, isList } = wishes
  const answer = await model.write({
    instructions: `Write the text anew, in its own language. It says the same as before, as strongly as before, and to the same reader.
The text is to be ${wanted.map((manner) => manners[manner]).join('; and ')}.
${reader ? 'It begins with a line that greets the reader.' : 'No greeting is added; one that stands there stays.'}
${isList ? 'Each point stands on a line of its own that begins with "• ".' : 'Its paragraphs and lists stay.'}`,
    given: { text: original, reader },
    answer: z.object({ text: z.string() }),
    sample: () => {
      const body = isList ? original.replace(/^(?=\S)/gm, '• ') : original
      return { text: sampleOf([reader && `${reader} گرامی،`, body].filter(Boolean).join('\n'), 'بازنویسی') }
    },
  })
  return [title, answer.text].filter(Boolean).join('\n\n')
}

/** What a text is about, in a few sentences. */
export async function summary(model: LanguageModel, original: string, isList: boolean): Promise<string> {
  const { points } = await model.write({
    instructions: `Summarise the text for somebody who won't read it: what it comes down to first, then what one has to know or do, with its figures, names and dates. Say only what stands there, in its own language, and not that it is a text.
${isList ? 'Three to six points, each a sentence that stands alone.' : 'Two to five sentences that read as one paragraph.'} A short text gets fewer.`,
    given: { text: original },
    answer: z.object({ points: z.array(z.string()).min(1).describe('the sentences') }),
    sample: () => ({
      points: [...(original.match(/\S[^.!؟?\n]*[.!؟?]?/g)?.slice(0, 3) ?? [original]), sampleOf('', 'خلاصه')],
    }),
  })
  return isList ? points.map((point) => `• ${point}`).join('\n') : points.join(' ')
}

const kinds = {
  spelling: 'misspelt words, and endings that stand apart or joined wrongly',
  spacing: 'spaces and half-spaces (U+200C)',
  punctuation: 'punctuation marks',
}
export type Correction = keyof typeof kinds
export const corrections = Object.keys(kinds) as Correction[]

/** The same texts without mistakes, under the same names. */
export function corrected<Texts extends Record<string, string>>(
  model: LanguageModel,
  texts: Texts,
  wanted: readonly Correction[] = corrections,
): Promise<Texts> {
  return model.write({
    instructions: `Correct the texts, and only the mistakes in them: ${wanted.map((kind) => kinds[kind]).join('; ')}.
Whatever else they say stays word for word, also what is said as people talk, what is written to us, and names that you don't know. Digits, line breaks and the texts' languages stay too. A text without mistakes comes back as it is.`,
    given: texts,
    answer: textsLike(texts),
    sample: () => Object.fromEntries(Object.entries(texts).map(([name, text]) => [name, tidy(text, wanted)])) as Texts,
  })
}

/** While no model is connected, nobody can say of what stayed as it was that it has no mistakes. */
export const isUnread = (model: LanguageModel, before: object, after: object): boolean =>
  !model.name && isDeepStrictEqual(before, after)

/** What needs no understanding. */
function tidy(text: string, wanted: readonly Correction[]): string {
  const spaced = wanted.includes('spacing') ? text.replace(/(?<!\p{L})(ن?می) (?=\p{L})/gu, '$1\u200c') : text
  return wanted.includes('punctuation') ? spaced.replace(/ +(?=[،؛؟!.](?:\s|$))/g, '') : spaced
}
