import { isDeepStrictEqual } from 'node:util'
import type { SlideChart, SlideContent } from '../slide-content.ts'
import { chartOf, numberText } from './numbers.ts'
import { pointsOf } from './outline.ts'
import { bulletsFit, columnsFit, stepsFit } from './room.ts'
import { firstClause, fitted, isPersian, sentencesOf, withoutStop } from './sentences.ts'

const shorterWanted = /کوتاه|خلاصه|ساده|کمتر|short|brief|simpl/i
const exampleWanted = /مثال|نمونه|example/i
const otherWanted = /دیگر|دیگه|متفاوت|دوباره|other|different|again/i

/** Whether `madeAnew` can do what the user asks for: nobody should pay for something else. */
export const isUnderstood = ({ table, chart, columns }: SlideContent, instruction: string): boolean =>
  !instruction.trim() ||
  [shorterWanted, exampleWanted, otherWanted].some((wish) => wish.test(instruction)) ||
  (table !== undefined && /نمودار|chart/i.test(instruction)) ||
  ((chart ?? columns) !== undefined && /جدول|table/i.test(instruction))

/**
 * The same slide in another way: with an example, in fewer words, with other sentences of its passage, or in another
 * layout. What the instruction asks for comes first. Nothing where there is no other way.
 */
export function madeAnew(slide: SlideContent, passage: string, instruction = ''): SlideContent | undefined {
  const isShorter = shorterWanted.test(instruction)
  const hasExample = exampleWanted.test(instruction)
  const ways = slide.bullets
    ? [
        ...(hasExample ? [() => withExample(slide, passage, isShorter)] : []),
        ...(isShorter ? [() => shortened(slide)] : []),
        () => withOtherSentences(slide, passage),
        () => withExample(slide, passage, isShorter),
        () => asCards(slide),
        () => shortened(slide),
      ]
    : [...(isShorter ? [() => shortened(slide)] : []), () => inAnotherLayout(slide), () => shortened(slide)]
  for (const way of ways) {
    const anew = way()
    if (anew && !isDeepStrictEqual(pointsOf(anew), pointsOf(slide))) return anew
    if (anew && anew.layout !== slide.layout) return anew
  }
  return undefined
}

/** A text this short is a word of many sentences. */
const wordLetters = 20

/** What the passage says and the slide doesn't. */
function unsaid({ title, bullets = [] }: SlideContent, passage: string): string[] {
  const isSaid = (text: string) =>
    [title, ...bullets].some((said) => said.includes(text) || (said.length > wordLetters && text.includes(said)))
  return passage
    .split('\n')
    .filter((line) => !line.includes(' | '))
    .flatMap(sentencesOf)
    .map((text) => withoutStop(fitted(text) ?? ''))
    .filter((text) => text && !isSaid(text))
}

const example =
  /(?:^|\s)(?:مثلاً|مثلا|برای نمونه|برای مثال|به‌عنوان مثال|مانند|مثل|for example|for instance|such as)(?=\s|،|,)/i

function withExample(slide: SlideContent, passage: string, isShorter: boolean): SlideContent | undefined {
  const others = unsaid(slide, passage)
  const found = others.find((text) => example.test(text)) ?? others.find((text) => /[\d۰-۹]/.test(text))
  if (!found) return undefined
  let kept = isShorter ? slide.bullets!.slice(0, 2).map(inFewerWords) : slide.bullets!
  while (!bulletsFit(slide.title, [...kept, found])) kept = kept.slice(0, -1)
  return { ...slide, bullets: [...kept, found] }
}

function withOtherSentences(slide: SlideContent, passage: string): SlideContent | undefined {
  const others = unsaid(slide, passage)
  // A single new sentence takes the place of the last one.
  const bullets = others.length > 1 ? others.slice(0, 4) : [...slide.bullets!.slice(0, -1), ...others]
  while (!bulletsFit(slide.title, bullets)) bullets.pop()
  return others.length > 0 ? { ...slide, bullets } : undefined
}

const inFewerWords = (point: string) => withoutStop(firstClause(point.replace(/\s*\([^)]*\)/g, '')))

const shorterList = (points: readonly string[]): string[] => {
  const shorter = points.map(inFewerWords)
  return isDeepStrictEqual(shorter, points) && points.length > 2 ? shorter.slice(0, -1) : shorter
}

function shortened(slide: SlideContent): SlideContent | undefined {
  const { bullets, columns, steps } = slide
  if (bullets) return { ...slide, bullets: shorterList(bullets) }
  if (columns) return { ...slide, columns: columns.map((one) => ({ ...one, bullets: shorterList(one.bullets) })) }
  return steps && { ...slide, steps: steps.map(({ label, text }) => ({ label, text: inFewerWords(text) })) }
}

const only = ({ id, title, notes }: SlideContent) => ({ id, title, notes })

const cardLetters = 60

/** A few short points beside each other. */
function asCards(slide: SlideContent): SlideContent | undefined {
  const steps = slide.bullets!.map((text) => ({ label: '', text }))
  const isShort = steps.length > 1 && steps.every(({ text }) => text.length <= cardLetters)
  const fits = slide.layout === 'bullets' && isShort && stepsFit(slide.title, steps)
  return fits ? { ...only(slide), layout: 'timeline', steps } : undefined
}

/** Numbers as a table and the other way round; columns as a table, all else as bullets. */
function inAnotherLayout(slide: SlideContent): SlideContent | undefined {
  const { title, chart, table, steps, columns } = slide
  if (chart) return { ...only(slide), layout: 'table', table: tableOfChart(chart, isPersian(title)) }
  if (columns) {
    const headers = columns.map(({ heading }) => heading)
    const longest = Math.max(...columns.map(({ bullets }) => bullets.length))
    const rows = Array.from({ length: longest }, (_, index) => columns.map(({ bullets }) => bullets[index] ?? ''))
    return { ...only(slide), layout: 'table', table: { headers, rows } }
  }
  if (table) return withoutTable(slide, table)
  return steps && { ...only(slide), layout: 'bullets', bullets: pointsOf(slide) }
}

function withoutTable(slide: SlideContent, { headers, rows }: NonNullable<SlideContent['table']>): SlideContent {
  const lines = rows.map(([label = '', ...cells]) => `${label}: ${cells.filter(Boolean).join('، ')}`)
  const chart = chartOf(lines)
  if (chart) return { ...only(slide), layout: 'chart', chart: { ...chart, unit: chart.unit || (headers[1] ?? '') } }
  const columns = headers.map((heading, index) => ({ heading, bullets: rows.flatMap((row) => row[index] || []) }))
  return columns.length === 2 && columnsFit(slide.title, columns)
    ? { ...only(slide), layout: 'two_column', columns }
    : { ...only(slide), layout: 'bullets', bullets: lines }
}

function tableOfChart({ labels, series, unit }: SlideChart, inPersian: boolean): NonNullable<SlideContent['table']> {
  const cell = (value: number | null = null) => (value === null ? '' : numberText(value, inPersian))
  return {
    headers: ['', ...series.map(({ name }) => [name, unit].filter(Boolean).join('، '))],
    rows: labels.map((label, index) => [label, ...series.map(({ values }) => cell(values[index]))]),
  }
}
