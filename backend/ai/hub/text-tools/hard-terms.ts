import { linesOf } from './wordings-from.ts'

const terms = linesOf('./hard-terms.txt')
  .flatMap(([term, meaning]) => (meaning === undefined ? [] : [{ term, meaning }]))
  .sort((one, other) => other.term.length - one.term.length)
  .map(({ term, meaning }) => ({
    meaning,
    pattern: new RegExp(
      `(?<![\\p{L}\\u200c])(?:${term.replace(/[ \u200c](\?)?/g, '[ \u200c]$1')})(?=(?:\\u200c?(?:ها|های|هایی|ی|ش|اش|شان))?(?![\\p{L}\\u200c]))`,
      'gu',
    ),
  }))

/** The text with a mark in place of each term, the longest ones first. */
const marking = (text: string, mark: (term: string, at: number, meaning: string) => string): string =>
  terms.reduce(
    (open, { pattern, meaning }) =>
      open.replace(pattern, (term, ...more) =>
        mark(term, Number(more.find((part) => typeof part === 'number')), meaning),
      ),
    text,
  )

/** Changes a text, but none of its terms: «خواهان» is no «شاکی» here. */
export function aroundTerms(text: string, change: (text: string) => string): string {
  const kept: string[] = []
  const open = marking(text, (term) =>
    change(term) === term ? term : String.fromCharCode(0xf000 + kept.push(term) - 1),
  )
  return change(open).replace(/[\uf000-\uf8ff]/g, (mark) => kept[mark.charCodeAt(0) - 0xf000] ?? mark)
}

/** The terms of a text in its own order, each with what it means, and the text without them. */
export function termsIn(text: string): { terms: string[]; rest: string } {
  const found: { at: number; term: string; meaning: string }[] = []
  const rest = marking(text, (term, at, meaning) => {
    if (!found.some((one) => one.meaning === meaning)) found.push({ at, term, meaning })
    return '-'.repeat(term.length)
  })
  return {
    terms: found.sort((one, other) => one.at - other.at).map(({ term, meaning }) => `${term}: ${meaning}`),
    rest,
  }
}

/** What stands below a plain text that has terms. */
export function meaningsFor(text: string): string {
  const { terms } = termsIn(text)
  return terms.length > 0 ? `\n\n${['معنی واژه‌ها:', ...terms.map((term) => `• ${term}`)].join('\n')}` : ''
}
