import { z } from 'zod'
import { madeUpIn } from '#backend/ai/hub/compared-figures.ts'
import { sentencesOf } from '#backend/ai/hub/sentences.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { tooLongIn, writeFitting } from '#backend/ai/model/write-fitting.ts'

const onlyLink = 'only a link to it'

/** What a text is about, in a few sentences. Nothing where there is only a link to it. */
export async function summary(model: LanguageModel, original: string, isList: boolean): Promise<string | undefined> {
  const count = Math.min(Math.ceil(original.length / (isList ? 175 : 200)), isList ? 10 : 6)
  const room = Math.ceil(Math.min(original.length * 0.7, count * 200))
  const said = isList ? z.array(z.string()).min(1) : z.string()
  const answer: z.ZodType<{ brought?: string; summary: string | string[] | null }> = /https?:\/\//.test(original)
    ? z.object({ brought: z.enum(['a text', onlyLink]), summary: said.nullable() })
    : z.object({ summary: said })
  const textOf = (summary: string | string[] | null) =>
    Array.isArray(summary) ? summary.map((point) => `• ${point}`).join('\n') : (summary ?? '')

  const { brought, summary } = await writeFitting(
    model,
    {
      instructions: `Summarise the text for somebody who won't read it: first what it comes down to, then what one has to know or do. Sums, dates, conditions and exceptions matter most.
Of what was changed later, tell only how it stands in the end. Add nothing that the text doesn't say.
Write ${isList ? `${count} or ${count + 1} points from all parts of the text, each a whole sentence` : `one paragraph of ${count} or ${count + 1} sentences`}, with at most ${Math.ceil(room / 5.5)} words in all.`,
      given: { text: original },
      answer,
      sample: () => {
        const points = [...sentencesOf(original).slice(0, 3), sampleOf('', 'خلاصه')]
        return { summary: isList ? points : points.join(' ') }
      },
    },
    ({ brought, summary }) => {
      if (brought === onlyLink) return []
      const isShort = Array.isArray(summary) && summary.length < count * 0.75
      return [
        ...madeUpIn(textOf(summary), original),
        ...(isShort ? [`only ${summary.length} points: some that matter are missing`] : []),
        ...tooLongIn({ summary: textOf(summary) }, { summary: room }),
      ]
    },
  )
  return brought === onlyLink ? undefined : textOf(summary)
}
