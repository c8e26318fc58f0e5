import { z } from 'zod'
import { foundIn } from '#backend/ai/hub/found-in.ts'
import { searchLimits, searchTexts } from '#backend/ai/hub/search-texts.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { numbered, textsLike } from '#backend/ai/model/shapes.ts'
import { tooLongIn, writeFitting } from '#backend/ai/model/write-fitting.ts'
import type { Outline, WrittenText } from './content.ts'
import { partsOf } from './own-text.ts'
import {
  type ArticleWishes,
  aboutNothing,
  generallyKnown,
  title,
  toldOf,
  untoldIn,
  type WritingRequest,
} from './writing-request.ts'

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

const sizes = {
  short: { sections: 'three', sentences: 'two' },
  medium: { sections: 'five', sentences: 'three or four' },
  long: { sections: 'seven', sentences: 'five or six' },
}

const noWishes: ArticleWishes = { length: 'medium', questions: false, search: false }

/** The outline of an article, which its user may change before it is written. */
export function planArticle(model: LanguageModel, request: WritingRequest) {
  const { topic, texts, article: { length, keyword } = noWishes } = request
  const hasTexts = texts.length > 0
  const given = toldOf(request)
  return writeFitting(
    model,
    {
      instructions: `Plan an article: its title and ${hasTexts ? 'up to ' : ''}${sizes[length].sections} sections, each about something of its own, in the order in which a reader needs them. None is an introduction or a conclusion: where they say what comes last, that is the last section.
The points say ${hasTexts ? 'what stands in their own texts: all of it, and nothing else' : `what is ${generallyKnown}. Each section has two to four`}.${keyword ? '\nThe title has the main keyword in it, word for word.' : ''}`,
      given,
      answer: plan,
      sample: () => ({ problem: null, title: topic || texts[0]!.name, sections: samplePlan(request) }),
    },
    ({ problem, title, sections }) =>
      problem
        ? []
        : [
            ...(sections.length === 0 ? ['there are no sections'] : []),
            ...(keyword && foundIn(title, [keyword]).length === 0 ? [`the title lacks «${keyword}»`] : []),
            ...sections
              .filter(({ points }) => !hasTexts && points.length < 2)
              .map(({ heading }) => `«${heading}» needs two points or more`),
            ...untoldIn(sections, request, given),
          ],
  )
}

const samplePlan = ({ topic, texts }: WritingRequest) =>
  texts.length > 0
    ? texts
        .flatMap(({ name, text }) => partsOf(text, name))
        .map(({ heading, paragraphs }) => ({ heading, points: paragraphs }))
    : [`${topic} چیست`, 'از کجا شروع کنیم', 'چه چیزی را بسنجیم'].map((heading) => ({ heading, points: [openPoint] }))

/** What a section says there is left to whoever writes it. */
const openPoint = '[…]'

const search = z.object({
  ...searchTexts,
  suggested_slug: z.string().describe('in Latin small letters with hyphens'),
  internal_link_suggestions: z.array(z.string()).describe('topics of other pages that would fit, two to four'),
})

const questions = z.object(
  numbered('question', [1, 2, 3, 4], () => z.object({ question: z.string(), answer: z.string() })),
)

interface Article {
  sections: Record<string, Record<string, string>>
  subtitle: string
  summary: string
  questions?: z.output<typeof questions>
  search?: z.output<typeof search>
}

/** The article of an outline, point by point: what has a name of its own is not forgotten. */
export async function writeArticle(
  model: LanguageModel,
  request: WritingRequest,
  outline: Pick<Outline, 'title' | 'sections'>,
): Promise<WrittenText> {
  const { texts, article: wishes = noWishes } = request
  const { keyword, length } = wishes
  const pointsOf = ({ points }: Outline['sections'][number]) =>
    numbered('point', points.length > 0 ? points : [openPoint, openPoint], (point) => point)
  const told = numbered('section', outline.sections, (section) => ({ heading: section.heading, ...pointsOf(section) }))
  const given = { ...toldOf(request), outline: { title: outline.title, ...told } }
  const answer = await writeFitting(
    model,
    {
      instructions: [
        'Write the article of this outline, which its user has approved.',
        texts.length > 0
          ? 'Each point becomes a paragraph: what the outline and their own texts tell of it, and nothing else.'
          : `Each point becomes a paragraph of ${sizes[length].sentences} sentences. What these add is ${generallyKnown}.`,
        'The paragraphs of a section read as one text.',
        JSON.stringify(told).includes(openPoint) && `A point "${openPoint}" is yours to choose.`,
        keyword && 'The main keyword stands in the first section word for word, and seldom after that.',
      ]
        .filter(Boolean)
        .join('\n'),
      given,
      answer: z.object({
        sections: z.object(numbered('section', outline.sections, (section) => textsLike(pointsOf(section)))),
        subtitle: z.string().describe('one line that says what the reader gets from it'),
        summary: z.string().describe('two or three sentences that say what it comes down to'),
        ...(wishes.questions && { questions: questions.describe('what readers still ask, with answers') }),
        ...(wishes.search && { search }),
      }) as unknown as z.ZodType<Article>,
      sample: () => ({
        sections: numbered('section', outline.sections, pointsOf),
        subtitle: sampleOf('', 'مقاله'),
        summary: '',
        questions: { question_1: { question: 'نمونهٔ پرسش خواننده؟', answer: '[…]' } },
        search: {
          seo_title: outline.title,
          meta_description: '[…]',
          suggested_slug: 'sample',
          internal_link_suggestions: ['[…]'],
        },
      }),
    },
    (said) => [
      ...(keyword && foundIn(Object.values(said.sections.section_1!).join(' '), [keyword]).length === 0
        ? [`the first section lacks «${keyword}»`]
        : []),
      ...tooLongIn(said.search ?? {}, searchLimits),
      ...untoldIn(said, request, given),
    ],
  )
  return {
    title: outline.title,
    subtitle: answer.subtitle,
    summary: answer.summary,
    sections: outline.sections.map(({ heading, level }, index) => {
      const texts = Object.values(answer.sections[`section_${index + 1}`]!)
      return { heading, ...(level === 3 && { level }), paragraphs: length === 'short' ? [texts.join(' ')] : texts }
    }),
    faq: wishes.questions ? Object.values(answer.questions!).map(({ question, answer }) => [question, answer]) : [],
    seo: wishes.search ? { ...answer.search!, h1: outline.title } : null,
    sources: [],
  }
}
