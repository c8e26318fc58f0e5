import { misleadingRun } from '#backend/ai/hub/failed-run.ts'
import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { isPersianInLatin, persianLettersWanted } from '#backend/ai/hub/words/latin-persian.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { DeckDraft } from '../slide-content.ts'
import { saidBeside, withOpenPlaces, withWhatIsAsked } from './asked-besides.ts'
import { deckAsWished } from './deck-wishes.ts'
import { doubtOfText } from './doubts.ts'
import { listenersIn, signatureIn } from './greetings.ts'
import { linesOf } from './lines.ts'
import { isMixedWithOrder, readOrder } from './orders.ts'
import { pointsOf } from './outline.ts'
import { passagesOf } from './passages.ts'
import { atAGlance } from './prose.ts'
import { doubtsOf, titleWanted } from './second-reading.ts'
import { sentencesOf } from './sentences.ts'
import { slidesOfText } from './slides-of-text.ts'

const nothingToSay =
  'در این منبع جمله‌ای پیدا نشد که بشود روی اسلاید آورد و اعتباری کم نشد. متن بلندتری با جمله‌های کامل بدهید.'
const onlyWanted =
  'اینجا متنی لازم است که روی اسلایدها بیاید؛ اعتباری کم نشد. اگر متنی ندارید، «موضوع» را انتخاب کنید و موضوع را همان‌جا بنویسید.'
const mixed =
  'در خواسته‌تان چیزی هم دربارهٔ موضوع گفته‌اید و روشن نیست چه باید روی اسلایدها بیاید؛ اعتباری کم نشد. فقط همان چیزی را بنویسید که باید دیده شود، هر نکته در یک جمله.'
/** What a text says as slides. Slides that say anything else are not handed over; a guess names what it isn't sure of. */
export function heldSlides(text: string, options: Parameters<typeof slidesOfText>[1]): DeckDraft | string {
  if (isPersianInLatin(text)) return persianLettersWanted
  if (isMixedWithOrder(text)) return mixed
  const draft = slidesOfText(text, options)
  if (draft.slides.length === 0) return readOrder(text.trim()) ? onlyWanted : nothingToSay
  // Neither do lines and cells belong together, nor do the numbers count of slides that go on.
  const apart = (lines: readonly string[]) => lines.map((line) => line.replaceAll('\t', ' | ')).join('؛\n')
  const shown = draft.slides.flatMap((slide) => [
    slide.title.replace(/ \(\S+\)$/, ''),
    ...pointsOf(slide),
    ...slide.passage.split('\n'),
  ])
  const read = passagesOf(text).flatMap(({ heading, parts }) => [
    heading,
    // Where nothing parts them, one sentence's denial isn't the next one's.
    ...parts.flatMap(({ lines }) => lines.flatMap(sentencesOf)),
  ])
  const faults = whatIsWrong(
    'more',
    apart([...read, listenersIn(text), signatureIn(text)]),
    apart([draft.title, draft.subtitle, ...shown]),
    options.name,
    // A name alone denies nothing, whatever the text says of it.
  ).filter((fault) => fault !== draft.title || readWords(fault).hasVerb() || !text.includes(fault))
  if (faults.length > 0) return String(misleadingRun(faults).output)
  const wished = deckAsWished(draft, options.focus ?? '')
  // Nobody talks to us in a file.
  if (typeof wished === 'string' || options.name !== undefined) return wished
  const sentences = linesOf(text).flatMap((line) => sentencesOf(line.text))
  const made = withWhatIsAsked(wished, saidBeside(sentences, wished))
  const first = doubtOfText(text)
  const doubts = doubtsOf(text, draft).filter(({ place }) => !first?.includes(place))
  if (first) doubts.unshift({ place: /«(.+?)»/.exec(first)?.[1] ?? '', why: first })
  if (doubts.length === 0) return made
  const places = doubts.map(({ place }) => place)
  return withOpenPlaces(
    places.includes(titleWanted) ? withoutTitle(made) : made,
    places,
    doubts.map(({ why }) => why).join('\n'),
  )
}

/** A guess would stand there in large letters. */
function withoutTitle(deck: DeckDraft): DeckDraft {
  const title = atAGlance(deck.title)
  const slides = deck.slides.map((slide) =>
    slide.title.startsWith(deck.title) ? { ...slide, title: title + slide.title.slice(deck.title.length) } : slide,
  )
  return { ...deck, title, slides }
}
