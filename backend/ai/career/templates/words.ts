import { isPersian } from '#backend/core/plain-text.ts'
import { type Direction, inOrder } from '#backend/documents/document-blocks.ts'

/**
 * An address or a phone number reads from left to right wherever it stands, and a Persian line of an English resume,
 * which nobody could translate, from right to left.
 */
export function directionOfWords(text: string, direction: Direction): Direction {
  if (direction === 'rtl') return !isPersian(text) && !/[۰-۹]/.test(text) ? 'ltr' : 'rtl'
  const letters = text.replace(/\P{L}/gu, '')
  return letters !== '' && [letters.at(0)!, letters.at(-1)!].every((letter) => isPersian(letter)) ? 'rtl' : 'ltr'
}

/** Addresses have no blanks to break them at: no line gets longer than `room` letters. */
export function brokenAddress(text: string, room: number): string {
  if (text.length <= room || text.includes(' ')) return text
  const line = text.slice(0, room).replace(/(?<=[@/._-])[^@/._-]*$/, '')
  return `${line}\n${brokenAddress(text.slice(line.length), room)}`
}

export const lettersIn = (text: string, direction: Direction): string =>
  inOrder(text, directionOfWords(text, direction))

export const sidesIn = (direction: Direction) =>
  direction === 'rtl'
    ? ({ start: 'right', center: 'center', end: 'left' } as const)
    : ({ start: 'left', center: 'center', end: 'right' } as const)
