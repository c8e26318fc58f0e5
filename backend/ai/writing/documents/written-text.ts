import { z } from 'zod'
import { figuresNotIn } from '#backend/ai/hub/figures.ts'
import { foundIn } from '#backend/ai/hub/found-in.ts'
import { searchLimits, searchTexts } from '#backend/ai/hub/search-texts.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { readable } from '#backend/ai/model/readable.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { numbered, problem, textsLike } from '#backend/ai/model/shapes.ts'
import { tooLongIn, writeFitting } from '#backend/ai/model/write-fitting.ts'
import { isPersian } from '#backend/core/plain-text.ts'
import { type Outline, readMarks, type WrittenText, withMarks } from './content.ts'
import { type OwnText, partsOf } from './own-text.ts'

/** What an article has besides its topic. */
interface ArticleWishes {
  length: 'short' | 'medium' | 'long'
  questions: boolean
  search: boolean
  /** What people who are to find it search for. */
  keyword?: string | undefined
}

/** What a text is written from. */
export interface WritingRequest {
  topic: string
  texts: readonly OwnText[]
  /** What else its user has said and chosen, as the form names it. */
  wishes: Record<string, string | undefined>
  article?: ArticleWishes
  /** Nobody can open them. */
  links?: readonly string[]
}

const toldOf = ({ topic, texts, wishes, article }: WritingRequest) => ({
  topic: topic || null,
  ...wishes,
  'main keyword': article?.keyword,
  'their own texts': texts.map(({ name, text }, index) => ({ number: index + 1, name, text: readable(text) })),
})

const aboutNothing = problem('nothing says what it is about', 'asks for that')
const title = z.string().describe('what it is called, in at most ten words')
const generallyKnown = 'generally known: no studies, no quotes, no prices or other figures that change'

/** Names figures that stand in none of the user's texts. A single digit is as often counted as told. */
const madeUpIn = (said: object, { texts }: WritingRequest, told: object): string[] =>
  texts.length === 0
    ? []
    : figuresNotIn(JSON.stringify(told), JSON.stringify(said))
        .filter((figure) => /\p{Nd}.*\p{Nd}/u.test(figure))
        .map((figure) => `${figure} stands in none of their texts: it may stay only if it is calculated from them`)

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
            ...madeUpIn(sections, request, given),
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
      ...madeUpIn(said, request, given),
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
        ...madeUpIn(said, request, given),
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
        ...(wish ? [] : figuresNotIn(after.text, before.text).map((figure) => `${figure} is missing`)),
      ]
    },
  )
  return answer.paragraphs
}
