import { announcedSubject, byline, coursework, school } from './announced.ts'
import { columnsOf } from './columns.ts'
import { numberedLevel, question } from './heading-names.ts'
import { itemsIn } from './lines.ts'
import { isMoment } from './numbers.ts'
import type { Passage, TextPart } from './passage.ts'
import { atAGlance, recurringIn, subjectIn } from './prose.ts'
import { fitsAsTitle } from './room.ts'
import { endsInVerb, isPersian, sentencesOf, withoutStop } from './sentences.ts'
import { cellsOf } from './slide-parts.ts'

interface Opening {
  title: string
  subtitle: string
  /** What the slides after the title's own are about. */
  passages: Passage[]
}

const subtitleLetters = 130
/** Headings that many texts begin with. */
export const saysNothing = /^(?:چکیده|مقدمه|خلاصه|پیش‌?گفتار|abstract|introduction|summary|overview)$/i

/** And that many end with. */
const conclusion = /^(?:نتیجه|جمع[ ‌]?بندی|سخن پایانی|منابع|conclusion|references)/i

const mostInSubtitle = 150
/** Words of a first sentence that only names something: «فیلترشکن و خطراتش.» */
const mostInName = 8

/** What a text is called, by its first heading or sentence; its byline or a single line below that is the subtitle. */
export function openingOf(passages: Passage[], name: string): Opening {
  const { subtitle, rest } = withoutByline(passages)
  const [first, ...later] = rest
  const isMore = rest.some(({ parts }) => parts.length > 0)
  if (!first || !isMore || !subtitle || subtitle.length > mostInSubtitle) return titleOf(passages, name)
  if (first.parts.length === 0) return { title: name || first.heading, subtitle, passages: later }
  // What stood above the first heading was the byline alone.
  if (first.heading && rest.length < passages.length) return { title: name || first.heading, subtitle, passages: rest }
  const opening = titleOf(rest, name)
  return opening.subtitle ? titleOf(passages, name) : { ...opening, subtitle }
}

function withoutByline(passages: Passage[]): { subtitle: string; rest: Passage[] } {
  const [first, ...later] = passages
  const [part, ...parts] = first?.parts ?? []
  if (!first || !part) return { subtitle: '', rest: passages }
  const isByline = (line: string, index: number) =>
    byline.test(line) ||
    (first.heading !== '' && coursework.test(line)) ||
    (school.test(line) && byline.test(part.lines[index - 1] ?? ''))
  const end = part.lines.findIndex((line, index) => !isByline(line, index))
  const told = end < 0 ? part.lines : part.lines.slice(0, end)
  const lines = part.lines.slice(told.length)
  const left = { ...first, parts: lines.length > 0 ? [{ ...part, lines }, ...parts] : parts }
  return {
    subtitle: told.map(withoutStop).join(isPersian(told.join()) ? '، ' : ', '),
    rest: left.heading || left.parts.length > 0 ? [left, ...later] : later,
  }
}

function titleOf(passages: Passage[], name: string): Opening {
  const [first, ...later] = passages
  if (!first) return { title: name, subtitle: '', passages }
  if (!first.heading) return openingOfProse(first, later, name)
  const isOneOfMany =
    first.level >= numberedLevel ||
    (isMoment(first.heading) && first.parts.length > 0 && later.some(({ heading }) => isMoment(heading)))
  const [line1 = ''] = first.parts[0]?.lines ?? []
  const subjectOfAll = saysNothing.test(first.heading) && subjectIn(sentencesOf(line1)[0] ?? '')
  if (isOneOfMany && later.length > 0)
    return { title: name || subjectOfAll || nameOfAll(passages), subtitle: '', passages }

  if (saysNothing.test(first.heading)) {
    const [intro] = first.parts
    const lines = intro?.kind === 'prose' ? intro.lines : []
    const subject = announcedSubject(sentencesOf(lines[0] ?? '')[0] ?? '')
    const sentences = lines.flatMap(sentencesOf)
    const title = name || subject || subjectIn(sentences[0] ?? '') || recurringIn(sentences) || atAGlance(first.heading)
    return { title, subtitle: '', passages }
  }

  const title = first.heading
  const [intro, ...parts] = first.parts
  const [second, third] = later
  if (!intro && second && third && second.parts.length === 0 && second.heading.length <= subtitleLetters) {
    return { title, subtitle: second.heading, passages: later.slice(1) }
  }
  const [line = '', another] = intro && intro.kind !== 'table' && intro.kind !== 'quote' ? intro.lines : []
  const isSubtitle =
    line && !another && !itemsIn(line) && line.length <= subtitleLetters && sentencesOf(line).length === 1
  if (isSubtitle && parts.length + later.length > 0) {
    const rest = parts.length > 0 ? [{ ...first, parts }] : []
    return { title, subtitle: withoutStop(line), passages: [...rest, ...later] }
  }
  if (!intro) return { title, subtitle: '', passages: later }
  // An introduction has titles of its own, unless it is all there is.
  const heading = intro.kind === 'prose' && intro.lines.length + later.length > 1 ? '' : title
  return { title, subtitle: '', passages: [{ ...first, heading }, ...later] }
}

function openingOfProse(first: Passage, later: Passage[], name: string): Opening {
  const passages = [first, ...later]
  const [intro, ...parts] = first.parts
  const [paragraph = '', ...paragraphs] = intro?.kind === 'prose' ? intro.lines : []
  const [sentence = ''] = sentencesOf(paragraph)
  if (name || !sentence) return { title: name || later[0]?.heading || nameOf(intro), subtitle: '', passages }
  const tells = endsInVerb(sentence) && !question.test(withoutStop(sentence))
  const subject = subjectIn(sentence) ?? (tells ? recurringIn(intro!.lines.flatMap(sentencesOf)) : undefined)
  if (subject) return { title: subject, subtitle: '', passages }
  // A sentence says one thing, and nothing of the others.
  if (tells || /^(?:من|ما|این) /.test(sentence) || sentence.split(' ').length > mostInName || !fitsAsTitle(sentence))
    return { title: nameOf(intro), subtitle: '', passages }

  const title = withoutStop(sentence)
  const rest = paragraph.slice(paragraph.indexOf(sentence) + sentence.length).trim()
  const isAllSaid = !rest && paragraphs.length === 0
  const left = isAllSaid ? parts : [{ ...intro!, lines: rest ? [rest, ...paragraphs] : paragraphs }, ...parts]
  return { title, subtitle: '', passages: left.length > 0 ? [{ ...first, parts: left }, ...later] : later }
}

/** «فصل اول: کلیات» */
const chapterNumber = /^(?:فصل|بخش|chapter|part) \S+\s*[:：-]\s*/i

/** Where no heading is above the others: the first of them, or that they are steps. */
function nameOfAll(passages: readonly Passage[]): string {
  const [one, other, more] = passages
  const opposites = one && other && !more && columnsOf(one, other)
  if (opposites) return opposites.title
  const top = Math.min(...passages.map(({ level }) => level))
  const all = passages.flatMap(({ heading, level }) =>
    heading && level === top ? [heading.replace(chapterNumber, '')] : [],
  )
  const headings = all.filter((heading) => !saysNothing.test(heading) && !conclusion.test(heading))
  if (headings.length === 0) return atAGlance(all.join())
  const inPersian = isPersian(headings.join())
  if (question.test(headings[0]!)) return headings[0]!
  if (isMoment(headings[0]!)) return inPersian ? 'مرحله به مرحله' : 'Step by step'
  return headings.slice(0, 3).join(inPersian ? '، ' : ', ')
}

/** A table is called by its columns, unless these are years. */
function nameOf(part: TextPart | undefined): string {
  const [line = ''] = part?.lines ?? []
  if (part?.kind === 'table' && !/[\d۰-۹]/.test(line))
    return cellsOf(line)
      .filter(Boolean)
      .join(isPersian(line) ? '، ' : ', ')
  return atAGlance(line)
}
