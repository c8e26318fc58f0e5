import { isDeepStrictEqual } from 'node:util'
import { shortened as withoutAsides } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isDenial, isVerb } from '#backend/ai/hub/words/verbs.ts'
import type { SlideChart, SlideContent } from '../slide-content.ts'
import { chartOf, numberText, readPair } from './numbers.ts'
import { areOpposite } from './opposites.ts'
import { pointsOf } from './outline.ts'
import { leansBack } from './prose.ts'
import { bulletsFit, columnsFit, stepsFit, tableFits } from './room.ts'
import { fitted, isPersian, sentencesOf, withoutStop } from './sentences.ts'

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
 * layout. Nothing where there is no such way: what wasn't asked for never goes, and nobody pays for something else.
 */
export function madeAnew(slide: SlideContent, passage: string, instruction = ''): SlideContent | undefined {
  const isShorter = isWished(instruction, 'shorter')
  const hasExample = isWished(instruction, 'example')
  if (hasExample) return slide.bullets && withExample(slide, passage, isShorter)
  if (isShorter) return shortened(slide)
  return withOtherSentences(slide, passage) ?? withExample(slide, passage) ?? inAnotherLayout(slide)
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

function withExample(slide: SlideContent, passage: string, isShorter = false): SlideContent | undefined {
  if (!slide.bullets) return undefined
  const others = unsaid(slide, passage)
  const found = others.find((text) => example.test(text)) ?? others.find((text) => /[\d۰-۹]/.test(text))
  if (!found) return undefined
  let kept = isShorter ? slide.bullets.slice(0, 2).map(inFewerWords) : slide.bullets
  while (!bulletsFit(slide.title, [...kept, found])) kept = kept.slice(0, -1)
  return { ...slide, bullets: [...kept, found] }
}

function withOtherSentences(slide: SlideContent, passage: string): SlideContent | undefined {
  const others = slide.bullets ? unsaid(slide, passage) : []
  // A single new sentence takes the place of the last one.
  const bullets = others.length > 1 ? others.slice(0, 4) : [...(slide.bullets ?? []).slice(0, -1), ...others]
  while (!bulletsFit(slide.title, bullets)) bullets.pop()
  return others.length > 0 ? { ...slide, bullets } : undefined
}

const inFewerWords = (point: string) => withoutStop(withoutAsides(point.replace(/\s*\([^)]*\)/g, '')))

/** Of several sentences a third may go, from the end on; but no instruction, no warning and nothing that others lean on. */
function shorterList(points: readonly string[]): string[] {
  const shorter = points.map(inFewerWords)
  if (!isDeepStrictEqual(shorter, points)) return shorter
  const left = [...points]
  for (let index = left.length - 1; index > 0 && left.length * 3 > points.length * 2 && left.length > 2; index--) {
    const isAnswer = /[؟?]$/.test(left[index - 1]!)
    if (mayGo(left[index]!) && !isAnswer && !leansBack.test(left[index + 1] ?? '')) left.splice(index, 1)
  }
  return left
}

/** «کلاه بگذارید», «شب زود بخواب» */
function isOrder(point: string): boolean {
  const last =
    withoutStop(point)
      .split(/[\s!]+/)
      .filter(Boolean)
      .at(-1) ?? ''
  const isSpoken = /^(?:ب(?!ود|رد$|ست$|اید|اشد)|ن(?!.*[دت]$)|کن$)/.test(last) && isVerb(last)
  return isSpoken || /^(?:(?!نمی)[بن]\p{L}{2,}|کن|ده|شو|باش|گذار|زن|گیر)(?:ید|ین)$/u.test(last)
}
const conditions = /(?:^|\s)(?:اگر|اگه|فقط|باید|لازم|مراقب|هشدار|توجه|در صورت)(?=\s|:|$)/

const mayGo = (point: string) => {
  const words = readWords(point)
  return words.hasVerb() && !isOrder(point) && !conditions.test(point) && !words.list.some(({ text }) => isDenial(text))
}

function shortened(slide: SlideContent): SlideContent | undefined {
  const { bullets, columns, steps } = slide
  const shorter = {
    ...slide,
    ...(bullets && { bullets: shorterList(bullets) }),
    ...(columns && { columns: columns.map((one) => ({ ...one, bullets: one.bullets.map(inFewerWords) })) }),
    ...(steps && { steps: steps.map(({ label, text }) => ({ label, text: inFewerWords(text) })) }),
  }
  return isDeepStrictEqual(shorter, slide) ? undefined : shorter
}

const only = ({ id, title, notes }: SlideContent) => ({ id, title, notes })

/** Numbers as a table and the other way round; columns and details as a table, steps and instructions as each other. */
function inAnotherLayout(slide: SlideContent): SlideContent | undefined {
  const { title, chart, table, steps, columns, bullets } = slide
  if (chart) return { ...only(slide), layout: 'table', table: tableOfChart(chart, isPersian(title)) }
  if (columns) {
    const headers = columns.map(({ heading }) => heading)
    const longest = Math.max(...columns.map(({ bullets }) => bullets.length))
    const rows = Array.from({ length: longest }, (_, index) => columns.map(({ bullets }) => bullets[index] ?? ''))
    return { ...only(slide), layout: 'table', table: { headers, rows } }
  }
  if (table) return withoutTable(slide, table)
  if (steps) return { ...only(slide), layout: 'bullets', bullets: pointsOf(slide) }
  return slide.layout === 'bullets' && bullets ? ofBullets(slide, bullets) : undefined
}

/** Steps are drawn with numbers, which only suit what is done one after the other. */
function ofBullets(slide: SlideContent, bullets: readonly string[]): SlideContent | undefined {
  if (bullets.length < 2) return undefined
  const steps = bullets.map((text) => ({ label: '', text }))
  if (bullets.every(isOrder) && stepsFit(slide.title, steps)) return { ...only(slide), layout: 'timeline', steps }
  const rows = bullets.flatMap((text) => readPair(text) ?? []).map(({ label, value }) => [label, value])
  if (rows.length === bullets.length && tableFits(slide.title, rows))
    return { ...only(slide), layout: 'table', table: { headers: [], rows } }
  const half = Math.ceil(bullets.length / 2)
  const columns = [bullets.slice(0, half), bullets.slice(half)].map((part) => ({ heading: '', bullets: [...part] }))
  const areShort = bullets.length > 3 && bullets.every((text) => !readWords(text).hasVerb())
  return areShort && columnsFit(slide.title, columns) ? { ...only(slide), layout: 'two_column', columns } : undefined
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
  if (measure && !another && (isWhole || areOpposite(headers[0]!, measure)) && columnsFit(slide.title, columns)) {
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
