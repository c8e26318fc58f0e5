/** In an order that tells nothing. */
export const shuffled = <Item>(items: readonly Item[]): Item[] =>
  items
    .map((item) => ({ item, place: Math.random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ item }) => item)

/** The options of a question, with the places of the right ones. */
export function mixed(right: readonly string[], wrong: readonly string[]): { options: string[]; answer: number[] } {
  const options = shuffled([...right, ...wrong])
  return { options, answer: options.flatMap((option, index) => (right.includes(option) ? [index] : [])) }
}

export const isHeads = (): boolean => Math.random() < 0.5

/** The first of each list, then the second of each. */
export const inTurn = <Item>(lists: readonly (readonly Item[])[]): Item[] =>
  Array.from({ length: Math.max(0, ...lists.map(({ length }) => length)) }, (_, index) =>
    lists.flatMap((list) => list.slice(index, index + 1)),
  ).flat()
