import { z } from 'zod'
import { searchTexts } from '#backend/ai/hub/search-texts.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { readable } from '#backend/ai/model/readable.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { numbered, problem } from '#backend/ai/model/shapes.ts'
import type { Outline, WrittenText } from './content.ts'
import { type OwnText, partsOf } from './own-text.ts'

/** What a text is written from. */
export interface WritingRequest {
  topic: string
  texts: readonly OwnText[]
  /** What else its user has said and chosen, as the form names it. */
  wishes: Record<string, string | undefined>
  /** What an article has besides its text. */
  extras?: { questions: boolean; search: boolean }
  /** Nobody can open them. */
  links?: readonly string[]
}

const toldOf = ({ topic, texts, wishes }: WritingRequest) => ({
  topic: topic || null,
  wishes,
  'their own texts': texts.map(({ name, text }, index) => ({ number: index + 1, name, text: readable(text) })),
})

const aboutNothing = problem('nothing says what it is about', 'asks for that')
const title = z.string().describe('what it is called, in at most ten words')
const paragraphs = z.array(z.string()).describe('its paragraphs, two to five sentences each')

const plan = z.object({
  problem: aboutNothing,
  title,
  sections: z.array(
    z.object({
      heading: z.string(),
      points: z.array(z.string()).describe('what it says, point by point, each in a short sentence'),
    }),
  ),
})

/** The outline of an article, which its user may change before it is written. */
export const planArticle = (model: LanguageModel, request: WritingRequest) =>
  model.write({
    instructions: `Plan an article: its title and up to seven sections, each about something of its own, in the order in which a reader needs them. No section is called introduction or conclusion.
${request.texts.length > 0 ? 'The points say what stands in their own texts: all of it, and nothing else.' : 'The points say what is generally known of the topic.'}`,
    given: toldOf(request),
    answer: plan,
    sample: () => ({ problem: null, title: request.topic || request.texts[0]!.name, sections: samplePlan(request) }),
  })

const samplePlan = ({ topic, texts }: WritingRequest) =>
  texts.length > 0
    ? texts
        .flatMap(({ name, text }) => partsOf(text, name))
        .map(({ heading, paragraphs }) => ({ heading, points: paragraphs }))
    : [`${topic} چیست`, 'از کجا شروع کنیم', 'چه چیزی را بسنجیم'].map((heading) => ({ heading, points: ['[…]'] }))

const search = z.object({
  ...searchTexts,
  suggested_slug: z.string().describe('in Latin small letters with hyphens'),
  h1: z.string(),
  internal_link_suggestions: z.array(z.string()).describe('topics of other pages that would fit, two to four'),
})

/** The article of an outline, section by section. */
export async function writeArticle(
  model: LanguageModel,
  request: WritingRequest,
  outline: Pick<Outline, 'title' | 'sections'>,
): Promise<WrittenText> {
  const { sections } = outline
  const { extras: wants = { questions: false, search: false } } = request
  const answer = await model.write({
    instructions: `Write the article of this outline, which its user has approved. Each section says all of its own points as they stand, in sentences that lead from one to the next. A point that is a question is answered, a point "[…]" is left to you.
${request.texts.length > 0 ? 'All else comes from their own texts.' : 'All else is generally known: no figures, studies and quotes that one would have to look up.'}
${wants.questions ? 'Three to five questions that readers still have stand at its end, with answers.' : 'It has no questions at its end.'}`,
    given: {
      ...toldOf(request),
      outline: {
        title: outline.title,
        ...numbered('section', sections, ({ heading, points }) => ({ heading, points })),
      },
    },
    answer: z.object({
      subtitle: z.string().describe('one line that says what the reader gets from it'),
      summary: z.string().describe('two or three sentences that say what it comes down to'),
      sections: z.object(numbered('section', sections, () => paragraphs)),
      questions: z.array(z.object({ question: z.string(), answer: z.string() })),
      search: wants.search ? search : z.null(),
    }),
    sample: () => ({
      subtitle: sampleOf('', 'مقاله'),
      summary: '',
      sections: numbered('section', sections, ({ points }) => points),
      questions: wants.questions ? [{ question: 'نمونهٔ پرسش خواننده؟', answer: '[…]' }] : [],
      search: wants.search
        ? {
            seo_title: outline.title,
            meta_description: '[…]',
            suggested_slug: 'sample',
            h1: outline.title,
            internal_link_suggestions: ['[…]'],
          }
        : null,
    }),
  })
  return {
    title: outline.title,
    subtitle: answer.subtitle,
    summary: answer.summary,
    sections: sections.map(({ heading, level }, index) => ({
      heading,
      ...(level === 3 && { level }),
      paragraphs: answer.sections[`section_${index + 1}`]!,
    })),
    faq: answer.questions.map(({ question, answer }) => [question, answer]),
    seo: answer.search,
    sources: [],
  }
}

const report = z.object({
  problem: aboutNothing,
  title,
  subtitle: z.string().describe('one line that says what it rests on'),
  summary: z.string().describe('the answer, in two to four sentences'),
  findings: z.array(z.string()).describe('what was found out, up to five sentences'),
  sections: z.array(z.object({ heading: z.string(), paragraphs })),
  contradictions: z
    .array(z.object({ topic: z.string(), positions: z.array(z.string()), uncertainty: z.string() }))
    .describe('where their texts say different things; mostly none'),
  limitations: z.array(z.string()).describe('what the question asks and nothing answers; each a sentence'),
})

/** A report on a question, from the user's texts. */
export async function writeReport(
  model: LanguageModel,
  request: WritingRequest,
  isBrief: boolean,
): Promise<WrittenText & { problem: string | null }> {
  const { topic, texts } = request
  const answer = await model.write({
    instructions: `Write a research report that answers the question, in up to ${isBrief ? 'two' : 'six'} sections: as many as there is something to say.
${
  texts.length > 0
    ? 'It rests on their own texts alone. Behind each sentence that rests on one stands its number: "… [2]." in findings, paragraphs and positions.'
    : 'It says what is generally known: no marks such as [1], and no studies, figures or quotes that one would have to look up. The first limitation says that no source was read.'
}`,
    given: toldOf(request),
    answer: report,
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
      contradictions: [],
      limitations: texts.length > 0 ? [] : ['هیچ منبعی خوانده نشده است.'],
    }),
  })
  return { ...answer, sources: texts.map(({ name, type }) => ({ title: name, type })) }
}

/** One section in other words; marks such as "[2]" stay with what they belong to. */
export async function writeSection(
  model: LanguageModel,
  section: { heading: string; paragraphs: readonly string[] },
  wish: string | undefined,
): Promise<string[]> {
  const answer = await model.write({
    instructions: `Write this section of a text anew. ${wish ? 'Do what they wish, and change nothing else.' : 'Say the same more simply and fluently.'} Marks such as [2] name sources: each stays behind the statement that it belongs to, and new statements get none.`,
    given: { section, wish },
    answer: z.object({ paragraphs }),
    sample: () => ({ paragraphs: [...section.paragraphs, sampleOf('', wish ?? 'بازنویسی')] }),
  })
  return answer.paragraphs
}
