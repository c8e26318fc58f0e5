import type { DeckDraft, SlideDraft } from '../slide-content.ts'
import { columnsOf } from './columns.ts'
import { openingOf } from './opening.ts'
import { itemsIn, languageOf, type Passage, passagesOf, type TextPart } from './passages.ts'
import { proseSlides } from './prose.ts'
import { numbered, reduced } from './reduced.ts'
import { bulletsFit } from './room.ts'
import { withChapters, withLinesJoined } from './sections.ts'
import { sentencesOf, withoutStop } from './sentences.ts'
import { bulletSlides, captionLetters, quoteSlide, slidesOfList, tableSlides } from './slide-parts.ts'

interface TextOptions {
  /** With the title's own slide. */
  most: number
  /** What the text is called where it has no title of its own. */
  name?: string
  /** What the user wants to hear about most. */
  focus?: string
}

/** A deck that says what a text says. */
export function slidesOfText(text: string, { most, name = '', focus }: TextOptions): DeckDraft {
  const { title, subtitle, passages } = openingOf(passagesOf(text), name)
  const all = withChapters(withLinesJoined(passages, title))
  const slides: SlideDraft[] = []
  for (let index = 0; index < all.length; index++) {
    const [passage, next] = [all[index]!, all[index + 1]]
    const columns = next && columnsOf(passage, next)
    if (columns) index++
    slides.push(...(columns ? [columns] : slidesOfPassage(passage, title)))
  }
  return {
    title,
    subtitle,
    language: languageOf(text),
    slides: numbered(reduced(withClosing(slides), Math.max(most - 1, 1), focus)),
  }
}

function slidesOfPassage({ heading, parts }: Passage, deckTitle: string): SlideDraft[] {
  if (parts.length === 0) return [{ layout: 'section', title: heading, subtitle: '', passage: heading }]
  const title = heading || deckTitle
  const slides: SlideDraft[] = []
  let remark = ''
  for (const part of parts) {
    if (parts.length > 1 && isRemark(part)) {
      if (slides.length > 0) addRemark(slides.at(-1)!, part.lines[0]!, true)
      else remark = part.lines[0]!
      continue
    }
    const made = slidesOfPart(part, title, slides.length === 0 ? heading : '')
    if (remark && made[0]) addRemark(made[0], remark, false)
    remark = ''
    slides.push(...made)
  }
  const all =
    slides.length > 0
      ? slides
      : bulletSlides(
          title,
          parts.flatMap(({ lines }) => lines),
        )
  return all.map((slide) => ({ ...withoutEcho(slide), ...(heading && { section: heading }) }))
}

/** The title says its first point already. */
const withoutEcho = (slide: SlideDraft): SlideDraft =>
  slide.bullets && slide.bullets.length > 1 && slide.bullets[0] === slide.title
    ? { ...slide, bullets: slide.bullets.slice(1) }
    : slide

function slidesOfPart({ kind, lines }: TextPart, title: string, heading: string): SlideDraft[] {
  switch (kind) {
    case 'list':
      return slidesOfList(title, lines)
    case 'table':
      return tableSlides(title, lines)
    case 'quote':
      return lines.map((line) => quoteSlide(title, line))
    case 'prose': {
      const items = lines.length === 1 && itemsIn(lines[0]!)
      return items ? slidesOfList(title, items) : proseSlides(lines, heading, title)
    }
  }
}

const remarkLetters = 130

/** A single sentence beside something else. */
const isRemark = ({ kind, lines }: TextPart) =>
  kind === 'prose' && lines.length === 1 && lines[0]!.length <= remarkLetters && sentencesOf(lines[0]!).length === 1

/** Beside a list it is one more bullet, below a chart its caption; beside anything else the speaker says it. */
function addRemark(slide: SlideDraft, remark: string, isAfter: boolean): void {
  const { chart, bullets } = slide
  const line = withoutStop(remark)
  slide.passage = isAfter ? `${slide.passage}\n${remark}` : `${remark}\n${slide.passage}`
  if (chart && !chart.caption && line.length <= captionLetters) chart.caption = line
  const longer = bullets && (isAfter ? [...bullets, line] : [line, ...bullets])
  if (longer && !/[:：]$/.test(remark) && bulletsFit(slide.title, longer)) slide.bullets = longer
}

const conclusion =
  /^(?:جمع‌?بندی|نتیجه|قدم بعدی|قدم‌های بعدی|گام‌های بعدی|سخن پایانی|پایان|conclusion|next steps|summary|takeaways)/i

/** A conclusion at the end closes the deck. */
function withClosing(slides: SlideDraft[]): SlideDraft[] {
  const last = slides.at(-1)
  const closes =
    last?.bullets &&
    last.bullets.length <= 4 &&
    conclusion.test(last.title) &&
    bulletsFit(last.title, [...last.bullets, ''])
  return closes ? [...slides.slice(0, -1), { ...last, layout: 'closing', subtitle: '' }] : slides
}
