import { expect, test } from 'vitest'
import { sheetsForBothSides } from './printed-deck.ts'

test('printed on both sides of the paper, each card has its own back', () => {
  const cards = ['1', '2', '3', '4', '5'].map((text) => ({ front: { text }, back: { text: `-${text}` } }))
  const sheets = sheetsForBothSides(cards, 2).map(({ rows }) => rows.map((row) => row.map((side) => side?.text)))
  const pages = [
    [
      ['1', '2'],
      ['3', '4'],
    ],
    [
      ['-2', '-1'],
      ['-4', '-3'],
    ],
    [['5', undefined]],
    [[undefined, '-5']],
  ]
  expect(sheets).toEqual(pages)
})
