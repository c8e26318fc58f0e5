import { z } from 'zod'
import { newFigures } from '#backend/ai/hub/figures.ts'
import { lettersOf } from '#backend/core/plain-text.ts'

/**
 * What a text gives to learn, listed before anything is written about it: so a model settles what is true where the text
 * corrects itself, and an empty list says that there is nothing. A title comes before it, as an answer without any text
 * is refused.
 */
export const factsFor = (count: number, { isMore = false, isSourceOnly = true }) =>
  z
    .array(z.string())
    .describe(
      `what a pupil can learn or practise ${isSourceOnly ? 'from the text' : 'about the subject of the text'}${isMore ? ', and that isn’t asked yet' : ''}: one thing in each sentence, the most important first, at most ${count}. Where the text corrects itself, only what is true in the end. Nothing about the pupil, or about when and how the lesson or the exam is held. Empty if there is nothing`,
    )

/** Last in each thing that is made of a text: what follows a quote repeats it, even where the text takes it back. */
export const sourceQuote = z
  .string()
  .describe('the words of the text that tell it, as they stand there; where it corrects itself, the later ones')

/**
 * A quote with its page, if the source really says so. Where only another place has the figures of the answer, the quote
 * tells what the text takes back there.
 */
export function quoteIn(
  pages: readonly string[],
  quote = '',
  answer = '',
): { quote: string; page?: number } | undefined {
  const letters = lettersOf(quote)
  const index = letters ? pages.findIndex((page) => lettersOf(page).includes(letters)) : -1
  const missing = newFigures(answer, quote).length
  const isTakenBack = missing > 0 && missing > newFigures(answer, pages.join('\n')).length
  return index < 0 || isTakenBack ? undefined : { quote, ...(pages.length > 1 && { page: index + 1 }) }
}
