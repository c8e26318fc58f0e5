import type { PageState } from './route-table.ts'

/** How routes read what their pages receive. What is absent or malformed reaches the page as nothing. */

export const queryText = ({ query }: PageState, key: string): string | undefined => query.get(key) || undefined

export const isQuery = ({ query }: PageState, key: string, value: string): boolean => query.get(key) === value

export function queryInteger(page: PageState, key: string): number | undefined {
  const text = queryText(page, key)?.trim() ?? ''
  const value = /^[+-]?\d+$/.test(text) ? Number(text) : undefined
  return Number.isSafeInteger(value) ? value : undefined
}

export function choiceOf<Word extends string>(word: string | undefined, words: readonly Word[], byDefault: Word): Word {
  return words.find((known) => known === word) ?? byDefault
}

const idPattern = /^[A-Za-z0-9]{10,32}$/

export function queryId(page: PageState, key: string): string | undefined {
  const id = queryText(page, key)
  return id !== undefined && idPattern.test(id) ? id : undefined
}

export const queryIds = (page: PageState, key: string): string[] =>
  (queryText(page, key) ?? '')
    .split(',')
    .map((id) => id.trim())
    .filter((id) => idPattern.test(id))

/** Tells pages of one route apart by what they were opened with. */
export const identityOf = (...parts: unknown[]): string =>
  JSON.stringify(parts.map((part) => (typeof part === 'object' && part ? handOffNumber(part) : (part ?? null))))

const handOffNumbers = new WeakMap<object, number>()
let lastHandOff = 0

function handOffNumber(handOff: object): number {
  const number = handOffNumbers.get(handOff) ?? ++lastHandOff
  handOffNumbers.set(handOff, number)
  return number
}
