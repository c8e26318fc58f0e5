import { isDeepStrictEqual } from 'node:util'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { SlideChart, SlideContent } from '../slide-content.ts'
import { chartOf, numberText } from './numbers.ts'
import { pointsOf } from './outline.ts'
import { bulletsFit, columnsFit, stepsFit } from './room.ts'
import { firstClause, fitted, isPersian, sentencesOf, withoutStop } from './sentences.ts'

const wishes = {
  shorter: 'کوتاه، کوتاه‌تر، کوتاهتر، خلاصه، خلاصه‌تر، مختصر، ساده، ساده‌تر، کمتر، short، shorter، brief، simple، simpler',
  example: 'مثال، مثالی، نمونه، نمونه‌ای، example، an example',
  other: 'دیگر، دیگری، دیگه، دیگه‌ای، متفاوت، دوباره، other، another، different، differently، again',
  chart: 'نمودار، چارت، chart',
  table: 'جدول، table',
}
const beside = `با، و، به، یک، یه، هم، کمی، کمی هم، از، این، اسلاید، متن، را، رو، لطفا، جور، طور، شکل، روش، صورت، به صورت، کن، کنید، کنین، بکن،
  بنویس، بنویسید، بساز، بسازید، بزن، بزنید، بیار، بیاور، بیاورید، بگو، بگویید، اضافه، اضافه کن، تبدیل، باشد، باشه، تا، شود، بشه، please، with، make، it، a، as، in،
  way، and، add، write، this، slide، to، turn، into`

const phrasesOf = (list: string) => list.split(/،\s*/)

const isWished = (instruction: string, wish: keyof typeof wishes) =>
  readWords(instruction).says(...phrasesOf(wishes[wish]))

/** Whether `madeAnew` can do all that the user asks for: nobody should pay for something else. */
export function isUnderstood({ table, chart, columns }: SlideContent, instruction: string): boolean {
  if (!instruction.trim()) return true
  const can = [
    ...(['shorter', 'example', 'other'] as const),
    ...(table ? (['chart'] as const) : []),
    ...((chart ?? columns) ? (['table'] as const) : []),
  ]
  const known = can.map((wish) => wishes[wish]).join('، ')
  return (
    can.some((wish) => isWished(instruction, wish)) &&
    readWords(instruction).isAllOf([...phrasesOf(known), ...phrasesOf(beside)])
  )
}

/**
 * The same slide in another way: with an example, in fewer words, with other sentences of its passage, or in another
 * layout. What the instruction asks for comes first. Nothing where there is no other way.
 */
export function madeAnew(slide: SlideContent, passage: string, instruction = ''): SlideContent | undefined {
  const isShorter = isWished(instruction, 'shorter')
  const hasExample = isWished(instruction, 'example')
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

/** What a column measures in general: its numbers may be of different things. */
const anyMeasure = /^(?:مقدار|عدد|اندازه|توضیح|مشخصات|value|amount|number)?$/i

function withoutTable(slide: SlideContent, { headers, rows }: NonNullable<SlideContent['table']>): SlideContent {
  const [, measure = '', another] = headers
  const isPairs = rows.every((row) => row.length === 2)
  const chart =
    isPairs &&
    chartOf(
      rows.map(([label, value]) => `${label}: ${value}`),
      !anyMeasure.test(measure),
    )
  if (chart) return { ...only(slide), layout: 'chart', chart: { ...chart, unit: chart.unit || measure } }
  const columns = headers.map((heading, index) => ({ heading, bullets: rows.flatMap((row) => row[index] || []) }))
  const isWhole = columns.every(({ bullets }) => bullets.length === rows.length)
  if (measure && !another && isWhole && columnsFit(slide.title, columns)) {
    return { ...only(slide), layout: 'two_column', columns }
  }
  const bullets = rows.map(([label = '', ...cells]) => {
    const values = cells.flatMap((cell, index) => (cell ? [[headers[index + 1], cell].filter(Boolean).join(': ')] : []))
    return [label, values.join('، ')].filter(Boolean).join(' — ')
  })
  return { ...only(slide), layout: 'bullets', bullets }
}

function tableOfChart({ labels, series, unit }: SlideChart, inPersian: boolean): NonNullable<SlideContent['table']> {
  const cell = (value: number | null = null) => (value === null ? '' : numberText(value, inPersian))
  return {
    headers: ['', ...series.map(({ name }) => [name, unit].filter(Boolean).join('، '))],
    rows: labels.map((label, index) => [label, ...series.map(({ values }) => cell(values[index]))]),
  }
}
