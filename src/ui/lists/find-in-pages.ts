import type { FetchPage } from './paged-list-controller.ts'

/** A server that never says which page is the last would be asked for ever. */
const mostPages = 20

/** Looks for one item of a list that comes page by page: users answer what stands far down, too. */
export async function findInPages<Item>(
  fetchPage: FetchPage<Item>,
  isWanted: (item: Item) => boolean,
): Promise<Item | undefined> {
  for (let page = 1; page <= mostPages; page++) {
    const { items, hasMore } = await fetchPage(page)
    const found = items.find(isWanted)
    if (found || !hasMore) return found
  }
  return undefined
}
