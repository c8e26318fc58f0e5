/*
 * Turns slides made from JSON into the editor's text form, replaces some fields and checks the
 * slide that is built from them. The first two tests deal with content that text can't carry
 * faithfully and that has to come from the old slide. The tables of cases after them start from an
 * empty slide, so there every line goes through the parsers.
 */
import { expect, test } from 'vitest'
import type { JsonMap } from '#core/api/json.ts'
import { Slide } from '../records/slide.ts'
import { buildEditedSlide, type SlideForm, slideForm } from './slide-form.ts'

/** What a slide becomes when these fields are typed anew. */
function edited(json: JsonMap, typed: Partial<SlideForm> = {}) {
  const slide = Slide.fromJson(json)
  return buildEditedSlide(slide, { ...slideForm(slide), ...typed })
}

const headers = ['', 'مهر', 'آبان']
/**
 * The middle row is written as "- | - | -", which the row parser takes for a drawn rule and drops;
 * it comes through an edit only because its line is found among the old rows.
 */
const rows = [
  ['تهران', '85', ''],
  ['-', '-', '-'],
  ['', '41', '52'],
]
/**
 * Read back from text, the second label would split at its comma, the empty one would vanish, and
 * the first series would be named "الف" alone.
 */
const chart = {
  labels: ['مهر', 'آذر، تا بیستم', ''],
  series: [
    { name: 'الف: ب', values: [1, null, -2.5] },
    { name: '', values: [] },
  ],
}
const steps = [
  { label: '8:00', text: 'شروع' },
  { label: '', text: 'نکته: مهم' },
  { label: 'ظهر', text: 'ناهار\nنماز' },
]
const columns = ['یک', 'دو', 'سه'].map((heading) => ({ heading, bullets: [`${heading}\nالف`] }))

test('what nobody has touched goes back as it came', () => {
  const slide = Slide.fromJson({ bullets: ['الف\nب'], table: { headers, rows }, chart, steps, columns })
  expect(buildEditedSlide(slide, { ...slideForm(slide), title: 'تازه' })).toEqual({
    ...slide,
    title: 'تازه',
    quote: { text: '', by: '' },
  })
})

test('beside a changed line the others stay as they were', () => {
  const { tableRows } = slideForm(Slide.fromJson({ table: { headers, rows } }))
  const changed = tableRows.replace('85', '86').replace('41', '42')
  expect(edited({ table: { headers, rows } }, { tableRows: changed }).table).toEqual({
    headers,
    rows: [['تهران', '86', ''], rows[1], ['', '42', '52']],
  })
  // An empty header was there before, so the leading bar counts as a cell: four headers come out,
  // and each old row of three cells gets an empty fourth.
  expect(edited({ table: { headers, rows } }, { tableHeaders: '| مهر | آبان | آذر' }).table).toEqual({
    headers: [...headers, 'آذر'],
    rows: rows.map((row) => [...row, '']),
  })
  expect(edited({ chart }, { chartSeries: 'الف: ب: 1, -, -2.5\nتازه: 3 - ۴' }).chart).toMatchObject({
    labels: chart.labels,
    series: [chart.series[0], { name: 'تازه', values: [3, null, 4] }],
  })
  // The colon in "8:00" stands between digits and is passed over; the one before the space ends
  // the label.
  expect(edited({ steps }, { steps: '8:00: آغاز\nنکته: مهم\nظهر: ناهار نماز' }).steps).toEqual([
    { label: '8:00', text: 'آغاز' },
    ...steps.slice(1),
  ])
  expect(edited({ columns }, { firstHeading: 'اول' }).columns).toEqual([
    { ...columns[0], heading: 'اول' },
    ...columns.slice(1),
  ])
  expect(edited({ columns: columns.slice(0, 1) }, { firstHeading: 'اول' }).columns).toHaveLength(1)
})

test.each([
  [
    '| سال | فروش |',
    '|---|:-:|\n| 1401 | 10 | x |\n| 1402 |',
    ['سال', 'فروش'],
    [
      ['1401', '10'],
      ['1402', ''],
    ],
  ],
  ['', 'a | b | c\nd', [], [['a', 'b', 'c'], ['d']]],
  ['الف | | ب', '| x | y', ['الف', 'ب'], [['x', 'y']]],
])('a table is read from "%s" and "%s"', (tableHeaders, tableRows, headers, rows) => {
  expect(edited({}, { tableHeaders, tableRows }).table).toEqual({ headers, rows })
})

// A Latin comma parts values, so "1,200" is 1 and 200, while "۱٬۲۰۰" is 1200. A line with neither
// a name nor a number gives no series.
test.each([
  ['فروش: ۱۰، ۲۰٫۵، ۱٬۲۰۰', [{ name: 'فروش', values: [10, 20.5, 1200] }]],
  ['1,200', [{ name: '', values: [1, 200] }]],
  ['۶۰٪، 25%، 3', [{ name: '', values: [60, 25, 3] }]],
  ['فقط حرف\nنام:', [{ name: 'نام', values: [] }]],
])('the series of a chart are read from "%s"', (chartSeries, series) => {
  expect(edited({}, { chartSeries, chartLabels: '1401, 1402،\n،1403' }).chart).toMatchObject({
    labels: ['1401', '1402', '1403'],
    series,
  })
})

test.each([
  ['گام اول: بررسی نیاز', 'گام اول', 'بررسی نیاز'],
  ['： بدون نام', '', 'بدون نام'],
  ['ساعت ۱۰:۳۰ جلسه', '', 'ساعت ۱۰:۳۰ جلسه'],
])('a step is read from "%s"', (line, label, text) => {
  expect(edited({}, { steps: line }).steps).toEqual([{ label, text }])
})
