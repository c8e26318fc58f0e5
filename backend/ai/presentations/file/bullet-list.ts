import type { Paragraph } from './canvas.ts'

export const bulletList = (bullets: readonly string[], color: string): Paragraph[] =>
  // What its writer has counted needs no other sign.
  bullets.map((text) => ({ text, size: 27, color, gapAfter: 14, isBullet: !/^[\d۰-۹]{1,2}\. /.test(text) }))
