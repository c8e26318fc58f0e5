import { z } from 'zod'
import { keysOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { problem } from '#backend/ai/model/shapes.ts'
import { writeFitting } from '#backend/ai/model/write-fitting.ts'
import { layouts, slideLimits } from './options.ts'
import type { PlannedDeck, Source } from './planned-deck.ts'
import { inRoom, linesFit } from './room.ts'
import { sampleDeck } from './sample-deck.ts'
import { faultsOfChart, formOf, materialOf, slideTitle, tidy } from './written-lines.ts'

/** What each slide is to say, which users may change before it is built. */
export async function planDeck(
  model: LanguageModel,
  source: Source,
  ownWords: string,
): Promise<PlannedDeck & { problem: string | null }> {
  const offered = layouts.filter(({ key }) => key !== 'title' && (key !== 'section' || source.most >= 10))
  const mostOf = (wanted: number | null) => (wanted && wanted > 1 ? Math.min(wanted, slideLimits.max) - 1 : source.most)
  const { slides, slides_wanted, ...deck } = await writeFitting(
    model,
    {
      instructions: `Plan the slides of a presentation.
${
  source.text
    ? 'They tell what stands in "their own text", in its order and in short points. What has nothing to do with its subject stays out, such as the menus and bylines of a web page.'
    : 'They tell what is generally known of the topic. Of what is the user’s own, such as their shop, they tell only what the user has said.'
}
Write as many slides as there is something to say, up to "slides at most"; if they have no room for all, take what matters most to the listeners.
The title gets a slide of its own, which counts: who wants six slides gets five from you. Slides that the user lists one by one are all written.
A limit that the user sets, such as five rules, holds for the whole presentation.
${formOf(offered.map(({ key }) => key))}`,
      given: { ...materialOf(source), 'slides at most': source.most, ...source.wishes },
      answer: z
        .object({
          problem: problem('nothing names a subject ("make me a good presentation")', 'asks for it'),
          slides_wanted: z
            .number()
            .nullable()
            .describe(
              'how many slides the user asks for in their own words; null if they name no number, or list the slides one by one',
            ),
          title: z.string().describe('of the presentation, at most 60 letters'),
          subtitle: z.string().describe('the occasion or date, if the user names one; else empty'),
          slides: z.array(z.object({ layout: keysOf(offered), title: slideTitle, points: z.array(z.string()) })),
        })
        .refine(
          ({ problem, slides }) => problem !== null || (slides.length > 0 && slides.length <= slideLimits.max),
          `There must be 1 to ${slideLimits.max} slides, or a problem.`,
        ),
      sample: () => {
        const deck = sampleDeck(source)
        return { problem: null, slides_wanted: null, ...deck, subtitle: sampleOf(deck.subtitle, 'ارائه') }
      },
    },
    ({ problem, slides, slides_wanted }) => {
      if (problem) return []
      const most = mostOf(slides_wanted)
      const tooMany = `with the title there are ${slides.length + 1} slides, and ${most + 1} are wanted: join some or leave them out`
      return [
        ...(slides.length > most ? [tooMany] : []),
        ...inRoom(slides, most).flatMap((slide) =>
          linesFit(slide) ? [] : [`there is too much text on the slide "${slide.title}"`],
        ),
        ...slides.flatMap((slide) => faultsOfChart(slide, ownWords)),
      ]
    },
  )
  return { ...deck, slides: inRoom(slides.map(tidy), mostOf(slides_wanted)) }
}
