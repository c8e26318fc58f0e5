import type { Paragraph } from './canvas.ts'

export const bulletList = (bullets: readonly string[], color: string): Paragraph[] =>
  bullets.map((text) => ({ text, size: 27, color, gapAfter: 14, isBullet: true }))
