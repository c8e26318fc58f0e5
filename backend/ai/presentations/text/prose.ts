import type { SlideDraft } from '../slide-content.ts'
import { bulletsFit, fitsAsTitle, isShortTitle } from './room.ts'
import { firstClause, fitted, sentencesOf, withoutStop } from './sentences.ts'
import { bulletSlides } from './slide-parts.ts'

interface Sentence {
  text: string
  /** It begins a paragraph. */
  begins: boolean
}

const readSentences = (paragraphs: readonly string[]): Sentence[] =>
  paragraphs.flatMap((paragraph) =>
    sentencesOf(paragraph)
      // It only leads to what follows.
      .filter((text) => !/[:：]$/.test(text))
      .map((text, index) => ({ text, begins: index === 0 })),
  )

/** Slides of paragraphs: under their heading, or each under a short sentence that leads to the others. */
export function proseSlides(paragraphs: readonly string[], heading: string, fallback: string): SlideDraft[] {
  const sentences = readSentences(paragraphs)
  if (heading) {
    const count = largestBeginning(sentences, heading)
    const [first, rest] = [sentences.slice(0, count), sentences.slice(count)]
    const slides = bulletSlides(
      heading,
      first.map(({ text }) => text),
    )
    return rest.length === 0 ? slides : [...slides, ...titled(rest, heading)]
  }
  return titled(sentences, fallback)
}

/** How many sentences the first slide takes, preferably whole paragraphs. */
function largestBeginning(sentences: readonly Sentence[], title: string): number {
  let count = 0
  while (
    count < sentences.length &&
    count < 5 &&
    bulletsFit(
      title,
      sentences.slice(0, count + 1).map(({ text }) => fitted(text) ?? ''),
    )
  )
    count++
  if (count === sentences.length) return count
  // A single sentence left over would be a slide of its own.
  if (sentences.length - count === 1 && count > 2) count--
  for (let end = count; end >= 2; end--) if (sentences[end]?.begins) return end
  return Math.max(count, 1)
}

const leansBack =
  /^(?:و|اما|ولی|زیرا|چون|پس|البته|همچنین|بنابراین|این|آن|آن‌ها|او|در نتیجه|برای همین|به همین|با این|مثلاً|برای نمونه|همان|چنین|بقیه|باقی|سپس|but|and|so|because|however|this|that|these|they|it|he|she|for example)(?=[\s،,])/i

/** How well a sentence stands above others; lower is better. */
function titleCost({ text, begins }: Sentence): number {
  const title = titleOf(text)
  if (!title) return 60
  return (isShortTitle(title) ? 0 : (title.length - 40) / 4) + (leansBack.test(title) ? 14 : 0) + (begins ? 0 : 8)
}

/** The sentence, or its first part that stands alone. */
function titleOf(sentence: string): string | undefined {
  const whole = withoutStop(sentence).replace(/^(?:اما|ولی|و|پس|البته) /, '')
  if (isShortTitle(whole)) return whole
  const clause = firstClause(whole)
  if (clause.length < whole.length && clause.length >= 12 && isShortTitle(clause)) return withoutStop(clause)
  return fitsAsTitle(whole) ? whole : undefined
}

/** Divides sentences so that each slide begins with one that makes a title, followed by two to four others. */
function titled(sentences: readonly Sentence[], fallback: string): SlideDraft[] {
  const costs = [0, ...sentences.map(() => Number.POSITIVE_INFINITY)]
  const begins: number[] = []
  for (let end = 1; end <= sentences.length; end++) {
    for (let start = Math.max(0, end - 5); start < end; start++) {
      const group = sentences.slice(start, end)
      const body = group.slice(1).map(({ text }) => fitted(text) ?? '')
      const size = body.length < 2 ? 30 - 10 * body.length : body.length > 4 ? 20 : 0
      const room = bulletsFit(titleOf(group[0]!.text) ?? fallback, body) ? 0 : 40
      const broken = group.slice(1).filter((sentence) => sentence.begins).length * 15
      const cost = costs[start]! + 8 + titleCost(group[0]!) + size + room + broken
      if (cost < costs[end]!) {
        costs[end] = cost
        begins[end] = start
      }
    }
  }
  const slides: SlideDraft[] = []
  for (let end = sentences.length; end > 0; end = begins[end]!) {
    slides.unshift(
      ...groupSlides(
        sentences.slice(begins[end]!, end).map(({ text }) => text),
        fallback,
      ),
    )
  }
  return slides
}

function groupSlides(sentences: readonly string[], fallback: string): SlideDraft[] {
  const [first = '', ...others] = sentences
  const title = titleOf(first)
  const passage = sentences.join(' ')
  if (!title || others.length === 0) return bulletSlides(fallback, sentences).map((slide) => ({ ...slide, passage }))
  // What a title leaves of its sentence is the first thing said below it.
  const rest = first.slice(first.indexOf(title) + title.length).replace(/^[،؛;,.!\s]+(?:و )?/, '')
  const slides = bulletSlides(title, [...(rest ? [rest] : []), ...others])
  return slides.map((slide) => ({ ...slide, passage }))
}

/** Whether the sentence after a text's title makes one for the slide that follows. */
export const leadsOn = (paragraph: string): boolean => {
  const [next] = readSentences([paragraph])
  return next !== undefined && titleCost(next) < 5
}

/** A title for a text that has none: one of its first sentences, for those further in say less of the whole. */
export function titleIn(paragraphs: readonly string[]): string {
  const sentences = readSentences(paragraphs)
  const good = sentences.slice(0, 2).find(({ text }) => isShortTitle(withoutStop(text)) && !leansBack.test(text))
  return good ? withoutStop(good.text) : (sentences.map(({ text }) => titleOf(text)).find(Boolean) ?? '')
}
