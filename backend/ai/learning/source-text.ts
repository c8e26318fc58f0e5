import { lettersOf } from '#backend/core/plain-text.ts'

const mostLetters = 40_000

/** As much of a text as a model can take: of long documents every second page, every third … */
export function readable(pages: readonly string[]): string {
  const step = Math.ceil(pages.join('').length / mostLetters)
  return pages
    .filter((page, index) => page.trim() && index % step === 0)
    .join('\n\n')
    .slice(0, mostLetters)
}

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
