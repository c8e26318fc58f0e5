import type { SlideContent } from '../slide-content.ts'

// How much fits: sizes are those in which slides are drawn, on a canvas 960 units wide.

const titleLetters = 47
const bulletLetters = 73
/** Below a title of one line. */
const bodyHeight = 354
const bulletLine = 40.5
const bulletGap = 14

const linesIn = (text: string, letters: number) => Math.max(1, Math.ceil(text.length / letters))

export const isShortTitle = (title: string): boolean => title.length <= titleLetters

/** Two lines. */
export const fitsAsTitle = (title: string): boolean => title.length <= 2 * titleLetters - 6

const roomBelow = (title: string) => bodyHeight - (linesIn(title, titleLetters) - 1) * 52

export const bulletsFit = (title: string, bullets: readonly string[]): boolean =>
  bullets.reduce((sum, text) => sum + linesIn(text, bulletLetters) * bulletLine + bulletGap, -bulletGap) <=
  roomBelow(title)

export function tableFits(title: string, rows: readonly (readonly string[])[]): boolean {
  const columns = Math.max(...rows.map((row) => row.length))
  const letters = (848 / columns - 28) / 9.5
  return (
    rows.reduce((sum, row) => sum + 20 + 33 * Math.max(...row.map((cell) => Math.min(linesIn(cell, letters), 2))), 0) <=
    roomBelow(title)
  )
}

export function stepsFit(title: string, steps: NonNullable<SlideContent['steps']>): boolean {
  if (steps.length > 5) return false
  const width = (848 - 14 * (steps.length - 1)) / steps.length - 32
  return steps.every(({ label, text }) => {
    const height = 96 + linesIn(label, width / 11) * 34.5 + linesIn(text, width / 9) * 30
    return linesIn(label, width / 11) <= 2 && height <= roomBelow(title)
  })
}

export const chartFits = (labels: readonly string[]): boolean =>
  labels.every((label) => label.length <= (848 / labels.length - 20) / 8.6 + 1)

/** Beside each other, each in a card. */
export const columnsFit = (
  title: string,
  columns: readonly { heading: string; bullets: readonly string[] }[],
): boolean =>
  columns.every(({ heading, bullets }) => {
    const text = bullets.reduce((sum, bullet) => sum + linesIn(bullet, 29) * bulletLine + bulletGap, -bulletGap)
    return heading.length <= 50 && linesIn(heading, 26) * 43.5 + 64 + text <= roomBelow(title)
  })

/** As few groups as fit, each with about as much. */
export function inGroups<Item>(items: readonly Item[], fits: (group: Item[]) => boolean): Item[][] {
  for (let count = 1; count < items.length; count++) {
    const groups = Array.from({ length: count }, (_, index) =>
      items.slice(Math.round((index * items.length) / count), Math.round(((index + 1) * items.length) / count)),
    )
    if (groups.every(fits)) return groups
  }
  return items.map((item) => [item])
}
