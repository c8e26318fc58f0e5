import { plainText } from '#backend/core/plain-text.ts'

/** Which of these words stand in a text as whole words, whatever stands between them. */
export const foundIn = (text: string, words: readonly string[]): string[] =>
  words.filter((word) => /[\p{L}\p{N}]/u.test(word) && bare(text).includes(bare(word)))

const bare = (text: string) =>
  ` ${plainText(text)
    .replace(/[^\p{L}\p{N}\u200c]+/gu, ' ')
    .trim()} `

/** What a model has named of a user's words, if they really say so: small ones also list «ندارد», or words of their own. */
export const saidIn = (given: object | string, words: readonly string[]): string[] =>
  foundIn(JSON.stringify(given).replace(/\\[nrt]/g, ' '), words)

/** Those that a text has and may not have, as a model is told them. */
export const unwantedIn = (text: string, words: readonly string[]): string[] =>
  foundIn(text, words).map((word) => `must do without «${word}»`)

/** Gaps that a text leaves for its reader to fill in, such as «[نام شما]». */
export const gapsIn = (text: string): string[] => text.match(/\[[^\]]+\]/g) ?? []
