import { expect, test } from 'vitest'
import type { JsonMap } from '#core/api/json.ts'
import { Presentation } from './presentation.ts'
import { PresentationConfig, themeFor, usualSettings } from './presentation-config.ts'
import { Slide, slideJson } from './slide.ts'

const configOf = (presentation: JsonMap | null) => PresentationConfig.fromTool({ presentation })

test.each([
  [null, [1, 20, 10]],
  [{ min: 5, max: 3 }, [5, 5, 5]],
  [{ min: '4', default: 50 }, [4, 20, 20]],
])('the number of slides stays within its limits: %j', (slides, expected) => {
  const { minSlides, maxSlides, defaultSlides } = configOf(slides && { slides })
  expect([minSlides, maxSlides, defaultSlides]).toEqual(expected)
})

test('a theme keeps the colours that can be read; without any theme there is a built-in one', () => {
  const config = configOf({
    speaker_notes_default: 'false',
    default_theme: 'b',
    themes: [{ key: 'a' }, { key: 'b', colors: { accent: ' #0e7490 ', text: '#fff' }, chart: ['FF0000', 'red'] }],
  })
  const { colors, chart } = themeFor(config, 'gone')
  expect([colors.size, chart.length, colors.get('accent')]).toEqual([1, 1, expect.stringMatching(/0e7490/i)])
  expect(usualSettings(config)).toMatchObject({ theme: 'b', speakerNotes: true, aspectRatio: '16:9' })
  expect(themeFor(configOf(null)).key).toBe('professional')
})

test('a value that a chart lacks keeps its place, and so does an empty cell', () => {
  const { chart, table } = Slide.fromJson({
    chart: { series: [{ name: 'a', values: [1, null, ' 2.5 ', 'x', 0] }, { values: 'x' }] },
    table: { rows: [['a', null], 'x', [1, 2]] },
  })
  expect(chart?.series.map(({ values }) => values)).toEqual([[1, null, 2.5, null, 0], []])
  expect(table?.rows).toEqual([
    ['a', ''],
    ['1', '2'],
  ])
})

test.each([
  ['title', { subtitle: 'b' }],
  ['closing', { subtitle: 'b', bullets: ['c'] }],
  ['chart', { chart: { type: 'bar', labels: [], series: [], unit: '', caption: '', source: '' } }],
  ['of tomorrow', { bullets: ['c'] }],
])('a slide with the layout "%s" sends only what that shows', (layout, parts) => {
  const slide = Slide.fromJson({ id: 's', layout, title: 'a', subtitle: 'b', bullets: ['c'], steps: [{}] })
  expect(slideJson(slide)).toEqual({ layout, title: 'a', notes: '', ...parts })
})

test('a presentation is read from whatever the server leaves out', () => {
  const read = Presentation.fromJson({ outline: 'x', slides: ['x', {}], can_export: 'true' })
  expect(read).toMatchObject({ status: 'draft', aspectRatio: '16:9', language: 'fa', outline: null, canExport: false })
  expect(read.slides).toMatchObject([{ layout: 'bullets', chart: null }])
})
