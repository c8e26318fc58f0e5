import { lettersOf } from '#backend/core/plain-text.ts'

/** A quote with its page, if the source really says so. */
export function quoteIn(pages: readonly string[], quote: string | null): { quote: string; page?: number } | undefined {
  const letters = lettersOf(quote ?? '')
  const index = letters ? pages.findIndex((page) => lettersOf(page).includes(letters)) : -1
  if (!quote || index < 0) return undefined
  return { quote, ...(pages.length > 1 && { page: index + 1 }) }
}

/** For samples. */
export const sentencesOf = (pages: readonly string[]): string[] =>
  pages
    .join('\n')
    .split(/(?<=[.؟?!])\s+|\n/)
    .map((sentence) => sentence.trim())
    .filter(Boolean)
