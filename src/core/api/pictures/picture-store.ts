const storeName = 'vl_images'
const storedAtHeader = 'X-Stored-At'
const freshFor = 7 * 24 * 60 * 60 * 1000
/** A full disk would cost the browser's other data too: the tokens among it. */
const mostPictures = 600

export interface StoredPicture {
  readonly content: Blob
  readonly isFresh: boolean
}

/** Downloaded pictures on the disk. Where it can't be read or written, there are none. */
export class PictureStore {
  #opened: Promise<Cache> | undefined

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
      await (await this.#open()).put(address, new Response(content, { headers }))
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
