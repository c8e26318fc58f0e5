import { z } from 'zod'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { unwritten, type WrittenText, without } from './letter-parts.ts'
import { toldOf } from './written-text.ts'

const mistakes = (what: string) =>
  z
    .array(z.object({ words: z.string().describe('as they stand in the text'), better: z.string() }))
    .describe(`${what}; [] if there are none`)

/** What a careful reader would say before it is sent. */
export const review = (model: LanguageModel, { brief, parts }: WrittenText) =>
  model.write({
    instructions: 'Read the text before it is sent. Name only what is wrong or would surely hurt, and all of that.',
    given: { text: without(unwritten, parts), 'what was asked for': toldOf(brief) },
    answer: z.object({
      spelling: mistakes('all misspelt words, one by one'),
      wording: mistakes('sentences that are unclear, contradictory or wrong in tone for this reader'),
      unverified: z
        .array(z.string())
        .describe('sentences of the body, word for word, with a fact that nobody has told; mostly []'),
    }),
    sample: () => ({ spelling: [], wording: [], unverified: [] }),
  })
