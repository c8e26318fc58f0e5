/** More than the tables and a long text have; whatever people type, the memory stays small. */
const most = 50_000

/** Has a function that only depends on a word look at each word once: the same few make up most texts. */
export function remembered<Found>(find: (word: string) => Found, atMost = most): (word: string) => Found {
  const known = new Map<string, Found>()
  return (word) => {
    if (known.has(word)) return known.get(word)!
    const found = find(word)
    if (known.size >= atMost) known.clear()
    known.set(word, found)
    return found
  }
}
