import { isDeepStrictEqual } from 'node:util'
import { shortened as withoutAsides } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isDenial, isVerb } from '#backend/ai/hub/words/verbs.ts'
import type { SlideContent } from '../slide-content.ts'
import { readPair } from './numbers.ts'
import { asChart, asColumns, asList, asSteps, asTable } from './other-layouts.ts'
import { pointsOf } from './outline.ts'
import { bulletsFit } from './room.ts'
import { fitted, leansBack, sentencesOf, withoutStop } from './sentences.ts'

/** The same slide in another way; nothing where there is none: what wasn't asked for never goes, and nobody pays for something else. */
export const inAnotherWay = (slide: SlideContent, passage: string): SlideContent | undefined =>
  withOtherSentences(slide, passage) ?? inAnotherLayout(slide)

/** A text this short is a word of many sentences. */
const wordLetters = 20

/** «نصب ۱۵ سیستم», where the slide says since a wish that they were 18 */
const isMostlyIn = (text: string, said: string) => {
  const words = text.split(' ')
  return words.filter((word) => said.includes(word)).length * 3 >= words.length * 2
}

/** What the passage says and the slide doesn't. */
function unsaid({ title, bullets = [] }: SlideContent, passage: string): string[] {
  const isSaid = (text: string) =>
    [title, ...bullets].some(
      (said) => said.includes(text) || (said.length > wordLetters && text.includes(said)) || isMostlyIn(text, said),
    )
  return passage
    .split('\n')
    .filter((line) => !line.includes(' | '))
    .flatMap(sentencesOf)
    .map((text) => withoutStop(fitted(text) ?? ''))
    .filter((text) => text && !isSaid(text))
}

const example =
  /(?:^|\s)(?:مثلاً|مثلا|برای نمونه|برای مثال|به‌عنوان مثال|مانند|مثل|for example|for instance|such as)(?=\s|،|,)/i

export function withExample(slide: SlideContent, passage: string): SlideContent | undefined {
  if (slide.bullets?.some((text) => example.test(text))) return slide
  const found = slide.bullets && unsaid(slide, passage).find((text) => example.test(text))
  const bullets = [...(slide.bullets ?? []), ...(found ? [found] : [])]
  return found && bulletsFit(slide.title, bullets) ? { ...slide, bullets } : undefined
}

/** With what the passage says besides, as far as there is room. */
export function withMore(slide: SlideContent, passage: string): SlideContent | undefined {
  const bullets = [...(slide.bullets ?? [])]
  for (const text of slide.bullets ? unsaid(slide, passage) : [])
    if (bulletsFit(slide.title, [...bullets, text])) bullets.push(text)
  return bullets.length > (slide.bullets?.length ?? 0) ? { ...slide, bullets } : undefined
}

function withOtherSentences(slide: SlideContent, passage: string): SlideContent | undefined {
  const others = slide.bullets ? unsaid(slide, passage) : []
  // A single new sentence takes the place of the last one.
  const bullets = others.length > 1 ? others.slice(0, 4) : [...(slide.bullets ?? []).slice(0, -1), ...others]
  while (!bulletsFit(slide.title, bullets)) bullets.pop()
  return others.length > 0 ? { ...slide, bullets } : undefined
}

const inFewerWords = (point: string) => withoutStop(withoutAsides(point.replace(/\s*\([^)]*\)/g, '')))

/** Of fewer each may matter. */
const fewestToChoose = 5

/** Of several sentences a third may go, from the end on; but no instruction, no warning, no number, no example and nothing that others lean on. */
function shorterList(points: readonly string[]): string[] {
  const shorter = points.map(inFewerWords)
  if (!isDeepStrictEqual(shorter, points) || points.length < fewestToChoose) return shorter
  const left = [...points]
  for (let index = left.length - 1; index > 0 && (left.length - 1) * 3 >= points.length * 2; index--) {
    const isAnswer = /[؟?]$/.test(left[index - 1]!)
    if (mayGo(left[index]!) && !isAnswer && !leansBack.test(left[index + 1] ?? '')) left.splice(index, 1)
  }
  return left
}

const isPoliteOrder = /^(?:(?!نمی)[بن]\p{L}{2,}|کن|ده|شو|باش|گذار|زن|گیر)(?:ید|ین)$/u

/** «کلاه بگذارید», «شب زود بخواب» */
function isOrder(point: string): boolean {
  const last =
    withoutStop(point)
      .split(/[\s!]+/)
      .filter(Boolean)
      .at(-1) ?? ''
  const isSpoken = /^(?:ب(?!ود|رد$|ست$|اید|اشد)|ن(?!.*[دت]$)|کن$)/.test(last) && isVerb(last)
  return isSpoken || isPoliteOrder.test(last) || /(?:نگه|بر) ?دار(?:ید|ین)?$/.test(withoutStop(point))
}
const conditions = /(?:^|\s)(?:اگر|اگه|فقط|باید|لازم|مراقب|هشدار|توجه|در صورت)(?=\s|:|$)/

const mayGo = (point: string) => {
  const words = readWords(point)
  return (
    words.hasVerb() &&
    !/[\d۰-۹]/.test(point) &&
    !example.test(point) &&
    !isOrder(point) &&
    // «در روغن تفت دهید تا آبش کشیده شود»
    !words.list.some(({ text }) => isPoliteOrder.test(text)) &&
    !conditions.test(point) &&
    !words.list.some(({ text }) => isDenial(text))
  )
}

const leastShorter = 0.1
const lettersOf = (slide: SlideContent) => pointsOf(slide).join('').length

/** What no longer stands on the slide is left to the speaker. */
const withFewer = ({ bullets = [], notes }: SlideContent, left: string[]) => ({
  bullets: left,
  notes: [notes, ...(left.length < bullets.length ? bullets.filter((text) => !left.includes(text)) : [])]
    .filter(Boolean)
    .join('\n'),
})

export function shortened(slide: SlideContent): SlideContent | undefined {
  const { bullets, columns, steps } = slide
  const shorter = {
    ...slide,
    ...(bullets && withFewer(slide, shorterList(bullets))),
    ...(columns && { columns: columns.map((one) => ({ ...one, bullets: one.bullets.map(inFewerWords) })) }),
    ...(steps && { steps: steps.map(({ label, text }) => ({ label, text: inFewerWords(text) })) }),
  }
  // Without «در» alone, nothing is shorter.
  const isShorter =
    pointsOf(shorter).length < pointsOf(slide).length || lettersOf(shorter) < lettersOf(slide) * (1 - leastShorter)
  return isShorter ? shorter : undefined
}

/** Numbers as a table and the other way round; columns and details as a table, steps and instructions as each other. */
function inAnotherLayout(slide: SlideContent): SlideContent | undefined {
  const { chart, columns, table, layout, bullets = [] } = slide
  if (chart || columns) return asTable(slide)
  if (table) return asChart(slide) ?? asColumns(slide) ?? asList(slide)
  if (layout !== 'bullets') return slide.steps && asList(slide)
  if (bullets.every(isOrder)) return asSteps(slide)
  if (bullets.every(readPair)) return asTable(slide)
  return bullets.length > 3 && bullets.every((text) => !readWords(text).hasVerb()) ? asColumns(slide) : undefined
}
