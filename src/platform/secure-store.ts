/** Keeps texts encrypted on the phone. A missing key is null; only a store that can't be read fails. */
export interface SecureStore {
  read(key: string): Promise<string | null>
  write(key: string, value: string): Promise<void>
  delete(key: string): Promise<void>
  deleteAll(): Promise<void>
}

interface Sealed {
  readonly iv: Uint8Array<ArrayBuffer>
  readonly content: ArrayBuffer
}

const databaseName = 'vl-secure'

/** IndexedDB, encrypted with a key that no script can read out. */
export class BrowserSecureStore implements SecureStore {
  #opened: Promise<{ database: IDBDatabase; key: CryptoKey }> | undefined

  constructor() {
    this.#open().catch(() => {})
  }

  async read(key: string): Promise<string | null> {
    const { database, key: secret } = await this.#open()
    const sealed = await settle<Sealed | undefined>(values(database, 'readonly').get(key))
    if (!sealed) return null
    const content = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, secret, sealed.content)
    return new TextDecoder().decode(content)
  }

  async write(key: string, value: string): Promise<void> {
    const { database, key: secret } = await this.#open()
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const content = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, secret, new TextEncoder().encode(value))
    await commit(values(database, 'readwrite').put({ iv, content } satisfies Sealed, key))
  }

  async delete(key: string): Promise<void> {
    const { database } = await this.#open()
    await commit(values(database, 'readwrite').delete(key))
  }

  async deleteAll(): Promise<void> {
    const opened = await this.#open().catch(() => null)
    if (opened) await commit(values(opened.database, 'readwrite').clear())
    // Broken as a whole: the next use makes a new one.
    else await settle(indexedDB.deleteDatabase(databaseName))
  }

  #open() {
    const forget = () => {
      this.#opened = undefined
    }
    // Browsers close it by themselves when they clear their storage.
    this.#opened ??= open(forget).catch((failure: unknown) => {
      forget()
      throw failure
    })
    return this.#opened
  }
}

/** For tests. */
export class MemorySecureStore implements SecureStore {
  constructor(readonly entries = new Map<string, string>()) {}

  async read(key: string) {
    return this.entries.get(key) ?? null
  }

  async write(key: string, value: string) {
    this.entries.set(key, value)
  }

  async delete(key: string) {
    this.entries.delete(key)
  }

  async deleteAll() {
    this.entries.clear()
  }
}

async function open(onClose: () => void) {
  const request = indexedDB.open(databaseName, 1)
  request.onupgradeneeded = () => {
    request.result.createObjectStore('keys')
    request.result.createObjectStore('values')
  }
  const database = await settle(request)
  database.onclose = onClose
  const key = (await readKey(database)) ?? (await makeKey(database))
  return { database, key }
}

const readKey = (database: IDBDatabase) =>
  settle<CryptoKey | undefined>(database.transaction('keys').objectStore('keys').get('aes'))

async function makeKey(database: IDBDatabase): Promise<CryptoKey> {
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  // One transaction, so that two pages that open the store for the first time agree on one key.
  const keys = database.transaction('keys', 'readwrite').objectStore('keys')
  const kept = await settle<CryptoKey | undefined>(keys.get('aes'))
  // Nobody waits for the disk: a key that is lost costs no more than a new sign-in.
  if (!kept) keys.put(made, 'aes')
  return kept ?? made
}

function values(database: IDBDatabase, mode: IDBTransactionMode): IDBObjectStore {
  return database.transaction('values', mode).objectStore('values')
}

function settle<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
}

/** A change counts once its transaction has ended: a full disk may still undo it. */
function commit(request: IDBRequest): Promise<void> {
  const { transaction } = request
  return new Promise((resolve, reject) => {
    transaction!.oncomplete = () => resolve()
    transaction!.onabort = () => reject(transaction!.error)
  })
}
