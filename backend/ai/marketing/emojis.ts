import { z } from 'zod'

/** Names how many a text may have, before it is written. */
export const mostEmojis = z
  .number()
  .int()
  .min(0)
  .max(20)
  .describe('how many a text may have: as they or their brand want it, else 2; 0 for sad news')

const emoji =
  / *(?:\p{Regional_Indicator}{2}|(?:\p{Emoji_Presentation}|\p{Emoji}\uFE0F)(?:\p{Emoji_Modifier}|\uFE0F|\u20E3|\u200D\p{Emoji}\uFE0F?)*)/gu

/** The first so many of a text, part by part; all others go. */
export function withEmojis<Parts extends Record<string, string>>(parts: Parts, most: number): Parts {
  let left = most
  const kept = (text: string) => text.replace(emoji, (found) => (left-- > 0 ? found : '')).replace(/^ +/gm, '')
  return Object.fromEntries(Object.entries(parts).map(([name, text]) => [name, kept(text)])) as Parts
}
