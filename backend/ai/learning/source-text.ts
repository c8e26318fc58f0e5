import { z } from 'zod'
import { lettersOf } from '#backend/core/plain-text.ts'

/**
 * What a text gives to learn, listed before anything is written about it: so a model settles what is true where the text
 * corrects itself, and an empty list says that there is nothing.
 */
export const factsFor = (count: number, { isMore = false, isSourceOnly = true }) =>
  z
    .array(z.string())
    .describe(
      `what a pupil can learn or practise ${isSourceOnly ? 'from the text' : 'about the subject of the text'}${isMore ? ', and that isn’t asked yet' : ''}: one thing in each sentence, the most important first, at most ${count}. Where the text corrects itself, only what is true in the end. Nothing about the pupil and the exam itself, such as its day. Empty if there is nothing`,
    )

/** Beside each thing that is made of a text. */
export const sourceQuote = z
  .string()
  .describe('the words of the text that tell it, as they stand there; where it corrects itself, the later ones')

/** A quote with its page, if the source really says so. */
export function quoteIn(pages: readonly string[], quote = ''): { quote: string; page?: number } | undefined {
  const letters = lettersOf(quote)
  const index = letters ? pages.findIndex((page) => lettersOf(page).includes(letters)) : -1
  return index < 0 ? undefined : { quote, ...(pages.length > 1 && { page: index + 1 }) }
}

/** For samples. */
export const sentencesOf = (pages: readonly string[]): string[] =>
  pages
    .join('\n')
    .split(/(?<=[.؟?!])\s+|\n/)
    .map((sentence) => sentence.trim())
    .filter(Boolean)
