import { isDeepStrictEqual } from 'node:util'
import type { SlideContent } from '../slide-content.ts'
import { chartOf } from './numbers.ts'
import { pointsOf } from './outline.ts'
import { bulletsFit } from './room.ts'
import { clausesOf, fitted, sentencesOf, withoutStop } from './sentences.ts'

const example =
  /(?:^|\s)(?:مثلاً|مثلا|برای نمونه|برای مثال|به‌عنوان مثال|مانند|مثل|for example|for instance|such as)(?=\s|،|,)/i

/**
 * The same slide said in another way: with an example or in fewer words, as the instruction asks, else with other
 * sentences of its passage. Nothing where there is no other way.
 */
export function madeAnew(slide: SlideContent, passage: string, instruction = ''): SlideContent | undefined {
  const { title } = slide
  const before = pointsOf(slide)
  const sentences = passage
    .split('\n')
    .flatMap((line) => sentencesOf(line))
    .map((text) => withoutStop(fitted(text) ?? ''))
    .filter((text) => text && text !== withoutStop(title))
  const isNew = (text: string) => !before.some((point) => point.includes(text) || text.includes(point))
  const others = sentences.filter(isNew)
  const shorter = before.map(inFewerWords)

  const withExample = () => {
    const found = others.find((text) => example.test(text)) ?? others.find((text) => /[\d۰-۹]/.test(text))
    return found && withRoomFor(title, before, found)
  }
  const inShort = () => (shorter.some((text, index) => text !== before[index]) ? shorter : fewer(before))
  const inOtherWords = () => {
    if (others.length === 0) return undefined
    const all = sentences.filter((text) => isNew(text) || before.length > others.length)
    const chosen = all.slice(-Math.max(2, Math.min(before.length, 4)))
    return bulletsFit(title, chosen) ? chosen : chosen.slice(0, 2)
  }
  const ways = /مثال|نمونه|example/i.test(instruction)
    ? [withExample, inOtherWords, inShort]
    : /کوتاه|خلاصه|ساده|کمتر|short|brief|simpl/i.test(instruction)
      ? [inShort, inOtherWords]
      : [inOtherWords, withExample, inShort]

  if (slide.bullets) {
    for (const way of ways) {
      const bullets = way()
      if (bullets && bullets.length > 0 && !isDeepStrictEqual(bullets, before)) return { ...slide, bullets }
    }
    return undefined
  }
  return inAnotherLayout(slide, before)
}

/** The last one leaves where there is no room for another. */
function withRoomFor(title: string, bullets: readonly string[], more: string): string[] {
  for (let count = bullets.length; count > 0; count--) {
    const all = [...bullets.slice(0, count), more]
    if (bulletsFit(title, all)) return all
  }
  return [more]
}

function inFewerWords(point: string): string {
  const [first = point] = clausesOf(point.replace(/\s*\([^)]*\)/g, ''))
  return withoutStop(first)
}

const fewer = (points: readonly string[]) => (points.length > 2 ? points.slice(0, -1) : undefined)

/** Numbers as a table, and a table of numbers as a chart; other parts in fewer words. */
function inAnotherLayout(slide: SlideContent, points: readonly string[]): SlideContent | undefined {
  const { id, title, notes, chart, table, steps, columns } = slide
  const base = { id, title, notes }
  if (chart) {
    const headers = [chart.caption ? '' : title, chart.unit || chart.series[0]?.name || '']
    const rows = chart.labels.map((label, index) => [
      label,
      ...chart.series.map(({ values }) => String(values[index] ?? '')),
    ])
    return {
      ...base,
      layout: 'table',
      table: {
        headers: [headers[0]!, ...chart.series.map(({ name }) => (chart.series.length > 1 ? name : headers[1]!))],
        rows,
      },
    }
  }
  if (table) {
    const drawn = chartOf(
      table.rows.map(([label = '', value = '']) => `${label}: ${value}`),
      table.headers[1] || title,
    )
    return drawn && { ...base, layout: 'chart', chart: drawn }
  }
  if (steps) {
    const shorter = steps.map(({ label, text }) => ({ label, text: inFewerWords(text) }))
    if (!isDeepStrictEqual(shorter, steps)) return { ...slide, steps: shorter }
    return { ...base, layout: 'bullets', bullets: [...points] }
  }
  const shorter = columns?.map(({ heading, bullets }) => ({
    heading,
    bullets: fewer(bullets) ?? bullets.map(inFewerWords),
  }))
  return shorter && !isDeepStrictEqual(shorter, columns) ? { ...slide, columns: shorter } : undefined
}
