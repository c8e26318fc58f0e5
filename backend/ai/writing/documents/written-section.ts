import { z } from 'zod'
import { lostFrom } from '#backend/ai/hub/compared-figures.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { writeFitting } from '#backend/ai/model/write-fitting.ts'
import { readMarks } from './content.ts'

/** One section in other words; marks such as "[2]" stay with what they belong to. */
export async function writeSection(
  model: LanguageModel,
  section: { heading: string; paragraphs: readonly string[] },
  wish: string | undefined,
): Promise<string[]> {
  const before = readMarks(section.paragraphs.join(' '))
  const answer = await writeFitting(
    model,
    {
      instructions: `Write this section of a text anew. ${wish ? 'Do what they wish, and change nothing else.' : 'Say the same more simply and fluently.'}${before.cites.length > 0 ? ' Marks such as [2] name sources: each stays behind the statement that it belongs to, and new statements get none.' : ''}`,
      given: { section, wish },
      answer: z.object({ paragraphs: z.array(z.string()) }),
      sample: () => ({ paragraphs: [...section.paragraphs, sampleOf('', wish ?? 'بازنویسی')] }),
    },
    ({ paragraphs }) => {
      const after = readMarks(paragraphs.join(' '))
      const lost = before.cites.filter((number) => !after.cites.includes(number))
      return [
        ...lost.map((number) => `the mark [${number}] is missing, unless what it belongs to is gone`),
        // Whoever wishes something may wish figures away.
        ...(wish ? [] : lostFrom(before.text, after.text)),
      ]
    },
  )
  return answer.paragraphs
}
