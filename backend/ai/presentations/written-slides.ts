import { z } from 'zod'
import { keysOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { readable } from '#backend/ai/model/readable.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { numbered, problem } from '#backend/ai/model/shapes.ts'
import { layouts, slideLimits } from './options.ts'
import { chartOf, type SlideLines } from './outline.ts'
import type { PlannedSlide, Source } from './planned-deck.ts'
import { sampleDeck } from './sample-deck.ts'

const toldOf = (source: Source | undefined) => ({
  topic: source?.topic || null,
  'their own text': source?.text ? readable(source.text) : null,
  ...source?.wishes,
})

const forms = `Each slide has a layout, and "points", its lines, which have the form of that layout:
- bullets: one to five points of at most 70 letters, without a sign before them.
- two_column: two things beside each other. A line "name:" begins each; below it stand its points, at most 50 letters each.
- table: several facts about each thing, in up to six lines "cell | cell"; the first line names the columns.
- chart: amounts to compare, all of one kind, in two to eight lines "label: amount". The label has one or two words, the amount its unit, if there is one; "-" stands for a missing amount. With several amounts for each label the lines are "label | amount | amount", and a first line "| name | name |" says what they are. A sum, a remark or "source: …" stands in brackets in a last line of its own.
- timeline: what happens one after the other, up to five lines "when: what", such as «۶:۳۰: حرکت».
- quote: somebody's words as they stand, also a verse, line by line; the last line is "— who said it".
- section: the title of a new part, only in decks of more than ten slides; one line or none.
- closing: what to remember, at the end of a longer deck; up to four points.`

const language = 'The slides are in the language of their text, or of their topic.'
const slideTitle = z.string().describe('at most 45 letters')
const points = z.array(z.string()).describe('its lines, in the form of the layout')
const speaking =
  'what the speaker says beside the slide: what their text tells besides, or what explains the points; empty where there is nothing more to say'
const layout = keysOf(layouts.filter(({ key }) => key !== 'title'))

/** What each slide is to say, which users may change before it is built. */
export const planDeck = (model: LanguageModel, source: Source, hasNotes: boolean) =>
  model.write({
    instructions: `Plan a presentation, slide by slide.
${source.text ? 'The slides tell what stands in their text, in its order and under its headings, in short points instead of sentences.' : 'The slides tell what is generally known of the topic. What only its user can know, such as the figures of a firm, is […].'}
Write as many slides as there is something to say, up to "slides at most". What is too much for one slide goes on in the next. The deck also gets a slide with its title, which you don't write: of ten slides that they ask for, nine are yours.
${language}
${forms}`,
    given: { ...toldOf(source), 'slides at most': source.most },
    answer: z
      .object({
        problem: problem('nothing names a subject ("make me a good presentation")', 'asks for it, and no slides'),
        title: z.string().describe('of the deck, at most 60 letters'),
        subtitle: z.string().describe('what their text says of occasion, author or date, in one line; else empty'),
        slides: z.array(
          z.object({
            layout,
            title: slideTitle,
            points,
            notes: hasNotes ? z.string().describe(speaking) : z.null(),
          }),
        ),
      })
      .refine(
        ({ problem, slides }) => problem !== null || (slides.length > 0 && slides.length <= slideLimits.max),
        `There must be 1 to ${slideLimits.max} slides, or a problem.`,
      ),
    sample: () => {
      const deck = sampleDeck(source)
      return { problem: null, ...deck, subtitle: sampleOf(deck.subtitle, 'ارائه') }
    },
  })

/** A title says enough on these. */
const needNoPoints = ['title', 'section', 'quote', 'closing']

const lacksPoints = ({ layout, points }: SlideLines) =>
  layout === 'chart' ? !chartOf(points) : points.length === 0 && !needNoPoints.includes(layout)

/** The slides of an outline, as their user has approved it, with what they still lack. */
export async function writeSlides<Row extends SlideLines>(
  model: LanguageModel,
  source: Source | undefined,
  { title, slides }: { title: string; slides: readonly Row[] },
  hasNotes: boolean,
): Promise<(Row & PlannedSlide)[]> {
  /** Only of the slides that lack their points. */
  const lacking = <Value>(of: (slide: Row) => Value) =>
    numbered('slide', slides, (slide) => (lacksPoints(slide) ? of(slide) : undefined))
  const isComplete = !slides.some(lacksPoints)
  if (!hasNotes && isComplete) return slides.map((slide) => ({ ...slide, notes: null }))

  const answer = await model.write({
    instructions: `The user has planned these slides, and every word on them stays. Write what is still missing.
${language}
${
  isComplete
    ? ''
    : `"points" are the lines of a slide that has only its title; none where the title says enough («پرسش و پاسخ»). For a chart they are its numbers, or those of their text, in the form of a chart; none where nobody has given any.
${forms}`
}`,
    given: {
      ...toldOf(source),
      'title of the deck': title,
      slides: numbered('slide', slides, ({ layout, title, points }) => ({ layout, title, points })),
    },
    answer: z.object({
      points: isComplete ? z.null() : z.object(lacking(() => z.array(z.string()))),
      notes: hasNotes ? z.object(numbered('slide', slides, () => z.string())).describe(speaking) : z.null(),
    }),
    sample: () => ({
      points: lacking(({ points }) => (points.length > 0 ? points : ['[…]'])),
      notes: numbered('slide', slides, () => ''),
    }),
  })
  return slides.map((slide, index) => {
    const name = `slide_${index + 1}`
    const written = { ...slide, points: answer.points?.[name] ?? slide.points }
    // What has become no chart stays as its user wrote it.
    const { points } = lacksPoints(written) ? slide : written
    return { ...slide, points, notes: answer.notes?.[name] ?? null }
  })
}

interface ChangedSlide extends PlannedSlide {
  problem: string | null
}

/** One slide of a finished deck, as its user wishes it. */
export const changeSlide = (
  model: LanguageModel,
  source: Source | undefined,
  slide: PlannedSlide,
  { others, wish }: { others: readonly string[]; wish: string },
): Promise<ChangedSlide> =>
  model.write<ChangedSlide>({
    instructions: `${
      wish
        ? 'Change the "slide" as its user wishes. All that the wish doesn\'t speak of stays word for word.'
        : 'Say what the "slide" says in another way: other words, or what else its text tells of it.'
    }
It keeps its layout unless they ask for another: a chart stays a chart. The notes change where they are meant, or would say something else than the slide.
${slide.layout === 'title' ? 'It is the first slide: the title of the deck, and one line below it or none.' : forms}`,
    given: { ...toldOf(source), 'titles of the other slides': others, slide, wish: wish || null },
    answer: z.object({
      problem: wish ? problem('no slide can do what they wish, such as show a photo') : z.null(),
      layout: slide.layout === 'title' ? z.literal('title') : layout,
      title: slideTitle,
      points,
      notes: z.string(),
    }),
    sample: () => ({ problem: null, ...slide, title: sampleOf(slide.title, 'متن دیگر') }),
  })
