import { z } from 'zod'
import { foundIn, unwantedIn } from '#backend/ai/hub/found-in.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { faultsInEach, writeFitting } from '#backend/ai/model/write-fitting.ts'
import type { PostContent } from './post-content.ts'
import { fullText } from './post-text.ts'

/** What only a reader finds, in the words of the text. It counts for as long as these stand there. */
export type Remarks = z.output<typeof remarks>
const remarks = z.object({
  claims: z.array(z.string()).describe('what nobody can prove, such as to be the best; mostly []'),
  restricted: z.array(z.string()).describe('medicine, healing, slimming, tobacco or alcohol that it offers; mostly []'),
  contest: z
    .array(z.string())
    .describe(
      'a contest or prize draw to which it invites, unless it says that Instagram has no part in that; mostly []',
    ),
})

export const noRemarks: Remarks = { claims: [], restricted: [], contest: [] }

/** Reads each text once: whoever has lost patience finds what came of it at the next try. */
export function readerWith(model: LanguageModel): (content: PostContent) => Promise<Remarks> {
  const readings = new WeakMap<PostContent, Promise<Remarks>>()
  return (content) => {
    const reading =
      readings.get(content) ??
      model.write({
        instructions:
          'Check the post before it is published. In each list stands what there is of it, copied word for word from the post and as short as possible.',
        given: { post: fullText(content) },
        answer: remarks,
        sample: () => noRemarks,
      })
    readings.set(content, reading)
    reading.catch(() => readings.delete(content))
    return reading
  }
}

/** The same texts under the same names, without some of their words; those that have none of them stay as they are. */
export async function without<Texts extends Record<string, string>>(
  model: LanguageModel,
  texts: Texts,
  words: readonly string[],
): Promise<Texts> {
  const faulty = Object.fromEntries(Object.entries(texts).filter(([, text]) => foundIn(text, words).length > 0))
  if (Object.keys(faulty).length === 0) return texts
  const mended = await writeFitting(
    model,
    {
      instructions: `Take "words" out of each text in "texts", together with what makes no sense without them. All else stays word for word. Where nothing is left, it is null.`,
      given: { texts: faulty, words },
      answer: z.object(Object.fromEntries(Object.keys(faulty).map((name) => [name, z.string().nullable()]))),
      sample: () =>
        Object.fromEntries(
          Object.entries(faulty).map(([name, text]) => [
            name,
            words.reduce((rest, word) => rest.replaceAll(word, ''), text).trim() || null,
          ]),
        ),
    },
    (next) => faultsInEach(next, (text) => unwantedIn(text ?? '', words)),
  )
  return { ...texts, ...Object.fromEntries(Object.entries(mended).map(([name, text]) => [name, text ?? ''])) }
}
