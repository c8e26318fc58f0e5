import type { DeckDraft } from '../slide-content.ts'
import { announcedSubject } from './announced.ts'
import { chanceOfAside } from './aside-chances.ts'
import { withoutCourtesies } from './courtesies.ts'
import { namesAll, question } from './heading-names.ts'
import { marksHeadings, withHeadings } from './headings.ts'
import { type Look, lookOf } from './line-looks.ts'
import { isPlain, type Line, linesOf } from './lines.ts'
import { pointsOf } from './outline.ts'
import { subjectIn } from './prose.ts'
import { ofSection } from './remarks.ts'
import { isSentence, sentencesOf, withoutStop } from './sentences.ts'
import { isAnswered } from './structure.ts'
import { writtenTitle } from './written-title.ts'

// Finished slides are read again by rules that had no part in making them: a deck is sold only where none of them objects.

export interface Doubt {
  /** In the user's own words. */
  place: string
  why: string
}

export const titleWanted = 'عنوان ارائه'

const lettersOf = (text: string) => text.replace(/[^\p{L}\p{N}]|ـ/gu, '')

const notTheirs = 0.6
/** Where people speak to us first or last, less is enough. */
const atEnds = 0.35

/** «برای شریکمه», «واسه جلسه فردا میخوام» */
const whatFor = /^(?:برای|برا|واسه|جهت) (?:\S+ ?){1,5}(?:[همت]|یم|ام)[.!]?$/

/** A text that speaks to its readers like that all along. */
const mostInVoice = 3

/** What stands on a slide and may have been said to us. */
function toUs(text: string, shown: string): Doubt | undefined {
  const sentences = linesOf(text).flatMap((line) => sentencesOf(line.text))
  if (sentences.filter((one) => chanceOfAside(one) > notTheirs && shown.includes(lettersOf(one))).length > mostInVoice)
    return undefined
  const place = sentences.find((sentence, index) => {
    const isAtEnd = index === 0 || index > sentences.length - 3
    const may =
      chanceOfAside(sentence) > (isAtEnd ? atEnds : notTheirs) || (isAtEnd && index > 0 && whatFor.test(sentence))
    return may && shown.includes(lettersOf(sentence))
  })
  return place === undefined
    ? undefined
    : {
        place,
        why: `روشن نیست «${place}» باید روی اسلایدها بیاید یا فقط به ما گفته‌اید. اگر نباید دیده شود، آن را از اسلایدش پاک کنید.`,
      }
}

/** «متن سخنرانیمه برا مسجد», «درس جغرافیا»: what it is for, and not what it is about. */
const ofTheirs = /(?:^|\s)(?:متن|فایل|مطلب|برا\S*|واسه|\S+مه)(?:\s|$)|^(?:درس|کلاس|پایه|گروه) /

/** A title is a line of its own, what follows «موضوع», or what the first sentence defines. */
export function isSureTitle(title: string, text: string): boolean {
  const lines = linesOf(text).map((line) => withoutStop(line.text.replace(/^#+ /, '')))
  const name = lettersOf(title)
  const isNamed = (line: string) =>
    lettersOf(line) === name ||
    lettersOf(announcedSubject(line) ?? '') === name ||
    // «سلام مهندس اینم گزارش پیشرفت پروژه»
    (namesAll.test(title) && lettersOf(line).endsWith(name)) ||
    line
      .split(/[:：،.!؟«»()]| [-–—] /)
      .some((part) => lettersOf(part) === name && !isSentence(part) && !ofTheirs.test(part.trim())) ||
    sentencesOf(line).some((sentence) => subjectIn(sentence) === title)
  const [first = ''] = lines
  if (lettersOf(writtenTitle(linesOf(text)) ?? '').startsWith(name)) return true
  return lettersOf(first) === name && chanceOfAside(first) < atEnds
    ? !isSentence(title) || question.test(title) || asks.test(title)
    : !isSentence(title) && lines.slice(0, 4).some(isNamed)
}

/** «چطور از ایمپلنت مراقبت کنیم؟ (راهنمای بیماران)», «چک‌لیستی که توی جلسه گفتیم» */
const asks = /^(?:چرا|چطور|چگونه|چجوری|چه|آیا) | که /

const headingOrPoint = (place: string): Doubt => ({
  place,
  why: `روشن نیست «${place}» عنوان یک بخش است یا یکی از نکته‌ها. اسلایدش را ببینید و اگر جای آن درست نیست، جابه‌جایش کنید.`,
})

const kindOf = ({ isPair, text }: Look) => (isPair ? `pair ${/[:：]\s*[\d۰-۹]/.test(text)}` : '')

/** A line of which may be a heading or a point, or below which another part may begin that nothing marks. */
function structure(text: string): Doubt | undefined {
  const isMarkedUp = marksHeadings(text)
  const lines = withoutCourtesies(linesOf(text))
  if (isMarkedUp || isAnswered(lines)) return undefined
  const read = withHeadings(lines, isMarkedUp)
  const looks = read.map(lookOf)
  const isName = (index: number) => {
    const { isHeading, tells, hasItems, words } = looks[index]!
    // «فکر کنید» is a name too.
    return isPlain(read[index]!.text) && !isHeading && !hasItems && (!tells || words.length < 3)
  }
  const isNumbers = (look?: Look) => look?.isPair && look.hasNumber
  const at = read.findIndex((line, index) => {
    if (index === 0 || looks[index]!.isHeading) return false
    // «نتایج آزمون» above values, or alone where each other block has a heading.
    const headsNumbers = isName(index) && isNumbers(looks[index + 1]) && isNumbers(looks[index + 2])
    const isFirstOfBlock =
      isName(index) &&
      !/^[\d۰-۹]/.test(line.text) &&
      line.isBelowBlank &&
      !read[index + 1]?.isBelowBlank &&
      index < read.length - 1
    return headsNumbers || isFirstOfBlock
  })
  if (at > 0) return headingOrPoint(read[at]!.text)
  const end = endInDoubt(read, looks)
  return end
    ? {
        place: end,
        why: `روشن نیست «${end}» هنوز از بخش بالای خود است یا نه. اگر نیست، آن را به اسلاید خودش ببرید.`,
      }
    : undefined
}

/** «درآمد: …» below what is to be bought: lines of another kind than the list above them. */
function endInDoubt(lines: readonly Line[], looks: readonly Look[]): string | undefined {
  let from = 0
  for (const [index, look] of looks.entries()) {
    if (look.isHeading) from = index
    const above = looks.slice(from + 1, index)
    // «جلسه پایان یافت» below numbered points
    const isBehindList =
      above.length > 1 && above.every(({ isMarked }) => isMarked) && !look.isMarked && !ofSection.test(look.text)
    if (from > 0 && isBehindList && !look.isHeading && !lines[index]!.isOfAll) return lines[index]!.text
    const isOther =
      from > 0 &&
      above.length > 1 &&
      !look.isHeading &&
      !lines[index]!.isOfAll &&
      new Set(above.map(kindOf)).size === 1 &&
      kindOf(above[0]!) !== kindOf(look) &&
      !look.isMarked &&
      !looks[from + 1]!.isMarked
    if (isOther) return lines[index]!.text
  }
  return undefined
}

/** A sentence that got lost. */
function missing(text: string, shown: string): Doubt | undefined {
  const place = withoutCourtesies(linesOf(text))
    .flatMap((line) => sentencesOf(line.text.replace(/^[#•*\s]+/, '').replace(/^[\d۰-۹.)ـ–-]+\s+/, '')))
    .flatMap((sentence) => sentence.split(/[|\t:：،]| و /))
    .find((part) => !shown.includes(lettersOf(part)))
  return place ? { place, why: `«${place}» در متن شما هست و روی اسلایدها نیامده است.` } : undefined
}

const fewestSpeakers = 2

/** «لیلا: من شنبه می‌تونم», «عمه پری: …», «لیلا: …»: what people said to each other is no text for slides yet. */
function conversation(text: string): Doubt | undefined {
  const speakers = linesOf(text).flatMap((line) => /^\[?([^:：\]]{2,25})[\]:：]/.exec(line.text)?.[1] ?? [])
  const again = new Set(speakers.filter((name, index) => speakers.indexOf(name) < index))
  return again.size >= fewestSpeakers
    ? {
        place: [...again].slice(0, 2).join('، '),
        why: 'این متن گفت‌وگوی چند نفر است. خط‌هایی که نباید دیده شوند را پاک کنید و باقی را به شکل نکته بنویسید.',
      }
    : undefined
}

/** All that an attentive reader would ask about a deck made of this text. */
export function doubtsOf(text: string, deck: DeckDraft): Doubt[] {
  const lines = deck.slides.flatMap((slide) => [slide.title, ...pointsOf(slide)])
  const shown = lettersOf([deck.title, deck.subtitle, ...lines].join('\n'))
  const isTrimmed = deck.slides.some(({ flags, chart }) => flags?.includes('trimmed') || chart)
  const title = isSureTitle(deck.title, text)
    ? undefined
    : { place: titleWanted, why: 'در متن شما عنوانی نیست که روی اسلاید اول بیاید؛ آن را خودتان بنویسید.' }
  return [
    title,
    conversation(text),
    toUs(text, shown),
    structure(text),
    isTrimmed ? undefined : missing(text, shown),
  ].filter((doubt) => doubt !== undefined)
}
