import { keySentences } from '#backend/ai/hub/text-tools/summarize-text.ts'
import { meaningWords } from '#backend/ai/learning/texts/match-words.ts'
import { persianDigits } from '#backend/core/digits.ts'
import type { SlideDraft } from '../slide-content.ts'
import { bothOf } from './columns.ts'
import { bulletsFit, isShortTitle } from './room.ts'
import { isPersian } from './sentences.ts'

/** Slides that go on under the same title are told apart. */
export function numbered(slides: readonly SlideDraft[]): SlideDraft[] {
  const seen = new Map<string, number>()
  return slides.map((slide) => {
    if (slide.quote) return slide
    const number = (seen.get(slide.title) ?? 0) + 1
    seen.set(slide.title, number)
    if (number === 1) return slide
    return { ...slide, title: `${slide.title} (${isPersian(slide.title) ? persianDigits(number) : number})` }
  })
}

const withoutNumber = (slide: SlideDraft): SlideDraft => ({
  ...slide,
  title: slide.title.replace(/ \([\d۰-۹]{1,2}\)$/, ''),
})

/**
 * No more slides than asked for. Chapters go first; then what goes on under one title is chosen from, small neighbours
 * share a slide, and at last the smallest are left to the speaker.
 */
export function reduced(slides: readonly SlideDraft[], most: number, focus = ''): SlideDraft[] {
  const weigh = scales(focus)
  let left = slides.length > most ? slides.filter(({ layout }) => layout !== 'section') : [...slides]
  const shared = new Set<SlideDraft>()
  while (left.length > most) {
    const goesOn = smallestOfSection(left, weigh)
    const next = goesOn > 0 ? goesOn : smallestPair(left, shared, weigh)
    const at = next > 0 ? next : Math.max(smallest(left, weigh), 1)
    const pair = [left[at - 1]!, left[at]!] as const
    const one = goesOn > 0 ? chosenFrom(pair) : next > 0 ? onOneSlide(pair) : withNotesOf(pair)
    if (goesOn < 1) shared.add(one)
    left = [...left.slice(0, at - 1), one, ...left.slice(at + 1)]
  }
  return left
}

type Scales = (slide: SlideDraft) => number

/** How much a slide says. A chart does so in few words; what the user wants to hear about outweighs all else. */
function scales(focus: string): Scales {
  const wanted = [...meaningWords(focus).keys()].filter((word) => word.length > 2)
  return ({ title, passage, chart }) => {
    const isWanted = wanted.some((word) => title.includes(word) || passage.includes(word))
    return passage.length * (chart ? 5 : 1) * (isWanted ? 10 : 1)
  }
}

/** The second of two neighbours that say least of one subject. */
const smallestOfSection = (slides: readonly SlideDraft[], weigh: Scales) =>
  indexOfLeast(slides, (slide, index) => {
    const before = slides[index - 1]
    const goesOn =
      slide.bullets && before?.bullets && (slide.section ?? slide.title) === (before.section ?? before.title)
    return goesOn ? weigh(slide) + weigh(before) : undefined
  })

/** The second of two neighbours that say least, of which neither is shared yet. */
function smallestPair(slides: readonly SlideDraft[], shared: ReadonlySet<SlideDraft>, weigh: Scales): number {
  const canShare = (slide: SlideDraft | undefined) => slide?.layout === 'bullets' && !shared.has(slide)
  return indexOfLeast(slides, (slide, index) =>
    canShare(slide) && canShare(slides[index - 1]) ? weigh(slide) + weigh(slides[index - 1]!) : undefined,
  )
}

/** Neither the first nor the last, with which a talk begins and ends. */
const smallest = (slides: readonly SlideDraft[], weigh: Scales) =>
  indexOfLeast(slides, (slide, index) => (index > 0 && index < slides.length - 1 ? weigh(slide) : undefined))

function indexOfLeast(
  slides: readonly SlideDraft[],
  sizeOf: (slide: SlideDraft, index: number) => number | undefined,
): number {
  const sizes = slides.map((slide, index) => sizeOf(slide, index) ?? Number.POSITIVE_INFINITY)
  const least = Math.min(...sizes)
  return Number.isFinite(least) ? sizes.indexOf(least) : -1
}

type Pair = readonly [SlideDraft, SlideDraft]

const passageOf = (pair: Pair) => pair.map(({ passage }) => passage).join('\n')

/** The second's heading goes with it, or the notes would run two subjects together. */
function withNotesOf([one, other]: Pair): SlideDraft {
  const isHeaded = other.title !== one.title && !other.passage.includes(other.title)
  const passage = [one.passage, ...(isHeaded ? [other.title] : []), other.passage].join('\n')
  return { ...one, passage, flags: ['trimmed'] }
}

function chosenFrom(pair: Pair): SlideDraft {
  const [one, other] = pair
  const isOwnTitle = other.title !== one.title && other.title !== one.section
  const lines = [...one.bullets!, ...(isOwnTitle ? [other.title] : []), ...other.bullets!]
  return { ...pair[0], passage: passageOf(pair), ...chosen(pair[0].title, lines) }
}

/** As many of the lines as fit: those that say what the text keeps coming back to. */
function chosen(title: string, lines: readonly string[]): Pick<SlideDraft, 'bullets' | 'flags'> {
  for (let count = lines.length; count > 1; count--) {
    const bullets = count === lines.length ? [...lines] : keySentences(lines.join('\n'), count)
    if (bulletsFit(title, bullets)) return { bullets, ...(count < lines.length && { flags: ['trimmed'] }) }
  }
  return { bullets: lines.slice(0, 1), flags: ['trimmed'] }
}

/** Two subjects on one slide. A title that is a sentence of the text becomes a bullet, a heading leads its lines. */
function onOneSlide(pair: Pair): SlideDraft {
  const [one, other] = pair
  const both = bothOf(one.title, other.title)
  const isSentence = ({ title, passage }: SlideDraft) => passage.includes(title)
  if (isSentence(one) || isSentence(other) || !isShortTitle(both)) {
    const lines = [...one.bullets!, ...(isSentence(other) ? [other.title, ...other.bullets!] : led(other))]
    return { ...one, passage: passageOf(pair), ...chosen(one.title, lines) }
  }
  return { layout: 'bullets', title: both, passage: passageOf(pair), ...chosen(both, pair.flatMap(led)) }
}

const led = ({ title, bullets: [first = '', ...others] = [] }: SlideDraft) => [`${title}: ${first}`, ...others]

/** Whoever wants more slides gets fewer points on each, as long as there are two for both. */
export function spread(slides: readonly SlideDraft[], count: number): SlideDraft[] {
  const left = [...slides]
  while (left.length + 1 < count) {
    const sizes = left.map(({ bullets = [] }) => bullets.length)
    const at = sizes.indexOf(Math.max(...sizes))
    const { bullets = [] } = left[at] ?? {}
    if (bullets.length < 4) break
    const half = Math.ceil(bullets.length / 2)
    const parts = [bullets.slice(0, half), bullets.slice(half)]
    left.splice(at, 1, ...parts.map((some) => ({ ...left[at]!, bullets: some, passage: some.join('\n') })))
  }
  return left.length > slides.length ? numbered(left.map(withoutNumber)) : left
}
