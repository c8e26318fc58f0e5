/** What a text says otherwise than it was written. */
export type Wording = readonly [pattern: RegExp, words: string | ((match: string, ...parts: string[]) => string)]

/** One wording after the other: a later one finds what the earlier ones have written. */
export const reworded = (text: string, wordings: readonly Wording[]): string =>
  wordings.reduce((written, [pattern, words]) => written.replace(pattern, words as string), text)
