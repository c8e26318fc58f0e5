import { z } from 'zod'
import { foundIn, unwantedIn } from '#backend/ai/hub/found-in.ts'
import { languageOf } from '#backend/ai/hub/languages.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { numbered } from '#backend/ai/model/shapes.ts'
import { faultsInEach, writeFitting } from '#backend/ai/model/write-fitting.ts'
import { lettersOf } from '#backend/core/plain-text.ts'
import { chartOf, type SlideLines, wordsOn } from './outline.ts'
import type { PlannedDeck, PlannedSlide, Source } from './planned-deck.ts'
import { faultsOfChart, formOf, materialOf, saysNothing, tidy } from './written-lines.ts'

/** A title says enough on these. */
const needNoPoints = ['title', 'section', 'quote', 'closing']

const lacksPoints = ({ layout, points }: SlideLines) =>
  layout === 'chart' ? !chartOf(points) : points.length === 0 && !needNoPoints.includes(layout)

/** The slides of an outline, every word as it stands, with what they still lack. */
export async function writeSlides<Slide extends SlideLines>(
  model: LanguageModel,
  source: Source | undefined,
  deck: Pick<PlannedDeck<Slide>, 'title' | 'slides'>,
  { hasNotes, ownWords }: { hasNotes: boolean; ownWords: string },
): Promise<(Slide & PlannedSlide)[]> {
  const slides = await withPoints(model, source, deck, ownWords)
  const notes = hasNotes ? await writeNotes(model, source, { ...deck, slides }) : {}
  return slides.map((slide, index) => ({ ...slide, notes: notes[`slide_${index + 1}`] ?? '' }))
}

const toldOf = (source: Source | undefined, { title, slides }: Pick<PlannedDeck, 'title' | 'slides'>) => ({
  ...materialOf(source),
  'title of the presentation': title,
  slides: numbered('slide', slides, ({ layout, title, points }) => ({ layout, title, points })),
  ...source?.wishes,
})

async function withPoints<Slide extends SlideLines>(
  model: LanguageModel,
  source: Source | undefined,
  deck: Pick<PlannedDeck<Slide>, 'title' | 'slides'>,
  ownWords: string,
): Promise<Slide[]> {
  const lacking = deck.slides.filter(lacksPoints)
  if (lacking.length === 0) return deck.slides
  const forEach = <Value>(of: (slide: Slide) => Value) =>
    numbered('slide', deck.slides, (slide) => (lacksPoints(slide) ? of(slide) : undefined))
  /** In their places, among those that their user has written. */
  const filled = (written: Record<string, string[]>) =>
    deck.slides.map((slide, index) => {
      const points = written[`slide_${index + 1}`]
      return points ? tidy({ ...slide, points }) : slide
    })
  const written = await writeFitting<Record<string, string[]>>(
    model,
    {
      instructions: `The user has planned these slides, and some have no "points" yet: write them. A slide whose title says all, such as one for questions, gets an empty list; so does a chart for which nobody has told amounts.
${formOf(lacking.map(({ layout }) => layout))}`,
      given: toldOf(source, deck),
      answer: z.object(forEach(() => z.array(z.string()))),
      sample: () => forEach(({ points }) => (points.length > 0 ? points : ['[…]'])),
    },
    (points) =>
      filled(points).flatMap((slide, index) => (slide === deck.slides[index] ? [] : faultsOfChart(slide, ownWords))),
  )
  // What has become no chart stays as its user wrote it.
  return filled(written).map((slide, index) => (lacksPoints(slide) ? deck.slides[index]! : slide))
}

function writeNotes(
  model: LanguageModel,
  source: Source | undefined,
  deck: Pick<PlannedDeck, 'title' | 'slides'>,
): Promise<Record<string, string>> {
  const { slides } = deck
  // What users have put onto a slide themselves is spoken of, too.
  const leftOut = source?.leftOut?.filter((word) => foundIn(wordsOn(slides), [word]).length === 0) ?? []
  const points = numbered('slide', slides, (slide) => slide.points.join(''))
  return writeFitting<Record<string, string>>(
    model,
    {
      instructions: `Write what the speaker says to the listeners while each of these slides shows: one to three whole sentences, in the language of the slides, to be read out as they stand.
${
  source?.topic
    ? 'They explain the points and don’t repeat them.'
    : 'They tell the points, with what else the user has told of them. Reasons, effects, promises and requests that nobody has told stay out.'
}`,
      given: toldOf(source, deck),
      answer: z.object(numbered('slide', slides, () => z.string())),
      sample: () => numbered('slide', slides, () => ''),
    },
    (notes) =>
      faultsInEach(notes, (note, name) => {
        if (saysNothing(note)) return ['is no whole sentence']
        if (lettersOf(note) === lettersOf(points[name]!)) return ['only repeats the points']
        const isForeign = languageOf(note) !== languageOf(wordsOn(slides))
        return [...(isForeign ? ['is in another language than the slides'] : []), ...unwantedIn(note, leftOut)]
      }),
  )
}
