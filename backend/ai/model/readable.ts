const mostLetters = 40_000

/** As much of a text as most models take in: of a long document every second page, every third … */
export function readable(...pages: readonly string[]): string {
  const step = Math.ceil(pages.join('').length / mostLetters)
  return pages
    .filter((page, index) => page.trim() && index % step === 0)
    .join('\n\n')
    .slice(0, mostLetters)
}
