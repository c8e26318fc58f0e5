/** How long a text counts for a tool's limits: code points, without the blanks around it. */
export const trimmedCharCount = (text: string): number => [...text.trim()].length

const word = /[\p{L}\p{M}\u200c]+(?:[.'’@_-][\p{L}\p{M}]+)*/gu

/** A Persian text may begin with a Latin name, and hold some: as long as these aren't most of its words, it is Persian. */
export function inputDirection(text: string): 'ltr' | 'rtl' {
  const words = text.replace(/(?:https?:\/\/|www\.)\S+/gi, ' ').match(word) ?? []
  const latin = words.filter((word) => /\p{Script=Latin}/u.test(word)).length
  return latin * 2 > words.length ? 'ltr' : 'rtl'
}
