// Tables of words are written as texts, with spaces or lines between the words.

export const wordList = (table: string): string[] => table.trim().split(/\s+/)

export const wordSet = (table: string): ReadonlySet<string> => new Set(wordList(table))

/** «کنه=کند اونه=آن_است»: within an entry "_" stands for a space. */
export const wordPairs = (table: string): ReadonlyMap<string, string> =>
  new Map(wordList(table).map((pair) => pair.replaceAll('_', ' ').split('=') as [string, string]))
