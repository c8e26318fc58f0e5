import { z } from 'zod'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { problem } from '#backend/ai/model/shapes.ts'
import { writeFitting } from '#backend/ai/model/write-fitting.ts'
import { isPersian } from '#backend/core/plain-text.ts'
import { readMarks, type WrittenText, withMarks } from './content.ts'
import { partsOf } from './own-text.ts'
import { aboutNothing, generallyKnown, title, toldOf, untoldIn, type WritingRequest } from './writing-request.ts'

const report = z.object({
  title,
  subtitle: z.string().describe('one line that says what it rests on'),
  summary: z.string().describe('the answer, in two to four sentences'),
  findings: z.array(z.string()).describe('what was found out, up to five sentences'),
  sections: z.array(
    z.object({
      heading: z.string(),
      paragraphs: z.array(z.string()).describe('its paragraphs, two to five sentences each'),
    }),
  ),
  limitations: z
    .array(z.string())
    .describe('what the question asks and the report can’t answer, each a sentence; mostly []'),
})

const contradictions = z
  .array(
    z.object({
      topic: z.string(),
      positions: z.array(z.string()).describe('what one text or study says, and what the other'),
      uncertainty: z.string().describe('what may explain it'),
    }),
  )
  .describe('where their texts say different things; mostly []')

interface Report extends z.output<typeof report> {
  problem: string | null
  contradictions?: z.output<typeof contradictions>
}

/** A report on a question, from the user's texts. */
export async function writeReport(
  model: LanguageModel,
  request: WritingRequest,
  isBrief: boolean,
): Promise<WrittenText & { problem: string | null }> {
  const { topic, texts } = request
  const size = isBrief ? { sections: 'three', words: 300 } : { sections: 'six', words: 800 }
  const given = toldOf(request)
  const answer = await writeFitting(
    model,
    {
      instructions: `Write a research report that answers the question, in up to ${size.sections} sections.
${texts.length > 0 ? 'It rests on their own texts alone.' : `Its sections have some ${size.words} words and say what is ${generallyKnown}.`}${texts.length > 1 ? `\nBehind each sentence in findings, paragraphs and positions stands the number of the text that says so, from [1] to [${texts.length}].` : ''}`,
      given,
      answer: z.object({
        problem:
          texts.length > 0
            ? aboutNothing
            : problem(
                'nothing says what it is about, or all it asks for is today’s prices, news or a list of papers, which you can’t know',
              ),
        ...report.shape,
        ...(texts.length > 0 && { contradictions }),
      }) as unknown as z.ZodType<Report>,
      sample: () => ({
        problem: null,
        title: topic || texts[0]!.name,
        subtitle: 'نمونهٔ گزارش',
        summary: '',
        findings: [],
        sections:
          texts.length > 0
            ? texts.flatMap(({ name, text }, index) =>
                partsOf(text, name).map(({ heading, paragraphs }) => ({
                  heading,
                  paragraphs: paragraphs.map((paragraph) => `${paragraph} [${index + 1}]`),
                })),
              )
            : [{ heading: topic, paragraphs: ['[…]'] }],
        limitations: [],
      }),
    },
    (said) => {
      if (said.problem) return []
      const written = said.sections.flatMap(({ paragraphs }) => paragraphs).join(' ')
      const words = written.split(/\s+/).length
      const { cites } = readMarks(JSON.stringify(said))
      return [
        ...(texts.length === 0 && words < size.words / 2
          ? [`the sections have ${words} words, not some ${size.words}: right only if they asked for less`]
          : []),
        ...(texts.length > 1 && cites.length === 0 ? ['no sentence has the number of its text'] : []),
        ...untoldIn(said, request, given),
      ]
    },
  )
  // Whatever rests on the only text needs no mark to say so.
  const cited = (text: string) => {
    const { text: said, cites } = readMarks(text)
    return withMarks({
      text: said,
      cites: texts.length === 1 ? [1] : cites.filter((number) => number > 0 && number <= texts.length),
    })
  }
  const plain = (text: string) => readMarks(text).text
  const unread = isPersian(answer.title) ? 'هیچ منبعی خوانده نشده است.' : 'No source was read.'
  return {
    problem: answer.problem,
    title: plain(answer.title),
    subtitle: plain(answer.subtitle),
    summary: plain(answer.summary),
    findings: answer.findings.map(cited),
    sections: answer.sections.map(({ heading, paragraphs }) => ({ heading, paragraphs: paragraphs.map(cited) })),
    contradictions: (answer.contradictions ?? [])
      .filter(({ positions }) => positions.length > 1)
      .map((one) => ({ ...one, positions: one.positions.map(cited) })),
    limitations: [...(texts.length === 0 ? [unread] : []), ...answer.limitations.map(plain)],
    sources: texts.map(({ name, type }) => ({ title: name, type })),
  }
}
