/*
 * Renders charts to static markup and reads the bars and the text back from it, so the scale, the
 * colours and the captions are checked without a browser.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import type { JsonMap } from '#core/api/json.ts'
import { Slide } from '../records/slide.ts'
import { ChartBody } from './ChartBody.tsx'

/**
 * Only two colours are given, so that a third series shows whether they begin anew.
 */
const draw = (json: JsonMap) => {
  const { chart } = Slide.fromJson({ chart: json })
  const html = renderToStaticMarkup(<ChartBody chart={chart!} language="fa" colors={['red', 'green']} />)
  return {
    /** Each bar's colour and its part of what lies between the lowest and the highest; losses have a sign. */
    bars: [...html.matchAll(/(data-loss="true" )?style="--share:([\d.]+)">.{1,200}?background:(\w+)/g)].map(
      ([, loss, share, color]) => [color, (loss ? '-' : '') + Number(share).toFixed(2)],
    ),
    text: html.replace(/<[^>]+>/g, ' '),
  }
}

test('bars are as long as their values are far from 0, losses below it, and a missing one leaves its place empty', () => {
  const { bars, text } = draw({ labels: ['a', 'b', 'c', 'd'], series: [{ values: [10, -20, null, 0] }] })
  // The range goes from -20 to 10, which is 30: 10 / 30 is 0.33 and 20 / 30 is 0.67. The 0 has a
  // bar of no length.
  expect(bars).toEqual([
    ['red', '0.33'],
    ['red', '-0.67'],
    ['red', '0.00'],
  ])
  // The share is taken without the sign, but the number itself is printed with it.
  expect(text).toContain('-20')
})

test('series without values take no colour, and the colours begin anew after the last', () => {
  // The first and the third series drop out before the colours are given.
  const series = [{ name: 'x' }, { values: [1] }, { values: [null] }, { values: [1] }, { values: [1] }]
  expect(draw({ series }).bars.map(([color]) => color)).toEqual(['red', 'green', 'red'])
})

test('where all is 0 there are no bars, but still what is said of them', () => {
  // The unit alone is enough for a legend, though there is just one series.
  const { bars, text } = draw({ labels: ['a'], series: [{ values: [0] }], unit: '%', caption: 'b', source: 'c' })
  expect(bars).toEqual([])
  expect(text.split(/\s+/).join(' ')).toMatch(/%.*b.* · منبع: .*c/)
})
