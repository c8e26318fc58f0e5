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
import { sentencesOf } from './sentences.ts'
import { slidesOfText } from './slides-of-text.ts'

const nothingToSay =
  'در این منبع جمله‌ای پیدا نشد که بشود روی اسلاید آورد و اعتباری کم نشد. متن بلندتری با جمله‌های کامل بدهید.'
const onlyWanted =
  'اینجا متنی لازم است که روی اسلایدها بیاید؛ اعتباری کم نشد. اگر متنی ندارید، «موضوع» را انتخاب کنید و موضوع را همان‌جا بنویسید.'
const mixed =
  'در خواسته‌تان چیزی هم دربارهٔ موضوع گفته‌اید و روشن نیست چه باید روی اسلایدها بیاید؛ اعتباری کم نشد. فقط همان چیزی را بنویسید که باید دیده شود، هر نکته در یک جمله.'
/** Lines at its beginning and end in which people speak to us. */
const mostAround = 3

/** What a text says as slides. Slides that say anything else are not handed over; a guess names what it isn't sure of. */
export function heldSlides(text: string, options: Parameters<typeof slidesOfText>[1]): DeckDraft | string {
  if (isPersianInLatin(text)) return persianLettersWanted
  if (isMixedWithOrder(text)) return mixed
  const draft = slidesOfText(text, options)
  if (draft.slides.length === 0) return readOrder(text.trim()) ? onlyWanted : nothingToSay
  // Nobody talks to us in a file.
  const doubt = options.name === undefined && doubtOfText(text)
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
  if (typeof wished === 'string' || options.name !== undefined) return wished
  const lines = linesOf(text).map((line) => line.text)
  const around = lines.length > 2 * mostAround ? [...lines.slice(0, mostAround), ...lines.slice(-mostAround)] : lines
  const made = withWhatIsAsked(wished, saidBeside(around.flatMap(sentencesOf), wished))
  return doubt ? withOpenPlaces(made, [/«(.+?)»/.exec(doubt)?.[1] ?? ''], doubt) : made
}
