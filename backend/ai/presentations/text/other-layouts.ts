import type { SlideChart, SlideContent } from '../slide-content.ts'
import { numbered } from './lines.ts'
import { chartOf, isBesideChart, numberText, readFigure, readMoment, readPair } from './numbers.ts'
import { areOpposite } from './opposites.ts'
import { draftOf, pointsOf } from './outline.ts'
import { bulletsFit, columnsFit, stepsFit, tableFits } from './room.ts'
import { isPersian, withoutStop } from './sentences.ts'
import { captionLetters } from './slide-parts.ts'

// The same slide in another layout; nothing where that wouldn't say the same, or wouldn't fit.

const only = ({ id, title, notes }: SlideContent) => ({ id, title, notes })

type Table = NonNullable<SlideContent['table']>

export function asTable(slide: SlideContent): SlideContent | undefined {
  const { title, chart, columns, table } = slide
  if (table) return undefined
  if (chart) {
    const all = tableOfChart(chart, isPersian(title))
    // What stood below the bars may not go.
    return !chart.caption || tableFits(title, all.rows) ? { ...only(slide), layout: 'table', table: all } : undefined
  }
  if (columns) {
    const headers = columns.map(({ heading }) => heading)
    const longest = Math.max(...columns.map(({ bullets }) => bullets.length))
    const rows = Array.from({ length: longest }, (_, index) => columns.map(({ bullets }) => bullets[index] ?? ''))
    return { ...only(slide), layout: 'table', table: { headers, rows } }
  }
  const points = pointsOf(slide)
  const pairs = points.flatMap((text) => readPair(text) ?? readMoment(text) ?? readFigure(text) ?? [])
  const arePairs = pairs.length === points.length
  const rows = arePairs
    ? pairs.map(({ label, value }) => [label, value])
    : points.map((text, index) => [numberText(index + 1, isPersian(text)), text])
  const headers = arePairs ? [] : isPersian(title) ? ['ردیف', 'شرح'] : ['No.', 'Item']
  return points.length > 1 && tableFits(title, [headers, ...rows])
    ? { ...only(slide), layout: 'table', table: { headers, rows } }
    : undefined
}

function tableOfChart({ labels, series, unit, caption }: SlideChart, inPersian: boolean): Table {
  const cell = (value: number | null = null) => (value === null ? '' : numberText(value, inPersian))
  const { label = inPersian ? 'توضیح' : 'Note', value = caption } = readPair(caption) ?? {}
  return {
    headers: ['', ...series.map(({ name }) => [name, unit].filter(Boolean).join('، '))],
    rows: [
      ...labels.map((label, index) => [label, ...series.map(({ values }) => cell(values[index]))]),
      ...(caption ? [[label, value, ...series.slice(1).map(() => '')]] : []),
    ],
  }
}

/** What a column measures in general: its numbers may be of different things. */
const anyMeasure = /^(?:مقدار|عدد|اندازه|توضیح|مشخصات|value|amount|number)?$/i

export function asChart(slide: SlideContent): SlideContent | undefined {
  if (slide.chart) return undefined
  const [, measure = '', another] = slide.table?.headers ?? []
  if (slide.table && !another) {
    const isPairs = slide.table.rows.every((row) => row.length === 2)
    const lines = slide.table.rows.map(([label, value]) => `${label}: ${value}`)
    const chart = isPairs && chartOf(lines, !anyMeasure.test(measure))
    return chart ? { ...only(slide), layout: 'chart', chart: { ...chart, unit: chart.unit || measure } } : undefined
  }
  // «۶۲ درصد از کیفیت راضی بودند»
  const points = pointsOf(slide).map((text) => text.replace(/^([\d۰-۹.٫]+ ?(?:درصد|[٪%])) (\D{3,40})$/u, '$2: $1'))
  const { chart } = draftOf({ layout: 'chart', title: slide.title, points }, '')
  if (chart) return { ...only(slide), layout: 'chart', chart }
  // What is said beside the numbers stands below them.
  const beside = points.filter((text) => isBesideChart(text) && !(readPair(text) ?? readFigure(text)))
  const caption = beside.map(withoutStop).join('؛ ')
  const rest =
    beside.length > 0
      ? chartOf(
          points.filter((text) => !beside.includes(text)),
          true,
        )
      : undefined
  return rest && caption.length <= captionLetters
    ? { ...only(slide), layout: 'chart', chart: { ...rest, caption } }
    : undefined
}

export function asColumns(slide: SlideContent): SlideContent | undefined {
  const { table, title } = slide
  if (table && table.headers.length > 0) {
    const { headers, rows } = table
    const columns = headers.map((heading, index) => ({ heading, bullets: rows.flatMap((row) => row[index] || []) }))
    const isWhole = columns.every(({ bullets }) => bullets.length === rows.length)
    const areTwo = columns.length === 2 && (isWhole || areOpposite(headers[0]!, headers[1]!))
    return areTwo && columnsFit(title, columns) ? { ...only(slide), layout: 'two_column', columns } : undefined
  }
  const points = slide.columns ? [] : pointsOf(slide)
  const half = Math.ceil(points.length / 2)
  // «سلول گیاهی …» and «سلول جانوری …» in turn
  const subjectOf = (text: string) => text.split(' ').slice(0, 2).join(' ')
  const subjects = [...new Set(points.map(subjectOf))].map((one) => points.filter((text) => subjectOf(text) === one))
  const areTwo = subjects.length === 2 && subjects.every((some) => some.length > 1)
  const columns = (areTwo ? subjects : [points.slice(0, half), points.slice(half)]).map((bullets) => ({
    heading: '',
    bullets,
  }))
  return points.length > 1 && columnsFit(title, columns) ? { ...only(slide), layout: 'two_column', columns } : undefined
}

/** One after the other, with numbers. */
export function asSteps(slide: SlideContent): SlideContent | undefined {
  const points = slide.bullets ?? (slide.table ? listOf(slide.table) : [])
  const moments = points.flatMap((text) => readMoment(text) ?? [])
  const steps =
    moments.length === points.length
      ? moments.map(({ label, value }) => ({ label, text: value }))
      : points.map((text) => ({ label: '', text }))
  return steps.length > 1 && stepsFit(slide.title, steps) ? { ...only(slide), layout: 'timeline', steps } : undefined
}

/** Each line behind its number, whatever it says of time. */
export function asNumbered(slide: SlideContent): SlideContent | undefined {
  const { title, bullets = [] } = slide
  if (bullets.length < 2 || bullets.some((text) => numbered.test(text))) return undefined
  const steps = bullets.map((text) => ({ label: '', text }))
  if (stepsFit(title, steps)) return { ...only(slide), layout: 'timeline', steps }
  const counted = bullets.map((text, index) => `${numberText(index + 1, isPersian(text))}. ${text}`)
  return bulletsFit(title, counted) ? { ...slide, bullets: counted } : undefined
}

export function asQuote(slide: SlideContent): SlideContent | undefined {
  const [text, another] = slide.bullets ?? []
  return text && !another ? { ...only(slide), layout: 'quote', quote: { text, by: '' } } : undefined
}

export function asList(slide: SlideContent): SlideContent | undefined {
  if (slide.bullets) return undefined
  return { ...only(slide), layout: 'bullets', bullets: slide.table ? listOf(slide.table) : pointsOf(slide) }
}

/** «ایران — پایتخت: تهران», but «بخاری: ارزان، پکیج: گران» where both columns tell something. */
const listOf = ({ headers, rows }: Table) =>
  rows.map((row) => {
    const isNamed = headers.length === 2 && !isNameOfAll.test(headers[0]!) && headers[0] !== ''
    const cells = isNamed ? row : row.slice(1)
    const names = isNamed ? headers : headers.slice(1)
    const values = cells.flatMap((cell, index) => (cell ? [[names[index], cell].filter(Boolean).join(': ')] : []))
    return [isNamed ? '' : row[0], values.join('، ')].filter(Boolean).join(' — ')
  })

/** What a first column holds whose others tell of it. */
const isNameOfAll =
  /^(?:نام|اسم|عنوان|مورد|شهر|کشور|روز|ماه|سال|محصول|کالا|نوع|ردیف|شاخص|ویژگی|تیم|درس|کلاس|شعبه|استان|name|item|city|country|year|month|product|team)(?!\p{L})/iu

/** «۶ میلیون تومان» rather than «۶۰۰۰ هزار تومان» */
const amountOf = (sum: number, unit: string, inPersian: boolean): string =>
  /^هزار/.test(unit) && sum >= 1000
    ? `${numberText(sum / 1000, inPersian)} ${unit.replace('هزار', 'میلیون')}`
    : `${numberText(sum, inPersian)} ${unit}`.trim()

/** What the numbers come to, below them. */
export const withTotal =
  (isMean: boolean) =>
  (slide: SlideContent): SlideContent | undefined => {
    const isPairs = slide.table?.rows.every((row) => row.length === 2)
    const points = isPairs ? slide.table!.rows.map(([label, value]) => `${label}: ${value}`) : pointsOf(slide)
    const { series = [], unit = '' } = slide.chart ?? chartOf(points, true) ?? {}
    const values = (series.length === 1 ? series[0]!.values : []).filter((value) => value !== null)
    if (values.length < 2) return undefined
    const sum = values.reduce((total, value) => total + value, 0)
    const total = Number((isMean ? sum / values.length : sum).toPrecision(isMean ? 3 : 12))
    const inPersian = isPersian(slide.title + unit)
    const amount = amountOf(total, unit, inPersian)
    const line = `${isMean ? 'میانگین' : 'جمع'}: ${amount}`
    if (slide.chart) return slide.chart.caption ? undefined : { ...slide, chart: { ...slide.chart, caption: line } }
    if (isPairs) {
      const rows = [...slide.table!.rows, [isMean ? 'میانگین' : 'جمع', amount]]
      return tableFits(slide.title, rows) ? { ...slide, table: { ...slide.table!, rows } } : undefined
    }
    return slide.bullets && bulletsFit(slide.title, [...points, line])
      ? { ...slide, bullets: [...points, line] }
      : undefined
  }

/** Without the last line, where that may be what the others come to. */
export function withoutTotal(slide: SlideContent): SlideContent | undefined {
  const { chart, bullets, table } = slide
  if (chart?.caption) return { ...slide, chart: { ...chart, caption: '' } }
  if (bullets && bullets.length > 2) return { ...slide, bullets: bullets.slice(0, -1) }
  return table && table.rows.length > 2 ? { ...slide, table: { ...table, rows: table.rows.slice(0, -1) } } : undefined
}
