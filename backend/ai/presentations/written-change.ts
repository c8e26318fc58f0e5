import { isDeepStrictEqual } from 'node:util'
import { z } from 'zod'
import { keysOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { problem } from '#backend/ai/model/shapes.ts'
import { writeFitting } from '#backend/ai/model/write-fitting.ts'
import { layouts } from './options.ts'
import { chartOf, type SlideLines, wordsOn } from './outline.ts'
import type { PlannedSlide, Source } from './planned-deck.ts'
import { faultsOfChart, formOf, hasNewNumbers, materialOf, saysNothing, slideTitle, tidy } from './written-lines.ts'

interface Surroundings {
  source: Source | undefined
  /** The titles of the other slides. */
  others: readonly string[]
}

const toldOfSlide = ({ source, others }: Surroundings, { layout, title, points }: SlideLines) => ({
  ...materialOf(source),
  ...source?.wishes,
  'titles of the other slides': others,
  slide: { layout, title, points },
})

const amountsIn = (points: readonly string[]) => chartOf(points)?.series.map(({ values }) => values)

/** The same slide in other words. */
export async function rewordSlide(
  model: LanguageModel,
  around: Surroundings,
  slide: PlannedSlide,
): Promise<PlannedSlide> {
  const { layout, title, points } = slide
  const said = await writeFitting(
    model,
    {
      instructions: `Say what the "slide" says in other words: all its facts and figures, and no others.
${formOf([layout])}`,
      given: toldOfSlide(around, slide),
      answer: z.object({ title: slideTitle, points: z.array(z.string()) }),
      sample: () => ({ title: sampleOf(title, 'متن دیگر'), points }),
    },
    (after) => {
      const lost = [title, ...points].filter((line) => hasNewNumbers(line, wordsOn([after])))
      const isOtherChart = layout === 'chart' && !isDeepStrictEqual(amountsIn(after.points), amountsIn(points))
      return [
        ...lost.map((line) => `the figures of "${line}" are missing`),
        ...(isOtherChart ? ['the chart shows other amounts: what stood in brackets stays in brackets'] : []),
      ]
    },
  )
  return tidy({ ...slide, ...said })
}

/** One slide of a finished deck, as its user wishes it. */
export async function changeSlide(
  model: LanguageModel,
  around: Surroundings,
  slide: PlannedSlide,
  { wish, ownWords }: { wish: string; ownWords: string },
): Promise<PlannedSlide & { problem: string | null }> {
  const offered = layouts.filter(({ key }) => (key === 'title') === (slide.layout === 'title'))
  const faultsIn = (lines: SlideLines) => faultsOfChart(lines, [ownWords, ...slide.points].join('\n'))
  const changed = await writeFitting(
    model,
    {
      instructions: `Change the "slide" as "wish for this slide" says, and copy all else word for word. It keeps its layout unless the user asks for another.
${formOf(offered.map(({ key }) => key))}`,
      given: { ...toldOfSlide(around, slide), notes: slide.notes || null, 'wish for this slide': wish },
      answer: z.object({
        problem: problem(
          'the wish needs what no slide has, such as a photo, or a chart of amounts that nobody has told',
        ),
        layout: keysOf(offered),
        title: slideTitle,
        points: z.array(z.string()),
        notes: z
          .string()
          .nullable()
          .describe(
            slide.notes
              ? 'what the speaker now says to the listeners; null if "notes" still fit'
              : 'mostly null. Only if the user asks for something that the speaker says',
          ),
      }),
      sample: () => ({ problem: null, ...slide, title: sampleOf(slide.title, 'متن دیگر') }),
    },
    (after) =>
      after.problem
        ? []
        : [
            // What the user's own chart shows already is as they want it.
            ...faultsIn(after).filter((fault) => !faultsIn(slide).includes(fault)),
            ...(after.notes && saysNothing(after.notes) ? ['"notes" is neither null nor a whole sentence'] : []),
          ],
  )
  return tidy({ ...changed, notes: changed.notes ?? slide.notes })
}
