import { plainText } from '#backend/core/plain-text.ts'

/** Which of these words stand in a text as whole words, whatever stands between them. */
export const foundIn = (text: string, words: readonly string[]): string[] =>
  words.filter((word) => /[\p{L}\p{N}]/u.test(word) && bare(text).includes(bare(word)))

const bare = (text: string) =>
  ` ${plainText(text)
    .replace(/[^\p{L}\p{N}\u200c]+/gu, ' ')
    .trim()} `
