/** Small settings and cached answers, readable at once. */
export interface Preferences {
  get(key: string): string | null
  /**
   * In force at once; settles when it is on the disk. Never fails: what a full disk has no room for lasts until the next
   * start.
   */
  set(key: string, value: string): Promise<void>
  remove(key: string): Promise<void>
  keys(): string[]
}

/** Opens the store, its texts in memory. */
export async function openPreferences(): Promise<Preferences> {
  return new StoragePreferences(localStorage)
}

class StoragePreferences implements Preferences {
  readonly #withoutRoom = new Map<string, string>()

  constructor(private readonly storage: Storage) {}

  get(key: string) {
    return this.#withoutRoom.get(key) ?? this.storage.getItem(key)
  }

  async set(key: string, value: string) {
    this.#withoutRoom.delete(key)
    try {
      this.storage.setItem(key, value)
    } catch {
      this.#withoutRoom.set(key, value)
    }
  }

  async remove(key: string) {
    this.#withoutRoom.delete(key)
    this.storage.removeItem(key)
  }

  keys() {
    return [...new Set([...Object.keys(this.storage), ...this.#withoutRoom.keys()])]
  }
}

/** For tests. */
export class MemoryPreferences implements Preferences {
  constructor(readonly entries = new Map<string, string>()) {}

  get(key: string) {
    return this.entries.get(key) ?? null
  }

  async set(key: string, value: string) {
    this.entries.set(key, value)
  }

  async remove(key: string) {
    this.entries.delete(key)
  }

  keys() {
    return [...this.entries.keys()]
  }
}
