import { qualities } from './speech-definition.ts'

/** How long it will take, before anybody has read it. */
export function expectedMs(text: string, speed: number): number {
  const letters = text.replace(/[\s\p{P}]/gu, '').length
  const pauses = text.match(/[.!?؟…\n]+/g)?.length ?? 0
  const breaths = text.match(/[،؛:,;]/g)?.length ?? 0
  return Math.round((letters * 95 + pauses * 500 + breaths * 200) / speed)
}

/** A credit for each ten seconds. */
export const speechPrice = (milliseconds: number, quality: keyof typeof qualities = 'standard'): number =>
  Math.max(1, Math.ceil(milliseconds / 10_000)) * qualities[quality].price

/** Nobody pays more than that, however long it gets. */
export const highestPrice = (expected: number): number => Math.ceil(expected * 1.25)
