import { z } from 'zod'
import { saidIn, unwantedIn } from '#backend/ai/hub/found-in.ts'
import { keysOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { problem } from '#backend/ai/model/shapes.ts'
import { writeFitting } from '#backend/ai/model/write-fitting.ts'
import { layouts, slideLimits } from './options.ts'
import { wordsOn } from './outline.ts'
import type { PlannedDeck, Source } from './planned-deck.ts'
import { inRoom, linesFit } from './room.ts'
import { sampleDeck } from './sample-deck.ts'
import { faultsOfChart, formOf, materialOf, slideTitle, tidy } from './written-lines.ts'

/** What each slide is to say, which users may change before it is built. */
export async function planDeck(
  model: LanguageModel,
  source: Source,
  ownWords: string,
): Promise<PlannedDeck & { problem: string | null; leftOut: string[] }> {
  const offered = layouts.filter(({ key }) => key !== 'title' && (key !== 'section' || source.most >= 10))
  const mostOf = (wanted: number | null) => (wanted && wanted > 1 ? Math.min(wanted, slideLimits.max) - 1 : source.most)
  const { slides, slides_wanted, left_out, ...deck } = await writeFitting(
    model,
    {
      instructions: `Plan the slides of a presentation.
${
  source.text
    ? 'They tell what stands in "their own text", in its order and in short points. What has nothing to do with its subject stays out, such as the menus and bylines of a web page.'
    : 'They tell what is generally known of the topic. Of what is the user’s own, such as their shop, they tell only what the user has said.'
}
The title has a slide already. Write as many others as there is something to say, up to "other slides at most"; if they have no room for all, take what matters most to the listeners.
Who asks for six slides gets five others. Slides that the user lists one by one are all written; the first can be the title.
A limit that the user sets, such as five rules, holds for the whole presentation.
${formOf(offered.map(({ key }) => key))}`,
      given: { ...materialOf(source), 'other slides at most': source.most, ...source.wishes },
      answer: z
        .object({
          problem: problem('nothing names a subject ("make me a good presentation")', 'asks for it'),
          left_out: z
            .array(z.string())
            .describe(
              'each name, number or word of theirs that they want left out or tell only you; mostly []. No slide has it',
            ),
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
        return { problem: null, left_out: [], slides_wanted: null, ...deck, subtitle: sampleOf(deck.subtitle, 'ارائه') }
      },
    },
    ({ problem, left_out, slides_wanted, title, subtitle, slides }) => {
      if (problem) return []
      const most = mostOf(slides_wanted)
      const tooMany = `with the title there are ${slides.length + 1} slides, and ${most + 1} are wanted: join some or leave them out`
      return [
        ...(slides.length > most ? [tooMany] : []),
        ...inRoom(slides, most).flatMap((slide) =>
          linesFit(slide) ? [] : [`there is too much text on the slide "${slide.title}"`],
        ),
        ...slides.flatMap((slide) => faultsOfChart(slide, ownWords)),
        ...unwantedIn([title, subtitle, wordsOn(slides)].join('\n'), saidIn(ownWords, left_out)),
      ]
    },
  )
  return { ...deck, leftOut: saidIn(ownWords, left_out), slides: inRoom(slides.map(tidy), mostOf(slides_wanted)) }
}
