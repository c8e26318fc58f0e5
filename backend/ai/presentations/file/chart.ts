import type { SlideChart } from '../slide-content.ts'
import type { Canvas, Place } from './canvas.ts'

const widestBar = 120

/** A real chart, whose numbers can be edited, below its legend and above what is to be said of it. */
export function drawChart(canvas: Canvas, chart: SlideChart, [start, top, width, height]: Place): void {
  const { labels, unit, caption, source } = chart
  const muted = canvas.color('muted')
  const series = chart.series.filter(({ values }) => values.length > 0)
  const colors = series.map((_, index) => canvas.theme.chart[index % canvas.theme.chart.length]!)

  const hasLegend = series.length > 1 || unit !== ''
  if (hasLegend) {
    const items = series.flatMap(({ name }, index) => (name ? [{ text: `■ ${name}`, color: colors[index]! }] : []))
    drawLegend(canvas, [...items, ...(unit ? [{ text: unit, color: muted }] : [])], [start, top, width, 30])
  }
  const below = [caption, source && `${canvas.isRtl ? 'منبع' : 'Source'}: ${source}`].filter(Boolean).join(' · ')
  if (below) canvas.text([{ text: below, size: 18, color: muted }], [start, top + height - 27, width, 27])

  const values = series.flatMap((one) => one.values.filter((value) => value !== null))
  if (!values.some((value) => value !== 0)) return
  const hasLosses = values.some((value) => value < 0)
  const plotTop = top + (hasLegend ? 42 : 0)
  const count = Math.max(labels.length, ...series.map((one) => one.values.length))
  // Charts read from left to right: the marks keep a number that begins or ends a Persian label in its place.
  const mark = canvas.isRtl ? '\u200f' : ''
  const names = Array.from({ length: count }, (_, index) => mark + (labels[index] ?? '') + mark)
  const isCrowded = count > 8
  canvas.slide.addChart(
    'bar',
    series.map((one) => ({ name: one.name || ' ', labels: names, values: one.values as number[] })),
    {
      ...canvas.position([start, plotTop, width, top + height - plotTop - (below ? 35 : 0)]),
      barDir: 'col',
      // Few bars stay bars: as wide as their place they would be blocks.
      barGapWidthPct: Math.round(Math.max(width / count / widestBar - series.length, 0.2) * 100),
      chartColors: colors,
      // The library's types know one of the two alone.
      catAxisOrientation: (canvas.isRtl ? 'maxMin' : 'minMax') as 'minMax',
      catAxisLabelFontFace: canvas.font,
      catAxisLabelFontSize: isCrowded ? 14 : 20,
      catAxisLabelColor: canvas.color('text'),
      catAxisLabelPos: 'low',
      // Losses hang from it.
      catAxisLineShow: hasLosses,
      catAxisLineColor: muted,
      catGridLine: { style: 'none' },
      valAxisHidden: true,
      valAxisLineShow: false,
      valGridLine: { style: 'none' },
      ...(!hasLosses && { valAxisMinVal: 0 }),
      showValue: true,
      dataLabelPosition: 'outEnd',
      dataLabelFontFace: canvas.font,
      dataLabelFontSize: isCrowded ? 13 : 17,
      dataLabelColor: muted,
      // Digits as the labels have them.
      dataLabelFormatCode: canvas.isRtl ? '[$-3000429]General' : 'General',
      showLegend: false,
      showTitle: false,
    },
  )
}

function drawLegend(canvas: Canvas, items: readonly { text: string; color: string }[], place: Place): void {
  const options = {
    fontFace: canvas.font,
    fontSize: 20,
    rtlMode: canvas.isRtl,
    align: canvas.isRtl ? ('right' as const) : ('left' as const),
  }
  const muted = canvas.color('muted')
  const runs = items.flatMap(({ text, color }, index) => {
    const [square, ...name] = text.startsWith('■') ? [text.slice(0, 2), text.slice(2)] : ['', text]
    return [
      ...(square ? [{ text: square, options: { ...options, color } }] : []),
      { text: name.join('') + (index < items.length - 1 ? '      ' : ''), options: { ...options, color: muted } },
    ]
  })
  canvas.slide.addText(runs, { ...canvas.position(place), margin: 0, valign: 'middle' })
}
