const storeName = 'vl_images'
const storedAtHeader = 'X-Stored-At'
const freshFor = 7 * 24 * 60 * 60 * 1000
/** A full disk would cost the browser's other data too: the tokens among it. */
const mostPictures = 600
/** How many may come on top before the oldest go. */
const mostUntrimmed = 100

export interface StoredPicture {
  readonly content: Blob
  readonly isFresh: boolean
}

/** Downloaded pictures on the disk. Where it can't be read or written, there are none. */
export class PictureStore {
  #opened: Promise<Cache> | undefined
  #written = 0

  async read(address: string): Promise<StoredPicture | null> {
    try {
      const stored = await (await this.#open()).match(address)
      if (!stored) return null
      const storedAt = Number(stored.headers.get(storedAtHeader))
      return { content: await stored.blob(), isFresh: Date.now() - storedAt < freshFor }
    } catch {
      return null
    }
  }

  async write(address: string, content: Blob) {
    try {
      const headers = { 'Content-Type': content.type, [storedAtHeader]: String(Date.now()) }
      const store = await this.#open()
      await store.put(address, new Response(content, { headers }))
      if (++this.#written % mostUntrimmed === 0) await trim(store)
    } catch {
      // Shown from memory then, and downloaded again next time.
    }
  }

  #open(): Promise<Cache> {
    this.#opened ??= openTrimmed()
    return this.#opened
  }
}

async function openTrimmed(): Promise<Cache> {
  const store = await caches.open(storeName)
  void trim(store).catch(() => {})
  return store
}

async function trim(store: Cache) {
  const oldest = (await store.keys()).slice(0, -mostPictures)
  await Promise.all(oldest.map((request) => store.delete(request)))
}
