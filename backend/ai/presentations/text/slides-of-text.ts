import { persianDigits } from '#backend/core/digits.ts'
import type { DeckDraft, SlideDraft } from '../slide-content.ts'
import { columnsOf } from './columns.ts'
import { isAddressee, listenersIn, signatureIn, withoutGreeting } from './greetings.ts'
import { isMarked, itemsIn, linesOf } from './lines.ts'
import { readPair } from './numbers.ts'
import { openingOf } from './opening.ts'
import type { Passage, TextPart } from './passage.ts'
import { languageOf, passagesOf } from './passages.ts'
import { atAGlance, proseSlides } from './prose.ts'
import { numbered, reduced } from './reduced.ts'
import { bulletsFit, isShortTitle } from './room.ts'
import { withChapters, withLinesJoined } from './sections.ts'
import { isPersian, isSentence, withoutStop } from './sentences.ts'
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
  const { title: found, subtitle: told, passages: read } = openingOf(passagesOf(text), name)
  const [called, below = told] = told ? [found] : partsOfTitle(found)
  const title = found === atAGlance(text) ? (nameAbove(text, read) ?? found) : called
  const passages = read.map((passage) => (passage.heading === found ? { ...passage, heading: title } : passage))
  const subtitle = [below || listenersIn(text), signatureIn(text)].filter(Boolean).join(' – ')
  const all = withChapters(withLinesJoined(passages, title))
  const slides: SlideDraft[] = []
  let shown = title
  for (let index = 0; index < all.length; index++) {
    const [passage, next] = [all[index]!, all[index + 1]]
    const columns = next && columnsOf(passage, next, title)
    if (columns) index++
    // «مزایای دورکاری» above «معایب دورکاری» is no name of both.
    if (columns && passage.heading === title) shown = columns.title
    slides.push(...(columns ? [columns] : slidesOfPassage(passage, title)))
  }
  return {
    title: shown,
    subtitle,
    language: languageOf(text),
    slides: numbered(reduced(withClosing(slides, title), Math.max(most - 1, 1), focus)),
  }
}

/** «نکات ایمنی جرثقیل – یادداشت سرپرست کارگاه برای فردا»: what makes a title too long stands below it. */
function partsOfTitle(title: string): [name: string, more?: string] {
  const [, name = '', more = ''] = /^(.{9,}?)(?: [-–—] | \((?=[^()]+\)$))(.+?)\)?$/.exec(title) ?? []
  return name && !isShortTitle(title) ? [name, more] : [title]
}

/** «شجره خانوادگی ما برای تحقیق پسرم» is said to us, and yet names what follows. */
function nameAbove(text: string, passages: readonly Passage[]): string | undefined {
  const [first = ''] = linesOf(text).map((line) => withoutGreeting(line.text))
  if (passages.some(({ parts }) => parts.some(({ lines }) => lines.some((line) => first.includes(line)))))
    return undefined
  const [, name = first] = /^(.+?) (?:برای|واسه) (?:تحقیق|کلاس|درس|مدرسه|ارائه|پروژه|کنفرانس|جلسه).*$/.exec(first) ?? []
  const isName = name.length > 5 && isShortTitle(name) && !isSentence(name) && !toUs.test(name) && !isMarked(first)
  return isName && !isAddressee(first) && !readPair(first) ? withoutStop(name) : undefined
}
const toUs =
  /(?<!\p{L})(?:متن|مطالب|مطلب|ارا[ئی]ه|اسلاید|پاور\S*|کنفرانس|لطفاً?|این\S*|موضوع|تحقیق|پروژه|خسته|توجه|همکار)/u

function slidesOfPassage({ heading, parts }: Passage, deckTitle: string): SlideDraft[] {
  if (parts.length === 0) return [{ layout: 'section', title: heading, subtitle: '', passage: heading }]
  const title = heading || deckTitle
  const made = parts.map((part, index) => slidesOfPart(part, title, index === 0 ? heading : ''))
  const lines = parts.flatMap(({ lines }) => lines)
  const slides = made.flat().length > 0 ? joined(made) : bulletSlides(title, lines)
  return slides.map((slide) => ({ ...withoutEcho(slide), ...(heading && { section: heading }) }))
}

/** A list and the few sentences beside it need no slide each. */
function joined(parts: readonly SlideDraft[][]): SlideDraft[] {
  const all: SlideDraft[] = []
  for (const [slide, ...others] of parts) {
    if (!slide) continue
    const last = all.at(-1)
    const both = last?.title === slide.title && onOneSlide(last, slide)
    if (both) all[all.length - 1] = { ...both, passage: `${last.passage}\n${slide.passage}` }
    else all.push(slide)
    all.push(...others)
  }
  return all
}

function onOneSlide(one: SlideDraft, other: SlideDraft): SlideDraft | undefined {
  const [chart, remark] = one.chart ? [one, other] : [other, one]
  const [line = '', more] = remark.bullets ?? []
  if (chart.chart && !chart.chart.caption && line && !more && line.length <= captionLetters) {
    return { ...chart, chart: { ...chart.chart, caption: line } }
  }
  const bullets = one.bullets && other.bullets && [...one.bullets, ...other.bullets]
  return bullets && bulletsFit(one.title, bullets) ? { ...other, ...one, bullets } : undefined
}

/** The title says its first point already. */
const withoutEcho = (slide: SlideDraft): SlideDraft =>
  slide.bullets && slide.bullets.length > 1 && slide.bullets[0] === slide.title
    ? { ...slide, bullets: slide.bullets.slice(1) }
    : slide

function slidesOfPart({ kind, lines, numbers }: TextPart, title: string, heading: string): SlideDraft[] {
  switch (kind) {
    case 'list': {
      const slides = slidesOfList(title, lines)
      const isCounted = numbers.filter(Boolean).length > 1 && slides.every(({ bullets }) => bullets)
      return isCounted
        ? bulletSlides(
            title,
            lines.map((line, index) =>
              numbers[index] ? `${isPersian(line) ? persianDigits(numbers[index]) : numbers[index]}. ${line}` : line,
            ),
          )
        : slides
    }
    case 'table':
      return tableSlides(title, lines)
    case 'quote':
      return lines.map((line) => quoteSlide(title, line))
    case 'prose': {
      const items = lines.length === 1 && !readPair(lines[0]!) && itemsIn(lines[0]!)
      return items ? slidesOfList(title, items) : proseSlides(lines, heading, title)
    }
  }
}

const conclusion =
  /^(?:جمع‌?بندی|نتیجه|قدم بعدی|قدم‌های بعدی|گام‌های بعدی|سخن پایانی|پایان|conclusion|next steps|summary|takeaways)/i

/** A conclusion at the end closes the deck. */
function withClosing(slides: SlideDraft[], deckTitle: string): SlideDraft[] {
  const last = slides.at(-1)
  const closes =
    slides.length > 1 &&
    last?.bullets &&
    last.bullets.length <= 4 &&
    last.title !== deckTitle &&
    conclusion.test(last.title) &&
    bulletsFit(last.title, [...last.bullets, ''])
  return closes ? [...slides.slice(0, -1), { ...last, layout: 'closing', subtitle: '' }] : slides
}
