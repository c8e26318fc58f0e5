import { type Direction, inDirections } from '#backend/documents/document-blocks.ts'
import { languageOf } from '../career-facts.ts'

/** An address or a phone number reads from left to right wherever it stands. */
export const directionOfWords = (text: string, direction: Direction): Direction =>
  direction === 'rtl' && languageOf(text) === 'en' && !/[۰-۹]/.test(text) ? 'ltr' : direction

export const lettersIn = (text: string, direction: Direction): string =>
  inDirections(text, directionOfWords(text, direction))
    .map(([part]) => part)
    .join('')

export const sidesIn = (direction: Direction) =>
  direction === 'rtl'
    ? ({ start: 'right', center: 'center', end: 'left' } as const)
    : ({ start: 'left', center: 'center', end: 'right' } as const)
