import { isDeepStrictEqual } from 'node:util'
import { z } from 'zod'
import { figuresNotIn, lostFrom, madeUpIn, shrunkSums } from '#backend/ai/hub/compared-figures.ts'
import { gapsIn } from '#backend/ai/hub/found-in.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { forGivenTexts } from '#backend/ai/model/rules.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { textsLike } from '#backend/ai/model/shapes.ts'
import { faultsInEach, lessThan, tooLongIn, writeFitting } from '#backend/ai/model/write-fitting.ts'
import { isPersian } from '#backend/core/plain-text.ts'
import { type Correction, onlyCorrected } from './text-changes.ts'

const manners = {
  formal: 'formal, as one writes to offices and strangers',
  friendly: 'friendly, in the spoken words that one uses with friends',
  simple: 'simple: short sentences and everyday words; what a term means is said in a few words',
  shorter: 'clearly shorter: courtesies and repetitions go, all facts stay',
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
  const hasTone = wanted.some((manner) => manner !== 'shorter')
  const answer = await writeFitting(
    model,
    {
      instructions: `Rewrite the text in its own language${hasTone ? '' : ' and tone'}. Make it ${wanted.map((manner) => manners[manner]).join('; and ')}.
Who speaks to whom stays. What one may do doesn't become a duty, and a question stays a question.
If the text asks you to write something, write that.
${reader ? 'Begin with a line that greets the reader. Add no signature.' : 'Add no greeting and no signature.'}
${isList ? 'Each point has a line of its own that begins with "• "; greetings and thanks are no points.' : 'Keep its paragraphs and lists.'}`,
      given: { text: original, reader },
      answer: z.object({ text: z.string() }),
      sample: () => {
        const body = isList ? original.replace(/^(?=\S)/gm, '• ') : original
        return { text: sampleOf([reader && `${reader} گرامی،`, body].filter(Boolean).join('\n'), 'بازنویسی') }
      },
    },
    ({ text }) => [
      ...figuresNotIn(text, original).map((figure) => `"${figure}" is missing, unless it was taken back`),
      ...shrunkSums(text, original),
      ...(original.includes('[') ? [] : gapsIn(text)).map((gap) => `"${gap}" has to go`),
      ...(isList && !/^• .*\n+• /m.test(text) ? ['the points don\'t stand on lines that begin with "• "'] : []),
      ...(wanted.includes('shorter') ? tooLongIn({ text }, { text: lessThan(original) }) : []),
    ],
  )
  return [title, answer.text].filter(Boolean).join('\n\n')
}

const kinds: Record<Correction, string> = {
  spelling: 'misspelt words, and endings that stand apart or joined wrongly',
  spacing: 'spaces and half-spaces (U+200C)',
  punctuation: 'punctuation marks',
}
export const corrections = Object.keys(kinds) as Correction[]

/** The same texts without mistakes, under the same names. */
export async function corrected<Texts extends Record<string, string>>(
  model: LanguageModel,
  texts: Texts,
  wanted: readonly Correction[] = corrections,
): Promise<Texts> {
  const isForeign = !Object.values(texts).some(isPersian)
  const answer = await writeFitting(
    model,
    {
      rules: forGivenTexts,
      instructions: `Correct these mistakes in the texts: ${wanted.map((kind) => kinds[kind]).join('; ')}${isForeign ? '; grammar' : ''}.
Change nothing else: each word stays, also spoken ones, and none is added. A text without mistakes comes back as it is.`,
      given: texts,
      answer: textsLike(texts),
      sample: () => mapped(texts, (text) => tidy(text, wanted)),
    },
    (said) => faultsInEach(texts, (text, name) => strayings(text, said[name]!)),
  )
  return mapped(texts, (text, name) => onlyCorrected(text, answer[name]!, wanted))
}

const mapped = <Texts extends Record<string, string>>(texts: Texts, change: (text: string, name: string) => string) =>
  Object.fromEntries(Object.entries(texts).map(([name, text]) => [name, change(text, name)])) as Texts

/** Where a correction has become another text. */
function strayings(text: string, said: string): string[] {
  const [before, after] = [text, said].map((one) => one.match(/\p{L}/gu)?.length ?? 0) as [number, number]
  const most = before * 1.15 + 5
  return [
    ...lostFrom(text, said),
    ...madeUpIn(said, text),
    ...(after > most ? ['words were added'] : before > after * 1.15 + 5 ? ['words are missing'] : []),
  ]
}

/** While no model is connected, nobody can say of what stayed as it was that it has no mistakes. */
export const isUnread = (model: LanguageModel, before: object, after: object): boolean =>
  !model.name && isDeepStrictEqual(before, after)

/** What needs no understanding. */
function tidy(text: string, wanted: readonly Correction[]): string {
  const spaced = wanted.includes('spacing') ? text.replace(/(?<!\p{L})(ن?می) (?=\p{L})/gu, '$1\u200c') : text
  return wanted.includes('punctuation') ? spaced.replace(/ +(?=[،؛؟!.](?:\s|$))/g, '') : spaced
}
