/** What a text says otherwise than it was written. */
export type Wording = readonly [pattern: RegExp, words: string | ((match: string, ...parts: string[]) => string)]

/** One wording after the other: a later one finds what the earlier ones have written. */
export const reworded = (text: string, wordings: readonly Wording[]): string =>
  wordings.reduce((written, [pattern, words]) => written.replace(pattern, words as string), text)

/** For patterns of Persian words: finds them by themselves, neither in nor joined to another word. */
export const asWord = (pattern: string): string => `(?<![\\p{L}\\p{M}\\u200c])(?:${pattern})(?![\\p{L}\\p{M}\\u200c])`

export const word = (pattern: string): RegExp => new RegExp(asWord(pattern), 'gu')

/** «اکنون > الان, زیرا > چون»: a table of words, and what is said in place of them. */
export const renamed = (table: string): Wording[] =>
  table
    .trim()
    .split(/\s*[,\n]\s*/)
    .map((entry) => {
      const [from = '', to = ''] = entry.split(' > ')
      return [new RegExp(asWord(from), 'gu'), to]
    })
